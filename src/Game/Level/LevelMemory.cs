using System.Runtime;

namespace Segno.Game;

/// <summary>Keeps the garbage collector out of the way: it works between runs, not while a level is loaded or played.</summary>
internal static class LevelMemory
{
    // More than any level takes. Who makes more than that brings the collector back, and nothing else happens.
    private const long MostOfALevel = 64 << 20;

    /// <summary>
    /// From now on nothing is collected until the next <see cref="Tidy"/>: what a level is made of stays, and would only be moved about again and again.
    /// </summary>
    public static void BeginLoading()
    {
        if (GCSettings.LatencyMode != GCLatencyMode.NoGCRegion) GC.TryStartNoGCRegion(MostOfALevel, disallowFullBlockingGC: true);
    }

    /// <summary>Collects now, on the side, so that it need not be in the next run.</summary>
    public static void Tidy() => GC.Collect(GC.MaxGeneration, GCCollectionMode.Optimized, blocking: false);
}
