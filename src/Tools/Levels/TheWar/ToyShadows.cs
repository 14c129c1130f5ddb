using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

/// <summary>
/// Flat shadows of toys. Each one is about as large as the window. `light` is the colour of the page, which shines through the joints and seams. The shapes of
/// a toy take up at most 30 layers.
/// </summary>
internal sealed class ToyShadows(Material light)
{
    // Width of the light edge around a movable part.
    private const float Rim = 0.13f;

    /// <summary>Adds a jumping jack with a crown. The middle of its hips is the origin, and its cross is 8.8 units higher. Its limbs are raised first.</summary>
    /// <param name="pulls">The times at which its limbs go down and up in turns.</param>
    /// <param name="blows">The times at which its crown slips down.</param>
    public void AddJumpingJack(SceneObject part, Material shade, double[] pulls, params double[] blows)
    {
        foreach (var side in Pages.Sides)
        {
            var leg = Limb(part.Part("Leg", new(0.95f * side, 0.1f, 0)), 0, side, (80, -70), (2.5f, 2.7f), 1.15f);
            PrintRimmed(leg, 4, shade, side, (-0.1f, 0.5f), (1.2f, 0.35f), (1.75f, -0.1f), (1.6f, -0.5f), (0, -0.55f), (-0.55f, -0.3f), (-0.5f, 0.3f));
            var arm = Limb(part.Part("Arm", new(1.45f * side, 2.75f, 0)), 6, side, (112, 46), (2.3f, 2.2f), 0.95f);
            arm.Draw(10, light, Oval(0, -0.2f, 1.5f + 2 * Rim, 1.5f + 2 * Rim));
            arm.Draw(11, shade, Oval(0, -0.2f, 1.5f, 1.5f));
        }

        PrintRimmed(part, 12, shade, 1, (0, -1), (1.5f, -0.8f), (2.05f, 0.4f), (1.75f, 2), (1.5f, 3.1f), (0.7f, 3.6f), (0, 3.7f), (-0.7f, 3.6f), (-1.5f, 3.1f),
            (-1.75f, 2), (-2.05f, 0.4f), (-1.5f, -0.8f));
        foreach (var side in Pages.Sides)
        {
            PrintHole(part, 14, 0.95f * side, -0.1f, 0.34f);
            PrintHole(part, 14, 1.2f * side, 2.85f, 0.34f);
        }

        foreach (var y in new[] { 0.5f, 1.45f, 2.4f }) PrintHole(part, 14, 0, y, 0.5f);
        part.Draw(15, light, Ink.Shape(Ruff(1.8f + Rim, 0.5f + Rim)));
        part.Draw(16, shade, Ink.Shape(Ruff(1.8f, 0.5f)));
        AddKingsHead(part, shade, blows);

        // Adds a limb of two pieces and returns its end. The angles are those of the raised limb.
        SceneObject Limb(SceneObject joint, int layer, int side, (float Upper, float Lower) raised, (float Upper, float Lower) length, float width)
        {
            const float hanging = 14, bend = 6;
            var upper = joint.Part("Raised", default, new(0, 0, side * raised.Upper)).Toggles(side * (hanging - raised.Upper), pulls);
            PrintBar(upper, layer, shade, length.Upper, width, 0.9f * width);
            var lower = upper.Part("Bent", new(0, -length.Upper, 0), new(0, 0, side * raised.Lower)).Toggles(side * (-bend - raised.Lower), pulls);
            PrintBar(lower, layer + 2, shade, length.Lower, 0.9f * width, 0.7f * width);
            PrintHole(lower, layer + 4, 0, 0, 0.3f);
            return lower.Part("End", new(0, -length.Lower, 0));
        }

        static IEnumerable<Vector2> Ruff(float width, float height) =>
            Enumerable.Range(0, 64).Select(i => MathF.Tau * i / 64).Select(angle =>
                (1 + 0.12f * MathF.Cos(12 * angle)) * new Vector2(width * MathF.Cos(angle), height * MathF.Sin(angle)) + new Vector2(0, 3.55f));
    }

