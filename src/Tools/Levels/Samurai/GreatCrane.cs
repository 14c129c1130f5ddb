/*
 * Builds a crane in side view from flat layers, with the beak at x = 5 and the legs trailing to x
 * = -4.6. Build stacks it from back to front: far wing, legs, body, neck and tail, crown, near
 * wing. Both wings come from AddWing and sway with the same timing, so they beat together; only
 * lean, layer and colour differ.
 */
using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>A white crane with black feathers that beats its wings. It is ten units long and flies to the right.</summary>
internal static class GreatCrane
{
    /// <summary>
    /// At least 2, as AddWing divides by Feathers - 1.
    /// </summary>
    private const int Feathers = 9;

    public static SceneObject Build(float beat, SamuraiPaints paints)
    {
        var piece = new SceneObject("Great crane");
        AddWing(piece, beat, 0, -24, paints.Shallow, paints.Hilt);
        piece.Cut(2, paints.Hilt, Ink.Stroke(new(-1.2f, -0.1f, 0.16f), new(-3.2f, -0.35f, 0.1f), new(-4.6f, -0.3f, 0.05f)));
        piece.Cut(3, paints.Steel, Cutout.Line(new(-2.3f, -0.15f, 0.05f), new(-1.2f, -0.05f, 0.8f), new(0, 0, 1.1f), new(1.1f, 0.2f, 0.7f),
            new(2, 0.5f, 0.34f), new(3, 0.75f, 0.26f), new(3.8f, 0.9f, 0.3f)));
        // The neck, the beak and the tail.
        piece.Cut(4, paints.Hilt, Ink.Stroke(new(1.6f, 0.32f, 0.02f), new(2.4f, 0.55f, 0.3f), new(3.1f, 0.72f, 0.27f), new(3.7f, 0.86f, 0.22f)),
            Ink.Stroke(new(3.8f, 0.9f, 0.2f), new(4.3f, 0.92f, 0.14f), new(5, 0.84f, 0.02f)),
            Ink.Stroke(new(-2.6f, -0.2f, 0.3f), new(-1.9f, -0.12f, 0.7f), new(-1.2f, -0.05f, 0.3f)));
        piece.Cut(5, paints.Cord, Ink.Stroke(new(3.6f, 1, 0.05f), new(3.85f, 1.05f, 0.16f), new(4.1f, 1.02f, 0.05f)));
        // A wing takes up two layers, here 5 and 6. The crown is on layer 5 too, but starts at x =
        // 3.6, clear of the wing.
        AddWing(piece, beat, 5, 14, paints.Steel, paints.Hilt);
        return piece;
    }

    // Adds a wing that rotates around the shoulder.
    private static void AddWing(SceneObject piece, float beat, int layer, float lean, Material plume, Material feather)
    {
        var wing = piece.Part("Wing", default, new(0, 0, lean)).Sways(0, beat, -1, new(0, 0, 15));
        var lead = Ink.Round(new(0.5f, 0, 0), new(0.9f, 1.6f, 0), new(0.3f, 3.2f, 0), new(-1, 4.6f, 0));
        var trail = Ink.Round(new(-1, 4.6f, 0), new(-1.3f, 3.2f, 0), new(-1.5f, 2, 0), new(-1.6f, 0.9f, 0), new(-1.2f, 0, 0));
        // `lead` runs from the shoulder to the tip, and `trail` from the tip back to the body.
        // Skipping the first point of `trail` keeps the shared tip from occurring twice.
        wing.Cut(layer, plume, Ink.Shape([.. lead, .. trail.Skip(1)]));
        List<string> feathers = [Ink.Stroke([.. lead.Select(static place => Broad(place, 0.12f))])];
        for (var i = 0; i < Feathers; i++)
        {
            var share = i / (Feathers - 1f);
            var root = trail[(int)((trail.Length - 1) * share)];
            // The feathers fan out: at the tip (share 0) they point up and back and are 1.5 long,
            // at the body (share 1) back and slightly down with a length of 1.
            var way = Vector3.Normalize(new(-0.55f - 0.5f * share, 0.75f - share, 0)) * (1.5f - 0.5f * share);
            // Each feather starts a little inside the wing, so that no gap shows at its root.
            feathers.Add(Ink.Stroke(Broad(root - 0.2f * way, 0.34f), Broad(root + 0.5f * way, 0.32f), Broad(root + way, 0.06f)));
        }

        wing.Cut(layer + 1, feather, [.. feathers]);

        static Vector3 Broad(Vector3 place, float width) => place with { Z = width };
    }
}
