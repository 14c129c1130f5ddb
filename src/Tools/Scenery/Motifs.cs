using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

/// <summary>Outlines from -1 to 1 for <see cref="CourseBuilder.Pattern"/>, and shapes for <see cref="CourseBuilder.CrossCorners"/>.</summary>
public static class Motifs
{
    // Outlines for patterns on the ground: a drift of sand, a ripple, a stripe, a leaf and a pool.
    public const string Drift = "-1,-0.1 -0.5,0.08 0,0.06 0.5,-0.06 1,-0.02 0.55,0.12 0.05,0.3 -0.5,0.24";
    public const string Ripple = "-1,0 -0.62,0.07 -0.3,0.01 0.05,-0.06 0.4,-0.01 0.7,0.06 1,0.02 0.7,0.12 0.4,0.06 0.05,0.01 -0.3,0.08 -0.62,0.14";
    public const string Band = "-1,-0.16 1,0.04 1,0.2 -1,0";
    public const string Leafy = "-1,0 -0.5,-0.26 0,-0.3 0.55,-0.2 1,0 0.55,0.22 0,0.3 -0.5,0.26";
    public const string Pool = "0.99,0 0.95,0.14 0.75,0.28 0.49,0.39 0.24,0.43 0,0.42 -0.29,0.37 -0.59,0.29 -0.80,0.21 -0.85,0.12 -0.81,0 -0.76,-0.14 -0.71,-0.28 -0.57,-0.39 -0.31,-0.43 0,-0.42 0.27,-0.37 0.47,-0.29 0.66,-0.21 0.86,-0.12";

    // The left wing of a gull and of a bat, and the upper half of a fish. `Halves` adds the mirrored half.
    private const string GullWing = "-1,0.25 -0.5,0.2 -0.1,-0.12 0,-0.3 0,0.18 -0.12,0.14 -0.55,0.42";
    private const string BatWing = "-1,0.1 -0.7,-0.1 -0.45,0.02 -0.2,-0.2 0,-0.1 0,0.24 -0.1,0.34 -0.15,0.2 -0.5,0.4";
    private const string FishBack = "1,0 0.6,0.26 0,0.34 -0.5,0.14 -1,0.4 -0.8,0";
    private const string NoteOutline = "0.05,-0.42 0.05,1 0.2,1 0.34,0.66 0.7,0.36 0.62,-0.02 0.5,0.24 0.2,0.42 0.2,-0.6 " +
        "0.04,-0.86 -0.26,-0.98 -0.52,-0.9 -0.6,-0.68 -0.46,-0.46 -0.18,-0.36";

    // The gull, the bat and the fish have one half in the colour of `paint` and one in that of `light`.
    public static SceneObject Gull(Material paint, Material light) => Halves("Gull", GullWing, new(-1, 1, 1), paint, light);
    public static SceneObject Bat(Material paint, Material light) => Halves("Bat", BatWing, new(-1, 1, 1), paint, light);
    public static SceneObject Fish(Material paint, Material light) => Halves("Fish", FishBack, new(1, -1, 1), paint, light);

    /// <summary>Returns the outline of a flat ring with a radius of 1. A fine slit joins its outer and its inner edge.</summary>
    /// <param name="inner">The radius of the inner edge.</param>
    public static string Ring(float inner, int sides = 28)
    {
        const float slit = 0.002f;
        var steps = Enumerable.Range(0, sides + 1).ToArray();
        return string.Join(' ', steps.Select(i => Point(1, i)).Concat(steps.Select(i => Point(inner, sides - i))));

        string Point(float away, int step)
        {
            var (sin, cos) = MathF.SinCos(slit + (MathF.Tau - 2 * slit) * step / sides);
            return FormattableString.Invariant($"{away * cos:0.####},{away * sin:0.####}");
        }
    }

    /// <summary>Builds an eighth note with a light edge.</summary>
    public static SceneObject Note(Material paint, Material light)
    {
        var note = Flat("Note", NoteOutline, paint);
        note.Board(NoteOutline, new(-0.1f, 0.08f, 0.08f), Size, Size, 0.05f, light);
        return note;
    }

    /// <summary>Builds a leaf or a petal. One half has the colour of `paint`, the other that of `light`.</summary>
    public static SceneObject Leaf(Material paint, Material light)
    {
        var leaf = Flat("Leaf", "-1,0 -0.5,-0.34 0.1,-0.38 0.6,-0.22 1,0.05 0,0.02", paint);
        leaf.Board("-1,0 0,0.02 1,0.05 0.6,0.26 0.1,0.36 -0.5,0.28", default, Size, Size, 0.05f, light);
        return leaf;
    }

    /// <summary>Builds a paper plane.</summary>
    public static SceneObject Dart(Material paint, Material light)
    {
        var dart = Flat("Dart", "-1,-0.3 1,0.1 -0.5,0.1", paint);
        dart.Board("-0.5,0.1 1,0.1 -0.9,0.7", default, Size, Size, 0.05f, light);
        return dart;
    }

    /// <summary>Builds a tilted solid, with a shape such as "Cube" or "Crystal 6".</summary>
    public static SceneObject Chunk(string shape, Material paint)
    {
        var chunk = new SceneObject("Chunk");
        chunk.Solid(shape, default, new(1.5f * Size), paint, new(34, 28, 16));
        return chunk;
    }

    private const float Size = 1.3f;

    private static SceneObject Halves(string name, string outline, Vector3 mirror, Material paint, Material light)
    {
        var piece = Flat(name, outline, light);
        var other = piece.Part("Other half", default);
        other.Transform.LocalScale = mirror;
        other.Board(outline, default, Size, Size, 0.05f, paint);
        return piece;
    }

    private static SceneObject Flat(string name, string outline, Material paint)
    {
        var piece = new SceneObject(name);
        piece.Board(outline, default, Size, Size, 0.05f, paint);
        return piece;
    }
}
