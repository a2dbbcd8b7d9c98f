using System.Net;
using System.Net.Sockets;

namespace Brinecast.Tests;

static class Listening
{
    // A listener at a free port of this machine, and its address, which ends in "/".
    public static HttpListener Start(out string address)
    {
        while (true)
        {
            using (var free = new TcpListener(IPAddress.Loopback, 0))
            {
                free.Start();
                address = $"http://{free.LocalEndpoint}/";
            }
            var listener = new HttpListener();
            listener.Prefixes.Add(address);
            try
            {
                listener.Start();
                return listener;
            }
            catch (HttpListenerException) { }                    // another program was faster to take the port
        }
    }
}
