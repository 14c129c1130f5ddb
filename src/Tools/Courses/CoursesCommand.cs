using System.Globalization;
using Segno.Desktop;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>
/// Writes the scenes of the levels, their menu models and their rows of the tables from their sheets, checks them and plays them through:
/// <c>courses [name ...] [--pictures folder] [--at 12.5,30] [--size 1280x720] [--runs 20] [--error 50] [--limit none] [--frames]</c>. The pictures
/// show ten moments of the song and, small on one sheet, the whole of it, or only the moments that one names; runs are those of people, whose
/// taps usually miss by some milliseconds (25), and never by more than a limit (60); frames tells how long pictures take.
/// </summary>
public static class CoursesCommand
{
    private const string Scene = "scene.json";

    /// <summary>Those that the game has.</summary>
    public static IEnumerable<string> Levels => LevelSheets.InGame;

    public static string FileOf(string level) => FileOf(level, Scene);

    /// <summary>Lets the level's script build its course; needs a host.</summary>
    public static CourseBuilder Build(string level)
    {
        var course = new CourseBuilder(level);
        LevelSheets.Find(level)!.Course!(course);
        course.Finish();
        return course;
    }

    public static int Run(string[] args)
    {
        CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
        var words = args.ToList();
        var pictures = TakeOption(words, "--pictures");
        var moments = TakeOption(words, "--at")?.Split(',').Select(double.Parse).ToArray();
        var size = TakeOption(words, "--size") is { } text ? LaunchOptions.ParseSize(text) : null;
        var runs = int.Parse(TakeOption(words, "--runs") ?? "0");
        var error = float.Parse(TakeOption(words, "--error") ?? "25") / 1000;
        var limit = TakeOption(words, "--limit") is var longest and not "none" ? float.Parse(longest ?? "60") / 1000 : float.PositiveInfinity;
        var measures = words.Remove("--frames");
        if (!LevelSheets.Know(words)) return 2;

        var problems = 0;
        string[] names = words.Count > 0 ? [.. words] : [.. Levels];
        foreach (var name in names) problems += WriteAndCheck(name);
        foreach (var name in names.Where(IsPlayable))
        {
            if (pictures is not null)
                LevelTour.Take(name, Directory.CreateDirectory(pictures).FullName, moments, size ?? (CourseHost.Width, CourseHost.Height));
            if (runs > 0) CourseFigures.Play(name, runs, error, limit);
            if (measures) CourseFigures.Draw(name);
        }

        return problems == 0 ? 0 : 1;
    }

    // How many problems it found.
    private static int WriteAndCheck(string level)
    {
        List<string> problems = [];
        CourseHost.Run(_ =>
        {
            if (LevelSheets.Find(level) is { } sheet) problems.AddRange(Write(sheet));
            problems.AddRange(LevelCheck.Lacks(level));
        });
        if (IsPlayable(level)) CourseHost.Run(host => problems.AddRange(CourseTrial.Play(level, () => host.Step())));
        foreach (var problem in problems) Console.WriteLine($"  {level}: {problem}");
        return problems.Count;
    }

    // As much as there is already; the answer is what breaks the rules of a fair course.
    private static IReadOnlyList<string> Write(LevelSheet sheet)
    {
        if (sheet.Model is not null) Save("model.json", MenuModel.Write(sheet));
        if (sheet.Course is null || !File.Exists(FileOf(sheet.Name, "score.txt"))) return [];
        var course = Build(sheet.Name);
        Save(Scene, SceneFile.Write(course.Root));
        Save("rows.tsv", LevelRows.Write(sheet, course.Root));
        Console.WriteLine($"{sheet.Name}: {course.Song.Taps.Length} turns, {course.Floors.Count} kinds of floor, {course.Things.Count} things beside it");
        return course.Problems;

        void Save(string file, string text)
        {
            Directory.CreateDirectory(SongMarks.Folder(sheet.Name));
            File.WriteAllText(FileOf(sheet.Name, file), text);
        }
    }

    private static bool IsPlayable(string level) => File.Exists(FileOf(level)) && File.Exists(FileOf(level, "rows.tsv"));

    private static string FileOf(string level, string file) => Path.Combine(SongMarks.Folder(level), file);

    private static string? TakeOption(List<string> words, string option)
    {
        var index = words.IndexOf(option);
        if (index < 0 || index + 1 >= words.Count) return null;
        var value = words[index + 1];
        words.RemoveRange(index, 2);
        return value;
    }
}
