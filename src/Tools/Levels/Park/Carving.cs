using System.Globalization;
using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>
/// Cuts of a gouge, as in a linocut. A cut is wide where the gouge starts, and it ends in a tip. All cuts of a row are one shape.
/// </summary>
internal static class Carving
{
    // The width of the thread that connects the cuts of a row. It is too thin to be visible.
    private const float Thread = 0.001f;

    // The width of the start of a cut, as a share of its width.
    private const float Start = 0.55f;

    /// <summary>Draws a row of cuts. Their joints lie on smooth curves through the joints of the `guides`.</summary>
    /// <param name="width">The largest width of a cut.</param>
    public static void Carve(this SceneObject part, int layer, Material paint, int count, float width, params Vector2[][] guides) =>
        part.Draw(layer, paint, Cuts(count, width, guides));

    /// <summary>Returns the outline of a row of cuts. Their joints lie on smooth curves through the joints of the `guides`.</summary>
    public static string Cuts(int count, float width, params Vector2[][] guides) => Row(Between(count, guides), width);

    /// <summary>Draws a row of cuts on both sides. The guides are those of the right side.</summary>
    public static void CarveBoth(this SceneObject part, int layer, Material paint, int count, float width, params Vector2[][] guides)
    {
        foreach (var side in Pages.Sides)
            part.Carve(layer, paint, count, width, [.. guides.Select(guide => guide.Select(joint => joint with { X = side * joint.X }).ToArray())]);
    }

    /// <summary>Returns the outline of a row of cuts, which are given by their joints.</summary>
    public static string Row(IReadOnlyList<Vector2[]> cuts, float width)
    {
        List<Vector2> back = [], front = [];
        for (var i = cuts.Count - 1; i >= 0; i--)
        {
            var spine = Outlines.Smooth(cuts[i]);
            var way = Vector2.Normalize(spine[1] - spine[0]);
            // The cut starts on the thread, which leads to the next cut.
            var along = Vector2.Normalize(cuts[Math.Min(i + 1, cuts.Count - 1)][0] - cuts[Math.Max(i - 1, 0)][0]);
            var side = way.X * along.Y - way.Y * along.X < 0 ? -1 : 1;
            var start = Start * width / 2 * along;
            back.InsertRange(0, [spine[0] - start - Thread * way, spine[0] + start - Thread * way]);
            front.AddRange([spine[0] + start, .. Edge(spine, side * width), spine[^1], .. Edge(spine, -side * width).Reverse(), spine[0] - start]);
        }

        return string.Join(' ', back.Concat(front).Select(static corner => string.Create(CultureInfo.InvariantCulture, $"{corner.X:0.####},{corner.Y:0.####}")));
    }

    // Returns one edge of a cut without its ends.
    private static IEnumerable<Vector2> Edge(Vector2[] spine, float width) => Enumerable.Range(1, spine.Length - 2).Select(i =>
    {
        var way = Vector2.Normalize(spine[i + 1] - spine[i - 1]);
        var share = (float)i / (spine.Length - 1);
        return spine[i] + width / 2 * (Start + 1.6f * share) * (1 - share * share) * new Vector2(-way.Y, way.X);
    });

    // Returns cuts between the guides. Every second one is shorter.
    private static Vector2[][] Between(int count, Vector2[][] guides)
    {
        const float shorter = 0.72f;
        var rails = Enumerable.Range(0, guides[0].Length).Select(joint => Outlines.Smooth([.. guides.Select(guide => guide[joint])])).ToArray();
        return [.. Enumerable.Range(0, count).Select(i =>
        {
            Vector2[] cut = [.. rails.Select(rail => At(rail, (float)i / Math.Max(count - 1, 1)))];
            return i % 2 == 0 ? cut : [.. cut.Select(joint => Vector2.Lerp(cut[0], joint, shorter))];
        })];
    }

    private static Vector2 At(Vector2[] rail, float share)
    {
        var place = share * (rail.Length - 1);
        var i = Math.Min((int)place, rail.Length - 2);
        return Vector2.Lerp(rail[i], rail[i + 1], place - i);
    }
}
