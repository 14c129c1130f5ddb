using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Arcs;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

/// <summary>Flat drawings of the vain racing car: a long red body with bare wheels, the number one, and an air intake full of teeth.</summary>
/// <param name="ground">The colour behind the car, which is visible in its slots.</param>
/// <param name="number">The car's number.</param>
internal sealed partial class RacingCar(RacePaints paints, Material ground, int number = 1)
{
    /// <summary>The joint of the lower jaw in <see cref="AddSide"/>.</summary>
    public static Vector2 Joint { get; } = new(3, 2.5f);

    /// <summary>The colour between the jaws in <see cref="AddSide"/>.</summary>
    public Material Throat { get; init; } = paints.Black;

    /// <summary>The seconds in which a wheel turns by two spokes; 0 for wheels that stand still.</summary>
    public float Beat { get; init; }

    // The width of the edge that separates the car from the prints below it, seen from above.
    private const float Edge = 0.4f;

    private static readonly Vector2[] body =
    [
        .. Soft(new(8.8f, 2.95f), new(9.1f, 3.5f), new(8.6f, 4.3f), new(7, 4.95f), new(4.6f, 5.05f), new(1.6f, 4.65f), new(-1.4f, 4.1f)),
        new(-1.7f, 3.6f), new(-3.1f, 3.6f),
        .. Soft(new(-3.2f, 4.3f), new(-3.6f, 5), new(-4.5f, 5.05f), new(-6.4f, 4.3f), new(-8.2f, 3.4f), new(-9.6f, 2.9f)),
        .. Soft(new(-9.6f, 2.7f), new(-7.8f, 1.8f), new(-4.8f, 1.05f), new(-1, 0.74f), new(3, 0.7f)),
        .. Soft(Joint, new(5.6f, 2.95f), new(8.8f, 2.95f)),
    ];

    private static readonly Vector2[] jaw =
    [
        .. Soft(default, new(2.6f, 0.1f), new(4.9f, 0.1f), new(5.4f, -0.3f), new(4.9f, -1), new(2.9f, -1.6f), new(0, -1.8f)),
        new(-0.9f, -1.56f), new(-1.56f, -0.9f),
    ];

    /// <summary>Draws the car from the side. Its mouth is on the right, and its wheels stand on the origin. It is 18 units long and 5 units high.</summary>
    /// <param name="isMirrored">Whether `piece` is mirrored, so that the mouth is on the left. The number stays readable.</param>
    /// <param name="open">The angle in degrees by which the mouth is open. If it is negative, the lips touch each other.</param>
    /// <param name="bend">Moves each point of the car; null for a car that is not bent.</param>
    /// <returns>The lower jaw, which can turn.</returns>
    public SceneObject AddSide(SceneObject piece, bool isMirrored = false, float open = 20, Func<Vector2, Vector2>? bend = null)
    {
        Stencil stencil = new(piece, ground, bend);
        AddWheel(stencil.Joint("Wheel", new(0.7f, 1.7f)), 1.7f);
        AddWheel(stencil.Joint("Wheel", new(-5.3f, 2)), 2);
        return AddBody(stencil, isMirrored, open);
    }

    // Draws the car from the side, without its wheels. Returns the lower jaw.
    private SceneObject AddBody(Stencil stencil, bool isMirrored, float open)
    {
        stencil.Paint(5, paints.Red, body);
        stencil.Cut(6, 0.62f, new(5.2f, 4.1f, 1.4f), new(2.2f, 3.8f, 1.3f), new(-1, 3.4f, 0.9f));
        stencil.Cut(6, 0.62f, new(-3.6f, 3.8f, 1.6f), new(-6, 3.4f, 1.2f), new(-8.6f, 2.9f, 0.5f));
        // The exhaust.
        stencil.Paint(7, paints.Black, new(3, 3), new(3, 2.6f), new(-8.8f, 2.1f), new(-10, 1.9f), new(-10, 2.7f), new(-8.8f, 2.5f));
        AddDisc(stencil.Joint("Number", new(6.5f, 3.95f)).Sized(isMirrored ? -1 : 1), 7, 0.92f);
        // The lips hide the roots of the teeth.
        AddTeeth(stencil, 4, 5, Joint + new Vector2(1.1f, 0.6f), new(8.7f, 3.1f), -1.3f);
        Stencil head = new(stencil.Joint("Throat", Joint), ground);
        if (open > 0) head.Paint(1, Throat, new(0, 0.4f), new(5.4f, 0.8f), new(4.8f, -0.8f), new(2.6f, -1.4f), new(0, -1.6f));
        else head.Paint(1, paints.Red, new(0, -0.5f), new(4, -0.3f), new(4, 0.6f), new(0, 0.6f));
        var hinge = stencil.Joint("Jaw", Joint).Part("Opens", default, new(0, 0, -open));
        Stencil lower = new(hinge, ground);
        if (open > 0) lower.Paint(1, Throat, new(-0.4f, -0.3f), new(4.9f, 0), new(4.4f, 2.2f), new(0, 1));
        AddTeeth(lower, 2, 4, new(1.5f, -0.2f), new(5.1f, -0.2f), 1);
        lower.Paint(3, paints.Red, jaw);
        return hinge;
    }

