/*
 * Runs an HTTP server on a free local port and hands each request to the test's delegate, from
 * construction until Dispose.
 */
using System.Net;
using System.Net.Sockets;

namespace Segno.Engine.Tests;

/// <summary>A local web server. The test provides its answers.</summary>
public sealed class WebServer : IDisposable
{
    private readonly HttpListener listener = new();
    private readonly Func<HttpListenerContext, Task> answer;

    public WebServer(Func<HttpListenerContext, Task> answer)
    {
        this.answer = answer;
        // Port 0 lets the system choose a free port. The probe must be closed before the listener
        // can take that port.
        using (var probe = new TcpListener(IPAddress.Loopback, 0))
        {
            probe.Start();
            Address = $"http://127.0.0.1:{((IPEndPoint)probe.LocalEndpoint).Port}/";
        }

        listener.Prefixes.Add(Address);
        listener.Start();
        Task.Run(Serve);
    }

    public string Address { get; }

    public void Dispose() => listener.Abort();

    private async Task Serve()
    {
        while (listener.IsListening)
        {
            HttpListenerContext context;
            // Dispose aborts the listener, which makes the pending call throw. The filter takes
            // that as the normal end.
            try { context = await listener.GetContextAsync(); }
            catch (Exception) when (!listener.IsListening) { return; }
            // The answer is not awaited, so a slow one does not hold up the next request.
            _ = answer(context);
        }
    }
}
