namespace Segno.Bench;

/// <summary>Measures how long it takes to read a level file with 5,000 objects, to add them to the world, and to destroy them.</summary>
internal static class SceneLoad
{
    private const int Runs = 20;

    public static IEnumerable<Figure> Measure()
    {
        using var host = BenchHost.Open();
        var root = new SceneObject("Level");
        for (var i = 0; i < 5000; i++)
        {
            var tile = BenchHost.Box(root, new(i, 0.1f * i, 2));
            tile.Transform.LocalEulerAngles = new(0, 45, 0);
            if (i % 20 == 0) tile.Add<BoxCollider>().Center = Vector3.UnitY;
        }

        var text = SceneFile.Write(root);
        yield return Figure.Time("load: a scene file of 5000 objects read", () => SceneFile.Read(text, "bench"), 500, Runs);
        yield return Figure.Time("  read, shown for a frame, destroyed", () =>
        {
            var level = World.Add(SceneFile.Read(text, "bench"));
            host.Step();
            level.Destroy();
            host.Step();
        }, 1000, Runs);
    }
}
