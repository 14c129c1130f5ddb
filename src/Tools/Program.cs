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

if (args.Length > 0 && commands.TryGetValue(args[0], out var run)) return run(args[1..]);

Console.Error.WriteLine($"Name a command: {string.Join(", ", commands.Keys)}.");
return 2;
