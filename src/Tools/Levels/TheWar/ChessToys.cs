using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

/// <summary>
/// Flat toys of one wood, and their parts. The page shines through their joints and seams. The shapes of a toy take up at most 30 layers.
/// </summary>
internal sealed class ChessToys(Wood wood)
{
    private readonly Material paint = wood.Body, light = wood.Cut;

    // Width of the light edge around a part.
    private const float Rim = 0.13f;

    /// <summary>Adds the arms and legs of a jumping jack to a piece of size 1. They are raised first.</summary>
    /// <param name="shoulders">The height of the shoulders.</param>
    /// <param name="pulls">The times at which the limbs go down and up in turns.</param>
    public void AddLimbs(SceneObject piece, float shoulders, double[] pulls)
    {
        foreach (var side in Pages.Sides)
        {
            AddLeg(piece.Part("Leg", new(1.1f * side, 0.5f, 0)), side, (36, 4), pulls);
            var hand = AddLimb(piece.Part("Arm", new(0.8f * side, shoulders, 0)), 6, side, (130, 6), (2, 1.9f), 0.9f, pulls);
            hand.Draw(10, light, Oval(0, -0.2f, 1.5f + 2 * Rim, 1.5f + 2 * Rim));
            wood.Draw(hand, 11, Oval(0, -0.2f, 1.5f, 1.5f));
        }
    }

    /// <summary>Adds a leg with a shoe. The hip is the origin.</summary>
    /// <param name="raised">The angles of the raised thigh and of the knee.</param>
    public void AddLeg(SceneObject hip, int side, (float Upper, float Lower) raised, params double[] pulls)
    {
        var foot = AddLimb(hip, 0, side, raised, (2.2f, 2.3f), 1.1f, pulls);
        PrintRimmed(foot, 4, side, (-0.55f, 0.8f), (0.55f, 0.8f), (0.9f, 0.25f), (2, 0.15f), (2.7f, -0.25f), (2.5f, -0.7f), (1, -0.7f), (-0.55f, -0.7f),
            (-0.7f, 0));
        // The heel and the edge of the sole.
        foot.Draw(5, paint, Box(Math.Min(-0.75f * side, 0.2f * side), Math.Max(-0.75f * side, 0.2f * side), -1.1f, -0.5f));
        foot.Draw(6, light, Box(Math.Min(-0.8f * side, 2.7f * side), Math.Max(-0.8f * side, 2.7f * side), -0.5f, -0.38f));
    }