    // Adds a head with a moustache and a crown to the jumping jack.
    private void AddKingsHead(SceneObject part, Material shade, double[] blows)
    {
        PrintRimmed(part, 17, shade, 1, (0, 3.5f), (1.1f, 3.8f), (1.5f, 4.8f), (1.4f, 5.75f), (0, 6), (-1.4f, 5.75f), (-1.5f, 4.8f), (-1.1f, 3.8f));
        foreach (var side in Pages.Sides)
        {
            PrintHole(part, 19, 0.55f * side, 5.3f, 0.22f);
            part.Draw(19, light, Ink.Stroke(Curve(new(0, 4.7f, 0.14f), new(0.4f * side, 4.45f, 0.46f), new(0.85f * side, 4.35f, 0.3f),
                new(1.2f * side, 4.7f, 0.04f))));
        }

        var crown = part.Part("Crown", new(0, 5.8f, 0)).Steps(new(0, -0.24f, 0), blows).Toggles(5, blows);
        Vector2[] edge = Halves(new(0, 3), new(0.24f, 3), new(0.17f, 2.5f), new(0.6f, 2.6f), new(0.6f, 2.05f), new(0.17f, 2.13f), new(0.17f, 1.7f),
            new(0.95f, 1.3f), new(2, 1.7f), new(1.55f, 0));
        crown.Draw(20, light, Ink.Shape(Widened(edge, Rim)));
        crown.Draw(21, shade, Ink.Shape(edge));
    }

    /// <summary>Adds a duck on wheels that looks to the right. It is 13 units high, and the ground below its middle is the origin.</summary>
    /// <param name="quacks">The times at which it opens its bill.</param>
    public void AddDuck(SceneObject part, Material shade, params double[] quacks)
    {
        PrintRimmed(part, 0, shade, 1, (-5.6f, 7.4f), (-4.6f, 6.5f), (-2.6f, 6), (-0.6f, 6.2f), (0.5f, 7.2f), (0.5f, 8.6f), (0, 10.2f), (0.4f, 12), (2, 13),
            (3.7f, 12.4f), (4.3f, 10.9f), (3.8f, 9.4f), (3.7f, 8), (4.4f, 6), (4.1f, 3.8f), (2.4f, 2.2f), (-0.6f, 1.8f), (-3.4f, 2.3f), (-5.2f, 4.2f));
        var lower = part.Part("Lower bill", new(3.7f, 10.5f, 0)).Nods(-24, quacks);
        PrintRimmed(lower, 2, shade, 1, (0, 0.3f), (1.4f, 0.1f), (2.3f, -0.1f), (1.8f, -0.6f), (0.2f, -0.6f));
        var upper = part.Part("Upper bill", new(3.7f, 10.8f, 0)).Nods(14, quacks);
        PrintRimmed(upper, 4, shade, 1, (0, 0.9f), (0.9f, 0.5f), (2.1f, 0.45f), (2.7f, 0.1f), (2.2f, -0.25f), (0.1f, -0.3f));
        PrintHole(part, 6, 2.3f, 11.4f, 0.62f);
        foreach (var (i, y) in new[] { 5.2f, 4.4f, 3.6f }.Index())
            part.Draw(6, light, Ink.Stroke(Curve(new(-3.9f + 0.5f * i, y + 0.5f, 0.05f), new(-2.2f, y - 0.3f, 0.3f), new(0.4f, y - 0.3f, 0.3f),
                new(1.9f - 0.3f * i, y + 0.7f, 0.05f))));
        AddWheels(part, 7, shade, 2.5f, 1.5f);
    }

