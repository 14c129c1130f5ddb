using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.CrystalPage;
using static Segno.Tools.Drawing;

namespace Segno.Tools;

// The pages behind the path. Each one begins with a line of the tune.
internal sealed partial class PlayerGudieCourse
{
    // Adds a page that is visible from the start of one bar to the start of another. The last page stays.
    private SceneObject Page(int from, int to) =>
        Add(course, from == 1 ? 0 : course.Bar(from) - Cut, to > LastBar ? course.Song.End + 60 : course.Bar(to) - Cut, paints.Page);

    // Adds the large snail, whose line is drawn between two times. With a negative `size`, it looks to the left. `mood` is 1 for a smile and -1 for a sad
    // mouth. `looks` tells how far the pupils move, and when.
    private SceneObject AddSnail(SceneObject page, Vector2 place, float size, double from, double to, float mood, float width = 0.5f,
        params ReadOnlySpan<(Vector3 By, double Time)> looks)
    {
        var snail = page.Part("Snail", new(place, 0));
        snail.Transform.LocalScale = new(size, Math.Abs(size), 1);
        snail.DrawLine(4, paints.Pencil, from, to - from, SnailLines.Body(width));
        var face = snail.Part("Face", default).Grows(from + 0.4 * (to - from), 0.2f);
        face.Part("Mouth", new(SnailLines.Mouth, 0)).DrawLine(4, paints.Pencil, 0, 0, SnailLines.Smile(mood, 0.7f * width));
        foreach (var (by, time) in looks) face = face.Steps(by, time);
        foreach (var eye in SnailLines.Eyes) face.Draw(4, paints.Pencil, Oval(eye.X, eye.Y, 0.35f + width, 0.35f + width));
        return snail;
    }

    // Adds a snail that is 3 units wide. With a negative `size`, it looks to the left.
    private SceneObject AddTinySnail(SceneObject page, Vector2 place, float size, float slope = 0)
    {
        var snail = page.Part("Tiny snail", new(place, 0), new(0, 0, slope));
        snail.Transform.LocalScale = new(size, Math.Abs(size), 1);
        snail.Draw(4, paints.Pencil, Ink.Stroke(Curve(new(-1.7f, 0.1f, 0.1f), new(-0.8f, 0.25f, 0.4f), new(0.3f, 0.4f, 0.7f), new(0.9f, 1.1f, 0.7f),
            new(1, 1.7f, 0.74f), new(1.02f, 2, 0.5f))));
        foreach (var eye in new[] { 0.65f, 1.5f })
        {
            snail.Draw(4, paints.Pencil, Ink.Stroke(Line(0.16f, (1, 1.7f), (eye, 2.7f))));
            snail.Draw(4, paints.Pencil, Oval(eye, 2.8f, 0.46f, 0.46f));
        }

        return snail;
    }

    // The snail has no house. With the first missing note, a dashed line shows the gap. It answers each of the next knocks.
    private void MissTheHouse()
    {
        const int dashes = 9;
        var snail = AddSnail(Page(1, 6), new(-1.2f, -0.3f), 0.95f, -3, course.Bar(2), 1, looks: (new(-0.25f, -0.15f, 0), course.Bar(2)));
        var gap = snail.Part("Gap", new(SnailLines.Middle, 0));
        foreach (var bar in new[] { 3, 4, 5 }) gap = gap.Part("Knock", default).Swells(course.Bar(bar), 0.15f, 2, new(1.12f, 1.12f, 1));
        for (var i = 0; i < dashes; i++)
            gap.Part("Turn", default, new(0, 0, 30 * (i - 1))).Part("Dash", new(SnailLines.Radius, 0, 0)).Grows(course.Bar(2) + 0.03 * i, 0.2f)
                .Draw(3, paints.Pencil, Ink.Stroke(Line(0.4f, (0, -0.45f), (0, 0.45f))));
    }

