/*
 * Adds one costly group of objects to a small valid course, opens it as the first level and limits
 * the processor time of the frames it steps itself. A case may end in a question popup, which is
 * confirmed, or in a playable level, which is left for the menu. Either way a plain level must
 * start afterwards in the same program. The objects are written as JSON by a few small helpers,
 * and the song and pictures that some cases refer to are written next to the level.
 */
using System.Text.Json.Nodes;
using SkiaSharp;

namespace Segno.Game.Tests;

/// <summary>Tests small level files that ask for endless work or memory. None may hold up the game, and the menu must work afterwards.</summary>
public class LevelBudgetTests : StoryTest
{
    // The longest processor time of a frame in seconds. Slow computers have more time for each level.
    private const double LongestFrame = 1.2;
    /// <summary>
    /// Work that compares each sibling with each other one grows to 12,000 x 12,000, which is 144
    /// million steps.
    /// </summary>
    private const int Siblings = 12_000;

    // The text of a song with two tracks, of which the second has 20,000 notes.
    private static readonly string Notes = "MFile 1 2 480\n0 Meta TrkName \"One\"\nTrkEnd\n0 Meta TrkName \"Two\"\n"
        + string.Concat(Enumerable.Range(1, 20_000).Select(static note => $"{note * 480} On ch=1 n=60 v=90\n")) + "TrkEnd\n";

    // The objects that each level adds to a small course.
    private static readonly Dictionary<string, Func<JsonArray>> Harms = new()
    {
        ["calls that call each other"] = static () =>
        [
            Thing("Crowd", Repeat(10_000, static _ => Thing("one")), Trigger(99, 0, "")),
            Thing("First", [], Trigger(0.1f, 500, "Harm/Second:TimeAnimator.ForceTrigger()")),
            Thing("Second", [], Trigger(99, 600, "Harm/Third:TimeAnimator.ForceTrigger()")),
            Thing("Third", [], Trigger(99, 600, "Harm/Crowd:TimeAnimator.EnableRenderers()")),
        ],
        ["an object that sinks with each call"] = static () =>
            [Thing("Deep", [], Part("ParentToEmpty"), Trigger(0.1f, 1900, "Harm/Deep:ParentToEmpty.ParentObjToEmpty()"))],
        ["a large piece of path for each note"] = static () =>
        [
            Thing("Piece", Repeat(8000, static _ => Thing("one")), Part("CustomPath", "tile", "Harm/Piece/one")),
            Thing("Path", [], Part("PathGenerator", "MidiFile", "notes", "customPathPrefab", "Harm/Piece")),
        ],
        ["vehicles that copy a long path"] = static () =>
        [
            Thing("Way", [], Part("BezierPath", "points", Repeat(2000, static _ => new JsonObject()))),
            Thing("Cars", Repeat(9000, static _ => Thing("car", [], Part("BezierCars", "Path", "Harm/Way")))),
        ],
        ["a picture of 256 MB"] = static () => [Thing("Sign", [], Part("SpriteRenderer", "Sprite", "wide"))],
        ["a picture with endless layers"] = static () => [Thing("Sign", [], Part("SpriteRenderer", "Sprite", "layers"))],
        ["siblings that sort each other"] = static () => [Thing("Crowd", Repeat(Siblings, static _ => Thing("one", [], Part("AutoPlayController"))))],
        ["siblings that ride"] = static () =>
            [Thing("Crowd", Repeat(Siblings, static _ => Thing("one", [], Part("Leafes"))), Part("ObstacleContainer"))],
        ["siblings that answer each other"] = static () => [Thing("Crowd", Repeat(Siblings, static _ => Thing("one", [], Part("HintPathContainer"))))],
    };

    private readonly string package = Directory.CreateTempSubdirectory("harm").FullName;

    /// <summary>
    /// Hands over only the names. The test calls the factory itself, so each case gets new nodes,
    /// which matters because a JSON node can have only one parent.
    /// </summary>
    public static TheoryData<string> Names => [.. Harms.Keys];

    private protected override bool MayFail => true;

