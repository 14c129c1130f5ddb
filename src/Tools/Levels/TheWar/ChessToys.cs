using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

/// <summary>
/// Flat toys of one colour, and their parts. The page shines through their joints and seams. The shapes of a toy take up at most 30 layers.
/// </summary>
internal sealed class ChessToys(PrintPaint colors)
{
    private readonly Material paint = colors.Body, light = colors.Cut;

    // Width of the light edge around a part.
    private const float Rim = 0.13f;

    /// <summary>Adds the arms and legs of a jumping jack to a piece of size 1. They are raised first.</summary>
    /// <param name="shoulders">The height of the shoulders.</param>
    /// <param name="pulls">The times at which the limbs go down and up in turns.</param>
    public void AddLimbs(SceneObject piece, float shoulders, double[] pulls)
    {
        foreach (var side in Pages.Sides)
        {
            AddLeg(piece.Part("Leg", new(1.1f * side, 0.5f, 0)), side, new(62, -34), new(24, -12), pulls);
            var hand = AddLimb(piece.Part("Arm", new(0.8f * side, shoulders, 0)), 6, side, new(128, 6), new(42, 16), (2, 1.9f), 0.9f, pulls);
            hand.Draw(10, light, Oval(0, -0.2f, 1.5f + 2 * Rim, 1.5f + 2 * Rim));
            hand.Draw(11, paint, Oval(0, -0.2f, 1.5f, 1.5f));
        }
    }

    /// <summary>Adds a leg with a shoe, which moves between two poses. The hip is the origin.</summary>
    /// <param name="side">The side to which the shoe points: 1 for the right one.</param>
    public void AddLeg(SceneObject hip, int side, Bend first, Bend second, params double[] steps)
    {
        var foot = AddLimb(hip, 0, side, first, second, (2.2f, 2.3f), 1.1f, steps);
        PrintRimmed(foot, 4, side, (-0.55f, 0.8f), (0.55f, 0.8f), (0.9f, 0.25f), (1.7f, 0.15f), (2.2f, -0.25f), (2, -0.7f), (1, -0.7f), (-0.55f, -0.7f),
            (-0.7f, 0));
    }

    // Adds a limb of two pieces and returns its end.
    private SceneObject AddLimb(SceneObject joint, int layer, int side, Bend first, Bend second, (float Upper, float Lower) length, float width, double[] steps)
    {
        var upper = joint.Part("Upper", default, new(0, 0, side * first.Upper)).Toggles(side * (second.Upper - first.Upper), steps);
        AddBar(upper, layer, length.Upper, width, 0.9f * width);
        var lower = upper.Part("Lower", new(0, -length.Upper, 0), new(0, 0, side * first.Lower)).Toggles(side * (second.Lower - first.Lower), steps);
        AddBar(lower, layer + 2, length.Lower, 0.9f * width, 0.7f * width);
        PrintHole(lower, layer + 4, 0, 0, 0.3f);
        return lower.Part("End", new(0, -length.Lower, 0));
    }

    /// <summary>The angles of a limb in degrees: of its upper part from straight down, and of its lower part from the upper one.</summary>
    public readonly record struct Bend(float Upper, float Lower);

    /// <summary>Adds a bill that points to the right. It is 2.7 units long.</summary>
    /// <param name="quacks">The times at which it opens for a moment.</param>
    public void AddBill(SceneObject part, params double[] quacks)
    {
        PrintRimmed(part.Part("Lower bill", new(0, -0.1f, 0)).Nods(-24, quacks), 2, 1, (0, 0.3f), (1.4f, 0.1f), (2.3f, -0.1f), (1.8f, -0.6f),
            (0.2f, -0.6f));
        PrintRimmed(part.Part("Upper bill", new(0, 0.2f, 0)).Nods(14, quacks), 4, 1, (0, 0.9f), (0.9f, 0.5f), (2.1f, 0.45f), (2.7f, 0.1f),
            (2.2f, -0.25f), (0.1f, -0.3f));
    }

