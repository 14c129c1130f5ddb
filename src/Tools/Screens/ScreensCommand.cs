/*
 * Walks through the game's screens on a headless stage and reports layout and key faults as lines
 * of text, with exit code 1 if there are any. The tour is lazy: it opens one screen in one
 * language, and that screen stays open while the loop in `Check` resizes the window through
 * `Shapes` and collects faults. Only when the loop asks for the next entry does the tour go on.
 * Afterwards, equal faults from several languages and shapes are merged into one line each.
 */
using Segno.Game;

namespace Segno.Tools;

/// <summary>
/// Checks the screens of the game in its languages and in several window shapes. Lists texts and controls that do not fit, and panels that cannot be
/// used with Enter or Esc.
/// </summary>
public static class ScreensCommand
{
    public const string Help = """
        screens [NAME ...] [--language DE]      opens the screens in all languages and shapes of the window, and names what does not fit
            screens GET_CUBES ShopPanel
            screens RATE --language JA --pictures out      also saves a picture of each screen in each language and shape

        All of them, or those whose state or template contains a name, in all languages or one, at 9:16, 3:4, 16:9 and 21:9. Names texts without room,
        controls that cover each other, texts that hardly differ from their background, parts that cover the line or the next corner, and panels
        without a way for Enter or Esc. Each language has another level in focus, as its colours are those of the pages. Names where, what, by how many units of the 1080 x 1920 page, for
        example which text, and [languages] [shapes] if not all. Ends with 1 if there are any.
        """;

    /// <summary>
    /// The names appear in the report, the sizes in the file names of the pictures. The last shape
    /// is still set when the tour opens the next screen.
    /// </summary>
    private static readonly (string Name, int Width, int Height)[] Shapes = [("9:16", 540, 960), ("3:4", 720, 960), ("16:9", 1280, 720), ("21:9", 1680, 720)];

    public static int Run(string[] arguments)
    {
        var names = arguments.ToList();
        var pictures = Words.Take(names, "--pictures");
        // An empty array stands for all languages. `Check` fills it in.
        string[] languages = Words.Take(names, "--language") is { } language ? [CodeOf(language)] : [];
        var faults = Check([.. names], pictures, languages);
        foreach (var fault in faults) Console.WriteLine(fault);
        return faults.Count == 0 ? 0 : 1;
    }

    /// <summary>
    /// Ignores case but returns the code as the game spells it, because the tour looks for exactly
    /// this spelling when it picks the level in focus.
    /// </summary>
    private static string CodeOf(string language)
    {
        string[] codes = [.. LanguagePanel.Languages.Select(static known => known.Code)];
        return Array.Find(codes, code => code.Equals(language, StringComparison.OrdinalIgnoreCase))
            ?? throw new ToolException($"There is no language {language}. There are {string.Join(", ", codes)}.");
    }

    public static List<string> Check(string[] names, params string[] languages) => Check(names, null, languages);

    private static List<string> Check(string[] names, string? pictures, string[] languages)
    {
        // Must come before the tour and the report, since `Describe` compares against the number
        // of languages checked.
        if (languages is []) languages = [.. LanguagePanel.Languages.Select(static language => language.Code)];
        var count = 0;
        var found = new List<(string Screen, ScreenFault Fault, string Language, string Shape)>();
        var folder = Directory.CreateTempSubdirectory("segno-screens");
        // The script is not run. Its sizes tell the stage how large the pictures become.
        var options = new DriveOptions
        {
            IsHeadless = true,
            DataFolder = folder.FullName,
            Script = [.. Shapes.Select(static shape => new[] { "resize", $"{shape.Width}x{shape.Height}" })],
        };
        using (var stage = new HeadlessStage(options, needsPictures: pictures is not null))
        {
            var camera = new Driver(stage, new());
            // The tour passes the state together with the template path, so a part of either is
            // enough to select a screen.
            var tour = new ScreenTour(stage, name => names.Length == 0 || names.Any(part => name.Contains(part, StringComparison.OrdinalIgnoreCase)));
            foreach (var (screen, language, panel) in tour.Open(languages))
            {
                count++;
                // The keys are checked once per language, before any resizing, so these faults
                // carry an empty shape. Entries without a panel, such as the levels before their
                // run, skip this check.
                if (panel != null) found.AddRange(ScreenCheck.RunKeys(panel).Select(fault => (screen, fault, language, "")));
                foreach (var (shape, width, height) in Shapes)
                {
                    stage.Resize(width, height);
                    stage.Frame();
                    stage.Frame();
                    found.AddRange(ScreenCheck.Run().Select(fault => (screen, fault, language, shape)));
                    if (pictures is null) continue;
                    camera.Run(["wait", "0.6"]);
                    // A template path such as Panel/ShopPanel is cut to ShopPanel, so that no
                    // subfolder is needed. The size replaces the shape's name, whose colon is not
                    // allowed in file names on Windows.
                    camera.SavePicture(Path.Combine(pictures, $"{Path.GetFileName(screen)}-{language}-{width}x{height}.png"));
                }
            }
        }

        // Waits until the stage, which has its data in this folder, is disposed.
        folder.Delete(recursive: true);
        if (count == 0)
            throw new ToolException($"No screen is called {string.Join(" or ", names)}: "
            + "names are those of states and templates, such as GET_CUBES or GetCubesPanel.");
        // Amount and example are not part of the key. A text that lacks 12 units in 9:16 and 30 in
        // 3:4 thus gives one line, with 30 and [9:16 3:4].
        return [.. found.GroupBy(static entry => (entry.Screen, entry.Fault.Place, entry.Fault.What)).Select(group => Describe(group, languages.Length))];
    }

    private static string Describe(IGrouping<(string Screen, string Place, string What), (string, ScreenFault Fault, string Language, string Shape)> entries,
        int languageCount)
    {
        var worst = entries.MaxBy(static entry => entry.Fault.Amount).Fault;
        var languages = entries.Select(static entry => entry.Language).Distinct().ToArray();
        // Faults of the keys have no shape, so their line gets no list of shapes.
        var shapes = entries.Select(static entry => entry.Shape).Where(static shape => shape.Length > 0).Distinct().ToArray();
        return $"{entries.Key.Screen}  {worst.Place}  {worst.What}{(worst.Amount > 0 ? $" {worst.Amount}" : "")}"
            + $"{(worst.Example.Length > 0 ? $": {worst.Example.ReplaceLineEndings(" ")}" : "")}"
            + (languages.Length < languageCount ? $"  [{string.Join(' ', languages)}]" : "")
            + (shapes.Length is > 0 and var count && count < Shapes.Length ? $"  [{string.Join(' ', shapes)}]" : "");
    }
}
