using System.Globalization;
using Segno.Desktop;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>
/// Writes the scenes of the levels from their course scripts, checks them and plays them through:
/// <c>courses [name ...] [--pictures folder] [--at 12.5,30] [--size 1280x720] [--runs 20] [--frames]</c>. The pictures show ten moments of the song, or
/// those that one names; runs are those of people, who miss a little; frames tells how long pictures take.
/// </summary>
public static class CoursesCommand
{
    private static readonly Dictionary<string, Action<CourseBuilder>> Scripts = new()
    {
        ["Beginning"] = BeginningCourse.Build,
        ["Piano"] = PianoCourse.Build,
        ["Spring"] = SpringCourse.Build,
    };

    public static IEnumerable<string> Levels => Scripts.Keys;

    public static string FileOf(string level) => Path.Combine(SongMarks.Folder(level), "scene.json");

    /// <summary>Lets the level's script build its course; needs a host.</summary>
    public static CourseBuilder Build(string level)
    {
        var course = new CourseBuilder(level);
        Scripts[level](course);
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
        var measures = words.Remove("--frames");
        string[] names = words.Count > 0 ? [.. words] : [.. Levels];
        if (names.FirstOrDefault(name => !Scripts.ContainsKey(name)) is { } unknown)
        {
            Console.Error.WriteLine($"There is no course {unknown}.");
            return 2;
        }

        var problems = 0;
        foreach (var name in names) problems += WriteAndCheck(name);
        if (pictures is not null)
            foreach (var name in names) LevelTour.Take(name, Directory.CreateDirectory(pictures).FullName, moments ?? TenMoments(name), size ?? (CourseHost.Width, CourseHost.Height));
        foreach (var name in names)
        {
            if (runs > 0) CourseFigures.Play(name, runs);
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
            var course = Build(level);
            File.WriteAllText(FileOf(level), SceneFile.Write(course.Root));
            Console.WriteLine($"{level}: {course.Song.Taps.Length} turns, {course.Floors.Count} kinds of floor, {course.Things.Count} things beside it");
            problems.AddRange(course.Problems);
        });
        CourseHost.Run(host => problems.AddRange(CourseTrial.Play(level, () => host.Step())));
        foreach (var problem in problems) Console.WriteLine("  " + problem);
        return problems.Count;
    }

    private static IEnumerable<double> TenMoments(string level) => Enumerable.Range(0, 10).Select(i => SongMarks.Read(level).End * i / 9);

    private static string? TakeOption(List<string> words, string option)
    {
        var index = words.IndexOf(option);
        if (index < 0 || index + 1 >= words.Count) return null;
        var value = words[index + 1];
        words.RemoveRange(index, 2);
        return value;
    }
}
