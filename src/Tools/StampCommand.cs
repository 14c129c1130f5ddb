/*
 * Reads the build data from BuildTools.json, updates it, marks it as used, writes it back and
 * prints its description. The command takes no arguments: any word makes the check throw before
 * the file is read.
 */
using System.Text.Json;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>Gives a release build its date and an unused number.</summary>
public static class StampCommand
{
    public const string Help = """
        stamp      gives a build that goes out its date and the next number
        """;

    private static readonly JsonSerializerOptions Readable = new() { WriteIndented = true };

    public static int Run(string[] args)
    {
        Words.Check(args);
        var file = ProjectFolder.Path("content", "BuildTools.json");
        var build = JsonSerializer.Deserialize<BuildData>(File.ReadAllBytes(file))!;
        build.Update();
        // Set after Update, so the saved file holds true whatever Update does.
        build.buildUsed = true;
        SafeFile.Write(file, JsonSerializer.SerializeToUtf8Bytes(build, Readable));
        Console.WriteLine(build.InfoString);
        return 0;
    }
}
