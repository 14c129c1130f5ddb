using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

// The pages behind the path. Each one begins with a line of the tune.
internal sealed partial class PlayerGudieCourse
{
    // Height on the page at which the path ends, and on which things stand.
    private const float Horizon = 1.6f;

    // The corners of a house that is drawn without lifting the pencil.
    private static readonly (float X, float Y)[] House = [(-4.4f, -4), (-4.4f, 2), (0, 5.2f), (4.4f, 2), (-4.4f, 2), (4.4f, -4), (4.4f, 2), (-4.4f, -4), (4.4f, -4)];

    // A star with five points.
    private static readonly string Star = Ink.Shape(Enumerable.Range(0, 10).Select(static i => (Far: i % 2 == 0 ? 0.7f : 0.32f, Angle: MathF.Tau * i / 10))
        .Select(static corner => corner.Far * new Vector2(MathF.Cos(corner.Angle), MathF.Sin(corner.Angle))));

    // Adds a page that is visible from the start of one bar to the start of another. The last page stays.
    private SceneObject Page(int from, int to) =>
        course.AddPage(from == 1 ? 0 : course.Bar(from) - Pages.Cut, to > LastBar ? course.Song.End + 60 : course.Bar(to) - Pages.Cut, paints.Page);

    // Returns the taps between two bars. A tap can be some milliseconds before its beat.
    private IEnumerable<double> TapsIn(int from, int to) => course.Song.Taps.Where(tap => tap > course.Bar(from) - 0.05 && tap < course.Bar(to) - 0.05);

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
        var snail = AddSnail(Page(1, 6), new(0, Horizon), 0.78f, -3, course.Bar(2), 1, looks: (new(-0.25f, -0.15f, 0), course.Bar(2)));
        var gap = snail.Part("Gap", new(SnailLines.Middle, 0));
        foreach (var bar in new[] { 3, 4, 5 }) gap = gap.Part("Knock", default).Swells(course.Bar(bar), 0.15f, 2, new(1.12f, 1.12f, 1));
        for (var i = 0; i < dashes; i++)
            gap.Part("Turn", default, new(0, 0, 30 * (i - 1))).Part("Dash", new(SnailLines.Radius, 0, 0)).Grows(course.Bar(2) + 0.03 * i, 0.2f)
                .Draw(3, paints.Pencil, Ink.Stroke(Line(0.4f, (0, -0.45f), (0, 0.45f))));
    }

    // The snail cries a lake, which rises with each missing note. The path lies on the lake.
    private void CryALake()
    {
        const float wave = 2.8f;
        var page = Page(6, 11);
        AddSnail(page, new(-6, -3), 1.28f, 0, 0, -1, 0.46f, (new(-0.2f, -0.15f, 0), course.Bar(7)), (new(0.4f, 0.1f, 0), course.Bar(8)),
            (new(0, 0.2f, 0), course.Bar(9)), (new(-0.4f, -0.3f, 0), course.Bar(10)));
        foreach (var (i, bar) in new[] { 7, 8, 9, 10 }.Index())
            page.Part("Tear", new(i % 2 == 0 ? -2.9f : 2.8f, 6.4f, 0)).Grows(course.Bar(bar) - beat, 0.3f)
                .Part("Falls", default).Floats(course.Bar(bar), 1.5f * beat, 1, new(0, -9, 0), Ease.InQuad)
                .Draw(5, paints.Crayon, Blob(1, (0, 1.7f), (-0.35f, 0.7f), (-0.75f, 0), (-0.7f, -0.6f), (0, -1), (0.7f, -0.6f), (0.75f, 0), (0.35f, 0.7f)));
        var lake = page.Part("Lake", new(0, 0.6f, 0)).Steps(new(0, 0.55f, 0), course.Bar(7) + beat, course.Bar(8) + beat, course.Bar(9) + beat, course.Bar(10) + beat);
        Vector3[] surface = [.. Enumerable.Range(-120, 241).Select(static i => wave / 8 * i).Select(static x => new Vector3(x, 0.5f * MathF.Abs(MathF.Cos(x * MathF.PI / wave)), 0.46f))];
        lake.Draw(6, paints.Crayon, Ink.Shape([new(-42, -14, 0), .. surface, new(42, -14, 0)]));
    }

    // The snail sinks into a boot, which is too deep. The path is its lace.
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

        var edge = Line(0.42f, (-4.7f, 5.2f), (-4.6f, 0), (-4.8f, -5), (-5, -8.8f), (0, -9), (7, -9), (9.2f, -8.4f), (9, -6), (6.4f, -4.2f), (3.6f, -2.6f),
            (2.8f, 0), (2.8f, 5.2f), (-1, 5.4f), (-4.7f, 5.2f));
        page.Draw(3, paints.Crayon, Ink.Shape(Curve(edge)));
        page.DrawLine(4, paints.Pencil, 0, 0, edge);
        foreach (var tap in TapsIn(11, 16)) AddEyelet(tap);
    }

    // Adds a ring behind a corner of the path, as if the path were a lace.
    private void AddEyelet(double tap)
    {
        var eyelet = new SceneObject("Eyelet");
        var ring = eyelet.Part("Ring", default).Grows(Math.Max(tap - Lead, course.Bar(11) - Pages.Cut), 0.2f);
        ring.Solid("Plate " + Oval(0, 0, 2.6f, 2.6f), default, new(1, 0.02f, 1), paints.Page);
        course.Put(eyelet, course.Beyond(tap, 1.4f).Up(-0.3f));
    }

    // Each tap draws two lines of a house. With the strange note at the end, the house stands on its head.
    private void DrawAHouse()
    {
        const float size = 0.71f;
        var page = Page(16, 21);
        page.Draw(2, paints.Pencil, Ink.Stroke(Line(0.3f, (-40, Horizon), (40, Horizon))));
        var house = page.Part("House", new(0, Horizon + 4.1f * size, 0)).Ticks(course.Bar(20), 0.5f, 1, new(0, 0, 180)).Sized(size);
        double[] taps = [.. TapsIn(16, 18)];
        for (var i = 0; i < House.Length - 1; i++)
            house.DrawLine(4, paints.Pencil, taps[i / 2] + i % 2 * 0.5 * beat, 0.5 * beat, Line(0.6f, House[i], House[i + 1]));
        house.Scribble(3, paints.Crayon, course.Bar(18) + beat, 2 * beat, 0.8f, new(-4.4f, 2), new(4.4f, 2), new(0, 5.2f));
        AddTinySnail(house, new(0, 5.4f), 0.8f).Lands(course.Bar(18), 6, 0.3f);
        foreach (var (i, time) in course.Beats(course.Bar(16) + 1, course.Bar(19.5), every: 3).Index()) AddNeighbour(i, time);
    }

    // Adds a small house beside the path.
    private void AddNeighbour(int number, double time)
    {
        const float size = 0.62f;
        // The house leans back and is higher than the one on the page, because the camera looks down on it.
        Vector3 lean = new(25, 0, 0), high = new(1, 1.4f, 1);
        var neighbour = new SceneObject("Neighbour");
        var house = neighbour.Part("Goes", default).Shrinks(course.Bar(21) - Pages.Cut, new(0.01f), Pages.Cut)
            .Part("Comes", default).Grows(Math.Max(course.Bar(16), time - Lead), 0.2f).Sized(size).Part("House", new(0, 4 * high.Y, 0), lean);
        house.Transform.LocalScale = high;
        // The paper hides the houses behind.
        house.Draw(3, paints.Page, Ink.Shape(Line(0, House[0], House[1], House[2], House[3], House[5])));
        for (var i = 0; i < House.Length - 1; i++) house.DrawLine(4, paints.Pencil, 0, 0, Line(0.5f, House[i], House[i + 1]));
        course.PutFree(neighbour, time, number % 2 == 0, 4.6f * size, 9.2f * high.Y * size, farthest: 14);
    }

    // The path is the thread of a ball of wool, which rolls ahead. The ball looks almost right, but it becomes smaller with each bar.
    private void TryTheWool()
    {
        const float radius = 5.5f, size = 2.55f, shrinks = 0.86f;
        var piece = new SceneObject("Wool");
        var path = course.TraceWay(piece);
        var end = piece.Part("End of the path", new(90, 0, 0));
        end.Add<BezierLookAtPath>(static end => (end.playMode, end.timeOffset, end.goToPathSpeed) = (true, (float)Lead, 2000)).path = path;
        var (from, to) = (course.Bar(21) - Pages.Cut, course.Bar(26) - Pages.Cut);
        double[] bars = [.. Enumerable.Range(22, 4).Select(bar => course.Bar(bar))];
        var wool = end.Part("Goes", default, StageObjects.CameraAngles + WoolView).Shrinks(to, new(0.01f), Pages.Cut)
            .Part("Comes", default).Grows(from, Pages.Cut, Ease.Linear).Sized(size).Scales(new(shrinks, shrinks, 1), bars);
        AddTinySnail(wool, new(0, 2 * radius - 0.8f), 1.1f);
        foreach (var side in new[] { -1, 1 })
        {
            var needle = wool.Part("Needle", new(0, radius - 0.8f, 0), new(0, 0, 62 * side));
            needle.Draw(0, paints.Pencil, "-0.3,-8.4 0,-10 0.3,-8.4 0.3,9.4 -0.3,9.4");
            needle.Draw(0, paints.Pencil, Oval(0, 10, 1.8f, 1.8f));
        }

        var ball = wool.Part("Ball", new(0, radius - 0.8f, 0)).Ticks(from, beat, 15, new(0, 0, -24), Ease.OutCubic);
        ball.Draw(1, paints.Crayon, Oval(0, 0, 2 * radius, 2 * radius));
        for (var i = -2; i <= 2; i++)
        {
            // Long threads run across the middle, and short ones cross them above and below.
            AddThread((-5, i - 0.4f), (0, i + 0.4f), (5, i - 0.4f));
            foreach (var side in new[] { -1, 1 }) AddThread((0.9f * i, 3 * side), (1.1f * i, 3.7f * side), (i, (4.7f - 0.1f * i * i) * side));
        }

        course.Put(piece, course.On(0).Straight with { Place = default });
        Page(21, 26);

        void AddThread(params ReadOnlySpan<(float X, float Y)> points) => ball.Draw(2, paints.Page, Ink.Stroke(Curve(Line(0.26f, points))));
    }

    // The right house is much too large, and grows with each bar.
    private void TryTheGiantHouse()
    {
        var page = Page(26, 30).Scales(new(1.06f, 1.06f, 1), course.Bar(27), course.Bar(28), course.Bar(29));
        page.DrawLine(4, paints.Pencil, course.Bar(26) - beat, 4 * beat, [.. SnailLines.Spiral(default, 16, -51, 0, 3, 1.7f).Reverse()]);
        AddTinySnail(page, new(2.7f, 5.1f), -1, slope: -24).Lands(course.Bar(27), 6, 0.3f);
    }

    // Stars appear where the house belongs. The last note is the missing one: the path runs on from star to star and becomes the house.
    private void FindTheHouse()
    {
        // The number of stars, and of the points in a turn of the house.
        const int stars = 9, turn = 12;
        var end = course.Song.End;
        var snail = AddSnail(Page(30, LastBar + 1), new(0.1f, Horizon - 0.8f), -0.77f, 0, 0, -1);
        snail.Child("Face")!.Child("Mouth")!.Swells(end, 0.3f, 1, new(1, -1, 1));
        var house = SnailLines.House(0.95f);
        for (var i = 0; i < stars; i++)
            snail.Part("Turn", new(SnailLines.Middle, 0), new(0, 0, 20 + 24 * i)).Part("Star", new(SnailLines.Radius, 0, 0)).Shrinks(end, new(0.01f), 0.2f)
                .Part("Comes", default).Grows(course.Bar(30) + i * beat, 0.2f).Draw(6, paints.Pencil, Star);
        snail.Scribble(0, paints.Yellow, end + 0.5, 0.4, 0.8f, new(-6.4f, 0.2f), new(5, 0.1f), new(4.5f, 1.6f), new(-2, 1.6f));
        snail.Scribble(0, paints.Yellow, end + 0.8, 0.5, 0.8f, new(2.8f, 1.6f), new(4.6f, 1.6f), new(6.1f, 4.2f), new(5.8f, 6), new(3.2f, 6));
        foreach (var (i, crayon) in new[] { paints.Yellow, paints.Blue }.Index())
            snail.Scribble(1 + i, crayon, end + 0.3 * i, 0.5, 0.8f, Circle(SnailLines.Middle, SnailLines.Radius * (1 - 0.5f * i)));
        // The inner turns cover the edge of the first one.
        foreach (var (i, (from, to)) in new[] { (0, turn + 1), (turn, house.Length) }.Index())
        {
            snail.DrawLine(7 + 2 * i, paints.Red, end + 0.5 * i, 0.5, house[from..to]);
            Vector3[] line = [.. house[Math.Max(from - 1, 0)..to].Select(static place => place with { Z = 0.46f })];
            snail.DrawLine(8 + 2 * i, paints.White, end + 0.4 + 0.5 * i, 0.5, line);
        }
    }
}
