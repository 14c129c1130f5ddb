using System.Numerics;
using Segno.Engine;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

/// <summary>An orange boot with a stitched sole, seen from the side.</summary>
internal sealed class LacedBoot(SpringPaints paints, Lace lace)
{
    /// <summary>Outlines of a boot. The origin is the middle of its rim, and its toe points to the right.</summary>
    public static readonly string Upper = Ink.Shape([
        .. Soft(new(-1.7f, 0.3f), new(0, 0.05f), new(1.5f, 0.2f), new(1.55f, -1.2f), new(2.1f, -2.3f), new(3.4f, -2.7f), new(4.7f, -3.1f), new(5.3f, -4),
            new(5.2f, -4.8f)),
        .. Soft(new(-1.8f, -4.8f), new(-1.95f, -3.6f), new(-1.55f, -2), new(-1.7f, 0.3f)),
    ]);

    public static readonly string Sole = Ink.Shape([
        new(-2.1f, -4.5f), new(5.4f, -4.5f), .. Soft(new(5.6f, -4.9f), new(5.3f, -5.35f), new(4.4f, -5.4f)), new(1.5f, -5.3f), new(1.1f, -5.9f), new(-2, -5.9f),
        new(-2.2f, -5),
    ]);

    /// <summary>The height of a boot.</summary>
    public const float Height = 5.9f;

    /// <summary>The strips of lace across the boot: their ends.</summary>
    public static readonly (Vector2 From, Vector2 To)[] Strips =
        [(new(0.1f, -0.8f), new(1.5f, -0.7f)), (new(0.2f, -1.9f), new(1.8f, -1.7f)), (new(0.9f, -2.9f), new(2.6f, -2.5f))];

    /// <summary>Adds empty boots that stand on the ground. They cover sixteen layers.</summary>
    /// <param name="places">The horizontal positions of the boots.</param>
    public void AddRow(SceneObject part, int layer, float size, float ground, params ReadOnlySpan<float> places)
    {
        for (var i = 0; i < places.Length; i++) Add(part.Sized(size, new(places[i], ground + Height * size, 0)), layer + 8 * (i % 2));
    }

    /// <summary>Adds a boot. It covers eight layers.</summary>
    /// <param name="isFar">Whether the boot is on the far side, and darker.</param>
    public void Add(SceneObject part, int layer, bool hasBow = false, bool isFar = false)
    {
        part.Draw(layer, paints.Fur, Sole);
        part.Draw(layer + 1, isFar ? paints.ShadedBoot : paints.Boot, Upper);
        part.DrawAll(layer + 2, paints.Skin, Enumerable.Range(0, 8).Select(static i => -1.6f + 0.88f * i)
            .Select(static x => Ink.Stroke(new(x, -4.15f, 0.2f), new(x + 0.5f, -4.15f, 0.2f))));
        if (hasBow)
        {
            part.DrawAll(layer + 3, paints.Lace, Strips.Select(static strip => Ink.Stroke(new(strip.From, 0.5f), new(strip.To, 0.5f))));
            lace.AddBow(part.Sized(0.24f, new(1.2f, -0.1f, 0), -6), layer + 4);
        }
        else
        {
            part.DrawAll(layer + 3, paints.Fur, Strips.Select(static strip => Oval(strip.From.X + 0.5f, strip.From.Y, 0.5f, 0.5f)));
        }
    }
}