    // The snail looks for its house, and cries a tear at each missing note.
    private void LookForIt()
    {
        var page = Page(6, 11);
        AddSnail(page, new(-9.6f, -13), 2.2f, 0, 0, -1, 0.32f, (new(-0.2f, -0.15f, 0), course.Bar(7)), (new(0.4f, 0.1f, 0), course.Bar(8)),
            (new(0, 0.2f, 0), course.Bar(9)), (new(-0.4f, -0.3f, 0), course.Bar(10)));
        foreach (var bar in new[] { 7, 10 })
            page.Part("Tear", new(-3.9f, 2.4f, 0)).Grows(course.Bar(bar), 0.3f)
                .Part("Falls", default).Floats(course.Bar(bar) + 2 * beat, 2 * beat, 1, new(0, -16, 0), Ease.InQuad)
                .Draw(5, paints.Crayon, Blob(1, (0, 2.8f), (-0.55f, 1.2f), (-1.2f, 0), (-1.1f, -1), (0, -1.7f), (1.1f, -1), (1.2f, 0), (0.55f, 1.2f)));
    }

    // The snail sinks into a boot, which is too deep.
    private void TryTheBoot()
    {
        var page = Page(11, 16);
        var eyes = page.Part("Eyes", new(-2.4f, 0, 0)).Rises(course.Bar(12), new(0, -7, 0), 0.3f)
            .Part("Sink", default).Floats(course.Bar(14), 0.4f, 1, new(0, -2.6f, 0));
        foreach (var side in new[] { -1, 1 })
        {
            eyes.Draw(0, paints.Pencil, Ink.Stroke(Line(0.42f, (0.5f * side, 2), (0.9f * side, 7))));
            eyes.Draw(0, paints.Pencil, Oval(1.05f * side, 7.7f, 2, 2));
            eyes.Draw(1, paints.Page, Oval(1.05f * side, 7.7f, 1.3f, 1.3f));
            eyes.Draw(2, paints.Pencil, Oval(1.2f * side + 0.1f, 7.5f, 0.7f, 0.7f));
        }

        // The paper inside the boot hides the snail.
        page.Draw(3, paints.Page, "-4.4,5 -4.8,-8 7,-8 7,-4 2,-1 2,5");
        page.Scribble(4, paints.Crayon, course.Bar(12), 2 * beat, 1, new(-4.4f, 5), new(-4.8f, -8), new(2, -8.4f), new(2, 5));
        page.Scribble(4, paints.Crayon, course.Bar(12) + 2 * beat, beat, 1, new(1, -8.4f), new(7, -8.4f), new(7.4f, -5), new(1, -1));
        page.DrawLine(5, paints.Pencil, course.Bar(11) - beat, 2 * beat, Line(0.42f, (-4.4f, 5), (-4.4f, -2), (-4.8f, -8), (0, -8.4f), (7, -8.4f), (7.4f, -5),
            (4, -3), (2, -1), (2, 5), (-1, 5.2f), (-4.6f, 5)));
    }

    // A house in eight strokes is too high. With the strange note at the end, it stands on its head.
    private void TryTheTower()
    {
        var house = Page(16, 21).Part("House", default).Ticks(course.Bar(20), 0.5f, 1, new(0, 0, 180));
        (float X, float Y) left = (-4, -8), right = (4, -8), leftEave = (-4, 2.6f), rightEave = (4, 2.6f);
        (float X, float Y)[] corners = [left, leftEave, (0, 6.2f), rightEave, leftEave, right, rightEave, left, right];
        // The roof comes first, so that the snail can land on it.
        foreach (var (i, beats) in new[] { 0, 0.5, 1, 1.5, 3, 4, 5, 6 }.Index())
            house.DrawLine(4, paints.Pencil, course.Bar(16) + beats * beat, 0.5 * beat, Line(0.5f, corners[i], corners[i + 1]));
        house.Scribble(3, paints.Crayon, course.Bar(18) + 2 * beat, 2 * beat, 0.8f, new(-4, 2.6f), new(4, 2.6f), new(0, 6.2f));
        AddTinySnail(house, new(0, 6.4f), 1).Lands(course.Bar(17), 6, 0.3f);
    }

