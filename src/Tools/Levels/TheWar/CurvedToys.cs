using System.Numerics;
using Segno.Engine;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

/// <summary>Flat toys of one colour on which the knight tries to rock.</summary>
internal sealed class CurvedToys(Material paint, Material cut)
{
    /// <summary>Returns the outline of a circle around the origin. It has enough corners for a circle that is larger than the page.</summary>
    public static string Circle(float radius) => Ink.Shape([.. Enumerable.Range(0, 180).Select(i => Around(2 * i, radius))]);

    /// <summary>Adds a ball around the origin.</summary>
    public void AddBall(SceneObject part, float radius)
    {
        part.Draw(0, paint, Circle(radius));
        part.DrawAll(1, cut, Pages.Sides.Select(side => Ink.Stroke([.. Curve(new(0.5f * side, 0.84f, 0.04f), new(0.72f * side, 0.45f, 0.08f),
            new(0.78f * side, 0, 0.09f), new(0.7f * side, -0.5f, 0.08f), new(0.48f * side, -0.85f, 0.04f)).Select(point => radius * point)])));
    }

    /// <summary>Adds a folded boat, which is also a hat. It is 10 units long. The middle of its bottom is the origin.</summary>
    public void AddBoat(SceneObject part, float size)
    {
        var boat = part.Sized(size);
        boat.DrawAll(0, paint, ["-3,0 3,0 5,2.8 1.7,1.9 0,4.2 -1.7,1.9 -5,2.8"]);
        boat.DrawAll(1, cut, [Ink.Stroke(new Vector3(-1.75f, 1.95f, 0.02f), new Vector3(0, 0.25f, 0.16f), new Vector3(1.75f, 1.95f, 0.02f))]);
    }

    /// <summary>Adds a crescent with its horns up. It is 10 units wide. The middle of its lower edge is the origin.</summary>
    public void AddMoon(SceneObject part, float size)
    {
        part.DrawCurved(0, paint, Ink.Shape([.. Arc(5.2f, 5.2f, 84), .. Arc(8.35f, 6.35f, -54.5f)]));

        // Returns the lower part of a circle, up to an angle on both sides. A negative angle reverses the order.
        IEnumerable<Vector2> Arc(float middle, float radius, float half) => Enumerable.Range(-30, 61).Select(i =>
        {
            var (sin, cos) = MathF.SinCos(i * half / 30 * Maths.Radians);
            return size * new Vector2(radius * sin, middle - radius * cos);
        });
    }
}