    // Draws teeth along a lip.
    private void AddTeeth(Stencil stencil, int layer, int count, Vector2 from, Vector2 to, float length)
    {
        for (var i = 0; i < count; i++)
        {
            var (left, right) = (Vector2.Lerp(from, to, (float)i / count), Vector2.Lerp(from, to, (i + 1f) / count));
            stencil.Paint(layer, paints.White, left, right, (left + right) / 2 + new Vector2(0, length));
        }
    }

    // Draws a wheel with spokes from the side, around the origin.
    private void AddWheel(SceneObject piece, float radius)
    {
        const int layer = 9, spokes = 10;
        piece.Draw(layer, paints.Black, Disc(default, radius));
        piece.Draw(layer + 1, paints.White, Disc(default, 0.62f * radius));
        var star = piece.Part("Spokes", default);
        if (Beat > 0) star.Ticks(0, Beat, -1, new(0, 0, -720f / spokes), Ease.Linear);
        star.Draw(layer + 2, paints.Black,
            [.. Enumerable.Range(0, 2 * spokes).Select(i => Around(180f * i / spokes, radius * (i % 2 == 0 ? 0.64f : 0.2f)).AsVector2())]);
    }

    /// <summary>Draws the number on a white disc around the origin.</summary>
    public void AddDisc(SceneObject piece, int layer, float radius)
    {
        piece.Draw(layer, paints.White, Disc(default, radius));
        piece.Sized(1.42f * radius).AddDigit(number, paints.Black, paints.White, layer + 1);
    }

    /// <summary>Draws the car from above. Its open mouth points upwards, and the origin is its middle. It is 15 units long.</summary>
    public void AddTop(SceneObject piece)
    {
        Stencil stencil = new(piece, ground);
        foreach (var (y, width, length) in new[] { (0.6f, 2.2f, 3.4f), (-3.9f, 2.7f, 4.2f) })
        {
            foreach (var x in Pages.Sides.Select(static side => 3.7f * side))
            {
                Vector2 tyre = new(width / 2, length / 2);
                stencil.Paint(0, ground, Rounded(new Vector2(x - Edge, y - Edge) - tyre, new Vector2(x + Edge, y + Edge) + tyre, 0.6f));
                stencil.Paint(1, paints.Black, Rounded(new Vector2(x, y) - tyre, new Vector2(x, y) + tyre, 0.5f));
                stencil.CutArrows(2, 0.95f, new(x, y + 0.45f * length, 0.62f * width), new(x, y + 0.31f * width - 0.45f * length, 0.62f * width));
                // The struts of the axle.
                piece.Draw(3, paints.Black, Ink.Stroke(new(x, y, 0.45f), new(0, y + 1.2f, 0.45f)));
                piece.Draw(3, paints.Black, Ink.Stroke(new(x, y, 0.45f), new(0, y - 0.6f, 0.45f)));
            }
        }

        AddTopBody(piece);
    }

    /// <summary>Draws the car from above without its wheels, like <see cref="AddTop"/>.</summary>
    public void AddTopBody(SceneObject piece)
    {
        Stencil stencil = new(piece, ground);
        Vector2[] back = Halves([new(0, 5.9f), .. Soft(new(1.6f, 5.8f), new(2.6f, 5.1f), new(2.7f, 3.6f), new(1.9f, 2), new(1.3f, 0.8f), new(1.3f, -0.6f),
            new(1.9f, -2), new(1.8f, -4), new(0.9f, -6), new(0, -7.4f))]);
        Vector2[] jaw = Closed(Closed(Halves(new(0, 8.1f), new(1.6f, 7.8f), new(2.7f, 6.6f), new(2.7f, 5), new(1.6f, 3), new(0, 3))));
        stencil.Paint(0, ground, Widened(back, Edge));
        stencil.Paint(0, ground, Widened(jaw, Edge));
        stencil.Paint(3, paints.Red, jaw);
        stencil.Paint(4, paints.Black, Closed(Closed(Halves(new(0, 7.4f), new(1.3f, 7.1f), new(2.1f, 6.2f), new(2, 4.6f), new(0, 4.6f)))));
        AddTeeth(stencil, 5, 4, new(-2, 5.5f), new(2, 5.5f), 1.6f);
        stencil.Paint(6, paints.Red, back);
        stencil.CutArrows(7, 0.62f, new(0, -3.2f, 2.2f), new(0, -6.4f, 0.8f));
        AddDisc(piece.Part("Number", new(0, 3.7f, 0)), 7, 1.6f);
        piece.Draw(7, paints.Black, Oval(0, -0.7f, 1.5f, 2.6f));
    }
}
