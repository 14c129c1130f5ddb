using System.Runtime;

namespace Segno.Game;

/// <summary>Keeps garbage collections out of loading and runs, as far as possible.</summary>
internal static class LevelMemory
{
    // The number of bytes that can be allocated before garbage collection resumes.
    private const long MaxOfALevel = 64 << 20;

    /// <summary>
    /// Suspends garbage collection while a level loads. It resumes at the latest when more than `MaxOfALevel` bytes have been allocated.
    /// </summary>
    public static void BeginLoading()
    {
        if (GCSettings.LatencyMode != GCLatencyMode.NoGCRegion) GC.TryStartNoGCRegion(MaxOfALevel, disallowFullBlockingGC: true);
    }

    /// <summary>Suggests a garbage collection in the background now, so that the next run needs fewer collections.</summary>
    public static void Tidy() => GC.Collect(GC.MaxGeneration, GCCollectionMode.Optimized, blocking: false);
}
