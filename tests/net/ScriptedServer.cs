using System.Collections.Concurrent;
using System.Collections.Immutable;
using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Brinecast.Tests;

// Answers each request with the next text of its script, byte for byte, and closes the connection. For an empty text it closes it without an answer.
sealed class ScriptedServer : IDisposable
{
    readonly TcpListener _listener = new(IPAddress.Loopback, 0);
    readonly ConcurrentQueue<string> _script = [];

    // Another thread adds the requests. It makes a new list for each, so that a test can go through the old one meanwhile.
    public ImmutableList<string> Requests { get; private set; } = [];
    public string Address { get; }

    public ScriptedServer()
    {
        _listener.Start();
        Address = $"http://{_listener.LocalEndpoint}";
        Task.Run(async () =>
        {
            while (true)
            {
                using var client = await _listener.AcceptTcpClientAsync();
                var stream = client.GetStream();
                string request = "";
                byte[] part = new byte[4096];
                while (!IsWhole(request)) request += Encoding.UTF8.GetString(part, 0, await stream.ReadAsync(part));
                Requests = Requests.Add(request);
                await stream.WriteAsync(Encoding.UTF8.GetBytes(_script.TryDequeue(out string? reply) ? reply : ""));
            }
        });
    }

    static bool IsWhole(string request)
    {
        int end = request.IndexOf("\r\n\r\n");
        if (end < 0) return false;
        string length = request.Split("\r\n").First(line => line.StartsWith("Content-Length: ", StringComparison.OrdinalIgnoreCase));
        return request.Length - end - 4 >= int.Parse(length[16..]);
    }

    public void Say(params string[] replies)
    {
        foreach (string reply in replies) _script.Enqueue(reply);
    }

    public static string Reply(string body, int status = 200, string headers = "") =>
        $"HTTP/1.1 {status} x\r\nContent-Length: {Encoding.UTF8.GetByteCount(body)}\r\nConnection: close\r\n{headers}\r\n{body}";

    public void Dispose() => _listener.Dispose();
}
