using System.Runtime;

namespace Segno.Game;

/// <summary>Controls garbage collection: it runs between runs, not while a level is loading or being played.</summary>
internal static class LevelMemory
{
    // The allocation limit in bytes, more than any level needs. Beyond it, garbage collection simply resumes.
    private const long MaxOfALevel = 64 << 20;

    /// <summary>
    /// Suspends garbage collection until the next <see cref="Tidy"/>. Objects of a loading level stay in use, so collections would only move them in
    /// memory.
    /// </summary>
    public static void BeginLoading()
    {
        if (GCSettings.LatencyMode != GCLatencyMode.NoGCRegion) GC.TryStartNoGCRegion(MaxOfALevel, disallowFullBlockingGC: true);
    }

    /// <summary>Collects garbage in the background now, so that no collection is needed during the next run.</summary>
    public static void Tidy() => GC.Collect(GC.MaxGeneration, GCCollectionMode.Optimized, blocking: false);
}
