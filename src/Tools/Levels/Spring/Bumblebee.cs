/*
 * Builds a bee from solids, with its face towards negative z. Bobbing and leaning sit in nested
 * parts that carry the whole bee, while feelers and wings add their own motion inside them. All of
 * it starts at `from`, but only the wings ignore the beat.
 */
using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

/// <summary>A bumblebee as large as a car. It flies ahead of the line and faces the player.</summary>
internal sealed record Bumblebee(Material Fur, Material Stripe, Material Wing, Material Cheeks, Material White, Material Ink)
{
    private const string Smile = "-0.62,0 -0.4,-0.3 0,-0.42 0.4,-0.3 0.62,0 0,-0.12";

    /// <param name="from">The time at which the wings begin to beat.</param>
    public void Draw(SceneObject place, double from, float seconds, float beat)
    {
        // The cast drops the unfinished beat and 2 more are added: 10 seconds at 0.6 give 16 + 2 =
        // 18. Motions of half a beat need twice the count to last as long.
        var beats = (int)(seconds / beat) + 2;
        var body = place.Part("Bobs", default).Floats(from, beat / 2, 2 * beats, new(0, 0.7f, 0))
            .Part("Leans", default, new(16, 0, 0)).Sways(from, beat, beats, new(0, 0, 10));
        body.Solid("Sphere 16", new(0, 0, 1.4f), new(3.5f, 3.3f, 4.2f), Fur);
        // Each band is slightly wider than the body at its depth, about 3.46 against 3.33 at 0.75,
        // or it would vanish inside the fur.
        foreach (var (behind, width) in new[] { (0.75f, 3.46f), (2.1f, 3.38f) })
            body.Solid("Cylinder 18", new(0, 0, behind), new(width, 0.62f, 0.95f * width), Stripe, new(90, 0, 0));
        body.Solid("Cone 6", new(0, -0.1f, 3.7f), new(0.5f, 1, 0.5f), Ink, new(90, 0, 0));
        var face = body.Part("Face", new(0, 0.1f, -0.9f));
        face.Solid("Sphere 14", default, new(2.7f, 2.5f, 2), Stripe);
        face.Board(Smile, new(0, -0.35f, -1.02f), 0.8f, 0.8f, 0.1f, Ink);
        foreach (var side in new[] { -1, 1 })
        {
            face.Solid("Sphere 10", new(side * 0.55f, 0.35f, -0.74f), new(0.75f, 0.9f, 0.5f), White);
            // The pupils reach further forward than the whites, so they stay visible.
            face.Solid("Sphere 8", new(side * 0.5f, 0.33f, -0.94f), new(0.36f, 0.5f, 0.26f), Ink);
            face.Solid("Sphere 8", new(side * 0.95f, -0.25f, -0.68f), new(0.45f, 0.34f, 0.3f), Cheeks);
            var feeler = face.Part("Feeler", new(side * 0.5f, 1, 0), new(0, 0, side * -26)).Sways(from, beat / 2, 2 * beats, new(0, 0, 9));
            feeler.Solid("Prism 5", new(0, 0.45f, 0), new(0.13f, 1, 0.13f), Ink);
            feeler.Solid("Sphere 6", new(0, 1, 0), new(0.36f), Ink);
            // Signs follow `side`, so both wings rise together. Strokes come in pairs: 10 seconds
            // give 83 * 2.
            var wing = body.Part("Wing", new(side * 0.8f, 1.3f, 0.9f), new(0, 0, side * 28))
                .Sways(from, 0.06f, (int)(seconds / 0.12f) * 2, new(0, 0, side * 24));
            wing.Board("0,0 0.9,1 2.6,1.7 3.7,1.3 3.6,0.3 2.4,-0.4 0.8,-0.4", default, side, 1, 0.06f, Wing);
            wing.Board("0.3,-0.4 1.4,-0.5 2.4,-1 2.2,-1.7 1.2,-1.6 0.4,-1", new(0, 0, 0.1f), side, 1, 0.06f, Wing);
        }
    }
}