    [Theory]
    [MemberData(nameof(Names))]
    public void ALevelThatAsksForTooMuchHoldsUpNobody(string name)
    {
        StartInMenu();
        Step(60);
        WriteFiles();
        var file = JsonNode.Parse(new TestCourse().AddPillars(0.2f).Write())!;
        // The group must be called Harm, because the references in the cases are paths that begin
        // with this name.
        file["root"]!["children"]!.AsArray().Add(Thing("Harm", Harms[name]()));
        File.WriteAllText(Path.Combine(package, "harm.json"), file.ToJsonString());
        Resources.OpenPackage("harm", package);
        Resources.Map("LevelBeginning", "harm");
        Tap();
        // Gives the level at most ten rounds of 60 frames. A tap is made only while the level
        // waits for its start, and the popup ends the loop early.
        for (var seconds = 0; seconds < 10 && State != GameState.QUESTION_POP_UP; seconds++)
        {
            Step(60);
            if (State == GameState.LEVEL_PICK) Tap();
        }

        // Some levels stay within the budget and can be played.
        if (State == GameState.QUESTION_POP_UP) Click("OK");
        else Game.ChangeState(GameState.MENU);
        Await(GameState.MENU);
        // These frames are measured too, so work that the level leaves behind in the menu also
        // counts.
        Step(120);

        File.WriteAllText(Path.Combine(package, "plain.json"), new TestCourse().AddPillars(0.2f).Write());
        // The same level name now leads to the plain course, so the next tap in the menu opens
        // that one.
        Resources.Map("LevelBeginning", "plain");
        Tap();
        StartRun();
    }

    public override void Dispose()
    {
        base.Dispose();
        Directory.Delete(package, recursive: true);
    }

    private static JsonObject Thing(string name, JsonArray? children = null, params JsonObject[] components) =>
        new() { ["name"] = name, ["children"] = children ?? [], ["components"] = new JsonArray([.. components]) };

    /// <summary>
    /// Writes up to two members besides the type. A member without a name is left out, while a name
    /// with a null value is written as null.
    /// </summary>
    private static JsonObject Part(string type, string? member = null, JsonNode? value = null, string? other = null, JsonNode? otherValue = null)
    {
        var part = new JsonObject { ["type"] = type };
        if (member is not null) part[member] = value;
        if (other is not null) part[other] = otherValue;
        return part;
    }

    /// <summary>
    /// Repeats one call in the list of the trigger. In the first case, 500 x 600 x 600 nested calls
    /// make 180 million, each for a crowd of 10,000 objects.
    /// </summary>
    private static JsonObject Trigger(float time, int calls, string call) => Part("TimeAnimator", "TriggerTime", time, "OnTriggered", Repeat(calls, _ => call));

    /// <summary>
    /// Calls the factory once for each element, because the same node cannot be put into an array
    /// twice.
    /// </summary>
    private static JsonArray Repeat(int count, Func<int, JsonNode> make) => new([.. Enumerable.Range(0, count).Select(make)]);

    private void WriteFiles()
    {
        File.WriteAllText(Path.Combine(package, "notes.txt"), Notes);
        // At one byte per pixel the picture takes 64 MB, and at four bytes 256 MB. Nothing is
        // drawn on it, so the encoded file stays small.
        using var surface = SKSurface.Create(new SKImageInfo(8192, 8192, SKColorType.Gray8));
        using var picture = surface.Snapshot().Encode();
        File.WriteAllBytes(Path.Combine(package, "wide.png"), picture.ToArray());
        // 300 full layers of 2000 x 2000 pixels are 1.2 billion gradient pixels from a short text.
        var layers = string.Concat(Enumerable.Repeat("<rect width='2000' height='2000' fill='url(#g)'/>", 300));
        File.WriteAllText(Path.Combine(package, "layers.svg"), "<svg xmlns='http://www.w3.org/2000/svg' width='2000' height='2000'>"
            + $"<linearGradient id='g'><stop stop-color='red'/><stop offset='1'/></linearGradient>{layers}</svg>");
    }

    private void Step(int frames)
    {
        for (var i = 0; i < frames; i++)
        {
            // Measures the processor time of this thread rather than the clock, so other programs
            // that delay a frame do not fail the test.
            var start = ProcessorTime.OfThread;
            Host.Step();
            Assert.InRange(ProcessorTime.OfThread - start, 0, LongestFrame);
        }
    }
}
