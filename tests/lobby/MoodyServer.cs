using System.Net;
using System.Text;

namespace Brinecast.Tests;

// Stands before the real server, and is in a bad mood the first few times that it is asked for one of its paths.
sealed class MoodyServer : IDisposable
{
    readonly HttpClient _http = new();
    readonly HttpListener _listener;
    readonly string _server, _path, _answer;
    int _timesLeft;

    public string Address { get; }

    // An empty answer is none at all.
    public MoodyServer(string server, string path, string answer, int times)
    {
        (_server, _path, _answer, _timesLeft) = (server, path, answer, times);
        _listener = Listening.Start(out var address);
        Address = address.TrimEnd('/');
        Task.Run(async () =>
        {
            while (_listener.IsListening) await Answer(await _listener.GetContextAsync());
        });
    }

    async Task Answer(HttpListenerContext http)
    {
        if (http.Request.Url!.AbsolutePath != _path || _timesLeft-- <= 0) await PassOn(http);
        else if (_answer == "") http.Response.Abort();
        else Say(http, _answer);
    }

    async Task PassOn(HttpListenerContext http)
    {
        using var request = new HttpRequestMessage(new(http.Request.HttpMethod), _server + http.Request.Url!.AbsolutePath) { Content = new StreamContent(http.Request.InputStream) };
        foreach (string name in http.Request.Headers)
            if (name is not ("Host" or "Content-Length" or "Content-Type")) request.Headers.TryAddWithoutValidation(name, http.Request.Headers[name]);
        using var reply = await _http.SendAsync(request);
        foreach (var (name, value) in reply.Headers)
            if (name != "Transfer-Encoding" && name != "Date") http.Response.Headers[name] = value.First();
        if (http.Request.HttpMethod == "GET")
        {
            http.Response.Close(await reply.Content.ReadAsByteArrayAsync(), willBlock: true);
            return;
        }
        string body = await reply.Content.ReadAsStringAsync();
        Say(http, body.Replace($":{new Uri(_server).Port}", $":{new Uri(Address).Port}"));      // the status tells where to go on
    }

    static void Say(HttpListenerContext http, string body)
    {
        http.Response.OutputStream.Write(Encoding.UTF8.GetBytes(body));
        http.Response.Close();
    }

    public void Dispose()
    {
        _listener.Close();
        _http.Dispose();
    }
}
