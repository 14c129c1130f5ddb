using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// The snail with the number two. She is ahead of the racing car in every picture, and wins.
internal sealed partial class RaceCourse
{
    // Adds the snail to a road that is seen from above. She passes two points of the screen, each at its bar. `first` is the bar in which the road appears.
    private void AddRival(SceneObject road, double first, (double Bar, float X, float Y) from, (double Bar, float X, float Y) to, float size)
    {
        var (start, end) = (Seen(first, from.Bar, from.X, from.Y), Seen(first, to.Bar, to.X, to.Y));
        var speed = (end - start) / (float)(course.Bar(to.Bar) - course.Bar(from.Bar));
        AddSnailTop(road.Part("Snail", start with { Z = -0.1f }).Passes(course.Bar(from.Bar), speed, 2 * Bar, 4 * Bar).Sized(size));
    }

    // Adds the snail as seen from above. She creeps upwards. Her trail lies `trail` units below her; null for no trail.
    private void AddSnailTop(SceneObject snail, float? trail = 0.09f)
    {
        if (trail is { } below) snail.Part("Trail", new(0, 0, below)).Draw(0, paints.Grit, Outlines.Box(-0.3f, 0.3f, -16, -2));
        snail.Draw(1, paints.Black, Outlines.Closed(new(0, 2.5f), new(0.55f, 2.1f), new(0.6f, 0), new(0.4f, -1.8f), new(0, -2.7f), new(-0.4f, -1.8f),
            new(-0.6f, 0), new(-0.55f, 2.1f)));
        foreach (var side in Pages.Sides) snail.Draw(1, paints.Black, new(0.1f * side, 2.2f), new(0.4f * side, 2.2f), new(0.75f * side, 3.3f), new(0.55f * side, 3.4f));
        AddShell(snail.Part("Shell", new(0, -0.4f, 0)), 1.45f, 2);
    }

    // Adds a snail as seen from the side. It creeps to the right.
    private void AddSnail(SceneObject snail, int number = 0)
    {
        snail.Draw(0, paints.Black, [.. Outlines.Smooth(new(-2.2f, 0), new(-1.2f, 0.5f), new(0.6f, 0.6f), new(1.4f, 1.1f), new(1.6f, 1.7f), new(2.1f, 1.8f),
            new(2.35f, 1.3f), new(2.1f, 0.4f), new(1.6f, 0))]);
        foreach (var x in new[] { 2, 2.3f })
        {
            snail.Draw(0, paints.Black, new(x - 0.1f, 1.6f), new(x + 0.05f, 1.6f), new(x + 0.36f, 2.5f), new(x + 0.24f, 2.54f));
            snail.Draw(0, paints.Black, Outlines.Circle(new(x + 0.3f, 2.52f), 0.13f));
        }

        AddShell(snail.Part("Shell", new(-0.2f, 1.55f, 0)), 1.3f, number);
    }

    // Adds a spiral shell. With the number two, the spiral ends around the digit.
    private void AddShell(SceneObject shell, float radius, int number)
    {
        shell.Draw(2, paints.White, Outlines.Circle(default, radius));
        var (steps, inwards) = number == 2 ? (29, 0.0115f * radius) : (40, 0.03f);
        shell.Draw(3, paints.Black, Ink.Stroke([.. Enumerable.Range(0, steps).Select(i => (Turn: MathF.SinCos(0.34f * i - 1.7f), Radius: radius - inwards * i))
            .Select(static point => new Vector3(point.Radius * point.Turn.Cos, point.Radius * point.Turn.Sin, 0.16f))]));
        if (number != 2) return;
        Vector2[] digit = [new(-0.36f, 0.26f), new(-0.26f, 0.46f), new(0, 0.55f), new(0.27f, 0.45f), new(0.33f, 0.2f), new(0.2f, -0.04f), new(-0.32f, -0.48f)];
        shell.Draw(4, paints.Black, Ink.Stroke([.. digit.Select(point => new Vector3(radius * point, 0.2f * radius))]));
        shell.Draw(4, paints.Black, Outlines.Box(-0.42f * radius, 0.4f * radius, -0.58f * radius, -0.38f * radius));
    }
}
