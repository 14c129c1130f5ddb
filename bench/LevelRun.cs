using Segno.Game;
using Segno.Tools;

namespace Segno.Bench;

/// <summary>Measures how long each level takes to load, and the frame times, allocations and garbage collections of a complete run.</summary>
internal static class LevelRun
{
    public static IEnumerable<Figure> Measure()
    {
        // The first run is not measured, because the just-in-time compiler slows it down.
        Play(CoursesCommand.Levels.First());
        foreach (var name in CoursesCommand.Levels)
        {
            yield return new($"level: {name} loaded, ms", Load(name), Wanted: 1000);
            var (frames, bytes, collections) = Play(name);
            yield return Figure.Times("  a frame of its run without drawing", frames, wanted: 1);
            yield return new("  allocated in it, bytes", bytes);
            yield return new("  garbage collections in the run", collections, Wanted: 0);
        }
    }

    private static double Load(string name)
    {
        using var host = Open();
        return Figure.TimeOf(() =>
        {
            var loading = World.LoadScene($"levels/{name}/scene");
            while (!loading.IsDone) host.Step();
        });
    }

    private static (List<double> Frames, double Bytes, int Collections) Play(string name)
    {
        using var host = Open();
        LevelTour.Begin(name, () => host.Step(), static _ => { });
        // Collects the garbage of loading before the run starts, as the game does.
        GC.Collect();
        var times = new List<double>(20_000);
        var (collections, bytes) = (GC.CollectionCount(0), GC.GetAllocatedBytesForCurrentThread());
        while (GameController.Instance.CurrentState == GameState.GAMEPLAY) times.Add(Figure.TimeOf(() => host.Step()));
        return (times, (GC.GetAllocatedBytesForCurrentThread() - bytes) / times.Count, GC.CollectionCount(0) - collections);
    }

    internal static HeadlessHost Open() => new(WholeGame.Options(ProjectFolder.Path("content"), BenchHost.Folder), 720, 1280);
}
