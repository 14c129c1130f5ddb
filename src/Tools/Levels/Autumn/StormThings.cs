using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Outlines;
using static Segno.Tools.Woodcut;

namespace Segno.Tools;

/// <summary>The flat drawings of the autumn level: the kite, the house, and the things that the storm takes.</summary>
internal static class StormThings
{
    /// <summary>Outline of a kite. Its spars cross at the origin.</summary>
    public const string Kite = "0,10 8,0 0,-17 -8,0";

    /// <summary>Outline of a house that leans with the wind.</summary>
    public const string House = "-4.4,-0.6 4.6,-0.6 3.9,6.4 5.4,6 5.6,6.8 2.4,10.3 2.6,13 1.1,13.2 0.9,11.9 -0.9,13.8 -6.9,7.3 -6.7,6.4 -5.1,6.6";

    /// <summary>Adds a kite that is about three times `size` high, and its string, which begins at the kite and goes through `way`.</summary>
    public static void AddKite(this SceneObject part, AutumnPaints paints, Vector2 place, float size, float turn, params ReadOnlySpan<Vector2> way)
    {
        // Outlines have two decimals, so a larger drawing has smoother edges.
        const float detail = 10;
        var thread = new Vector3[way.Length + 1];
        thread[0] = new(place, 0.1f);
        for (var i = 0; i < way.Length; i++) thread[i + 1] = new(way[i], 0.12f);
        var kite = part.Sized(size / detail, new(place, -0.2f), turn);
        kite.Draw(0, paints.Kite, Kite);
        kite.Draw(1, paints.Page, Groove(new(0, 10), new(0, -17), 0.5f));
        kite.Draw(1, paints.Page, Groove(new(-8, 0), new(8, 0), 0.5f));
        kite.Carve(1, paints.Page, 6, (new(1.4f, -0.4f), new(0.3f, -3)), (new(6.8f, -0.4f), new(0.3f, -14.2f)), 0.55f);
        kite.Carve(1, paints.Page, 4, (new(-1.6f, 0.4f), new(-0.3f, 2)), (new(-6.4f, 0.4f), new(-0.3f, 8)), 0.5f);
        if (way.Length > 0) part.Thread(7, paints.String, thread);
    }

    /// <summary>Adds a bare tree, 25 units high, which the wind from the right bends over.</summary>
    public static void AddTree(this SceneObject part, AutumnPaints paints)
    {
        part.Thread(1, paints.Ink, new(1.4f, -14, 8), new(0, -9, 4.4f), new(-0.5f, -4, 3.2f), new(-1.2f, 0.6f, 2.6f),
            new(-3.4f, 4.8f, 1.8f), new(-7, 6.8f, 0.9f), new(-12, 7, 0.1f));
        part.Thread(1, paints.Ink, new(-1.1f, 1, 1.6f), new(-1.6f, 5, 1.3f), new(-4, 8.8f, 0.8f), new(-9, 10.2f, 0.1f));
        part.Thread(1, paints.Ink, new(-1.6f, 1.4f, 1.2f), new(-3.8f, 3.4f, 0.7f), new(-8, 4, 0.1f));
        part.Thread(1, paints.Ink, new(-4.8f, 5.8f, 0.7f), new(-6.6f, 5.6f, 0.5f), new(-9.4f, 5.4f, 0.1f));
        part.Thread(1, paints.Ink, new(-2.4f, 7.4f, 0.7f), new(-4.4f, 7.6f, 0.4f), new(-7.4f, 8.4f, 0.1f));
        part.Thread(2, paints.Page, new(-1.5f, -7, 0.04f), new(-1.4f, -3, 0.3f), new(-1.9f, 1, 0.24f), new(-4, 4.4f, 0.04f));
        part.Thread(2, paints.Page, new(-0.9f, -10, 0.04f), new(-0.7f, -5, 0.34f), new(-1.2f, 0, 0.3f), new(-2.8f, 3.6f, 0.04f));
        part.Thread(2, paints.Page, new(0.4f, -11, 0.04f), new(0.1f, -6, 0.34f), new(-0.4f, -1, 0.3f), new(-1.4f, 3.4f, 0.04f));
    }

