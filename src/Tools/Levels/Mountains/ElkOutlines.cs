using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

/// <summary>Outlines of an elk's parts, and a whole elk.</summary>
internal static class ElkOutlines
{
    // Size and rotation in degrees of the whole elk's antlers, and the place from which they grow.
    private const float AntlerSize = 0.52f, AntlerTurn = 8;
    private static readonly Vector3 Crown = new(3.2f, 8.5f, 0);

    // The highest tip of `Antler`.
    private static readonly Vector3 Tip = new(4.2f, 7.9f, 0);

    // The tips of the right antler and the notches between them, from the lowest tip to the highest one.
    private static readonly Vector3[] Tines =
    [
        new(4.9f, 0.5f, 0), new(3.9f, 1.7f, 0), new(6.2f, 2.1f, 0), new(4.6f, 2.9f, 0), new(6.9f, 4, 0), new(4.8f, 4.1f, 0),
        new(6.7f, 6, 0), new(4.3f, 5.1f, 0), new(5.7f, 7.4f, 0), new(3.7f, 5.8f, 0), Tip,
    ];

    /// <summary>The highest tip of the antlers of <see cref="Draw"/>.</summary>
    public static Vector3 Top => Crown + AntlerSize * Vector3.Transform(Tip, Quaternion.CreateFromAxisAngle(Vector3.UnitZ, AntlerTurn * Maths.Radians));

    /// <summary>A right antler that grows from the origin to the right and upwards.</summary>
    public static string Antler
    {
        get
        {
            List<Vector3> edge = [.. Curve(new(0, -0.3f, 0), new(1.2f, -0.4f, 0), new(2.6f, 0.3f, 0), Tines[0])];
            for (var i = 0; i + 2 < Tines.Length; i += 2) edge.AddRange(Curve(Tines[i], Tines[i + 1], Tines[i + 2]));
            return Ink.Shape([.. edge, .. Curve(Tip, new(2.9f, 5.6f, 0), new(2.2f, 3.4f, 0), new(1.5f, 1.2f, 0), new(0, 0.5f, 0))]);
        }
    }

    /// <summary>Returns a leg that stands on the origin and is higher than the screen. The knee is 10 units above the hoof.</summary>
    public static string Leg(float width)
    {
        const float top = 52, step = 0.5f, knee = 10;
        List<Vector3> half = [new(0.4f * width, 0, 0), new(0.42f * width, 0.14f * width, 0), new(0.3f * width, 0.7f * width, 0), new(0.31f * width, 0.9f * width, 0)];
        for (var y = 1.2f * width; y < top; y += step)
        {
            var away = (y - knee) / 1.8f;
            half.Add(new(width * (0.27f + 0.1f * MathF.Exp(-away * away) + 0.2f * Math.Clamp((y - knee) / 16, 0, 1)), y, 0));
        }

        return Ink.Shape(Twofold([.. half]));
    }

    /// <summary>Draws the head of an elk that looks to the left. It is as wide as an upright phone, and its neck reaches to the edge of a wide window.</summary>
    public static void DrawHead(SceneObject head, Material hide) => head.Draw(2, hide, Ink.Shape([new(20, 16, 0), .. Curve(new(8, 11.4f, 0), new(4.4f, 9.2f, 0), new(1.4f, 7.4f, 0), new(-1.4f, 6.6f, 0), new(-3.8f, 6, 0),
            new(-5, 4.2f, 0), new(-5.1f, 2.2f, 0), new(-4.2f, 0.6f, 0), new(-2.8f, 0.7f, 0), new(-1.7f, 1.9f, 0), new(0.6f, 2.7f, 0), new(3, 2.2f, 0)),
            .. Curve(new(3.6f, 0.6f, 0), new(4.2f, -2.6f, 0), new(5, -0.4f, 0), new(6.6f, -1.6f, 0), new(9, -12, 0)), new(20, -16, 0)]));

    /// <summary>Draws the eye, the nostril and the mouth of the head that <see cref="DrawHead"/> draws.</summary>
    public static void DrawFace(SceneObject head, Material mark)
    {
        head.Draw(3, mark, Blob(1, (-4.4f, 4), (-3.7f, 4.6f), (-3, 4), (-3.6f, 3.4f)));
        head.Draw(3, mark, Ink.Stroke(Curve(new(-4.2f, 1.7f, 0.05f), new(-3, 2.3f, 0.2f), new(-1.4f, 3.1f, 0.2f), new(-0.4f, 3, 0.05f))));
        head.Draw(3, mark, Oval(3.4f, 7, 0.9f, 0.9f));
    }

