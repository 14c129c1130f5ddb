using Segno.Desktop;
using Segno.Engine;
using Segno.Game;

LanguageLibrary.UseInvariantCultureWithoutIcu();

if (args is ["--help" or "-h", ..])
{
    Notice.Print(LaunchOptions.Usage, isError: false);
    return 0;
}

if (LaunchOptions.Parse(args) is not { } options)
{
    Notice.Print("Segno does not know these options. It can be started like this:\n" + LaunchOptions.Usage, isError: true);
    return 2;
}

try
{
    using var signals = new ClosingSignals();
    using var game = new DesktopGame(options);
    signals.Listen();
    SegnoGame.Start();
    for (var frame = 1; game.Frame() && frame != options.Frames; frame++) { }
    return 0;
}
catch (DesktopException problem)
{
    var text = $"Segno cannot start: {problem.Message}";
    if (problem.IsSeen) Log.Info(text);
    else Notice.Show(text);
    return 1;
}
catch (Exception problem) when (IsLogged(problem))
{
    Notice.Show($"Segno has crashed. What happened is written in {LogFile.PathIn(DesktopGame.DataFolderFor(options))}");
    return 3;
}

// Writes the exception to the log. This happens in an exception filter, because the log is already closed when a catch block runs.
static bool IsLogged(Exception problem)
{
    Log.Caught(problem, "the program ends");
    return true;
}
