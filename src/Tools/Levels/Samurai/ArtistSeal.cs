using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The painter's round red seal, with a mountain above two waves in the colour of the paper.</summary>
internal static class ArtistSeal
{
    // The diameter of the seal in the units of its outlines.
    private const float Drawn = 10;

    private static readonly string Disc = Ink.Shape(Enumerable.Range(0, 40).Select(static i =>
    {
        var (sin, cos) = MathF.SinCos(MathF.Tau * i / 40);
        return new Vector2(cos, sin) * (Drawn / 2 + 0.07f * MathF.Sin(2.3f * i) + 0.05f * MathF.Sin(4.1f * i));
    }));

    // The mountain has a blunt top and slopes that flatten towards the foot.
    private static readonly string Mountain = Ink.Shape(Ink.Round(new(-3.7f, -0.7f, 0), new(-2.3f, 0.3f, 0), new(-1.3f, 1.8f, 0), new(-0.7f, 3.2f, 0),
        new(0, 3, 0), new(0.7f, 3.2f, 0), new(1.3f, 1.8f, 0), new(2.3f, 0.3f, 0), new(3.7f, -0.7f, 0)));

    /// <summary>Builds the seal, which is stamped on the paper at `time`. The mountain points ahead.</summary>
    public static SceneObject Build(double time, float size, Material red, Material paper)
    {
        var piece = new SceneObject("Seal");
        var stamp = piece.Part("Stamp", default).Grows(time, 0.25f).Part("Sign", default);
        Add(Disc, 0, red);
        Add(Mountain, 1, paper);
        foreach (var (low, half) in new[] { (-1.9f, 3.5f), (-3.1f, 2.4f) })
            Add(Ink.Stroke(Ink.Round([.. Enumerable.Range(0, 7).Select(i => new Vector3(half * (i / 3f - 1), low + (i % 2 == 0 ? -0.2f : 0.25f), i is 0 or 6 ? 0.1f : 0.6f))])), 1, paper);
        return piece;

        void Add(string outline, int layer, Material paint) => stamp.Solid("Plate " + outline, new(0, 0.02f * layer, 0), new(size / Drawn, 0.02f, size / Drawn), paint);
    }
}