    /// <summary>Adds a weathercock without its rod. Its body is about 16 units long.</summary>
    public static void AddCock(this SceneObject part, AutumnPaints paints)
    {
        part.Draw(1, paints.Ink, Ink.Shape([.. Curve(new(3.4f, 4.2f, 0), new(3.9f, 1.6f, 0), new(2.8f, -1, 0), new(0.2f, -2.2f, 0), new(-2.6f, -1.4f, 0),
            new(-3.6f, 0.8f, 0), new(-1.8f, 1, 0), new(0.4f, 1.4f, 0), new(1.4f, 3.4f, 0), new(1.7f, 5, 0), new(2.7f, 5.7f, 0), new(3.5f, 5.2f, 0)),
            new(5, 4.5f, 0)]));
        part.Draw(0, paints.Kite, "1.6,4.8 0.9,6.6 1.9,6 2.2,7.4 3,6.1 4,6.9 3.6,5");
        part.Draw(0, paints.Kite, Blob(1, (3.2f, 4.4f), (4.2f, 4.2f), (4.3f, 2.8f), (3.6f, 2.6f)));
        part.Draw(2, paints.Page, Oval(2.9f, 4.8f, 0.5f, 0.5f));
        foreach (var (height, reach) in new[] { (7.4f, -6.4f), (5.6f, -7.4f), (3.6f, -7.8f), (1.6f, -7.4f) })
        {
            part.Thread(1, paints.Ink, new(-2.2f, 0, 1.2f), new(-3.6f, 0.7f * height, 1.5f), new(0.8f * reach, height, 1.3f),
                new(reach - 1, 0.6f * height - 1, 0.1f));
            part.Thread(2, paints.Page, new(-3, 0.5f * height, 0.03f), new(-3.7f, 0.76f * height, 0.24f), new(0.8f * reach, height, 0.24f),
                new(reach - 0.6f, 0.72f * height - 0.6f, 0.03f));
        }

        part.Carve(2, paints.Page, 5, (new(1.8f, 0.8f), new(-2.4f, 0.4f)), (new(1.4f, -1.4f), new(-1.2f, -1.6f)), 0.26f, 0.3f);
        part.Carve(2, paints.Page, 4, (new(2, 4), new(1.4f, 1.6f)), (new(3.2f, 3.6f), new(3.2f, 1.2f)), 0.2f, 0.1f);
    }

    /// <summary>Adds an umbrella with a man who hangs on its handle, at the origin.</summary>
    /// <param name="isTurned">Whether the wind has turned the umbrella inside out.</param>
    /// <param name="swing">Rotation of the man in degrees.</param>
    public static void AddUmbrella(this SceneObject part, AutumnPaints paints, bool isTurned, float swing)
    {
        AddCanopy(part.Part("Canopy", new(0, isTurned ? 11 : 3, 0)), paints, isTurned ? -1 : 1);
        part.Thread(0, paints.Ink, new(0, 10, 0.1f), new(0, 7, 0.24f), new(0, 0, 0.24f));
        part.Thread(0, paints.Ink, new(0, 0.2f, 0.24f), new(0.1f, -0.8f, 0.24f), new(0.8f, -1.3f, 0.24f), new(1.5f, -0.8f, 0.24f), new(1.6f, -0.2f, 0.2f));
        var man = part.Sized(0.74f, new(0, 0.4f, 0), swing);
        man.Draw(1, paints.Ink, Oval(0.75f, -0.9f, 0.9f, 1));
        man.Thread(1, paints.Ink, new(0, 0.2f, 0.3f), new(0, -1, 0.32f), new(0.4f, -2, 0.5f));
        man.Thread(1, paints.Ink, new(0.5f, -1.6f, 0.8f), new(0.9f, -2.6f, 1), new(1.5f, -3.6f, 1.1f));
        man.Thread(1, paints.Ink, new(1.3f, -3.4f, 0.4f), new(2.2f, -4.4f, 0.36f), new(3.2f, -5, 0.3f));
        man.Thread(1, paints.Ink, new(1.5f, -3.4f, 0.4f), new(2.6f, -3.9f, 0.36f), new(3.8f, -3.9f, 0.3f));
    }

    private static void AddCanopy(SceneObject part, AutumnPaints paints, int up)
    {
        const int ribs = 6, steps = 24;
        const float half = 8.4f, height = 6;
        var edge = new List<Vector2>();
        for (var i = 0; i <= steps; i++)
        {
            var (sin, cos) = MathF.SinCos(MathF.PI * i / steps);
            edge.Add(new(half * cos, up * height * sin));
        }

        for (var i = 1; i < 6 * ribs; i++)
            edge.Add(new(-half + 2 * half * i / (6f * ribs), up * 1.1f * MathF.Abs(MathF.Sin(MathF.PI * i / 6))));
        part.Draw(1, paints.Ink, Ink.Shape(edge));
        for (var i = 1; i < ribs; i++)
        {
            var x = -half + 2 * half * i / ribs;
            part.Draw(2, paints.Page, Groove(new(0.1f * x, up * height * 0.97f), new(x, up * 0.2f), 0.22f, 0.14f * x * up));
        }
    }

    /// <summary>Adds a house that leans with the wind, about 10 units wide. The origin is the middle of its lower edge.</summary>
    public static void AddHouse(this SceneObject part, AutumnPaints paints)
    {
        part.Draw(0, paints.Ink, House);
        part.Draw(1, paints.Page, Groove(new(-5.8f, 6.9f), new(-0.9f, 12.3f), 0.26f));
        part.Draw(1, paints.Page, Groove(new(4.7f, 6.5f), new(-0.7f, 12.2f), 0.26f));
    }
}
