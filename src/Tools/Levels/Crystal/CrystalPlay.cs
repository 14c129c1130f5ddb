using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>A cat's paw that comes down beside corners of the path.</summary>
internal static class CrystalPlay
{
    private const float Size = 3.6f, Arm = 46;

    public static void Pounce(CourseBuilder course, CrystalPaints paints, IEnumerable<double> taps)
    {
        const double rest = 1.5;
        var last = 0.0;
        foreach (var tap in taps)
        {
            var ahead = course.Way.Heading(course.Way.LegAt(tap) - 1).X > 0 ? 1 : -1;
            if (tap < last + rest || (FindPlace(course, tap, ahead) ?? FindPlace(course, tap, -ahead)) is not { } spot) continue;
            last = tap;
            var side = spot.Place.X > course.On(tap).Place.X ? 1 : -1;
            var piece = new SceneObject("Paw");
            // The offset from which the paw comes, and to which it draws back.
            var away = new Vector3(0, 7, Arm);
            Build(piece.Part("Goes", default).Leaves(tap + 0.6, away, 0.6f).Part("Comes", default).Comes(tap - 0.4, away, 0.42f, Ease.InQuad), paints);
            var ring = piece.Solid("Ripple 48", new(0, 0.08f, 0), new(22, 1, 22), paints.Ring(course.PhraseAt(tap)));
            ring.Grows(tap, 0.9f, Ease.OutQuad).Lights(tap + 0.3, Color.Black, 0.7f);
            // The arm lies on the far side of the paw, as seen from the path.
            course.Put(piece, spot.Turned(90 * side));
        }
    }

    // Reserves a position for the paw on one side of the path. Returns null if the position is occupied or too far from the corner.
    private static Spot? FindPlace(CourseBuilder course, double tap, int side)
    {
        var corner = course.On(tap).Straight.Up(-course.Depth);
        var outermost = course.Beats(tap - 0.5, tap + 5.5, 0.5).Max(time => side * course.Way.At(time).X);
        var spot = corner with { Place = corner.Place with { X = side * (outermost + 1.15f * Size) } };
        return side * (spot.Place.X - corner.Place.X) < 4.4f * Size && course.TryTake(spot.Place, 0.7f * Size, 0) ? spot : null;
    }

    private static void Build(SceneObject paw, CrystalPaints paints)
    {
        paw.Solid("Sphere 16", new Vector3(0, 0.42f, 0) * Size, new Vector3(1.5f, 0.9f, 1.5f) * Size, paints.Mitt);
        foreach (var toe in new[] { -1, 0, 1 })
            paw.Solid("Sphere 12", new Vector3(0.5f * toe, 0.34f, -0.7f + 0.16f * Math.Abs(toe)) * Size, new Vector3(0.6f, 0.68f, 0.7f) * Size, paints.Mitt);
        // Pale rings around the arm.
        for (var i = 0; i < 6; i++)
            paw.Solid("Cylinder 14", new Vector3(0, 0.46f, 1.3f + 0.8f * i) * Size, new Vector3(1.24f, 0.3f, 0.9f) * Size, paints.Mitt, new(90, 0, 0));
        paw.Solid("Cylinder 14", new Vector3(0, 0.46f, 0.2f) * Size + new Vector3(0, 0, Arm / 2), new(1.2f * Size, Arm, 0.86f * Size), paints.Sleeve, new(90, 0, 0));
    }
}
