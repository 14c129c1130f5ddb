using System.Numerics;
using Segno.Engine;

namespace Segno.Tools;

/// <summary>Red boots with white laces, cut out of paper.</summary>
internal static class LacedBoot
{
    /// <summary>Outlines of a boot that is seen from the side. The origin is the middle of its rim.</summary>
    public const string Upper = "-1.9,0.3 1.1,0.1 1.35,-2.5 2.5,-3.6 4.3,-3.9 5.2,-4.9 5.3,-6 -2.1,-6 -1.7,-3.1";
    public const string Sole = "-2.2,-5.7 5.5,-5.8 5.3,-6.7 1,-6.6 0.8,-7.3 -2.1,-7.2";
    public const string Tongue = "-0.2,-0.6 0.5,1.5 1.8,1 2,-2 2.3,-3.6 1,-3.2";

    /// <summary>The strips of lace across the boot: their ends.</summary>
    public static readonly (Vector2 From, Vector2 To)[] Strips =
        [(new(-0.3f, -0.3f), new(1.75f, -0.7f)), (new(-0.25f, -1.5f), new(1.85f, -1.8f)), (new(0, -2.9f), new(2.3f, -2.7f))];

    /// <summary>Adds a boot with its toe to the right. It covers five layers.</summary>
    public static void AddBoot(this SceneObject part, int layer, SpringPaints paints, bool isLaced = true)
    {
        part.Draw(layer, paints.BootShade, Tongue);
        part.Cut(layer + 1, paints, paints.Boot, Upper);
        part.Draw(layer + 3, paints.Earth, Sole);
        foreach (var (from, to) in Strips)
            if (isLaced) part.Draw(layer + 4, paints.Lace, Ink.Stroke(new(from, 0.56f), new(to, 0.5f)));
            else part.Draw(layer + 4, paints.Ink, Scissors.Disc(from.X + 0.6f, from.Y, 0.5f, 0.5f));
    }
}
