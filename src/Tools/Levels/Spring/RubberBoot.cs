using System.Numerics;
using Segno.Engine;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

/// <summary>Red rubber boots, drawn flat.</summary>
internal static class RubberBoot
{
    /// <summary>Outlines of a boot's rim and sole, from the side.</summary>
    public const string Rim = "-1.85,0.3 1.75,0.3 1.7,-0.55 -1.8,-0.55";
    public const string Sole = "-1.8,-6 -1.8,-7.2 0.5,-7.2 0.7,-6.8 1.2,-6.8 1.4,-7.1 4.2,-7.1 4.75,-6.6 4.7,-6";

    private static readonly Vector3[] Front = Curve(new(1.55f, 0, 0), new(1.35f, -2, 0), new(1.3f, -3.6f, 0), new(1.9f, -4.5f, 0), new(3.3f, -4.75f, 0),
        new(4.4f, -5.4f, 0), new(4.75f, -6.4f, 0));

    private static readonly Vector3[] Back = Curve(new(-1.75f, -6.4f, 0), new(-1.7f, -5.2f, 0), new(-1.4f, -3.8f, 0), new(-1.5f, -2, 0), new(-1.65f, 0, 0));

    /// <summary>The outline of a boot from the side, without its sole.</summary>
    public static string Shaft { get; } = Ink.Shape([.. Front, .. Back]);

    /// <summary>Adds a boot that is seen from the side, with its toe to the right. The origin is the middle of its rim.</summary>
    /// <param name="isFar">Whether the boot is darker, because others stand in front of it.</param>
    public static void AddBoot(this SceneObject part, int layer, SpringPaints paints, bool isFar = false)
    {
        var (light, red, shade, cream) = isFar ? (paints.Boot, paints.BootShade, paints.BootDark, paints.CreamShade)
            : (paints.BootLight, paints.Boot, paints.BootShade, paints.Cream);
        part.Draw(layer, cream, Sole);
        part.DrawCurved(layer + 1, red, Shaft);
        part.DrawCurved(layer + 2, shade, Ink.Shape([.. Back, new(-0.85f, 0, 0), .. Curve(new(-0.85f, -0.4f, 0), new(-0.8f, -3.4f, 0), new(-0.6f, -5, 0),
            new(0.6f, -5.9f, 0), new(4.7f, -6.1f, 0)), new(4.75f, -6.4f, 0)]));
        part.DrawCurved(layer + 3, light, Ink.Stroke(Curve(new(0.75f, -1.3f, 0.1f), new(0.7f, -2.2f, 0.34f), new(0.7f, -3.2f, 0.34f), new(0.95f, -4.1f, 0.1f))));
        part.DrawCurved(layer + 3, light, Ink.Stroke(Curve(new(2.4f, -5.1f, 0.05f), new(3.1f, -5.2f, 0.3f), new(3.8f, -5.65f, 0.05f))));
        part.Draw(layer + 4, cream, Rim);
    }

    /// <summary>Adds the sole of a boot, 10 units long. Its toe points up.</summary>
    public static void AddSole(this SceneObject part, int layer, SpringPaints paints)
    {
        part.DrawCurved(layer, paints.Boot, Blob(1, (0.2f, 5), (1.9f, 4.1f), (2.3f, 2), (1.6f, -0.4f), (1.5f, -2.6f), (1.5f, -4.2f), (0, -5), (-1.5f, -4.2f),
            (-1.4f, -2.4f), (-1.5f, -0.2f), (-2, 2), (-1.5f, 4.1f)));
        // The width of the treads follows the sole.
        foreach (var (y, half) in new[] { (3.7f, 1.1f), (2.7f, 1.5f), (1.7f, 1.5f), (0.7f, 1.2f), (-2.2f, 0.9f), (-3.1f, 0.9f), (-4, 0.7f) })
            part.Draw(layer + 1, paints.Cream, Ink.Stroke(new(-half, y - 0.15f, 0.42f), new(0, y + 0.15f, 0.42f), new(half, y - 0.15f, 0.42f)));
    }
}
