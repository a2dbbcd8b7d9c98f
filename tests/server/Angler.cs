/*
 * Speaks the game's protocol straight to a server, so a test needs no client. Succeed asserts the
 * result code of what Ask returns, and Ask turns a service's Context into a body, hands it to Send
 * and reads the typed reply. Send keeps the token and headers of the latest reply, so a login
 * carries over to later calls, and Badge needs an earlier Send.
 */
using System.Net;
using System.Net.Http.Headers;
using Brinecast.Contract;

namespace Brinecast.Tests;

// A player without a client, who asks the server over real HTTP.
sealed class Angler(string address) : IDisposable
{
    readonly HttpClient _http = new();
    HttpResponseHeaders? _last;

    public string Address { get; set; } = address;
    public string Id { get; init; } = Guid.NewGuid().ToString("N")[..12].ToUpperInvariant();
    public string? Secret { get; set; } = "a secret of this installation";
    public string? Token { get; set; }

    public void Register() => Succeed(new NewAccountService { Context = { id = Id, device_id = Id, nickname = NameRules.MakeUp() } });

    public TResponse Succeed<TRequest, TResponse>(ProtocolService<TRequest, TResponse> service, string? requestId = null)
        where TRequest : RequestContextBase, new() where TResponse : ResponseContextBase, new()
    {
        var reply = Ask(service, requestId);
        Assert.True(reply.code == ResultCode.Success, $"{service.Url} gave {reply.code}: {reply.message}");
        return reply;
    }

    /// <summary>
    /// Looks at the body alone and drops the HTTP status, so a test of the status has to call Send
    /// itself.
    /// </summary>
    public TResponse Ask<TRequest, TResponse>(ProtocolService<TRequest, TResponse> service, string? requestId = null)
        where TRequest : RequestContextBase, new() where TResponse : ResponseContextBase, new() =>
        Wire.Read<TResponse>(Send(service.Url, Wire.Write(service.Context), requestId).Body)!;

    public (HttpStatusCode Status, string Body) Send(string path, string body, string? requestId = null)
    {
        using var request = new HttpRequestMessage(HttpMethod.Post, Address + path) { Content = new StringContent(body) };
        // Without a given id each call counts as a new request. Only a caller that passes the same
        // id twice sends a repeat.
        request.Headers.Add(WireHeader.RequestId, requestId ?? Guid.NewGuid().ToString());
        if (Token != null) request.Headers.Add(WireHeader.FFT, Token);
        if (Secret != null) request.Headers.Add(WireHeader.InstallSecret, Secret);
        using var reply = _http.Send(request);
        // A reply without this header leaves the former token in place.
        if (reply.Headers.TryGetValues(WireHeader.FFT, out var token)) Token = token.First();
        _last = reply.Headers;
        return (reply.StatusCode, reply.Content.ReadAsStringAsync().Result);
    }

    /// <summary>What the last answer has told in this header, such as how many mails wait.</summary>
    public int Badge(string header) => int.Parse(_last!.GetValues(header).Single());

    public void Dispose() => _http.Dispose();
}
