using System.Numerics;
using Segno.Engine;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

/// <summary>Flat drawings of the giant conductor's head.</summary>
internal static class ConductorHead
{
    // The tips of the hair in profile, each with the notch behind it, from the forehead to the nape.
    private static readonly Vector2[] Locks =
    [
        new(-4.4f, 7.8f), new(-1, 7.2f), new(-2.2f, 10.4f), new(1.2f, 8.4f), new(1.6f, 12), new(3.6f, 9), new(5.8f, 12), new(6, 8.4f), new(10, 11),
        new(8.6f, 7.2f), new(13.4f, 8.6f), new(10.4f, 5.2f), new(15.4f, 5), new(11.4f, 2.8f), new(16, 1), new(11.6f, 0.4f), new(15.6f, -3.4f),
        new(10.8f, -2.2f), new(13.8f, -7), new(9, -4.4f), new(9.6f, -8.6f), new(6, -4.6f),
    ];

    /// <summary>Draws wild hair around the origin.</summary>
    public static void AddHair(this SceneObject head, int layer, Material hair)
    {
        const int count = 9;
        const float from = -30, step = 240f / count;
        var outline = new List<Vector3>();
        for (var i = 0; i < count; i++)
        {
            var angle = from + step * i;
            var tip = Around(angle + 0.7f * step, 9 + 2.6f * Parts.Any(i, 5));
            outline.AddRange(Ink.Round(Around(angle, 5.4f), Around(angle + 0.1f * step, 7), tip));
            outline.AddRange(Ink.Round(tip, Around(angle + 0.8f * step, 7), Around(angle + step, 5.4f)));
        }

        head.Draw(layer, hair, Ink.Shape([.. outline]));
    }

    /// <summary>Draws the head from its left side, without the eye and the neck. It looks to the left. The tip of the nose is at (-5.4, -1.4).</summary>
    /// <param name="ink">The colour of the hair, the brow and the moustache.</param>
    public static void AddProfile(this SceneObject head, Material skin, Material ink)
    {
        head.Draw(1, skin, Ink.Shape([
            .. Curve(new(2.6f, 6.6f, 0), new(-0.6f, 6.2f, 0), new(-2.4f, 5, 0), new(-2.9f, 3.2f, 0), new(-2.8f, 2.2f, 0), new(-3.5f, 1, 0),
                new(-5, -0.6f, 0), new(-5.4f, -1.5f, 0), new(-4.7f, -2.2f, 0), new(-3.2f, -2.1f, 0)),
            .. Curve(new(-3.1f, -3.4f, 0), new(-3.3f, -4.4f, 0), new(-2.6f, -4.9f, 0), new(-3.3f, -5.8f, 0), new(-3, -7.2f, 0), new(-1.6f, -8, 0),
                new(0.6f, -7.4f, 0), new(3, -5.6f, 0)),
            new(8, -4, 0), new(8, 6, 0)]));
        head.Draw(2, ink, Ink.Shape([
            .. Curve(new(-3.2f, -2.5f, 0), new(-3.9f, -3.2f, 0), new(-4.5f, -4.1f, 0), new(-5.2f, -4.2f, 0), new(-5.7f, -3.3f, 0)),
            .. Curve(new(-5.7f, -3.3f, 0), new(-5.8f, -4.8f, 0), new(-5, -5.5f, 0), new(-3.8f, -5.3f, 0), new(-2.2f, -4.7f, 0),
                new(-0.8f, -5, 0), new(0.6f, -6.4f, 0)),
            .. Curve(new(0.6f, -6.4f, 0), new(0.6f, -4.4f, 0), new(-0.8f, -2.7f, 0), new(-3.2f, -2.5f, 0))]));
        head.Draw(2, ink, Ink.Shape([new(-1.9f, 5.5f, 0), .. Locks.Select(static corner => new Vector3(corner, 0)),
            .. Curve(new(5.8f, -2, 0), new(5, 1, 0), new(5.4f, 3, 0), new(3.4f, 4.4f, 0), new(0.4f, 4.9f, 0), new(-1.9f, 5.5f, 0))]));
    }

    /// <summary>Draws the brow of <see cref="AddProfile"/>.</summary>
    public static void AddBrow(this SceneObject head, Material ink) =>
        head.Draw(3, ink, Ink.Stroke(Curve(new(-2.2f, 3.5f, 0.2f), new(-1.2f, 4.1f, 0.8f), new(0.6f, 3.5f, 0.1f))));

    /// <summary>Draws the closed eye of <see cref="AddProfile"/>.</summary>
    public static void AddClosedEye(this SceneObject head, Material ink) =>
        head.Draw(3, ink, Ink.Stroke(Curve(new(-2.3f, 1.4f, 0.1f), new(-1.4f, 0.8f, 0.4f), new(-0.1f, 1.3f, 0.1f))));

    /// <summary>Draws the open eye of <see cref="AddProfile"/>.</summary>
    public static void AddOpenEye(this SceneObject head, Material skin, Material ink)
    {
        head.Draw(3, ink, Oval(-1.4f, 1.1f, 1.1f, 1.5f));
        head.Draw(4, skin, Oval(-1.65f, 1.4f, 0.36f, 0.44f));
        head.Draw(3, ink, Ink.Stroke(Curve(new(-2.4f, 1.8f, 0.1f), new(-1.4f, 2.3f, 0.3f), new(-0.3f, 1.8f, 0.1f))));
    }
}
