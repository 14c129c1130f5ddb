using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>A shell with a loudspeaker inside, which opens towards the player when it sings. The crowd consists of such shells.</summary>
internal static class Clam
{
    // The z coordinate of the hinge.
    private const float Hinge = 0.9f;

    // The outlines of a half and of its inside.
    private static readonly string Fan = Outline(1), Lining = Outline(0.88f);

    /// <summary>Builds the shell. Its origin lies on the ground, below its middle.</summary>
    /// <param name="size">Half the width of the shell in world units.</param>
    /// <param name="sung">The notes at which the shell opens.</param>
    /// <param name="rest">The angle in degrees by which the silent shell is open.</param>
    /// <param name="isStill">Whether the shell stays on the ground when it sings.</param>
    public static SceneObject Build(float size, IReadOnlyList<PlayedNote> sung, ClamPaints paints, float rest = 12, bool isStill = false)
    {
        var piece = new SceneObject("Clam");
        var clam = piece.Part("Hop", default).Answers(sung, hop => (hop.move, hop.attack, hop.release) = (new(0, isStill ? 0 : 0.3f * size, 0), 0.07f, 0.3f));
        clam.Transform.LocalScale = new(size);
        var lower = clam.Part("Lower", new(0, 0.3f, Hinge));
        lower.Add<StaticObjectsContainer>();
        lower.Solid("Sphere 10", new(0, -0.2f, -0.95f), new(1.8f, 0.52f, 1.7f), paints.Shell);
        lower.Solid("Plate " + Fan, default, new(1, 0.14f, 1), paints.Shell);
        lower.Solid("Plate " + Lining, new(0, 0.06f, -0.06f), new(1, 0.12f, 1), paints.Lining);

        var upper = clam.Part("Upper", new(0, 0.44f, Hinge), new(rest, 0, 0)).Answers(sung, upper =>
            (upper.turn, upper.attack, upper.release) = (new(84 - rest, 0, 0), 0.07f, 0.42f));
        upper.Add<StaticObjectsContainer>();
        upper.Solid("Plate " + Fan, default, new(1, 0.14f, 1), paints.Shell);
        upper.Solid("Sphere 10", new(0, 0.22f, -0.95f), new(1.8f, 0.56f, 1.7f), paints.Shell);
        foreach (var angle in new[] { -34, 0, 34 })
            upper.Part("Rib", default, new(0, angle, 0)).Solid("Sphere 6", new(0, 0.22f, -0.95f), new(0.2f, angle == 0 ? 0.62f : 0.5f, 1.7f), paints.Stripe);
        upper.Solid("Plate " + Lining, new(0, -0.06f, -0.06f), new(1, 0.12f, 1), paints.Lining);
        foreach (var (i, width) in new[] { 1.3f, 0.94f, 0.4f }.Index())
            upper.Solid("Cylinder 20", new(0, -0.12f - 0.03f * i, -1), new(width, 0.08f, width), i == 1 ? paints.Ink : paints.Stripe);
        foreach (var side in new[] { -1, 1 })
        {
            upper.Solid("Sphere 8", new(0.42f * side, 0.26f, -1.72f), new(0.46f), paints.Stripe);
            upper.Solid("Sphere 6", new(0.42f * side, 0.34f, -1.9f), new(0.24f), paints.Ink);
        }

        return piece;
    }

    // Returns the outline of a fan with a wavy rim. The hinge is at the origin, and the rim is nearer to the player.
    private static string Outline(float size)
    {
        const int steps = 21, waves = 7;
        return string.Join(' ', Enumerable.Range(0, steps + 1).Select(i =>
        {
            var share = (float)i / steps;
            var (sin, cos) = MathF.SinCos((share - 0.5f) * 4.4f);
            var rim = size * (0.94f + 0.09f * MathF.Abs(MathF.Sin(MathF.PI * waves * share)));
            return FormattableString.Invariant($"{rim * sin:0.###},{-1 - rim * cos * 0.96f:0.###}");
        }).Append("0.2,0").Append("-0.2,0"));
    }
}
