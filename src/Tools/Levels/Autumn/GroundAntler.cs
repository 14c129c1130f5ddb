using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

/// <summary>
/// Branches that shoot out of the corners of the path when the line has turned. Seen from above, path and branches are an antler with great leaves.
/// </summary>
internal sealed class GroundAntler(CourseBuilder course, AutumnPaints paints, float beat)
{
    // The hulls lie on their sides: z leads away from the path, and y is the bend.
    private const string Bough = "-1.4,0,0.5,1.25 3,0.1,0.5,1.1 8,1,0.45,0.95 13,2.9,0.4,0.75 18,5.8,0.3,0.5 21.5,8.6,0.2,0.25";
    private const string Fork = "0,0,0.4,0.72 3,-1.6,0.36,0.6 6.4,-2.6,0.3,0.46 10,-2.6,0.2,0.24";
    private const string Twig = "0,0,0.3,0.5 2.2,1.7,0.26,0.4 4.6,4,0.18,0.22";

    // The leaves at the ends of a branch, relative to its corner. Positive x is the outer side.
    private static readonly (Vector3 Place, float Size, float Yaw)[] Leaves =
        [(new(9.4f, 0, 23), 5.4f, 34), (new(-2.4f, 0, 20), 4.4f, -8), (new(8.6f, 0, 16), 3.6f, 66)];

    /// <summary>Adds a branch at each tap between two times.</summary>
    public void Grow(double from, double to)
    {
        foreach (var (i, tap) in course.Song.Taps.Where(tap => tap > from && tap < to).Index())
        {
            var leg = course.Way.LegAt(tap) - 1;
            // The branches bend away from the path.
            var side = course.Way.Yaw(leg) > 0 ? 1 : -1;
            var spot = course.On(tap).Up(-1.1f) with { Yaw = course.Way.Yaw(leg) };
            var turn = Maths.FromEuler(new(0, spot.Yaw, 0));
            course.Put(Build(tap, i, side), spot);
            foreach (var (place, size, _) in Leaves) course.KeepFree(spot.Place + Vector3.Transform(place * new Vector3(side, 1, 1), turn), size, tap);
        }
    }

    private SceneObject Build(double tap, int number, int side)
    {
        const float seconds = 0.5f, droop = 3;
        var piece = new SceneObject("Branch");
        piece.Transform.LocalScale = new(0.86f + 0.2f * Any(number, 11));
        // Positive y of the hulls points to the outer side.
        var bough = piece.Part("Grows", default, new(droop, 0, 0)).Flows(tap + 0.02, seconds, ease: Ease.OutCubic);
        var flat = bough.Part("Flat", default, new(0, 0, -90 * side));
        flat.Solid("Hull " + Bough, default, Vector3.One, paints.Bough);
        flat.Solid("Hull " + Fork, new(0, 1, 7.6f), Vector3.One, paints.Bough);
        flat.Solid("Hull " + Twig, new(0, 2.2f, 11.6f), Vector3.One, paints.Bough);
        foreach (var (i, (place, size, yaw)) in Leaves.Index())
        {
            var unfolds = tap + 0.32 + 0.12 * i;
            piece.Part("Leaf", place with { X = side * place.X, Y = -1 + 0.12f * i }, new(0, side * yaw, 0)).Grows(unfolds, 0.6f)
                .Take(GreatLeaf.Build(unfolds, unfolds + 6, beat, size, paints.Coat.Leaves[3], paints.Coat.Leaves[2], paints.Bough));
        }

        return piece;
    }
}
