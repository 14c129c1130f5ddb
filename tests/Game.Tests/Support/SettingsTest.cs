using System.Net;
using System.Security;
using System.Text;
using Segno.Engine.Tests;

namespace Segno.Game.Tests;

/// <summary>Provides the game with settings chosen by the test, and a local web server that the settings can refer to.</summary>
public abstract class SettingsTest : GameTest
{
    private readonly WebServer server;
    private volatile TaskCompletionSource gate = new();

    protected SettingsTest()
    {
        gate.SetResult();
        server = new(Answer);
    }

    /// <summary>The text files on the server, by path. `Files` contains the others.</summary>
    protected System.Collections.Concurrent.ConcurrentDictionary<string, string> Pages { get; } = new();

    /// <summary>The binary files on the server, by path.</summary>
    protected System.Collections.Concurrent.ConcurrentDictionary<string, byte[]> Files { get; } = new();

    /// <summary>The redirects of the server, from the old path to the new one.</summary>
    protected System.Collections.Concurrent.ConcurrentDictionary<string, string> Moved { get; } = new();

    /// <summary>Whether the server closes the connection in the middle of a file.</summary>
    protected bool BreaksOff { get; set; }

    /// <summary>The address of the server, with a slash at the end.</summary>
    protected string Address => server.Address;

    /// <summary>The number of requests that have reached the server.</summary>
    protected int AskedCount { get; private set; }

    public override void Dispose()
    {
        server.Dispose();
        base.Dispose();
    }

    /// <summary>Starts the platform with these settings and the required ones. A "~" in a value stands for the server's address.</summary>
    protected void Configure(params ReadOnlySpan<string> namesAndValues)
    {
        var entries = new StringBuilder("<key>debug</key><false/><key>xmlUpdateInterval_hours</key><integer>24</integer>");
        for (var i = 0; i < namesAndValues.Length; i += 2)
            entries.Append($"<key>{namesAndValues[i]}</key><string>{SecurityElement.Escape(namesAndValues[i + 1].Replace("~", server.Address))}</string>");
        Resources.Register("PluginManager/Editor/EditorConfig", new TextFile("EditorConfig", Encoding.UTF8.GetBytes($"<plist><dict>{entries}</dict></plist>")));
        Assert.False(PluginManager.IsPluginManagerReady);
        Host.Step(3);
    }

    /// <summary>Makes the server hold back its answers until `ReleaseAnswers` is called.</summary>
    protected void HoldAnswers() => (gate, Host.AwaitsAnswers) = (new(), false);

    protected void ReleaseAnswers()
    {
        gate.SetResult();
        Host.AwaitsAnswers = true;
    }

    private async Task Answer(HttpListenerContext context)
    {
        AskedCount++;
        await gate.Task;
        var path = context.Request.Url!.AbsolutePath[1..];
        if (Pages.TryGetValue(path, out var text)) context.Response.OutputStream.Write(Encoding.UTF8.GetBytes(text));
        else if (Files.TryGetValue(path, out var file))
        {
            context.Response.ContentLength64 = file.Length;
            context.Response.OutputStream.Write(file.AsSpan(0, BreaksOff ? file.Length / 2 : file.Length));
            if (BreaksOff)
            {
                context.Response.Abort();
                return;
            }
        }
        else if (Moved.TryGetValue(path, out var place)) context.Response.Redirect(place);
        else context.Response.StatusCode = 404;
        context.Response.Close();
    }
}
