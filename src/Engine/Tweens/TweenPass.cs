namespace Segno.Engine;

/// <summary>
/// Advances the playing tweens in each frame. First they write their values, in the order of their creation. Then their callbacks run.
/// </summary>
internal static class TweenPass
{
    private const int FramesBetweenSweeps = 256;

    private static readonly List<Tween> Playing = [];

    // The paused tweens. They do not advance, but can still be found by their target.
    private static readonly HashSet<Tween> Resting = [];
    private static bool isInOrder = true;

    public static void Add(Tween tween)
    {
        if (tween.IsListed) return;
        tween.IsListed = true;
        Resting.Remove(tween);
        if (Playing.Count > 0 && Playing[^1].CreationNumber > tween.CreationNumber) isInOrder = false;
        Playing.Add(tween);
    }

    public static void Forget(Tween tween) => Resting.Remove(tween);

    public static void Run()
    {
        if (!isInOrder) Playing.Sort(static (a, b) => a.CreationNumber.CompareTo(b.CreationNumber));
        isInOrder = true;

        // Tweens that are created by callbacks wait for the next frame.
        var count = Playing.Count;
        for (var i = 0; i < count; i++) Playing[i].Advance();
        for (var i = 0; i < count; i++) Playing[i].Raise();

        var kept = 0;
        for (var i = 0; i < Playing.Count; i++)
        {
            var tween = Playing[i];
            if (tween.IsPlaying)
            {
                Playing[kept++] = tween;
                continue;
            }

            tween.IsListed = false;
            if (tween.CanGoOn) Resting.Add(tween);
        }

        Playing.RemoveRange(kept, Playing.Count - kept);
        if (Clock.FrameCount % FramesBetweenSweeps == 0) Resting.RemoveWhere(static tween => !tween.IsAlive);
    }

    /// <summary>
    /// Returns the unfinished tweens of a target, or null if there are none. The list includes parts of sequences, unless the sequence itself has this target.
    /// </summary>
    public static List<Tween>? On(object target)
    {
        List<Tween>? found = null;
        foreach (var tween in Playing) tween.CollectOn(target, ref found);
        foreach (var tween in Resting) tween.CollectOn(target, ref found);
        return found;
    }

    public static IEnumerable<Tween> All(bool paused) => paused ? Resting : Playing;

    public static void Reset()
    {
        Playing.Clear();
        Resting.Clear();
        isInOrder = true;
    }
}
