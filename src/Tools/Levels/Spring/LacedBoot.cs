using System.Numerics;
using Segno.Engine;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

/// <summary>Red boots with white laces, cut out of paper.</summary>
internal static class LacedBoot
{
    /// <summary>Outlines of a boot that is seen from the side. The origin is the middle of its rim.</summary>
    public static readonly string Upper = Ink.Shape([
        .. Smooth(new(-1.95f, 0.4f), new(-0.4f, 0), new(1.15f, 0.25f)),
        .. Smooth(new(1.15f, 0.2f), new(1.15f, -1.4f), new(1.55f, -2.8f), new(2.7f, -3.7f), new(4.1f, -4.1f), new(5.1f, -4.9f), new(5.35f, -6.1f)),
        .. Smooth(new(-2, -6.1f), new(-2.1f, -5), new(-1.65f, -3.3f), new(-1.6f, -1.6f), new(-1.95f, 0.35f)),
    ]);

    /// <summary>The sole with its heel.</summary>
    public static readonly string Sole = Ink.Shape([
        .. Smooth(new(-2.2f, -5.95f), new(1.6f, -5.9f), new(5.4f, -5.95f), new(5.6f, -6.3f), new(4.9f, -7), new(3.4f, -7.15f),
            new(2, -6.9f), new(0.75f, -6.45f)),
        new(0.5f, -7.3f), new(-2.05f, -7.3f),
    ]);

    /// <summary>The strips of lace across the boot: their ends.</summary>
    public static readonly (Vector2 From, Vector2 To)[] Strips =
        [(new(-0.2f, -0.6f), new(1.55f, -0.75f)), (new(-0.1f, -1.85f), new(1.85f, -2.05f)), (new(0.45f, -3.15f), new(2.6f, -3.1f))];

    private static readonly string tongue = Ink.Shape(Closed(new(-0.1f, -0.6f), new(0.2f, 1.3f), new(1.3f, 1.55f), new(1.75f, 0.6f), new(1.65f, -1.4f),
        new(2.3f, -3), new(2.9f, -3.7f), new(1, -3.4f)));

    private static readonly string seam = Ink.Stroke(Ink.Round(new(3.5f, -3.95f, 0.14f), new(2.95f, -4.9f, 0.14f), new(3, -6, 0.14f)));

    /// <summary>Adds a boot with its toe to the right. It covers five layers.</summary>
    public static void AddBoot(this SceneObject part, int layer, SpringPaints paints, bool isLaced = true)
    {
        part.DrawCurved(layer, paints.BootShade, tongue);
        part.Cut(layer + 1, paints, paints.Boot, Upper);
        part.DrawCurved(layer + 3, paints.Earth, Sole);
        part.DrawCurved(layer + 3, paints.BootShade, seam);
        foreach (var (from, to) in Strips)
            if (isLaced) part.Draw(layer + 4, paints.Lace, Ink.Stroke(new(from, 0.5f), new(to, 0.46f)));
            else part.DrawCurved(layer + 4, paints.Ink, Oval(from.X + 0.5f, from.Y, 0.5f, 0.5f));
    }
}