    // A ball of wool looks almost right, but it unwinds with each bar.
    private void TryTheWool()
    {
        var page = Page(21, 26);
        page.DrawLine(0, paints.Pencil, course.Bar(21), 2 * beat, Line(0.36f, (-1, 4), (3.6f, 1), (4.4f, -2), (1, -4.4f), (-3, -3.4f), (-4.4f, -6),
            (-1.4f, -8.6f), (1.4f, -7.4f)));
        AddTinySnail(page, new(3.6f, -8.6f), -1.2f);
        var ball = page.Part("Ball", new(-1, 4, 0), new(0, 0, 35));
        for (var bar = 22; bar < 26; bar++)
            ball = ball.Scales(new(0.8f, 0.8f, 1), course.Bar(bar)).Ticks(course.Bar(bar), 0.4f, 1, new(0, 0, 70), Ease.OutCubic);
        ball.Draw(1, paints.Pencil, Oval(0, 0, 11, 11));
        for (var i = -2; i <= 2; i++)
        {
            // Long threads run across the middle, and short ones cross them above and below.
            AddThread((-5, i - 0.4f), (0, i + 0.4f), (5, i - 0.4f));
            foreach (var side in new[] { -1, 1 }) AddThread((0.9f * i, 3 * side), (1.1f * i, 3.7f * side), (i, (4.7f - 0.1f * i * i) * side));
        }

        void AddThread(params ReadOnlySpan<(float X, float Y)> points) => ball.Draw(2, paints.Page, Ink.Stroke(Curve(Line(0.26f, points))));
    }

    // The right house is much too large, and grows with each bar.
    private void TryTheGiantHouse()
    {
        var page = Page(26, 30).Scales(new(1.06f, 1.06f, 1), course.Bar(27), course.Bar(28), course.Bar(29));
        page.DrawLine(4, paints.Pencil, course.Bar(26) - beat, 4 * beat, [.. SnailLines.Spiral(default, 16, -51, 0, 3, 1.7f).Reverse()]);
        AddTinySnail(page, new(2.7f, 5.1f), -1, slope: -24).Lands(course.Bar(27), 6, 0.3f);
    }

    // The snail sits in the dark. The last note is the missing one: the house closes the line, and the snail smiles.
    private void FindTheHouse()
    {
        const float near = 1.36f;
        var end = course.Song.End;
        var view = Page(30, LastBar + 1).Part("View", new(0.6f, 4, 0));
        view.Transform.LocalScale = new(near, near, 1);
        view.Swells(end, 0.4f, 1, new(1 / near, 1 / near, 1), Ease.OutBack);
        var snail = AddSnail(view, new(-0.4f, -3.3f), -0.78f, course.Bar(30) - 2 * beat, course.Bar(30) + beat, -1);
        snail.Child("Face")!.Child("Mouth")!.Swells(end, 0.3f, 1, new(1, -1, 1));
        snail.Scribble(0, paints.Yellow, end + 0.5, 0.4, 0.8f, new(-6.4f, 0.2f), new(5, 0.1f), new(4.5f, 1.6f), new(-2, 1.6f));
        snail.Scribble(0, paints.Yellow, end + 0.8, 0.5, 0.8f, new(2.8f, 1.6f), new(4.6f, 1.6f), new(6.1f, 4.2f), new(5.8f, 6), new(3.2f, 6));
        foreach (var (i, crayon) in new[] { paints.Red, paints.Yellow, paints.Blue }.Index())
            snail.Scribble(1 + i, crayon, end + 0.3 * i, 0.5, 0.8f, Circle(SnailLines.Middle, SnailLines.Radius * (1 - 0.32f * i)));
        snail.DrawLine(5, paints.Pencil, end, 1, SnailLines.House(0.5f));
    }
}
