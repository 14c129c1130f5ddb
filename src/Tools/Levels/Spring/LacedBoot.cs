using System.Numerics;
using Segno.Engine;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

/// <summary>Pink boots, seen from the side. Each one has a white lace that is tied to a bow.</summary>
internal static class LacedBoot
{
    /// <summary>Outlines of a boot. The origin is the middle of its rim, and its toe points to the right.</summary>
    public static readonly string Upper = Ink.Shape([
        new(-1.6f, 0.1f), new(1.5f, 0.1f),
        .. Smooth(new(1.5f, 0), new(1.5f, -1.5f), new(2.1f, -2.4f), new(3.5f, -2.6f), new(4.6f, -3.2f), new(4.9f, -4.5f)),
        new(-1.7f, -4.5f),
    ]);

    public static readonly string Sole = "-1.9,-4.4 5.1,-4.4 5.1,-5.1 1.1,-5.1 0.8,-5.7 -1.9,-5.7";

    /// <summary>The strips of lace across the boot: their ends.</summary>
    public static readonly (Vector2 From, Vector2 To)[] Strips =
        [(new(0.2f, -2.4f), new(2, -2.1f)), (new(1.2f, -3.3f), new(3.2f, -2.8f))];

    /// <summary>Adds a boot. It covers five layers.</summary>
    public static void AddBoot(this SceneObject part, int layer, SpringPaints paints, bool isLaced = true)
    {
        part.Draw(layer, paints.Ink, Sole);
        part.DrawCurved(layer + 1, paints.Boot, Upper);
        foreach (var (from, to) in Strips)
            if (isLaced) part.Draw(layer + 2, paints.Lace, Ink.Stroke(new(from, 0.46f), new(to, 0.46f)));
            else part.DrawCurved(layer + 2, paints.Ink, Oval(to.X - 0.7f, to.Y - 0.1f, 0.5f, 0.5f));
        if (isLaced) part.Sized(0.22f, new(0.9f, -0.7f, 0), -8).AddSmallBow(layer + 3, paints);
    }
}
