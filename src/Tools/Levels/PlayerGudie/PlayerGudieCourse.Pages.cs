using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.CrystalPage;

namespace Segno.Tools;

// The pages behind the path. Each one begins with a line of the tune.
internal sealed partial class PlayerGudieCourse
{
    // Adds a page that is visible from one bar to another.
    private SceneObject Page(int from, int to) =>
        Add(course, from == 1 ? 0 : course.Bar(from) - Cut, to > LastBar ? course.Song.End + 60 : course.Bar(to) - Cut, paints.Page);

    // Adds the body of the snail, whose line is drawn between two times. Returns the snail and its pupils.
    /// <param name="size">Size of the snail. A negative size lets it look to the left.</param>
    /// <param name="mood">1 for a smile, and -1 for a sad mouth.</param>
    private (SceneObject Snail, SceneObject Pupils) AddSnail(SceneObject page, float x, float y, float size, double from, double to, float mood, float width = 0.5f)
    {
        var snail = page.Part("Snail", new(x, y, 0));
        snail.Transform.LocalScale = new(size, Math.Abs(size), 1);
        snail.Pencil(3, paints.Pencil, from, to - from, SnailLines.Body(width));
        var pupils = snail.Part("Pupils", default);
        foreach (var eye in SnailLines.Eyes) pupils.Draw(3, paints.Pencil, Oval(eye.X, eye.Y, 0.35f + width, 0.35f + width));
        snail.Draw(3, paints.Pencil, Ink.Stroke(Curve(SnailLines.Mouth(mood, 0.8f * width))));
        return (snail, pupils);
    }

    // Adds a snail that is only three units wide.
    private void AddTinySnail(SceneObject page, float x, float y, float size)
    {
        var snail = page.Part("Tiny snail", new(x, y, 0));
        snail.Transform.LocalScale = new(size, Math.Abs(size), 1);
        snail.Draw(3, paints.Pencil, Ink.Stroke(Curve(new(-1.7f, 0.1f, 0.1f), new(-0.8f, 0.25f, 0.4f), new(0.3f, 0.4f, 0.7f), new(0.9f, 1.1f, 0.7f), new(1, 1.7f, 0.74f),
            new(1.02f, 2, 0.5f))));
        foreach (var x2 in new[] { 0.65f, 1.5f })
        {
            snail.Draw(3, paints.Pencil, Ink.Stroke(new(1, 1.7f, 0.16f), new(x2, 2.7f, 0.16f)));
            snail.Draw(3, paints.Pencil, Oval(x2, 2.8f, 0.46f, 0.46f));
        }
    }

    // The snail has no house. A dashed line shows the gap with the first missing note.
    private void MissTheHouse()
    {
        const int dashes = 9;
        var (snail, _) = AddSnail(Page(1, 6), -0.2f, 1, 0.8f, -3, course.Bar(2), 1);
        for (var i = 0; i < dashes; i++)
        {
            var angle = -30 + 240f * i / (dashes - 1);
            var (sin, cos) = MathF.SinCos(angle * Maths.Radians);
            snail.Part("Dash", new(SnailLines.Middle + SnailLines.Radius * new Vector2(cos, sin), 0), new(0, 0, angle)).Grows(course.Bar(2) + 0.03 * i, 0.2f)
                .Draw(2, paints.Pencil, Ink.Stroke(new(0, -0.45f, 0.4f), new(0, 0.45f, 0.4f)));
        }
    }

    // The snail looks for its house, and cries a tear at each missing note.
    private void LookForIt()
    {
        var page = Page(6, 11);
        var (snail, _) = AddSnail(page, -9.6f, -13, 2.2f, 0, 0.01, -1, 0.32f);
        foreach (var bar in new[] { 7, 10 })
        {
            var tear = page.Part("Tear", new(-3.9f, 2.4f, 0)).Grows(course.Bar(bar), 0.3f).Part("Falls", default).Floats(course.Bar(bar) + 2 * beat, 2 * beat, 1, new(0, -16, 0), Ease.InQuad);
            tear.Draw(4, paints.Crayon, Ink.Shape(Curve(new(0, 2.8f, 0), new(-0.55f, 1.2f, 0), new(-1.2f, 0, 0), new(-1.1f, -1, 0), new(0, -1.7f, 0), new(1.1f, -1, 0), new(1.2f, 0, 0),
                new(0.55f, 1.2f, 0), new(0, 2.8f, 0))));
        }
    }

