using System.ComponentModel;
using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Segno.Tools;

/// <summary>A virtual display for machines without a real one.</summary>
internal sealed class VirtualScreen : IDisposable
{
    private readonly Process server;

    private VirtualScreen(Process server) => this.server = server;

    /// <summary>Starts a virtual display on Linux. Returns null if none is needed.</summary>
    public static VirtualScreen? OpenWhereNeeded()
    {
        if (!OperatingSystem.IsLinux() || Has("DISPLAY") || Has("WAYLAND_DISPLAY") || Has("SDL_VIDEO_DRIVER")) return null;
        // Xvfb chooses a free display number and ends with its last client, even if this process crashes.
        var start = new ProcessStartInfo("Xvfb", "-displayfd 1 -terminate -nolisten tcp -screen 0 2160x2160x24")
        {
            RedirectStandardOutput = true,
            RedirectStandardError = true
        };
        try
        {
            var server = Process.Start(start)!;
            server.ErrorDataReceived += static (_, _) => { };
            server.BeginErrorReadLine();
            if (server.StandardOutput.ReadLine() is not { Length: > 0 } number) throw new ToolException("The virtual screen did not start.");
            SetVariable("DISPLAY", ":" + number);
            SetVariable("SDL_VIDEO_DRIVER", "x11");
            if (!Has("SDL_AUDIO_DRIVER")) SetVariable("SDL_AUDIO_DRIVER", "dummy");
            return new(server);
        }
        catch (Win32Exception)
        {
            throw new ToolException("The window needs a display or a virtual screen: install xvfb and Mesa's "
                + "OpenGL drivers (Debian: xvfb libgl1-mesa-dri), or use --headless.");
        }
    }

    public void Dispose()
    {
        if (!server.WaitForExit(500)) server.Kill();
        server.Dispose();
    }

    private static bool Has(string variable) => !string.IsNullOrEmpty(Environment.GetEnvironmentVariable(variable));

    // The runtime keeps its own copy of the environment, which native libraries do not see.
    private static void SetVariable(string name, string value)
    {
        Environment.SetEnvironmentVariable(name, value);
        _ = SetNativeVariable(name, value, 1);
    }

    [DllImport("libc", EntryPoint = "setenv")]
    private static extern int SetNativeVariable([MarshalAs(UnmanagedType.LPUTF8Str)] string name,
        [MarshalAs(UnmanagedType.LPUTF8Str)] string value, int overwrite);
}