    /// <summary>Adds a lamb on wheels that looks to the left. It is 12.5 units high, and the ground below its middle is the origin.</summary>
    /// <param name="nods">The times at which it lowers its head for a moment.</param>
    /// <param name="growth">The times at which its fleece grows.</param>
    public void AddLamb(SceneObject part, Material shade, double[] nods, params double[] growth)
    {
        foreach (var x in new[] { -2.7f, -1.5f, 1.7f, 2.9f }) PrintBar(part.Part("Leg", new(x, 5.5f, 0)), 0, shade, 3.6f, 0.8f, 0.6f);
        part.Draw(2, shade, Blob(1, (-3.4f, 6.4f), (-2, 7.3f), (0.6f, 7), (2.8f, 7.4f), (3.9f, 6.4f), (3.3f, 4.9f), (0.6f, 5.2f), (-2.4f, 4.8f)));
        part.Draw(2, shade, Ink.Stroke(Curve(new(3.4f, 6.6f, 0.5f), new(4.4f, 7, 0.5f), new(4.9f, 6.2f, 0.3f))));
        part.Draw(2, shade, Ink.Stroke(Curve(new(-2.2f, 6, 1.7f), new(-3, 7.6f, 1.2f), new(-3.4f, 9.4f, 1.2f))));
        foreach (var (i, (x, y, size)) in new[] { (3, 6.6f, 2.3f), (0.5f, 4.9f, 2.3f), (0.7f, 7.9f, 2.4f), (-2.1f, 6.6f, 2.5f) }.Index())
        {
            var tuft = part.Part("Tuft", new(x, y, 0));
            foreach (var time in growth) tuft = tuft.Scales(new(1.09f, 1.09f, 1), time);
            tuft.Draw(3 + 2 * i, light, Ink.Shape(Cloud(size + Rim)));
            tuft.Draw(4 + 2 * i, shade, Ink.Shape(Cloud(size)));
            tuft.Draw(5 + 2 * i, light, Ink.Stroke(Curve(new(-0.9f, -0.5f, 0.04f), new(-0.9f, 0.6f, 0.24f), new(0.2f, 0.9f, 0.26f), new(0.7f, 0.1f, 0.24f),
                new(0, -0.4f, 0.04f))));
        }

        var head = part.Part("Head", new(-3.4f, 9.3f, 0)).Nods(22, nods);
        PrintRimmed(head, 13, shade, 1, (0.7f, 1.4f), (-0.6f, 1.5f), (-1.5f, 0.6f), (-2.4f, -0.5f), (-2.3f, -1.3f), (-1.4f, -1.5f), (-0.2f, -0.9f),
            (0.8f, -0.2f));
        PrintHole(head, 15, -0.85f, 0.5f, 0.36f);
        head.Draw(15, light, Ink.Stroke(new Vector3(-2.25f, -0.9f, 0.1f), new Vector3(-1.4f, -0.8f, 0.16f), new Vector3(-1.1f, -0.5f, 0.04f)));
        PrintRimmed(head, 16, shade, 1, (0.3f, 0.9f), (1.6f, 0.9f), (2.4f, 0.1f), (1.9f, -0.5f), (0.9f, -0.1f));
        var curls = head.Part("Curls", new(-0.1f, 1.8f, 0));
        curls.Draw(18, light, Ink.Shape(Cloud(1.15f + Rim)));
        curls.Draw(19, shade, Ink.Shape(Cloud(1.15f)));
        AddWheels(part, 20, shade, 2.8f, 1.2f);
    }

    /// <summary>Adds a wig of wool for the knight, whose foot is the origin. The knight looks to the left.</summary>
    public void AddWig(SceneObject part, Material wool)
    {
        foreach (var (i, (x, y, radius)) in new[] { (2.1f, 1.7f, 0.85f), (2, 2.9f, 1), (1.5f, 4.2f, 1.1f), (-0.6f, 5.9f, 0.75f), (0.5f, 5.6f, 1.1f) }.Index())
        {
            part.Part("Rim", new(x, y, 0)).Draw(2 * i, light, Ink.Shape(Cloud(radius + Rim)));
            part.Part("Wool", new(x, y, 0)).Draw(2 * i + 1, wool, Ink.Shape(Cloud(radius)));
        }
    }

    /// <summary>Adds a humming top. Its tip is the origin, and it is 12.3 units high.</summary>
    public void AddTop(SceneObject part, Material shade)
    {
        part.Draw(0, shade, Ink.Shape(Twofold([new(0, 0, 0), .. Curve(new(0.3f, 0.8f, 0), new(1, 1.9f, 0), new(3, 3.6f, 0), new(4.5f, 5.7f, 0),
            new(3.9f, 7.4f, 0), new(1.9f, 8.5f, 0), new(0.5f, 8.9f, 0)), new(0.42f, 10.6f, 0), new(0, 10.6f, 0)])));
        part.Draw(0, shade, Oval(0, 11.2f, 2.1f, 2.1f));
        part.Draw(1, light, Ink.Stroke(Curve(new(-0.5f, 11.3f, 0.04f), new(-0.3f, 11.7f, 0.2f), new(0.2f, 11.8f, 0.04f))));
        // The bands run around the body.
        foreach (var (y, half, width) in new[] { (2.7f, 1.9f, 0.22f), (5, 4, 0.4f), (5.9f, 4.42f, 0.22f), (7.6f, 3.7f, 0.3f), (8.8f, 0.8f, 0.16f) })
            part.Draw(1, light, Ink.Stroke(Curve(new(-half - 0.1f, y + 0.12f * half, width), new(-0.5f * half, y - 0.07f * half, width),
                new(0.5f * half, y - 0.07f * half, width), new(half + 0.1f, y + 0.12f * half, width))));
        for (var i = 0; i < 5; i++)
            part.Draw(1, light, Ink.Shape(Closed(new(1.65f * i - 3.3f, 6.15f), new(1.65f * i - 2.8f, 6.65f), new(1.65f * i - 3.3f, 7.15f),
                new(1.65f * i - 3.8f, 6.65f))));
    }

