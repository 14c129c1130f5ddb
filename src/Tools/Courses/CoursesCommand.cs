/*
 * Turns the command line into two passes over the chosen levels. The first pass writes each
 * level's files, collects the problems and, unless single moments were asked for, plays the level.
 * The second runs the optional tools on levels whose scene and rows are on disk, so it has to
 * follow the first. Problems gather in one list per level, and Run adds up their counts for the
 * exit code. The optional tools do not change that code.
 */
using System.Globalization;
using Segno.Desktop;
using Segno.Engine;

namespace Segno.Tools;

/// <summary>
/// Creates the scenes of the levels, their menu models and their table rows from the level sheets. Checks the levels and, by default, plays them through.
/// </summary>
public static class CoursesCommand
{
    public const string Help = """
        courses [options] [LEVEL ...]      writes the levels from their sheets, checks them and plays them through
            courses Piano --pictures out --at 12.5,30

        --pictures FOLDER    shows ten moments of the song and, small on one sheet, the whole of it     --size 1280x720
        --at 12.5,30         shows only these moments, and leaves out the checks, which play the whole level
        --ground 2.4         tells which positions this far below the path each picture shows, so that an object stands where the picture needs it
        --runs 20            lets so many people play, whose taps usually miss by 25 ms and never by more than 60     --error 50    --limit none
        --frames             tells how long pictures take
        --jumps              tells what comes or goes within one frame though no beat explains it
        """;

    private const string Scene = "scene.json";

    /// <summary>The levels of the game.</summary>
    public static IEnumerable<string> Levels => LevelSheets.InGame;

    public static string FileOf(string level) => FileOf(level, Scene);

    /// <summary>Runs the level's script, which builds the course. Needs a host.</summary>
    public static CourseBuilder Build(string level)
    {
        // The level must have a sheet with a course script, because neither lookup is checked
        // here. Write tests for the script before it calls this method.
        var course = new CourseBuilder(level);
        LevelSheets.Find(level)!.Course!(course);
        course.Finish();
        return course;
    }

    public static int Run(string[] args)
    {
        // Text built by interpolation follows the current culture, so this keeps the point as
        // decimal sign on every machine.
        CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
        var words = args.ToList();
        var pictures = Words.Take(words, "--pictures");
        var moments = Words.Take(words, "--at")?.Split(',').Select(Words.Number<double>).ToArray();
        var size = Words.Take(words, "--size") is { } text ? LaunchOptions.ParseSize(text) : null;
        var runs = Words.Number<int>(Words.Take(words, "--runs") ?? "0");
        var error = Words.Number(Words.Take(words, "--error") ?? "25") / 1000;
        // A missing option gives null, which passes the pattern and falls back to 60 ms, that is
        // 0.06 s. Only the word "none" fails the pattern and lifts the limit.
        var limit = Words.Take(words, "--limit") is var longest and not "none" ? Words.Number(longest ?? "60") / 1000 : float.PositiveInfinity;
        var measures = words.Remove("--frames");
        var ground = Words.Take(words, "--ground") is { } depth ? Words.Number<float>(depth) : (float?)null;
        var findsJumps = words.Remove("--jumps");
        // Whatever is left counts as a level name, so every option has to be taken out of the list
        // before this check.
        Words.Check(words, LevelSheets.Names);

        var problems = 0;
        string[] names = words.Count > 0 ? [.. words] : [.. Levels];
        // All levels share these graphics, which are closed before the second pass. They are null
        // with --at, and also if the machine cannot draw.
        using (var graphics = moments is null ? OpenGraphics() : null)
            foreach (var name in names)
                problems += WriteAndCheck(name, graphics, plays: moments is null);
        // The filter runs lazily, after the first pass, so levels whose files were only just
        // written are included.
        foreach (var name in names.Where(IsPlayable))
        {
            if (pictures is not null)
                LevelTour.Take(name, Directory.CreateDirectory(pictures).FullName, moments, size ?? (CourseHost.Width, CourseHost.Height), ground);
            if (runs > 0) CourseFigures.Play(name, runs, error, limit);
            if (measures) CourseFigures.Draw(name);
            if (findsJumps) JumpFinder.Search(name);
        }

        return problems == 0 ? 0 : 1;
    }

    /// <returns>The number of problems found.</returns>
    private static int WriteAndCheck(string level, HiddenGraphics? graphics, bool plays)
    {
        List<string> problems = [];
        CourseHost.Run(_ =>
        {
            if (LevelSheets.Find(level) is { } sheet) problems.AddRange(Write(sheet));
            problems.AddRange(LevelCheck.Lacks(level));
        });
        if (!plays) return Tell();
        // Plays is true here, so missing graphics mean that they could not be opened. The level is
        // then still played, but without the watch for flashing light. Otherwise Watch receives
        // Try and adds its own findings.
        if (IsPlayable(level) && graphics is null) CourseHost.Run(host => Try(() => host.Step()));
        else if (IsPlayable(level)) problems.AddRange(LightTrial.Watch(level, graphics!, Try));
        return Tell();

        int Tell()
        {
            foreach (var problem in problems) Console.WriteLine($"  {level}: {problem}");
            return problems.Count;
        }

        void Try(Action step) => problems.AddRange(CourseTrial.Play(level, step, graphics));
    }

    // Returns null if nothing can be drawn on this machine.
    private static HiddenGraphics? OpenGraphics()
    {
        // Only a DesktopException is caught. It costs the light check but adds no problem, so the
        // exit code can still be 0.
        try { return LightTrial.OpenGraphics(); }
        catch (DesktopException problem)
        {
            Console.WriteLine($"No level is checked for flashing light: {problem.Message}");
            return null;
        }
    }

    // Writes the files of a level and returns descriptions of the rules that its course violates. Without a score, writes only the menu model.
    private static IReadOnlyList<string> Write(LevelSheet sheet)
    {
        List<string> problems = [];
        if (sheet.Model is not null)
        {
            var model = MenuModel.Build(sheet);
            problems.AddRange(CourseRules.TornOutlines(model).Select(static problem => $"menu model: {problem}"));
            Save("model.json", SceneFile.Write(model));
        }

        // The menu model is already saved at this point, as it needs no score.
        if (sheet.Course is null || !File.Exists(FileOf(sheet.Name, "score.txt"))) return problems;
        var course = Build(sheet.Name);
        // The files are saved even if the course violates rules. Its problems only go back to the
        // caller.
        Save(Scene, SceneFile.Write(course.Root));
        Save("rows.tsv", LevelRows.Write(sheet, course.Root));
        Console.WriteLine($"{sheet.Name}: {course.Song.Taps.Length} turns, {course.Floors.Count} kinds of floor, {course.Things.Count} things beside it");
        // Remarks are printed but not returned, so they never make the command fail.
        foreach (var remark in SameDepth.Find(course)) Console.WriteLine($"  remark: {remark}");
        return [.. problems, .. course.Problems];

        void Save(string file, string text)
        {
            Directory.CreateDirectory(SongMarks.Folder(sheet.Name));
            File.WriteAllText(FileOf(sheet.Name, file), text);
        }
    }

    /// <summary>
    /// Goes by the files on disk, so a level written by an earlier run counts too. Both files are
    /// needed.
    /// </summary>
    private static bool IsPlayable(string level) => File.Exists(FileOf(level)) && File.Exists(FileOf(level, "rows.tsv"));

    private static string FileOf(string level, string file) => Path.Combine(SongMarks.Folder(level), file);
}
