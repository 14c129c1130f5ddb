using System.Diagnostics;
using Segno.Game;
using Segno.Tools;

namespace Segno.Bench;

/// <summary>The real levels: how long each takes to load, and what its run to the end leaves to the garbage collector.</summary>
internal static class LevelRun
{
    public static IEnumerable<Figure> Measure()
    {
        foreach (var name in CoursesCommand.Levels)
        {
            yield return new($"level: {name} loaded, ms", Load(name), Wanted: 1000);
            var (frame, bytes, collections) = Play(name);
            yield return new("  a frame of its run without drawing, ms", frame, Wanted: 1);
            yield return new("  allocated in it, bytes", bytes);
            yield return new("  garbage collections in the run", collections, Wanted: 0);
        }
    }

    private static double Load(string name)
    {
        using var host = Open();
        var watch = Stopwatch.StartNew();
        var loading = World.LoadScene($"levels/{name}/scene");
        while (!loading.IsDone) host.Step();
        return watch.Elapsed.TotalMilliseconds;
    }

    private static (double Frame, double Bytes, int Collections) Play(string name)
    {
        using var host = Open();
        LevelTour.Begin(name, () => host.Step(), static _ => { });
        // What loading has left behind goes before the run, as it does in the game.
        GC.Collect();
        var (collections, bytes, frames, watch) = (GC.CollectionCount(0), GC.GetAllocatedBytesForCurrentThread(), 0, Stopwatch.StartNew());
        for (; GameController.Instance.CurrentState == GameState.GAMEPLAY; frames++) host.Step();
        return (watch.Elapsed.TotalMilliseconds / frames, (GC.GetAllocatedBytesForCurrentThread() - bytes) / frames, GC.CollectionCount(0) - collections);
    }

    internal static HeadlessHost Open() => new(SegnoGame.Options(ProjectFolder.Path("content"), BenchHost.Folder), 720, 1280);
}
