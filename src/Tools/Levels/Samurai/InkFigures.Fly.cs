/*
 * Draws a fly in two views, from above and from the side, on the pen it is given. Later shapes
 * cover earlier ones, so the order of the calls matters: wings come first, then legs, body, eyes
 * and thread. Outlines arise by drawing a shape twice, first slightly larger in one paint and then
 * at its true size in the other. Wings and body have methods of their own, and whoever calls them
 * separately has to keep the same order.
 */
using static Segno.Tools.Outlines;

namespace Segno.Tools;

// The fly.
internal sealed partial record InkFigures
{
    /// <summary>Draws a fly from above, about three units long. It looks upwards. A white thread is tied around it.</summary>
    public void DrawFly(InkPrint pen)
    {
        // The -1 turns the drawing of the right wing into the left one. The body comes last,
        // because it hides the roots of both wings.
        DrawWing(pen.At(0, 0, -1));
        DrawWing(pen);
        DrawFlyBody(pen);
    }

    /// <summary>Draws the body of <see cref="DrawFly"/>.</summary>
    public void DrawFlyBody(InkPrint pen)
    {
        // Added to the whole width and height of an oval, so the pale rim is half as wide, 0.11 on
        // each side.
        const float edge = 0.22f;
        // `reach` bends a leg forwards or backwards: the front one starts at y = 0.7 and ends at
        // 0.7 + 0.66 * 1.5 = 1.69, the hind one goes from -0.2 to -1.19.
        foreach (var side in Pages.Sides)
            foreach (var (y, reach) in new[] { (0.7f, 1.5f), (0.3f, 0.3f), (-0.2f, -1.5f) })
                pen.Stroke(Black, new(0.3f * side, y, 0.16f), new(0.95f * side, y + 0.3f * reach, 0.14f), new(1.15f * side, y + 0.66f * reach, 0.08f));
        // All pale ovals are drawn before the black ones. The rim therefore surrounds the body as
        // a whole, and no pale line separates its three segments.
        foreach (var (paint, more) in new[] { (Paper, edge), (Black, 0) })
        {
            pen.Draw(paint, Oval(0, -0.75f, 1.05f + more, 1.7f + more));
            pen.Draw(paint, Oval(0, 0.45f, 1.05f + more, 1.15f + more));
            pen.Draw(paint, Oval(0, 1.15f, 1.15f + more, 0.75f + more));
        }

        foreach (var side in Pages.Sides)
        {
            var eye = pen.At(0.38f * side, 1.22f, 1, -20 * side);
            eye.Draw(Paper, Oval(0, 0, 0.76f, 0.92f));
            eye.Draw(Red, Oval(0, 0, 0.54f, 0.7f));
        }

        // The thread and its bow.
        pen.Stroke(Paper, new(-0.55f, -0.1f, 0.2f), new(0, -0.2f, 0.2f), new(0.55f, -0.1f, 0.2f));
        // Each loop of the bow starts and ends at the knot at (0, -0.2).
        pen.Stroke(Paper, new(0, -0.2f, 0.14f), new(-0.3f, 0.2f, 0.16f), new(-0.42f, -0.06f, 0.16f), new(0, -0.2f, 0.14f));
        pen.Stroke(Paper, new(0, -0.2f, 0.14f), new(0.3f, 0.2f, 0.16f), new(0.42f, -0.06f, 0.16f), new(0, -0.2f, 0.14f));
        // The loose end reaches y = -1.8, just past the abdomen, which ends at -1.6.
        pen.Stroke(Paper, new(0, -0.2f, 0.2f), new(0, -1.8f, 0.24f));
    }

    /// <summary>Draws the right wing of <see cref="DrawFly"/>.</summary>
    public void DrawWing(InkPrint pen)
    {
        // `more` pushes the points outwards, so the black shape sticks out as an outline around
        // the pale one.
        foreach (var (paint, more) in new[] { (Black, 0.1f), (Paper, 0) })
            pen.Draw(paint, [.. Curve(new(0.2f - more, 0.3f, 0), new(1, 0.6f + more, 0), new(2 + 0.6f * more, 0.2f + more, 0), new(2.35f + more, -0.6f, 0),
                new(1.9f, -1.15f - more, 0), new(1.1f, -0.85f - more, 0), new(0.2f - more, 0.1f - more, 0))]);
        pen.Stroke(Copper, new(0.3f, 0.25f, 0.1f), new(2, -0.05f, 0.12f));
        pen.Stroke(Copper, new(0.3f, 0.15f, 0.1f), new(1.7f, -0.75f, 0.12f));
    }

    /// <summary>Draws a fly from the side. It sits on the origin, and looks to the left.</summary>
    public void DrawSittingFly(InkPrint pen)
    {
        // The wing has to come first, so that the body covers its root.
        DrawRaisedWing(pen);
        // The legs bend at `knee` and end at y = 0, the ground on which the fly sits.
        foreach (var (from, knee, to) in new[] { (-0.7f, -1.7f, -1.5f), (0, -0.5f, -0.2f), (0.5f, 1.4f, 1.2f) })
            pen.Stroke(Black, new(from, 1, 0.2f), new(knee, 0.8f, 0.18f), new(to, 0, 0.12f));
        pen.At(1.5f, 1.2f, 1, -8).Draw(Black, Oval(0, 0, 2.9f, 1.4f));
        pen.Draw(Black, Oval(-0.3f, 1.45f, 1.8f, 1.6f));
        pen.Draw(Black, Oval(-1.5f, 1.4f, 1.3f, 1.4f));
        // This pale oval is larger than the red one by 0.26, which leaves a ring between the eye
        // and the black head.
        pen.Draw(Paper, Oval(-1.6f, 1.55f, 1, 1.2f));
        pen.Draw(Red, Oval(-1.6f, 1.55f, 0.74f, 0.94f));
        pen.Stroke(Paper, new(0.6f, 0.6f, 0.2f), new(0.75f, 1.2f, 0.2f), new(0.6f, 1.9f, 0.2f));
    }

    /// <summary>Draws the wing of <see cref="DrawSittingFly"/>.</summary>
    public void DrawRaisedWing(InkPrint pen)
    {
        foreach (var (paint, more) in new[] { (Black, 0.12f), (Paper, 0) })
            pen.Draw(paint, [.. Curve(new(-0.4f - more, 2, 0), new(0.8f, 3.2f + more, 0), new(2.6f, 3.9f + more, 0), new(4 + more, 3.6f, 0),
                new(3.6f, 2.5f - more, 0), new(2, 1.9f - more, 0), new(-0.2f, 1.7f - more, 0))]);
        foreach (var (x, y) in new[] { (3.2f, 3.4f), (3.2f, 2.8f) }) pen.Stroke(Copper, new(0.3f, 2.1f, 0.12f), new(x, y, 0.12f));
    }
}
