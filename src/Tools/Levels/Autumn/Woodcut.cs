using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.CrystalPage;

namespace Segno.Tools;

/// <summary>Flat shapes with carved grooves, as in a woodcut.</summary>
internal static class Woodcut
{
    /// <summary>Returns the outline of a groove that is narrow at both ends. `bend` moves its middle to the left of its direction.</summary>
    public static string Groove(Vector2 from, Vector2 to, float width, float bend = 0)
    {
        var way = to - from;
        var middle = (from + to) / 2 + bend * Vector2.Normalize(new(-way.Y, way.X));
        return Ink.Stroke(Ink.Round(new(from, 0.03f), new(middle, width), new(to, 0.03f)));
    }

    /// <summary>Adds a row of grooves. The first and the last one are given, and the others lie evenly between them.</summary>
    public static void Carve(this SceneObject part, int layer, Material paint, int count, (Vector2 From, Vector2 To) first, (Vector2 From, Vector2 To) last,
        float width, float bend = 0)
    {
        for (var i = 0; i < count; i++)
        {
            var share = i / (count - 1f);
            part.Draw(layer, paint, Groove(Vector2.Lerp(first.From, last.From, share), Vector2.Lerp(first.To, last.To, share), width, bend));
        }
    }

    /// <summary>Adds a line through some points. The z value of a point is the width there.</summary>
    public static void Thread(this SceneObject part, int layer, Material paint, params ReadOnlySpan<Vector3> points) =>
        part.Draw(layer, paint, Ink.Stroke(Curve(points)));

    /// <summary>Returns a part whose shapes have another size.</summary>
    public static SceneObject Sized(this SceneObject part, Vector3 place, float size, float turn = 0)
    {
        var sized = part.Part("Size", place, new(0, 0, turn));
        sized.Transform.LocalScale = new(size, size, 1);
        return sized;
    }

    /// <summary>Adds a kite that is 2.7 units high. Its spars cross at the origin.</summary>
    public static SceneObject AddKite(this SceneObject part, int layer, Material cloth, Material carved)
    {
        part.Draw(layer, cloth, "0,1 0.8,0 0,-1.7 -0.8,0");
        part.Draw(layer + 1, carved, Groove(new(0, 1), new(0, -1.7f), 0.05f));
        part.Draw(layer + 1, carved, Groove(new(-0.8f, 0), new(0.8f, 0), 0.05f));
        part.Carve(layer + 1, carved, 6, (new(0.14f, -0.04f), new(0.03f, -0.3f)), (new(0.68f, -0.04f), new(0.03f, -1.42f)), 0.055f);
        part.Carve(layer + 1, carved, 4, (new(-0.16f, 0.04f), new(-0.03f, 0.2f)), (new(-0.64f, 0.04f), new(-0.03f, 0.8f)), 0.05f);
        return part;
    }

    /// <summary>Adds the tail of a kite: a line with bows, each at one of `points`.</summary>
    public static void AddTail(this SceneObject part, int layer, Material line, Material bow, float size, params ReadOnlySpan<Vector2> points)
    {
        var spine = new Vector3[points.Length];
        for (var i = 0; i < points.Length; i++) spine[i] = new(points[i], 0.1f * size);
        part.Thread(layer, line, spine);
        for (var i = 1; i < points.Length; i++)
        {
            var way = points[Math.Min(i + 1, points.Length - 1)] - points[i - 1];
            part.Sized(new(points[i], 0), size, MathF.Atan2(way.Y, way.X) * Maths.Degrees)
                .Draw(layer + 1, bow, "-0.5,1 0.5,1 0.12,0 0.5,-1 -0.5,-1 -0.12,0");
        }
    }

    /// <summary>Adds a house that leans with the wind, about 10 units wide. The origin is the middle of its lower edge.</summary>
    public static void AddHouse(this SceneObject part, Material wall, Material carved)
    {
        part.Draw(0, wall, "-4.4,-0.6 4.6,-0.6 3.9,6.4 5.4,6 5.6,6.8 2.4,10.3 2.6,13 1.1,13.2 0.9,11.9 -0.9,13.8 -6.9,7.3 -6.7,6.4 -5.1,6.6");
        part.Carve(1, carved, 7, (new(-5.8f, 7.6f), new(-1.1f, 12.7f)), (new(4.2f, 6.9f), new(-0.3f, 12.4f)), 0.16f);
    }
}
