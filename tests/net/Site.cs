using System.Net;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Hosting;
using Microsoft.AspNetCore.Http;

namespace Brinecast.Tests;

// A web server at a free port of this computer. It starts and stops on other threads: on the test's own one, what follows an await runs only with the
// game's next step, which never comes while the test waits.
sealed class Site : IDisposable
{
    readonly WebApplication _web;

    // The address ends in "/".
    public string Address { get; }

    public Site(RequestDelegate answer)
    {
        var builder = WebApplication.CreateEmptyBuilder(new());
        builder.WebHost.UseKestrelCore().ConfigureKestrel(kestrel => kestrel.Listen(IPAddress.Loopback, 0));
        _web = builder.Build();
        _web.Run(answer);
        Task.Run(() => _web.StartAsync()).Wait();
        Address = _web.Urls.First() + "/";
    }

    public static Task Send(HttpContext http, byte[] body)
    {
        http.Response.ContentLength = body.Length;
        return http.Response.Body.WriteAsync(body).AsTask();
    }

    public void Dispose() => Task.Run(() => _web.DisposeAsync().AsTask()).Wait();
}