    /// <summary>Adds the head of a jester that hangs from a long spring. The neck is the origin, and the head is 5 units high.</summary>
    public void AddJester(SceneObject part, Material shade)
    {
        var thick = new Vector2(0, 0.4f);
        for (var i = 0; i < 15; i++)
        {
            var (from, to) = (Turn(i), Turn(i + 1));
            part.Draw(0, shade, from + thick, to + thick, to - thick, from - thick);
        }

        foreach (var side in Pages.Sides)
        {
            PrintRimmed(part, 1, shade, side, (0, 2.6f), (0.5f, 4.4f), (2, 5.4f), (3.8f, 4.9f), (4.5f, 3.4f), (3.6f, 3.7f), (2.4f, 3.5f), (1.6f, 2.4f));
            part.Draw(3, shade, Oval(4.5f * side, 3, 1.2f, 1.2f));
            PrintHole(part, 4, 4.5f * side, 3, 0.3f);
        }

        PrintRimmed(part, 5, shade, 1, (0, -0.3f), (1.4f, 0.2f), (1.9f, 1.6f), (1.5f, 2.9f), (0, 3.3f), (-1.5f, 2.9f), (-1.9f, 1.6f), (-1.4f, 0.2f));
        part.Draw(7, light, Ink.Stroke(Curve(new(-1.35f, 1.35f, 0.04f), new(-0.7f, 0.7f, 0.34f), new(0.7f, 0.7f, 0.34f), new(1.35f, 1.35f, 0.04f))));
        foreach (var side in Pages.Sides) part.Part("Eye", new(0.75f * side, 2.05f, 0)).Draw(7, light, "0,0.7 0.28,0 0,-0.7 -0.28,0");
        part.Draw(8, light, Ink.Shape(Points(2.7f + Rim, 0.9f + Rim)));
        part.Draw(9, shade, Ink.Shape(Points(2.7f, 0.9f)));

        static IEnumerable<Vector2> Points(float width, float height) => Enumerable.Range(0, 24)
            .Select(i => (Angle: MathF.Tau * i / 24, Far: i % 2 == 0 ? 1 : 0.72f))
            .Select(corner => corner.Far * new Vector2(width * MathF.Cos(corner.Angle), height * MathF.Sin(corner.Angle)) + new Vector2(0, -0.7f));

        // Returns a bend of the spring.
        static Vector2 Turn(int i) => new(i % 2 == 0 ? -1.2f : 1.2f, 2.6f + 1.05f * i);
    }

    /// <summary>Adds an open box with battlements. It is 10.8 units wide and 6.5 units high. The middle of its bottom is the origin.</summary>
    public void AddBox(SceneObject part, Material shade)
    {
        part.Draw(0, light, Battlements(Rim));
        part.Draw(1, shade, Battlements(0));
        part.Draw(2, light, Box(-5.4f, 5.4f, 4.85f, 5));
        // The crank.
        part.Draw(2, shade, Ink.Stroke(new(5.3f, 2.6f, 0.4f), new(6.2f, 2.6f, 0.4f), new(6.2f, 4, 0.4f)));

        static string Battlements(float more) => Ink.Shape(Twofold(new(5.4f + more, 0, 0), new(5.4f + more, 6.5f + more, 0), new(3.4f - more, 6.5f + more, 0),
            new(3.4f - more, 5.6f + more, 0), new(1.1f + more, 5.6f + more, 0), new(1.1f + more, 6.5f + more, 0), new(0, 6.5f + more, 0)));
    }

