using Segno.Desktop;
using Segno.Game;

if (LaunchOptions.Parse(args) is not { } options)
{
    Console.Error.WriteLine(LaunchOptions.Usage);
    return 2;
}

try
{
    using var game = new DesktopGame(options);
    SegnoGame.Start();
    for (var frame = 1; game.Frame() && frame != options.Frames; frame++) { }
    return 0;
}
catch (DesktopException problem)
{
    Console.Error.WriteLine($"Segno cannot start: {problem.Message}");
    return 1;
}