    /// <summary>Draws an elk that stands on the origin and looks to the right. Its hump is 8 units high.</summary>
    public static void Draw(SceneObject elk, Material hide, Material mark)
    {
        elk.Draw(0, hide, Blob(1, (-4.6f, 6.5f), (-3, 7.2f), (-1, 7.3f), (0.8f, 8.3f), (2.2f, 8.3f), (3.3f, 8.9f), (4.3f, 8.6f), (5.7f, 7.6f), (7, 6.9f),
            (7.7f, 6.1f), (7.4f, 5.3f), (6.5f, 5.2f), (5.4f, 5.8f), (4.4f, 6), (3.7f, 5.4f), (3.1f, 4.3f), (1.8f, 3.8f), (0, 4), (-2, 4.5f), (-3.6f, 4.6f), (-4.8f, 5.2f)));
        // The bell below the throat, the ear and the tail.
        elk.Draw(2, hide, Blob(1, (3.6f, 5.8f), (4.5f, 6), (4.6f, 5), (4.1f, 3.8f), (3.8f, 4.8f)));
        elk.Draw(2, hide, Blob(1, (3, 8.5f), (2.3f, 9), (1.6f, 9), (1.9f, 8.5f), (2.7f, 8.1f)));
        elk.Draw(2, hide, Blob(1, (-4.5f, 6.5f), (-5.2f, 5.9f), (-5.3f, 5), (-4.8f, 5.3f)));
        foreach (var (i, (x, isHind)) in new[] { (2.3f, false), (0.9f, false), (-3.8f, true), (-2.5f, true) }.Index())
        {
            var (thigh, hock) = isHind ? (0.4f, -0.5f) : (0, 0.05f);
            elk.Draw(3 + i % 2, hide, Ink.Stroke(Curve(new(x + thigh / 2, 5.6f, 2.2f), new(x + thigh / 2, 4, 1.2f), new(x + hock, 2.6f, 0.66f), new(x + hock / 2, 1.2f, 0.42f),
                new(x + hock / 2, 0.4f, 0.42f), new(x + hock / 2, 0, 0.74f))));
        }

        foreach (var side in new[] { -1, 1 })
        {
            var antler = elk.Part("Antler", Crown + new Vector3(0.1f * side, 0, 0), new(0, 0, AntlerTurn * side));
            antler.Transform.LocalScale = new(AntlerSize * side, AntlerSize, 1);
            antler.Draw(2, hide, Antler);
        }

        elk.Draw(5, mark, Oval(4.5f, 7.7f, 0.36f, 0.36f));
        elk.Draw(5, mark, Oval(7.1f, 6.1f, 0.26f, 0.34f));
    }

    /// <summary>Draws a footprint, 18 units long. The light falls from the left, so the left edges of the print are in the shade.</summary>
    public static void DrawPrint(SceneObject print, Material shade, Material ground)
    {
        foreach (var side in new[] { -1, 1 })
        {
            print.Draw(1, shade, Blob(side, (0.7f, 9.6f), (3.4f, 6.6f), (5, 2), (4.6f, -2.4f), (2.6f, -4.6f), (1, -3), (0.5f, 1), (0.4f, 6)));
            print.Draw(1, shade, Blob(side, (2, -6.4f), (3.4f, -6), (4.4f, -7.2f), (3.4f, -8.4f), (2.2f, -8)));
            print.Part("Ground", new(0.2f, -0.26f, 0))
                .Draw(2, ground, Blob(side, (1.2f, 8.2f), (3.3f, 5.6f), (4.5f, 1.6f), (4.1f, -2), (2.7f, -3.7f), (1.5f, -2.4f), (1.1f, 1), (0.9f, 5.4f)));
        }
    }

    /// <summary>
    /// Draws the head of an elk that looks at the player, 7 units high. The antlers are children of `antlers`, so that they can move on their own.
    /// </summary>
    public static void DrawFront(SceneObject head, SceneObject antlers, Material hide, Material mark)
    {
        const float size = 0.56f;
        head.Draw(2, hide, Ink.Shape(Twofold([new(0, 0, 0), .. Curve(new(1.9f, 0, 0), new(1.9f, 2, 0), new(1.5f, 3.6f, 0), new(1.8f, 5.2f, 0), new(1.3f, 6.6f, 0), new(0, 7, 0))])));
        foreach (var side in new[] { -1, 1 })
        {
            var antler = antlers.Part("Antler", new(0.9f * side, 6.5f, 0), new(0, 0, -10 * side));
            antler.Transform.LocalScale = new(size * side, size, 1);
            antler.Draw(1, hide, Antler);
            head.Draw(1, hide, Blob(side, (1, 5.8f), (2.2f, 6.3f), (3.4f, 5.9f), (2.6f, 5.2f), (1.2f, 5)));
            head.Draw(3, mark, Oval(1.05f * side, 4.9f, 0.8f, 0.8f));
            head.Draw(4, hide, Oval(0.95f * side, 5, 0.36f, 0.4f));
        }
    }

    /// <summary>Returns a scarf around the neck of the elk that <see cref="Draw"/> draws. One end flies in the wind, the other one hangs down.</summary>
    /// <param name="end">The position of the hanging end. Its z value is the width there.</param>
    public static SceneObject Scarf(Material wool, Vector3 end)
    {
        const int layer = 6;
        var scarf = new SceneObject("Scarf");
        scarf.Draw(layer, wool, Ink.Stroke(Curve(new(1.7f, 8.7f, 0.9f), new(2.7f, 7.4f, 1.1f), new(3.2f, 5.9f, 1), new(3, 4.4f, 0.95f),
            Vector3.Lerp(end, new(3, 4.4f, 0.95f), 0.4f), end)));
        scarf.Draw(layer, wool, Ink.Stroke(Curve(new(2.5f, 7.8f, 0.7f), new(1.9f, 8.5f, 0.9f), new(0.5f, 9.3f, 1), new(-1.5f, 9, 1), new(-3.3f, 10, 1.1f), new(-5.5f, 9.7f, 1.2f))));
        return scarf;
    }
}
