/*
 * Turns hand-placed points into outline strings once, as static fields, and cuts flat boards from
 * them. Bat mirrors one wing for both sides and then adds the head, using the outline that other
 * code can read too. Wings and head are each cut twice, in two sizes and paints, so that the
 * larger board shows as a rim behind the smaller one.
 */
using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>Bats with the heads of cats, and outlines for parts of the other cats.</summary>
internal static class CrystalCat
{
    /// <summary>The outline of a head with ears, about 2 units wide.</summary>
    public static readonly string Head = Ink.Shape(Ink.Mirror(new(0, -0.74f, 0), new(0.6f, -0.68f, 0), new(0.98f, -0.36f, 0), new(1.07f, 0.06f, 0),
        new(0.98f, 0.4f, 0), new(1.04f, 0.9f, 0), new(0.98f, 1.32f, 0), new(0.74f, 1.12f, 0), new(0.42f, 0.78f, 0), new(0, 0.72f, 0)));

    public static readonly string Ear = Ink.Shape(Ink.Round(new(-0.3f, -0.2f, 0), new(-0.33f, 0.3f, 0), new(-0.06f, 1.02f, 0), new(0.06f, 1.02f, 0),
        new(0.33f, 0.3f, 0), new(0.3f, -0.2f, 0)));

    /// <summary>The outline of a closed eye.</summary>
    public static readonly string Lid = Ink.Stroke(Ink.Round(new(-0.22f, 0.05f, 0.02f), new(-0.12f, -0.03f, 0.05f), new(0, -0.06f, 0.06f),
        new(0.12f, -0.03f, 0.05f), new(0.22f, 0.05f, 0.02f)));

    /// <summary>
    /// Holds only one wing, with its root at x = 0, so that a scale of -1 flips it about the middle
    /// of the body.
    /// </summary>
    private static readonly string Wing = Ink.Shape(Ink.Round(new(0, 0.2f, 0), new(0.3f, 0.36f, 0), new(0.66f, 0.5f, 0), new(1.1f, 0.3f, 0), new(1.24f, -0.1f, 0),
        new(1, 0, 0), new(0.84f, -0.22f, 0), new(0.62f, -0.06f, 0), new(0.42f, -0.3f, 0), new(0.2f, -0.16f, 0), new(0, -0.24f, 0)));

    /// <summary>Builds a bat with a cat's head.</summary>
    public static SceneObject Bat(CrystalPaints paints)
    {
        var bat = new SceneObject("Bat");
        foreach (var side in new[] { -1, 1 })
        {
            var wing = bat.Part("Wing", default);
            wing.Transform.LocalScale = new(side, 1, 1);
            wing.Board(Wing, default, 1.3f, 1.3f, 0.04f, paints.Sleeve);
            wing.Board(Wing, new(0, 0.02f, 0.08f), 1.4f, 1.42f, 0.04f, paints.Mitt);
            // The cylinder stands along y, so the turn of -90 degrees about x points its flat face
            // forwards. As a child of the wing, the eye is mirrored with it, to x = -0.17 and
            // 0.17.
            wing.Solid("Cylinder 16", new(0.17f, 0.1f, -0.16f), new(0.2f, 0.02f, 0.24f), paints.Iris, new(-90, 0, 0));
            wing.Solid("Cylinder 12", new(0.15f, 0.1f, -0.2f), new(0.1f, 0.02f, 0.15f), paints.Pupil, new(-90, 0, 0));
        }

        bat.Board(Head, new(0, 0.02f, -0.08f), 0.42f, 0.42f, 0.04f, paints.Sleeve);
        bat.Board(Head, new(0, 0.02f, -0.02f), 0.48f, 0.48f, 0.04f, paints.Mitt);
        return bat;
    }
}
