using System.Numerics;
using Segno.Engine;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

/// <summary>A yellow boot, from the side or from the front. Its origin is the middle of its rim.</summary>
internal sealed class LacedBoot(SpringPaints paints, Lace lace)
{
    /// <summary>The height of a boot.</summary>
    public const float Height = 5.9f;

    // Outlines of a boot from the side. Its toe points to the right.
    private static readonly string Upper = Ink.Shape([
        .. Soft(new(-1.7f, 0.3f), new(0, 0.05f), new(1.5f, 0.2f), new(1.55f, -1.2f), new(2.1f, -2.3f), new(3.4f, -2.7f), new(4.7f, -3.1f), new(5.3f, -4),
            new(5.2f, -4.8f)),
        .. Soft(new(-1.8f, -4.8f), new(-1.95f, -3.6f), new(-1.55f, -2), new(-1.7f, 0.3f)),
    ]);

    private static readonly string Sole = Ink.Shape([
        new(-2.1f, -4.5f), new(5.4f, -4.5f), .. Soft(new(5.6f, -4.9f), new(5.3f, -5.35f), new(4.4f, -5.4f)), new(1.5f, -5.3f), new(1.1f, -5.9f), new(-2, -5.9f),
        new(-2.2f, -5),
    ]);

    // The strips of lace across the boot: their ends.
    private static readonly (Vector2 From, Vector2 To)[] Strips =
        [(new(0.1f, -0.8f), new(1.5f, -0.7f)), (new(0.2f, -1.9f), new(1.8f, -1.7f)), (new(0.9f, -2.9f), new(2.6f, -2.5f))];

    /// <summary>Outlines of a boot from the front.</summary>
    public static readonly string Front = Ink.Shape(Halves(Soft(new(0, 0.05f), new(1.3f, 0.15f), new(1.7f, 0), new(1.66f, -1.4f), new(1.7f, -2.8f),
        new(2.3f, -3.9f), new(2.4f, -5.2f))));
    public static readonly string Tongue = Ink.Shape(Halves(Soft(new(0, 0.7f), new(0.7f, 0.6f), new(0.95f, 0.1f), new(0.85f, -1.8f), new(0.6f, -3),
        new(0, -3.3f))));

    /// <summary>Adds a boot from the side. It covers six layers.</summary>
    public void Add(SceneObject part, int layer, bool hasBow = false)
    {
        part.Draw(layer, paints.Leather, Sole);
        part.Draw(layer + 1, paints.Boot, Upper);
        if (hasBow)
        {
            part.DrawAll(layer + 2, paints.Lace, Strips.Select(static strip => Ink.Stroke(new(strip.From, 0.5f), new(strip.To, 0.5f))));
            lace.AddBow(part.Sized(0.24f, new(1.2f, -0.1f, 0), -6), layer + 3);
        }
        else
        {
            part.DrawAll(layer + 2, paints.Leather, Strips.Select(static strip => Oval(strip.From.X + 0.5f, strip.From.Y, 0.5f, 0.5f)));
        }
    }

    /// <summary>Adds a boot from the front. It covers six layers.</summary>
    public void AddFront(SceneObject part, int layer, bool hasBow = false)
    {
        part.Draw(layer, paints.Leather, Box(-2.5f, 2.5f, -5.9f, -5));
        part.DrawCurved(layer + 1, paints.Boot, Front);
        part.DrawCurved(layer + 2, paints.Leather, Tongue);
        part.DrawAll(layer + 3, paints.Leather, Pages.Sides.SelectMany(static side => Enumerable.Range(0, 3)
            .Select(i => Oval(1.25f * side, -0.4f - 0.9f * i, 0.36f, 0.36f))));
        if (!hasBow) return;
        part.DrawAll(layer + 4, paints.Lace, Enumerable.Range(0, 3).Select(static i => Ink.Stroke(new(-1.2f, -0.5f - 0.9f * i, 0.4f),
            new(1.2f, -0.5f - 0.9f * i, 0.4f))));
        lace.AddBow(part.Sized(0.25f, new(0, -0.4f, 0)), layer + 5);
    }

    /// <summary>Adds the sole of a boot that falls towards the window, 9 units wide and 12 high. Its origin is its tip. It covers three layers.</summary>
    public void AddSole(SceneObject part, int layer)
    {
        part.DrawCurved(layer, paints.Boot, Blob(1, (-1, 0.4f), (2, 0.2f), (4, -1.6f), (4.6f, -4), (3.9f, -6.2f), (3.2f, -8.2f), (3.4f, -10.4f), (2, -12),
            (-0.2f, -12.3f), (-2.4f, -11.8f), (-3.3f, -10), (-2.8f, -8), (-3.2f, -5.8f), (-4.2f, -3.4f), (-3.6f, -0.8f)));
        part.DrawCurved(layer + 1, paints.Leather, Blob(1, (-0.9f, -0.2f), (1.8f, -0.4f), (3.5f, -1.8f), (4, -4), (3.4f, -6), (2.8f, -7.5f), (0, -7.6f),
            (-2.3f, -7.5f), (-2.7f, -5.7f), (-3.6f, -3.4f), (-3.1f, -1.2f)));
        part.DrawCurved(layer + 1, paints.Leather, Blob(1, (-2.3f, -8.6f), (0, -8.5f), (2.7f, -8.6f), (2.8f, -10.3f), (1.6f, -11.5f), (-0.3f, -11.8f),
            (-2, -11.3f), (-2.7f, -10)));
        // The tread.
        part.DrawAll(layer + 2, paints.Boot, Enumerable.Range(0, 3).Select(static i => Ink.Stroke(Curve(new(-2.7f - 0.2f * i, -1.5f - 0.9f * i, 0.34f),
            new(0.2f, -0.9f - 0.9f * i, 0.34f), new(3 + 0.3f * i, -1.7f - 0.9f * i, 0.34f)))));
    }

    /// <summary>Adds boots that stand on the ground, with their shadows. They cover seven layers.</summary>
    /// <param name="places">The horizontal positions of the boots.</param>
    public void AddRow(SceneObject part, int layer, float size, float ground, bool hasBow, params ReadOnlySpan<float> places)
    {
        foreach (var x in places)
        {
            part.Draw(layer, paints.Shadow, Oval(x + 1.7f * size, ground, 9 * MathF.Abs(size), 0.9f * MathF.Abs(size)));
            Add(part.Sized(size, new(x, ground + Height * MathF.Abs(size), 0)), layer + 1, hasBow);
        }
    }
}
