using System.Runtime.InteropServices;
using Segno.Desktop;
using Segno.Engine;
using Segno.Game;

if (LaunchOptions.Parse(args) is not { } options)
{
    SdlWindow.Tell(LaunchOptions.Usage);
    return 2;
}

try
{
    using var game = new DesktopGame(options);
    using var shutdown = PosixSignalRegistration.Create(PosixSignal.SIGTERM, CloseWell);
    using var hangUp = PosixSignalRegistration.Create(PosixSignal.SIGHUP, CloseWell);
    using var interrupt = PosixSignalRegistration.Create(PosixSignal.SIGINT, CloseWell);
    SegnoGame.Start();
    for (var frame = 1; game.Frame() && frame != options.Frames; frame++) { }
    return 0;
}
catch (DesktopException problem)
{
    SdlWindow.Tell($"Segno cannot start: {problem.Message}", problem.IsSeen);
    return 1;
}

// A system that shuts down or a terminal that closes leaves time to save; who asks twice does not want to wait.
static void CloseWell(PosixSignalContext signal)
{
    signal.Cancel = !App.WantsToQuit;
    App.Quit();
}
