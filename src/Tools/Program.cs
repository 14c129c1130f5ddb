using Segno.Desktop;
using Segno.Tools;

var commands = new Dictionary<string, Func<string[], int>>
{
    ["courses"] = CoursesCommand.Run,
    ["drive"] = DriveCommand.Run,
    ["fonts"] = FontsCommand.Run,
    ["life"] = LifeCommand.Run,
    ["packages"] = PackagesCommand.Run,
    ["random"] = RandomCommand.Run,
    ["screens"] = ScreensCommand.Run,
    ["skins"] = SkinsCommand.Run,
    ["songs"] = SongsCommand.Run,
    ["sounds"] = SoundsCommand.Run,
    ["stamp"] = StampCommand.Run,
};

if (args.Length == 0 || !commands.TryGetValue(args[0], out var run))
{
    Console.Error.WriteLine($"Name a command: {string.Join(", ", commands.Keys)}.");
    return 2;
}

try
{
    return run(args[1..]);
}
catch (Exception problem) when (Cause(problem) is ToolException or DesktopException)
{
    Console.Error.WriteLine(Cause(problem).Message);
    return 1;
}

// What is done side by side fails together.
static Exception Cause(Exception problem) => problem is AggregateException { InnerException: { } first } ? first : problem;
