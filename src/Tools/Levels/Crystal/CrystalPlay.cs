using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>Whoever listens plays with the line: a paw comes down where that would be if it had not turned.</summary>
internal static class CrystalPlay
{
    private const float Size = 3.4f, Lean = 58, Arm = 64;

    public static void Pounce(CourseBuilder course, CrystalPaints paints, IEnumerable<double> taps)
    {
        foreach (var tap in taps)
        {
            var spot = course.Beyond(tap, 1.15f * Size).Up(-course.Depth).Straight;
            if (!course.TryTake(spot.Place, 0.7f * Size, 0)) continue;
            var side = course.Way.Heading(course.Way.LegAt(tap) - 1).X > 0 ? 1 : -1;
            var piece = new SceneObject("Paw");
            // It misses by a hair, waits for a moment and goes away again.
            var away = new Vector3(16 * side, 15, 4);
            Build(piece.Part("Goes", default).Leaves(tap + 0.5, away, 0.6f).Part("Comes", default).Comes(tap - 0.3, away, 0.32f, Ease.InQuad), side, paints);
            var ring = piece.Solid("Ripple 48", new(0, 0.08f, 0), new(22, 1, 22), paints.Ring(course.PhraseAt(tap)));
            ring.Grows(tap, 0.9f, Ease.OutQuad).Lights(tap + 0.3, Color.Black, 0.7f);
            course.Put(piece, spot);
        }
    }

    private static void Build(SceneObject paw, int side, CrystalPaints paints)
    {
        paw.Solid("Sphere 16", new Vector3(0, 0.42f, 0) * Size, new Vector3(1.5f, 0.9f, 1.5f) * Size, paints.Mitt);
        foreach (var toe in new[] { -1, 0, 1 })
            paw.Solid("Sphere 12", new Vector3(0.46f * toe, 0.3f, -0.56f + 0.1f * Math.Abs(toe)) * Size, new Vector3(0.54f, 0.6f, 0.6f) * Size, paints.Mitt);
        var arm = paw.Part("Arm", new Vector3(0, 0.5f, 0) * Size, new(0, 0, -Lean * side));
        arm.Solid("Cylinder 14", new(0, 0.7f * Size, 0), new(1.16f * Size, 1.1f * Size, 1.16f * Size), paints.Mitt);
        arm.Solid("Cylinder 14", new(0, Arm / 2, 0), new(1.1f * Size, Arm, 1.1f * Size), paints.Stripe);
    }
}
