using System.Text;
using Microsoft.AspNetCore.Http;

namespace Brinecast.Tests;

// Passes all requests on to the real server, but answers one path by itself, with a failure or whatever a test wants, the first few times.
sealed class MoodyServer : IDisposable
{
    readonly HttpClient _http = new();
    readonly Site _site;
    readonly string _server, _path, _answer;
    int _timesLeft;

    public int TimesLeft { set => _timesLeft = value; }

    public string Address => _site.Address.TrimEnd('/');

    // With an empty answer it closes the connection without one.
    public MoodyServer(string server, string path, string answer, int times)
    {
        _server = server;
        _path = path;
        _answer = answer;
        _timesLeft = times;
        _site = new(Answer);
    }

    async Task Answer(HttpContext http)
    {
        if (http.Request.Path != _path || Interlocked.Decrement(ref _timesLeft) < 0) await PassOn(http);
        else if (_answer == "") http.Abort();
        else await Say(http, _answer);
    }

    async Task PassOn(HttpContext http)
    {
        using var request = new HttpRequestMessage(new(http.Request.Method), _server + http.Request.Path)
        {
            Content = new StreamContent(http.Request.Body)
        };
        foreach (var (name, value) in http.Request.Headers)
            if (name is not ("Host" or "Content-Length" or "Content-Type")) request.Headers.TryAddWithoutValidation(name, value.ToString());
        using var reply = await _http.SendAsync(request);
        foreach (var (name, value) in reply.Headers)
            if (name != "Transfer-Encoding" && name != "Date") http.Response.Headers[name] = value.First();
        if (HttpMethods.IsGet(http.Request.Method))
        {
            await Site.Send(http, await reply.Content.ReadAsByteArrayAsync());
            return;
        }
        string body = await reply.Content.ReadAsStringAsync();
        // The answer may name the real server's address, where the client would go on.
        await Say(http, body.Replace($":{new Uri(_server).Port}", $":{new Uri(Address).Port}"));
    }

    static Task Say(HttpContext http, string body) => Site.Send(http, Encoding.UTF8.GetBytes(body));

    public void Dispose()
    {
        _site.Dispose();
        _http.Dispose();
    }
}