    /// <summary>Adds a humming top. Its tip is the origin, and its shoulders are 8.9 units high.</summary>
    /// <param name="bands">The heights of the bands around it.</param>
    public void AddTop(SceneObject part, params float[] bands)
    {
        Vector3[] side = Curve(new(0.3f, 0.8f, 0), new(1, 1.9f, 0), new(3, 3.6f, 0), new(4.5f, 5.7f, 0), new(3.9f, 7.4f, 0), new(1.9f, 8.5f, 0), new(0.5f, 8.9f, 0));
        part.Draw(0, paint, Ink.Shape(Twofold([new(0, 0, 0), .. side, new(0, 8.9f, 0)])));
        foreach (var y in bands)
        {
            var half = side.MinBy(point => MathF.Abs(point.Y - y)).X + 0.1f;
            part.Draw(1, light, Ink.Stroke(Curve(new(-half, y + 0.12f * half, 0.26f), new(-0.5f * half, y - 0.07f * half, 0.26f),
                new(0.5f * half, y - 0.07f * half, 0.26f), new(half, y + 0.12f * half, 0.26f))));
        }
    }

    /// <summary>Adds the head of a jester. The neck is the origin, and the head is 5 units high.</summary>
    public void AddJester(SceneObject part)
    {
        AddCap(part);
        AddFace(part);
    }

    /// <summary>Adds the head of a jester without his cap.</summary>
    public void AddFace(SceneObject part)
    {
        const float width = 3.9f;
        string[] cuts =
        [
            "-0.8,2.8 -0.4,2.1 -0.8,1.4 -1.2,2.1", "0.8,2.8 1.2,2.1 0.8,1.4 0.4,2.1",
            Ink.Stroke(Curve(new(-1.3f, 1, 0.06f), new(-0.7f, 0.42f, 0.4f), new(0, 0.24f, 0.5f), new(0.7f, 0.42f, 0.4f), new(1.3f, 1, 0.06f))),
        ];
        part.Draw(5, light, Oval(0, 1.5f, width + 2 * Rim, width + 2 * Rim));
        part.Draw(6, paint, Oval(0, 1.5f, width, width));
        foreach (var cut in cuts) part.Draw(7, light, cut);
    }

    /// <summary>Adds a coil spring that stands on the origin.</summary>
    /// <param name="rise">The height of a coil.</param>
    public void AddSpring(SceneObject part, int coils, float width, float rise, float thick)
    {
        var (half, lean) = (width / 2, 0.4f * rise);
        var (length, angle) = (new Vector2(width, lean).Length(), MathF.Atan2(lean, width) / Maths.Radians);
        // The back of a coil is farther away, so it looks thinner.
        for (var i = 0; i < coils; i++)
            part.Draw(0, paint, Ink.Stroke(new Vector3(half, rise * i + lean, 0.6f * thick), new Vector3(-half, rise * (i + 1), 0.6f * thick)));
        for (var i = 0; i <= coils; i++) AddBar(part.Part("Coil", new(-half, rise * i, 0), new(0, 0, angle + 90)), 1, length, thick);
    }

    /// <summary>Adds a jester's cap with two horns and bells. The middle of its edge is 2.6 units above the origin.</summary>
    public void AddCap(SceneObject part)
    {
        foreach (var side in Pages.Sides)
        {
            PrintRimmed(part, 1, side, (0, 2.6f), (0.5f, 4.4f), (2, 5.4f), (3.8f, 4.9f), (4.5f, 3.4f), (3.6f, 3.7f), (2.4f, 3.5f), (1.6f, 2.4f));
            part.Draw(3, paint, Oval(4.5f * side, 3, 1.2f, 1.2f));
            PrintHole(part, 4, 4.5f * side, 3, 0.3f);
        }
    }

