/*
 * Loads a small level from a package and fills it with 12,000 probes that each do harm as they
 * wake. The limit in question has to report one reason through LevelBudget.Exceeded and silence
 * the level, and a freshly loaded level has to run as usual. A last test shows that a large but
 * harmless crowd stays within the limits.
 */
namespace Segno.Engine.Tests;

/// <summary>Tests that a level with endless work or too many parts stops, and that the next level works again.</summary>
public class LevelBudgetTests : EngineTest
{
    private readonly List<string> reasons = [];
    private readonly Scene level;

    public LevelBudgetTests()
    {
        LevelBudget.Exceeded += reasons.Add;
        // The time is only limited for levels from packages.
        var package = Path.Combine(Folder, "package");
        Resources.OpenPackage("package", package);
        SafeFile.Write(Path.Combine(package, "level.json"), System.Text.Encoding.UTF8.GetBytes(SceneFile.Write(new("root"))));
        level = Load();
    }

    public static TheoryData<string, string> Harms => new()
    {
        { "search", "too much work" },
        { "copy", "objects and components" },
        { "add", "objects and components" },
        { "sink", "inside each other" },
        { "call", "calls in one frame" },
    };

    [Theory]
    [MemberData(nameof(Harms))]
    public void ALevelThatCostsTooMuchStops(string harm, string reason)
    {
        var crowd = new SceneObject("crowd");
        var gate = new SceneObject("gate", crowd).Add<Gate>();
        // Each Raise then makes 5000 calls, which would be 60 million for the whole crowd.
        if (harm == "call")
            for (var i = 0; i < 5000; i++) gate.Passed.Wire(gate, nameof(gate.Open), 1);
        for (var i = 0; i < 12_000; i++) new SceneObject("one", crowd).Add<Probe>().Does["awake"] = Harm;
        // The crowd was built outside the world, so the probes wake, and do harm, only within this
        // call.
        World.Add(crowd, level);
        Host.Step();
        Assert.Contains(reason, Assert.Single(reasons));
        var calls = Probe.Heard.Count;
        Host.Step(3);
        // No probe may hear anything more once the level has stopped.
        Assert.Equal(calls, Probe.Heard.Count);

        World.UnloadScene(level);
        Host.Step();
        var next = World.Add(new("next"), Load()).Add<Probe>();
        Host.Step();
        Assert.True(next.IsStarted);
        Assert.Single(reasons);

        // Unstopped, the crowd would visit 144 million probes in "search", make 60,000 copies in
        // "copy" and add 120,000 lights in "add".
        void Harm(Probe probe)
        {
            var self = probe.SceneObject;
            switch (harm)
            {
                case "search": crowd.FindAll<Probe>(); break;
                case "copy": for (var i = 0; i < 5; i++) gate.SceneObject.Clone(self); break;
                case "add": for (var i = 0; i < 10; i++) self.Add<Light>(); break;
                // Puts a new object between the probe and its parent, so each round sinks the
                // probe one level deeper. The call below repeats this without end, and only the
                // depth limit stops it.
                case "sink": self.SetParent(new SceneObject("empty", self.Parent)); break;
                default: gate.Passed.Raise(1); break;
            }

            if (harm == "sink") Harm(probe);
        }
    }

    [Fact]
    public void ThousandsOfSiblingsAreSortedAtOnce()
    {
        var crowd = World.Add(new("crowd"), level);
        for (var i = 0; i < 12_000; i++) new SceneObject("one", crowd).Add<Probe>();
        // Moving the last child to the front shifts the place of all others, and the search has to
        // follow the new order.
        crowd.Children[^1].SiblingIndex = 0;
        Assert.Equal(crowd.Children, World.FindAll<Probe>().ConvertAll(static probe => probe.SceneObject));
        Host.Step(2);
        Assert.Empty(reasons);
    }

    private Scene Load()
    {
        var loading = World.LoadScene("level");
        // The scene is only there once a step has completed the loading.
        Host.Step();
        return loading.Scene!;
    }
}