    // Adds a limb of two pieces and returns its end. The angles are those of the raised limb.
    private SceneObject AddLimb(SceneObject joint, int layer, int side, (float Upper, float Lower) raised, (float Upper, float Lower) length,
        float width, double[] pulls)
    {
        const float hanging = 28, bend = 12;
        var upper = joint.Part("Raised", default, new(0, 0, side * raised.Upper)).Toggles(side * (hanging - raised.Upper), pulls);
        AddBar(upper, layer, length.Upper, width, 0.9f * width);
        var lower = upper.Part("Bent", new(0, -length.Upper, 0), new(0, 0, side * raised.Lower)).Toggles(side * (-bend - raised.Lower), pulls);
        AddBar(lower, layer + 2, length.Lower, 0.9f * width, 0.7f * width);
        PrintHole(lower, layer + 4, 0, 0, 0.3f);
        return lower.Part("End", new(0, -length.Lower, 0));
    }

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
    public void AddTop(SceneObject part)
    {
        wood.Draw(part, 0, Ink.Shape(Twofold([new(0, 0, 0), .. Curve(new(0.3f, 0.8f, 0), new(1, 1.9f, 0), new(3, 3.6f, 0), new(4.5f, 5.7f, 0),
            new(3.9f, 7.4f, 0), new(1.9f, 8.5f, 0), new(0.5f, 8.9f, 0)), new(0, 8.9f, 0)])));
        // The bands run around the body.
        foreach (var (y, half, width) in new[] { (2.7f, 1.9f, 0.22f), (5, 4, 0.4f), (5.9f, 4.42f, 0.22f), (7.6f, 3.7f, 0.3f) })
            part.Draw(1, light, Ink.Stroke(Curve(new(-half - 0.1f, y + 0.12f * half, width), new(-0.5f * half, y - 0.07f * half, width),
                new(0.5f * half, y - 0.07f * half, width), new(half + 0.1f, y + 0.12f * half, width))));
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
            "-0.8,2.8 -0.4,2 -0.8,1.3 -1.2,2", "0.8,2.8 1.2,2 0.8,1.3 0.4,2",
            // The jaw moves between two slits, as that of a nutcracker.
            Ink.Stroke(Curve(new(-1.25f, 1, 0.1f), new(-0.6f, 0.72f, 0.3f), new(0.6f, 0.72f, 0.3f), new(1.25f, 1, 0.1f))),
            Box(-0.82f, -0.66f, -0.2f, 0.62f), Box(0.66f, 0.82f, -0.2f, 0.62f),
        ];
        part.Draw(5, light, Oval(0, 1.5f, width + 2 * Rim, width + 2 * Rim));
        wood.Draw(part, 6, Oval(0, 1.5f, width, width), cuts);
        foreach (var cut in cuts) part.Draw(7, light, cut);
    }

    /// <summary>Adds a spring that goes down from the origin.</summary>
    public void AddSpring(SceneObject part, int bends)
    {
        var thick = new Vector2(0, 0.35f);
        for (var i = 0; i < bends; i++)
        {
            var (from, to) = (Turn(i), Turn(i + 1));
            part.Draw(0, paint, from + thick, to + thick, to - thick, from - thick);
        }

        // Returns a bend of the spring.
        static Vector2 Turn(int i) => new(i % 2 == 0 ? -1.2f : 1.2f, -0.1f - 0.9f * i);
    }

    /// <summary>Adds a jester's cap with two horns and bells. The middle of its edge is 2.6 units above the origin.</summary>
    public void AddCap(SceneObject part)
    {
        foreach (var side in Pages.Sides)
        {
            PrintRimmed(part, 1, side, (0, 2.6f), (0.5f, 4.4f), (2, 5.4f), (3.8f, 4.9f), (4.5f, 3.4f), (3.6f, 3.7f), (2.4f, 3.5f), (1.6f, 2.4f));
            wood.Draw(part, 3, Oval(4.5f * side, 3, 1.2f, 1.2f));
            PrintHole(part, 4, 4.5f * side, 3, 0.3f);
        }
    }

    /// <summary>Adds a rocking horse that looks to the right. It has the head of the knight. The point on which it rocks is the origin.</summary>
    public void AddRockingHorse(SceneObject part)
    {
        AddRunner(part, 0, 27);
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
    public void AddRunner(SceneObject part, int layer, float half, float width = 0.8f)
    {
        const float radius = 12;
        part.Draw(layer, paint, Ink.Stroke([.. Enumerable.Range(-12, 25).Select(i =>
        {
            var (sin, cos) = MathF.SinCos(i * half / 12 * Maths.Radians);
            return new Vector3(radius * sin, radius * (1 - cos) + 0.4f, width);
        })]));
    }

    /// <summary>Adds a horse that looks to the right and stands on its hind legs. Its hips are the origin. It is 16 units high.</summary>
    /// <param name="rises">The times at which its front goes up and down in turns.</param>
    public void AddWildHorse(SceneObject part, double[] rises)
    {
        // The hind legs and the tail.
        AddStrokes(part,
            [new(0.6f, 0.6f, 2.6f), new(0.9f, -0.9f, 3.2f), new(0.9f, -2.8f, 1.9f), new(-1.9f, -4.6f, 0.9f), new(-1.5f, -6.6f, 0.55f), new(-1, -7.2f, 1)],
            [new(0, 0.6f, 2.2f), new(-0.4f, -0.9f, 2.8f), new(-1.2f, -2.8f, 1.6f), new(-3.8f, -4, 0.8f), new(-4.2f, -6, 0.5f), new(-3.8f, -6.7f, 0.95f)],
            [new(-1, 1, 0.8f), new(-2.8f, 2, 1.4f), new(-4.6f, 1, 1.4f), new(-6, -0.8f, 0.1f)]);
        var front = part.Part("Front", default, new(0, 0, 38)).Toggles(12, rises);
        AddStrokes(front,
            [new(5.8f, -0.1f, 2.4f), new(8, -0.8f, 1.3f), new(10, 0, 0.7f), new(12, -1, 0.5f), new(12.6f, -1.5f, 0.9f)],
            [new(5.4f, -0.5f, 2.4f), new(7.8f, -2, 1.2f), new(9.8f, -2, 0.7f), new(10.6f, -3.7f, 0.5f), new(10.9f, -4.3f, 0.9f)]);
        front.Draw(0, paint, Blob(1, (-1.2f, 1.3f), (0.4f, 1.9f), (2.8f, 1.2f), (5.4f, 1.7f), (6.9f, 0.7f), (6.7f, -1.1f), (5, -1.9f), (2.4f, -1.3f),
            (0, -1.6f), (-1.5f, -0.3f)));
        PrintedPiece.Draw(front.Part("Neck", new(4.2f, -1.2f, 0), new(0, 0, -38)), 1.15f, 1, paint, PrintedPiece.Knight.Slice(1.3f, 9));
    }

    private void AddStrokes(SceneObject part, params Vector3[][] strokes)
    {
        foreach (var stroke in strokes) part.Draw(0, paint, Ink.Stroke(Curve(stroke)));
    }

    /// <summary>Adds a fleece on legs in another colour. The middle of the fleece is the origin. It is 9 units wide.</summary>
    public void AddFleece(SceneObject part, Material legs)
    {
        foreach (var x in new[] { -2.6f, -1.5f, 1.5f, 2.6f }) part.Draw(0, legs, Box(x - 0.4f, x + 0.4f, -6.4f, 0));
        part.Draw(1, paint, Ink.Shape(Cloud(4.6f)));
        foreach (var (x, y) in new[] { (-2.2f, 1.2f), (-0.6f, -1.8f), (1.7f, 0.4f) })
            part.Draw(2, wood.Grain ?? light, Ink.Stroke(Curve(new(x - 0.9f, y - 0.4f, 0.04f), new(x - 0.7f, y + 0.7f, 0.26f), new(x + 0.4f, y + 0.8f, 0.28f),
                new(x + 0.7f, y, 0.24f), new(x, y - 0.3f, 0.04f))));
    }

    /// <summary>Adds a tuft of wool around the origin.</summary>
    public void AddTuft(SceneObject part, float radius)
    {
        part.Draw(0, paint, Ink.Shape(Cloud(radius)));
        // The curl in its middle.
        part.Draw(1, wood.Grain ?? light, Ink.Stroke(Spiral(new(0, 560), new(0.1f * radius, 0.55f * radius), new(0.11f * radius, 0.06f * radius))));
    }

    private static IEnumerable<Vector2> Cloud(float radius) => Enumerable.Range(0, 144).Select(i => MathF.Tau * i / 144)
        .Select(angle => radius * (0.86f + 0.18f * MathF.Abs(MathF.Sin(5 * angle))) * new Vector2(MathF.Cos(angle), MathF.Sin(angle)));

    /// <summary>Adds a board on two wheels. The wheels stand on the ground.</summary>
    public void AddWheels(SceneObject part, float apart, float radius)
    {
        var (half, thick) = (apart + 1.45f * radius, 0.45f * radius);
        part.Draw(0, light, Box(-half - Rim, half + Rim, radius - Rim, radius + thick + Rim));
        part.Draw(1, paint, Box(-half, half, radius, radius + thick));
        foreach (var side in Pages.Sides)
        {
            part.Draw(2, light, Oval(apart * side, radius, 2 * radius + 2 * Rim, 2 * radius + 2 * Rim));
            wood.Draw(part, 3, Oval(apart * side, radius, 2 * radius, 2 * radius));
            PrintHole(part, 4, apart * side, radius, 0.6f * radius);
        }
    }

    private void PrintHole(SceneObject part, int layer, float x, float y, float width) => part.Draw(layer, light, Oval(x, y, width, width));

    /// <summary>Adds a bar with round ends, which hangs from the origin.</summary>
    public void AddBar(SceneObject part, int layer, float length, float width) => AddBar(part, layer, length, width, width);

    private void AddBar(SceneObject part, int layer, float length, float top, float bottom)
    {
        part.Draw(layer, light, Bar(Rim));
        wood.Draw(part, layer + 1, Bar(0));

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
        wood.Draw(part, layer + 1, Ink.Shape(shape));
    }
}