    /// <summary>Adds a rocking horse that looks to the right. It has the head of the knight. The point on which it rocks is the origin.</summary>
    public void AddRockingHorse(SceneObject part)
    {
        AddRunner(part, 0, paint, 27, 12, 0.8f);
        foreach (var (x, y, turn, layer) in new[] { (-3.2f, 5.4f, -24, 1), (2.1f, 5.2f, 34, 1), (-2.8f, 5.2f, -4, 3), (1.5f, 5, 14, 3) })
            AddBar(part.Part("Leg", new(x, y, 0), new(0, 0, turn)), layer, 4.4f, 1.5f, 0.7f);
        part.Draw(5, paint, Ink.Stroke(Curve(new(-3.7f, 6.5f, 0.9f), new(-5, 6.8f, 1.2f), new(-5.8f, 5.2f, 1.2f), new(-5.5f, 3.2f, 0.1f))));
        PrintRimmed(part, 6, 1, (-4.3f, 6.2f), (-3.4f, 7.1f), (-1.6f, 6.5f), (0.6f, 6.8f), (3, 7), (3.6f, 5.6f), (2.3f, 4), (-0.8f, 4.2f),
            (-3.4f, 3.9f), (-4.4f, 4.9f));
        PrintedPiece.Draw(part.Part("Neck", new(1.7f, 4.5f, 0)), 1.3f, 8, paint, PrintedPiece.Knight.Slice(1.3f, 9));
        // The mane, the saddle, the eye and the bridle.
        foreach (var (x, y, width) in new[] { (0.7f, 10.2f, 1.2f), (-0.2f, 8.7f, 1.6f), (-0.5f, 7.2f, 1.9f) })
            part.Draw(9, light, Ink.Stroke(Curve(new(x, y, 0.05f), new(x + 0.5f * width, y + 0.12f, 0.3f), new(x + width, y - 0.2f, 0.03f))));
        part.Draw(9, light, Ink.Stroke(Curve(new(-3.5f, 7, 0.05f), new(-3.3f, 5.8f, 0.2f), new(-2.3f, 5, 0.22f), new(-1.3f, 5.6f, 0.2f),
            new(-1, 6.6f, 0.05f))));
        PrintHole(part, 9, 3, 10.2f, 0.45f);
        part.Draw(9, light, Ink.Stroke(new Vector3(3.2f, 8.2f, 0.2f), new Vector3(4.1f, 9.5f, 0.2f)));
        part.Draw(9, light, Ink.Stroke(Curve(new(3.6f, 8.8f, 0.14f), new(2.3f, 9.4f, 0.14f), new(1.6f, 10.9f, 0.14f))));
    }

    /// <summary>Adds the curved runner of a rocking horse. The point on which it rocks is the origin.</summary>
    /// <param name="half">Half the angle of the curve in degrees.</param>
    public static void AddRunner(SceneObject part, int layer, Material paint, float half, float radius, float width) =>
        part.Draw(layer, paint, Ink.Stroke([.. Enumerable.Range(-24, 49).Select(i =>
        {
            var (sin, cos) = MathF.SinCos(i * half / 24 * Maths.Radians);
            return new Vector3(radius * sin, radius * (1 - cos) + 0.4f, width);
        })]));

    /// <summary>Adds a board on two wheels. The wheels stand on the ground.</summary>
    public void AddWheels(SceneObject part, float apart, float radius)
    {
        var (half, thick, axle) = (apart + 1.45f * radius, 0.45f * radius, radius + Rim);
        part.Draw(0, light, Box(-half - Rim, half + Rim, radius, axle + thick + Rim));
        part.Draw(1, paint, Box(-half, half, axle, axle + thick));
        foreach (var side in Pages.Sides)
        {
            part.Draw(2, light, Oval(apart * side, axle, 2 * axle, 2 * axle));
            part.Draw(3, paint, Oval(apart * side, axle, 2 * radius, 2 * radius));
            PrintHole(part, 4, apart * side, axle, 0.6f * radius);
        }
    }

    private void PrintHole(SceneObject part, int layer, float x, float y, float width) => part.Draw(layer, light, Oval(x, y, width, width));

    /// <summary>Adds a bar with round ends, which hangs from the origin.</summary>
    public void AddBar(SceneObject part, int layer, float length, float width) => AddBar(part, layer, length, width, width);

    private void AddBar(SceneObject part, int layer, float length, float top, float bottom)
    {
        part.Draw(layer, light, Bar(Rim));
        part.Draw(layer + 1, paint, Bar(0));

        string Bar(float more) => Ink.Shape(Enumerable.Range(0, 34).Select(i =>
        {
            var (sin, cos) = MathF.SinCos(MathF.PI * (i - (i > 16 ? 1 : 0)) / 16);
            return new Vector2(((i > 16 ? bottom : top) / 2 + more) * cos, ((i > 16 ? bottom : top) / 2 + more) * sin - (i > 16 ? length : 0));
        }));
    }

    // Adds a smooth shape with a light edge. If `side` is negative, the shape is mirrored.
    private void PrintRimmed(SceneObject part, int layer, float side, params (float X, float Y)[] corners)
    {
        var shape = Closed([.. corners.Select(corner => new Vector2(side * corner.X, corner.Y))]);
        part.Draw(layer, light, Ink.Shape(Widened(shape, Rim)));
        part.Draw(layer + 1, paint, Ink.Shape(shape));
    }
}
