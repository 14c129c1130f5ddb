using System.Numerics;

namespace Segno.Tools;

/// <summary>Outlines of slanted blocks along a curve, like the tread of a tyre. A thin rib connects the blocks, so that they are one shape.</summary>
internal static class Tread
{
    // The distance between the curve and the edge of the rib, and the slant of a block. Both are shares of the blocks' width.
    private const float Rib = 0.03f, Slant = 0.5f;

    /// <summary>Returns blocks on both sides of a curve. The z value of a point of `spine` is the width there.</summary>
    /// <param name="every">The distance between two blocks.</param>
    /// <param name="share">The length of a block, compared with this distance.</param>
    public static Vector2[] Arrows(Vector3[] spine, float every, float share) =>
        [.. Blocks(spine, every, share, 1), .. Blocks(spine, every, share, -1).Reverse()];

    /// <summary>Returns blocks on the left side of a curve.</summary>
    public static Vector2[] Louvres(Vector3[] spine, float every, float share) =>
        [.. Blocks(spine, every, share, 1), .. spine.Select((_, i) => At(spine, i, 0, -Rib)).Reverse()];

    private static IEnumerable<Vector2> Blocks(Vector3[] spine, float every, float share, int side)
    {
        var lengths = new float[spine.Length];
        for (var i = 1; i < spine.Length; i++) lengths[i] = lengths[i - 1] + Vector2.Distance(spine[i].AsVector2(), spine[i - 1].AsVector2());
        var count = Math.Max((int)MathF.Round(lengths[^1] / every), 1);
        every = lengths[^1] / count;
        for (var block = 0; block < count; block++)
        {
            var (from, to) = (block * every, (block + share) * every);
            yield return Along(from, Rib, 0);
            yield return Along(from, 0.5f, Slant);
            yield return Along(to, 0.5f, Slant);
            yield return Along(to, Rib, 0);
        }

        Vector2 Along(float length, float aside, float lean)
        {
            var i = 0;
            while (i < spine.Length - 2 && lengths[i + 1] < length) i++;
            var share = (length - lengths[i]) / (lengths[i + 1] - lengths[i]);
            return Vector2.Lerp(At(spine, i, lean, side * aside), At(spine, i + 1, lean, side * aside), share);
        }
    }

    // Returns a place beside a point of the curve. `lean` and `aside` are shares of the width.
    private static Vector2 At(Vector3[] spine, int i, float lean, float aside)
    {
        var along = Vector2.Normalize(spine[Math.Min(i + 1, spine.Length - 1)].AsVector2() - spine[Math.Max(i - 1, 0)].AsVector2());
        return spine[i].AsVector2() + spine[i].Z * (lean * along + aside * new Vector2(-along.Y, along.X));
    }
}
