using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>Builds flat silhouettes of palms, and of an oasis on legs.</summary>
/// <param name="leaf">The material of the palm and the legs.</param>
/// <param name="lake">The material of the water.</param>
/// <param name="step">The duration of a step in seconds.</param>
internal sealed class DesertPalm(Material leaf, Material lake, float step)
{
    private const int Leaves = 7;

    // The outlines are 10 units high.
    private static readonly Vector3[] spine = Ink.Round(new(0, 0, 0.9f), new(0.25f, 2.5f, 0.6f), new(0.8f, 5.5f, 0.5f), new(1.8f, 8.4f, 0.42f));
    private static readonly string Trunk = Ink.Stroke(spine);
    private static readonly string Leaf = Ink.Shape(Ink.Round(new(0, 0, 0), new(1.4f, 0.95f, 0), new(3, 0.7f, 0), new(4.4f, -0.9f, 0))
        .Concat(Ink.Round(new(4.4f, -0.9f, 0), new(2.9f, -0.1f, 0), new(1.5f, 0.1f, 0), new(0, 0, 0))).Select(static place => new Vector2(place.X, place.Y)));

    private static readonly string Shore = DesertKing.Both("0,-2.6 | 6,-2 9,-0.2 6,1.4 0,1.8");

    /// <param name="droop">Degrees by which the leaves hang down farther than those of a healthy palm.</param>
    public SceneObject Palm(float height, float droop = 0)
    {
        var (size, palm) = (height / 10, new SceneObject("Palm"));
        palm.Board(Trunk, default, size, size, 0.01f, leaf);
        palm.Part("Top", new(1.8f * size, 8.4f * size, -0.02f)).Take(Crown(height, droop));
        return palm;
    }

    /// <summary>Builds the leaves of a palm of this height. They grow from the origin.</summary>
    /// <param name="droop">Degrees by which the leaves hang down farther than those of a healthy palm.</param>
    public SceneObject Crown(float height, float droop = 0)
    {
        var (size, crown) = (height / 10, new SceneObject("Crown"));
        for (var i = 0; i < Leaves; i++)
        {
            var side = i % 2 == 0 ? 1 : -1;
            crown.Part("Leaf", new(0, 0, -0.01f * i), new(0, 0, side * (72 - 34 * (i / 2) - droop))).Board(Leaf, default, side * size, size, 0.01f, leaf);
        }

        return crown;
    }

    /// <summary>Builds the lowest part of the trunk of a palm.</summary>
    /// <param name="share">The length of this part, as a share of the whole trunk.</param>
    public SceneObject Stem(float height, float share)
    {
        var stem = new SceneObject("Stem");
        stem.Board(Ink.Stroke(spine[..(int)(share * spine.Length)]), default, height / 10, height / 10, 0.01f, leaf);
        return stem;
    }

    /// <summary>Builds an oasis that runs: a palm in a small lake with legs. It is 32 units tall if `size` and `legs` are 1.</summary>
    /// <param name="legs">The length of the legs, as a multiple of the usual one.</param>
    public SceneObject Oasis(float size, float legs = 1)
    {
        var (oasis, hip) = (Legs(size, legs), 7 * legs * size);
        oasis.Board(Shore, new(0, hip, -0.04f), size, size, 0.01f, lake);
        // The oasis runs to the right, so the palm leans to the left.
        oasis.Sized(-1, new(size, hip + 0.6f * size, -0.08f)).Take(Palm(24 * size));
        return oasis;
    }

    /// <summary>Builds two legs that run on the spot. They are 7 units long if `size` and `length` are 1.</summary>
    public SceneObject Legs(float size, float length = 1)
    {
        var legs = new SceneObject("Legs");
        foreach (var side in Pages.Sides)
            legs.Part("Leg", new(2.5f * length * side * size, 7 * length * size, 0), new(0, 0, 12 * side)).Sways(0, step, -1, new(0, 0, 34 / length * side))
                .Board("-0.8,0 0.8,0 0.7,-5.6 2.6,-6 2.6,-7 -0.8,-7", default, size * MathF.Sqrt(length), size * length, 0.01f, leaf);
        return legs;
    }
}
