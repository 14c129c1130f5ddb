/*
 * Picks a command by the first argument and hands it the remaining ones. The command's result
 * becomes the exit code, while 2 means that no known command was named.
 */
using Segno.Desktop;
using Segno.Tools;

var commands = new Dictionary<string, (string Help, Func<string[], int> Run)>
{
    ["courses"] = (CoursesCommand.Help, CoursesCommand.Run),
    ["drive"] = (DriveCommand.Help, DriveCommand.Run),
    ["fonts"] = (FontsCommand.Help, FontsCommand.Run),
    ["life"] = (LifeCommand.Help, LifeCommand.Run),
    ["packages"] = (PackagesCommand.Help, PackagesCommand.Run),
    ["random"] = (RandomCommand.Help, RandomCommand.Run),
    ["screens"] = (ScreensCommand.Help, ScreensCommand.Run),
    ["skins"] = (SkinsCommand.Help, SkinsCommand.Run),
    ["songs"] = (SongsCommand.Help, SongsCommand.Run),
    ["sounds"] = (SoundsCommand.Help, SoundsCommand.Run),
    ["stamp"] = (StampCommand.Help, StampCommand.Run),
};

// The pattern fails on an empty argument list, so a call without arguments also gets the list of
// commands.
if (args is not [var name, .. var words] || !commands.TryGetValue(name, out var command))
{
    // The first line of each help text serves as its summary here, so it must make sense alone.
    foreach (var (help, _) in commands.Values) Console.WriteLine(help.Split('\n')[0]);
    return 2;
}

// Matches only if it is the sole word; beside others, it goes to the command.
if (words is ["--help"])
{
    Console.WriteLine(command.Help);
    return 0;
}

// Expected errors become a single line and exit code 1. Any other exception passes the filter and
// keeps its stack trace.
try
{
    return command.Run(words);
}
catch (Exception problem) when (Cause(problem) is ToolException or DesktopException)
{
    Console.Error.WriteLine(Cause(problem).Message);
    return 1;
}

// Returns the error to report. Parallel jobs combine their errors in one exception; this returns the first of them.
static Exception Cause(Exception problem) => problem is AggregateException { InnerException: { } first } ? first : problem;