    // A boot is too deep.
    private void TryTheBoot()
    {
        const float width = 0.42f;
        var page = Page(11, 16);
        var boot = page.Part("Boot", default);
        var stalks = page.Part("Peeks", new(-2.4f, 0, 0)).Rises(course.Bar(12), new(0, -7, 0), 0.3f).Part("Sinks", default).Floats(course.Bar(14), 0.4f, 1, new(0, -2.6f, 0));
        foreach (var side in new[] { -1, 1 })
        {
            stalks.Draw(0, paints.Pencil, Ink.Stroke(new(0.5f * side, 2, width), new(0.9f * side, 7, width)));
            stalks.Draw(0, paints.Pencil, Oval(1.05f * side, 7.7f, 2, 2));
            stalks.Draw(1, paints.Page, Oval(1.05f * side, 7.7f, 1.3f, 1.3f));
            stalks.Draw(2, paints.Pencil, Oval(1.2f * side + 0.1f, 7.5f, 0.7f, 0.7f));
        }
        boot.Draw(3, paints.Page, "-4.4,5 -4.8,-8 7,-8 7,-4 2,-1 2,5");
        boot.Pencil(5, paints.Pencil, course.Bar(11) - beat, 2 * beat, new(-4.4f, 5, width), new(-4.4f, -2, width), new(-4.8f, -8, width), new(0, -8.4f, width), new(7, -8.4f, width),
            new(7.4f, -5, width), new(4, -3, width), new(2, -1, width), new(2, 5, width), new(-1, 5.2f, width), new(-4.6f, 5, width));
        boot.Scribble(4, paints.Crayon, course.Bar(12), 2 * beat, 20, 1, new(-4.4f, 5), new(-4.8f, -8), new(2, -8.4f), new(2, 5));
        boot.Scribble(4, paints.Crayon, course.Bar(12) + 2 * beat, beat, 20, 1, new(1, -8.4f), new(7, -8.4f), new(7.4f, -5), new(1, -1));
    }

    // A house in eight strokes is too high.
    private void TryTheTower()
    {
        const float width = 0.5f;
        var house = Page(16, 21).Part("Turns", default).Ticks(course.Bar(20), 0.5f, 1, new(0, 0, 180));
        Vector2 left = new(-4, -8), right = new(4, -8), leftEave = new(-4, 2.6f), rightEave = new(4, 2.6f), top = new(0, 6.2f);
        Vector2[] way = [left, right, leftEave, rightEave, top, leftEave, left, rightEave, right];
        for (var i = 0; i < way.Length - 1; i++)
            house.Pencil(3, paints.Pencil, course.Bar(16) + i * beat, 0.5 * beat, new(way[i], width), new((way[i] + way[i + 1]) / 2, width), new(way[i + 1], width));
        house.Scribble(2, paints.Crayon, course.Bar(18) + 2 * beat, 2 * beat, 20, 0.8f, leftEave, rightEave, top);
        AddTinySnail(house, 0, 6.4f, 1);
    }

    // A ball of wool is almost right, but it unwinds.
    private void TryTheWool()
    {
        const float width = 0.36f;
        var page = Page(21, 26);
        var ball = page.Part("Ball", new(-1, 4, 0));
        for (var bar = 22; bar < 26; bar++) ball = ball.Part("Unwinds", default).Swells(course.Bar(bar), 0.4f, 1, new(0.8f, 0.8f, 1), Ease.OutCubic).Ticks(course.Bar(bar), 0.4f, 1, new(0, 0, 70), Ease.OutCubic);
        ball.Draw(1, paints.Pencil, Oval(0, 0, 11, 11));
        var wool = ball.Part("Threads", default, new(0, 0, 35));
        for (var i = -2; i <= 2; i++)
        {
            // Threads run across the middle, and others across them above and below.
            AddThread(new(-5, i - 0.4f), new(0, i + 0.4f), new(5, i - 0.4f));
            foreach (var side in new[] { -1, 1 }) AddThread(new(0.9f * i, 3 * side), new(1.1f * i, 3.7f * side), new(i, (4.7f - 0.1f * i * i) * side));
        }

        page.Pencil(0, paints.Pencil, course.Bar(21), 2 * beat, new(-1, 4, width), new(3.6f, 1, width), new(4.4f, -2, width), new(1, -4.4f, width), new(-3, -3.4f, width),
            new(-4.4f, -6, width), new(-1.4f, -8.6f, width), new(1.4f, -7.4f, width));
        AddTinySnail(page, 3, -8.6f, -1.2f);

        void AddThread(Vector2 from, Vector2 over, Vector2 to) =>
            wool.Draw(2, paints.Page, Ink.Stroke(Curve(new(from, 0.26f), new(over, 0.26f), new(to, 0.26f))));
    }

    // The right house is much too large.
    private void TryTheGiantHouse()
    {
        var page = Page(26, 30).Scales(new(1.06f, 1.06f, 1), course.Bar(27), course.Bar(28), course.Bar(29));
        page.Pencil(3, paints.Pencil, course.Bar(26) - beat, 4 * beat, [.. SnailLines.Spiral(default, 16, -51, 0, 3, 1.7f).Reverse()]);
        AddTinySnail(page, -2.4f, 5.4f, 1);
    }

    // The last note is the missing one, and the house closes the line.
    private void FindTheHouse()
    {
        var (snail, _) = AddSnail(Page(30, LastBar + 1), 0.2f, 0.7f, -0.78f, course.Bar(30), course.Bar(31), 1);
        foreach (var (i, share) in new[] { 1, 0.68f, 0.36f }.Index())
            snail.Scribble(i, paints.Box[i], course.Song.End + 0.3 * i, 0.5, 30, 0.8f, Drawing.Circle(SnailLines.Middle, share * SnailLines.Radius));
        snail.Pencil(4, paints.Pencil, course.Song.End, 1, SnailLines.House(0.5f));
    }
}
