/*
 * Keeps one player's session in the default headers of a single HttpClient. The constructor sets
 * the install secret and registers an account, so a finished instance can ask at once. Ask builds
 * on Try and turns its null into an exception. As Try may change the shared headers, calls should
 * follow one another.
 */
using Brinecast.Contract;

namespace Brinecast.Server;

/// <summary>A new player without a client, for tests and measurements, who asks a server over real HTTP.</summary>
public sealed class Caller : IDisposable
{
    readonly HttpClient _http;

    public Caller(GameServer server)
    {
        _http = new() { BaseAddress = new(server.Address) };
        _http.DefaultRequestHeaders.Add(WireHeader.InstallSecret, Secrets.New());
        // The Guid keeps the ids of several callers on one server apart.
        Ask(new NewAccountService { Context = { id = $"MADE-UP PLAYER {Guid.NewGuid()}", nickname = NameRules.MakeUp() } });
    }

    public TResponse Ask<TRequest, TResponse>(ProtocolService<TRequest, TResponse> service)
        where TRequest : RequestContextBase, new() where TResponse : ResponseContextBase, new() =>
        Try(service) ?? throw new InvalidOperationException($"{service.Url} failed.");

    /// <summary>Null when the server refuses.</summary>
    public TResponse? Try<TRequest, TResponse>(ProtocolService<TRequest, TResponse> service)
        where TRequest : RequestContextBase, new() where TResponse : ResponseContextBase, new()
    {
        using var request = new HttpRequestMessage(HttpMethod.Post, service.Url) { Content = new StringContent(Wire.Write(service.Context)) };
        request.Headers.Add(WireHeader.RequestId, Guid.NewGuid().ToString());
        using var reply = _http.Send(request);
        // An HTTP error throws even from Try; null stands for a reply whose code isn't Success.
        reply.EnsureSuccessStatusCode();
        // Once a reply has brought this token, later requests send it along.
        if (reply.Headers.TryGetValues(WireHeader.FFT, out var token)) _http.DefaultRequestHeaders.Add(WireHeader.FFT, token);
        using var text = new StreamReader(reply.Content.ReadAsStream());
        return Wire.Read<TResponse>(text.ReadToEnd()) is { code: ResultCode.Success } answer ? answer : null;
    }

    public void Dispose() => _http.Dispose();
}