    /// <summary>Adds a rocking horse that looks to the right. It has the head of the knight. The point on which it rocks is the origin.</summary>
    public void AddRockingHorse(SceneObject part, Material shade)
    {
        const float radius = 12;
        part.Draw(0, shade, Ink.Stroke([.. Enumerable.Range(-12, 25).Select(static i =>
        {
            var (sin, cos) = MathF.SinCos(i * 2.3f * Maths.Radians);
            return new Vector3(radius * sin, radius * (1 - cos) + 0.4f, 0.8f);
        })]));
        foreach (var (x, y, turn, layer) in new[] { (-3.2f, 5.4f, -24, 1), (2.1f, 5.2f, 34, 1), (-2.8f, 5.2f, -4, 3), (1.5f, 5, 14, 3) })
            PrintBar(part.Part("Leg", new(x, y, 0), new(0, 0, turn)), layer, shade, 4.4f, 1.5f, 0.7f);
        part.Draw(5, shade, Ink.Stroke(Curve(new(-3.7f, 6.5f, 0.9f), new(-5, 6.8f, 1.2f), new(-5.8f, 5.2f, 1.2f), new(-5.5f, 3.2f, 0.1f))));
        PrintRimmed(part, 6, shade, 1, (-4.3f, 6.2f), (-3.4f, 7.1f), (-1.6f, 6.5f), (0.6f, 6.8f), (3, 7), (3.6f, 5.6f), (2.3f, 4), (-0.8f, 4.2f),
            (-3.4f, 3.9f), (-4.4f, 4.9f));
        PrintedPiece.Draw(part.Part("Neck", new(1.7f, 4.5f, 0)), 1.3f, 8, shade, PrintedPiece.Knight.Slice(1.3f, 9));
        // The mane, the saddle, the eye and the bridle.
        foreach (var (x, y, width) in new[] { (0.7f, 10.2f, 1.2f), (-0.2f, 8.7f, 1.6f), (-0.5f, 7.2f, 1.9f) })
            part.Draw(9, light, Ink.Stroke(Curve(new(x, y, 0.05f), new(x + 0.5f * width, y + 0.12f, 0.3f), new(x + width, y - 0.2f, 0.03f))));
        part.Draw(9, light, Ink.Stroke(Curve(new(-3.5f, 7, 0.05f), new(-3.3f, 5.8f, 0.2f), new(-2.3f, 5, 0.22f), new(-1.3f, 5.6f, 0.2f),
            new(-1, 6.6f, 0.05f))));
        PrintHole(part, 9, 3, 10.2f, 0.45f);
        part.Draw(9, light, Ink.Stroke(new Vector3(3.2f, 8.2f, 0.2f), new Vector3(4.1f, 9.5f, 0.2f)));
        part.Draw(9, light, Ink.Stroke(Curve(new(3.6f, 8.8f, 0.14f), new(2.3f, 9.4f, 0.14f), new(1.6f, 10.9f, 0.14f))));
    }

    private static IEnumerable<Vector2> Cloud(float radius) => Enumerable.Range(0, 96).Select(i => MathF.Tau * i / 96)
        .Select(angle => radius * (0.86f + 0.2f * MathF.Abs(MathF.Sin(4 * angle))) * new Vector2(MathF.Cos(angle), MathF.Sin(angle)));

    // Adds a board on two wheels. The wheels stand on the ground.
    private void AddWheels(SceneObject part, int layer, Material shade, float apart, float radius)
    {
        part.Draw(layer, light, Box(-apart - 2.2f - Rim, apart + 2.2f + Rim, radius - Rim, radius + 0.7f + Rim));
        part.Draw(layer + 1, shade, Box(-apart - 2.2f, apart + 2.2f, radius, radius + 0.7f));
        foreach (var side in Pages.Sides)
        {
            part.Draw(layer + 2, light, Oval(apart * side, radius, 2 * radius + 2 * Rim, 2 * radius + 2 * Rim));
            part.Draw(layer + 3, shade, Oval(apart * side, radius, 2 * radius, 2 * radius));
            PrintHole(part, layer + 4, apart * side, radius, 0.6f * radius);
        }
    }

    private void PrintHole(SceneObject part, int layer, float x, float y, float width) => part.Draw(layer, light, Oval(x, y, width, width));

    // Adds a bar with round ends, which hangs from the origin.
    private void PrintBar(SceneObject part, int layer, Material shade, float length, float top, float bottom)
    {
        part.Draw(layer, light, Bar(Rim));
        part.Draw(layer + 1, shade, Bar(0));

        string Bar(float more) => Ink.Shape(Enumerable.Range(0, 34).Select(i =>
        {
            var (sin, cos) = MathF.SinCos(MathF.PI * (i - (i > 16 ? 1 : 0)) / 16);
            return new Vector2(((i > 16 ? bottom : top) / 2 + more) * cos, ((i > 16 ? bottom : top) / 2 + more) * sin - (i > 16 ? length : 0));
        }));
    }

    // Adds a smooth shape with a light edge. If `side` is negative, the shape is mirrored.
    private void PrintRimmed(SceneObject part, int layer, Material shade, float side, params (float X, float Y)[] corners)
    {
        var shape = Closed([.. corners.Select(corner => new Vector2(side * corner.X, corner.Y))]);
        part.Draw(layer, light, Ink.Shape(Widened(shape, Rim)));
        part.Draw(layer + 1, shade, Ink.Shape(shape));
    }
}
