using System.Globalization;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>Writes the scenes of the levels from their course scripts and checks them: <c>courses [name ...]</c>.</summary>
public static class CoursesCommand
{
    private static readonly Dictionary<string, Action<CourseBuilder>> Scripts = new()
    {
        ["Beginning"] = BeginningCourse.Build,
        ["Piano"] = PianoCourse.Build,
        ["Spring"] = SpringCourse.Build,
    };

    public static IEnumerable<string> Levels => Scripts.Keys;

    public static int Run(string[] args)
    {
        CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
        var names = args.Length > 0 ? args : [.. Levels];
        if (names.FirstOrDefault(name => !Scripts.ContainsKey(name)) is { } unknown)
        {
            Console.Error.WriteLine($"There is no course {unknown}.");
            return 2;
        }

        var dataFolder = Directory.CreateTempSubdirectory("courses").FullName;
        var problems = 0;
        using (new HeadlessHost(SegnoGame.Options(ProjectFolder.Path("content"), dataFolder)))
        {
            foreach (var name in names)
            {
                var course = Build(name);
                File.WriteAllText(FileOf(name), SceneFile.Write(course.Root));
                Console.WriteLine($"{name}: {course.Song.Taps.Length} turns, {course.Floors.Count} kinds of floor, {course.Things.Count} things beside it");
                foreach (var problem in CourseRules.Broken(course))
                {
                    Console.WriteLine($"  {problem}");
                    problems++;
                }
            }
        }

        Directory.Delete(dataFolder, recursive: true);
        return problems == 0 ? 0 : 1;
    }

    public static string FileOf(string level) => Path.Combine(SongMarks.Folder(level), "scene.json");

    /// <summary>Lets the level's script build its course; needs a host.</summary>
    public static CourseBuilder Build(string level)
    {
        var course = new CourseBuilder(level);
        Scripts[level](course);
        course.Finish();
        return course;
    }
}
