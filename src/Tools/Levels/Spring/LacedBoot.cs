using System.Numerics;
using Segno.Engine;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

/// <summary>A yellow boot, from the side or from the front. Its origin is the middle of its rim.</summary>
internal sealed class LacedBoot(SpringPaints paints)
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

    /// <summary>Outlines of a boot from the front.</summary>
    public static readonly string Front = Ink.Shape(Halves(Soft(new(0, 0.05f), new(1.3f, 0.15f), new(1.7f, 0), new(1.66f, -1.4f), new(1.7f, -2.8f),
        new(2.3f, -3.9f), new(2.4f, -5.2f))));
    public static readonly string Tongue = Ink.Shape(Halves(Soft(new(0, 0.7f), new(0.7f, 0.6f), new(0.95f, 0.1f), new(0.85f, -1.8f), new(0.6f, -3),
        new(0, -3.3f))));

    /// <summary>Adds an open boot from the side. It covers three layers.</summary>
    public void Add(SceneObject part, int layer)
    {
        part.Draw(layer, paints.Leather, Sole);
        part.Draw(layer + 1, paints.Boot, Upper);
        part.DrawAll(layer + 2, paints.Leather, Enumerable.Range(0, 3).Select(static i => Oval(0.7f + 0.3f * i * i, -0.8f - i, 0.5f, 0.5f)));
    }

    /// <summary>Adds a boot from the front. It covers five layers.</summary>
    public void AddFront(SceneObject part, int layer, bool isTied = false)
    {
        part.Draw(layer, paints.Leather, Box(-2.5f, 2.5f, -5.9f, -5));
        part.DrawCurved(layer + 1, paints.Boot, Front);
        part.DrawAll(layer + 2, paints.Leather, Pages.Sides.SelectMany(static side => Enumerable.Range(0, 3)
            .Select(i => Oval(1.25f * side, -0.4f - 0.9f * i, 0.36f, 0.36f))).Append(Tongue));
        if (!isTied) return;
        part.DrawAll(layer + 3, paints.Lace, [.. Strips, .. Pages.Sides.Select(Bow)]);
        part.Draw(layer + 4, paints.Weave, Oval(0, -0.3f, 0.8f, 1));
    }

    private static IEnumerable<string> Strips =>
        Enumerable.Range(1, 2).Select(static i => Ink.Stroke(new(-1.2f, -0.5f - 0.9f * i, 0.4f), new(1.2f, -0.5f - 0.9f * i, 0.4f)));

    private static string Bow(int side) => Blob(side, (0, -0.1f), (1, 0.7f), (2.2f, 1.1f), (2.6f, 0), (2.2f, -1.2f), (1, -1.1f), (0, -0.5f));
}
