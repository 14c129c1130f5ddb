using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// The pages. Each one has another view of the walrus.
internal sealed partial class PlayerGudieCourse
{
    // The pages: the bar in which each one begins, its picture, and the angles and the distance of the camera.
    private IReadOnlyList<(double Bar, Action<SceneObject> Draw, Vector3 View, float Distance)> Scenes =>
    [
        (1, ShowTheGap, new(-22, 0, 0), 2),
        (6, TryFood, new(-22, 0, 0), 2),
        (11, TryTheTap, new(-26, 0, 0), 2),
        (16, TryTheGum, new(-18, 0, 0), 2),
        (21, TryTheTrumpet, new(-24, 0, 0), 2),
        (26, TryTheRocket, new(-26, 0, 0), 2),
        (30, FallOntoTheLine, new(-28, 0, 0), 2.3f),
    ];

    // Colours the page behind the drawings. A later coat covers the earlier ones.
    private void Wash(SceneObject page, Material paint, double from, double to, int coat = 0)
    {
        var drawing = new CrayonDrawing(paints);
        drawing.Wash(drawing.Joint(0, 0), paint, -18.4f, 18.4f, -10.6f, 10.6f);
        page.Part("Coat", new(0, 0, -0.06f * coat)).Take(drawing.Draw(from, from, to));
    }

    // Adds the coloured ground of a page.
    private void Wash(SceneObject page, Material paint)
    {
        var drawing = new CrayonDrawing(paints);
        drawing.Wash(drawing.Joint(0, 0), paint, -18.4f, 18.4f, -10.6f, 10.6f);
        page.Take(drawing.Draw());
    }

    // Returns a place for a drawing of another size. A nearer drawing covers the others, but does not look larger.
    private static SceneObject Place(SceneObject page, int near, float size = 1, float x = 0, float y = 0, float turn = 0)
    {
        var depth = 0.2f + near;
        var shrink = 1 - Pages.Shrink * depth;
        return page.Part("Place", new(0, 0, -depth)).Sized(size * shrink, new(x * shrink, y * shrink, 0), turn);
    }

    // The walrus fills the page. Dashes show where a tusk is missing.
    private void ShowTheGap(SceneObject page)
    {
        Wash(page, paints.Yellow, course.Bar(3), course.Bar(4.5));
        var body = new CrayonDrawing(paints);
        walrus.AddBroadBody(body);
        Place(page, 0, 1, 0, 4.6f).Take(body.Draw(-1, course.Bar(1.5), course.Bar(2.5)));
        var head = new CrayonDrawing(paints);
        walrus.AddHead(head);
        Place(page, 1, 1, 0, 4.6f).Take(head.Draw(-1, -0.5, course.Bar(1.5)));
        var dashes = new CrayonDrawing(paints);
        Walrus.AddMissingTusk(dashes, dashes.Joint(0, 0));
        double[] knocks = [course.Bar(3.5), course.Bar(5)];
        Place(page, 2, 1, 2.7f, 2.4f, 13).Part("Knocks", default).Answers(PlayedNote.At(knocks), knock => (knock.turn, knock.release) = (new(0, 0, 14), 0.6f))
            .Take(dashes.Draw(knocks[0], knocks[0] + 0.1, knocks[0] + 0.2));
    }

    // Very close: the walrus tries a cucumber and then a banana.
    private void TryFood(SceneObject page)
    {
        const float size = 1.4f;
        Wash(page, paints.Yellow);
        Wash(page, paints.Blue, course.Bar(8), course.Bar(8) + beat, coat: 1);
        foreach (var (i, bar) in new[] { 6, 8.25 }.Index())
        {
            var thing = new CrayonDrawing(paints, 1.35f);
            if (i == 0) thing.AddCucumber(paints, thing.Joint(0, 0));
            else thing.AddBanana(paints, thing.Joint(0, 0));
            var time = course.Bar(bar);
            Place(page, 0, 1.35f, 3, 3).Part("Falls", default).Leaves(time + (i == 0 ? 5.6 : 8) * beat, new(1, -14, 0), 0.5f)
                .Part("Comes", default).Comes(time - 0.2, new(3, -12, 0), 0.25f, Ease.OutBack).Take(thing.Draw());
        }

        var drawing = new CrayonDrawing(paints, size);
        walrus.AddHead(drawing);
        Place(page, 1, size, 0.5f, 6.2f, -11).Take(drawing.Draw());
    }

    // From the side: the walrus tries a water tap. The water rises to its eyes.
    private void TryTheTap(SceneObject page)
    {
        const float size = 0.74f, left = -0.5f, up = 2.9f, tapSize = 0.6f;
        var opens = course.Bar(11.5);
        Wash(page, paints.Snout);
        var drawing = new CrayonDrawing(paints, size);
        walrus.AddSide(drawing);
        Place(page, 1, size, 4, 5.2f).Take(drawing.Draw());
        var tap = new CrayonDrawing(paints, tapSize);
        tap.AddTap(paints, tap.Joint(0, 0)).Part.Swells(opens - 0.2, 0.15f, 6, new(-1, 1, 1));
        Place(page, 2, tapSize, left, up).Take(tap.Draw());
        var jet = new CrayonDrawing(paints);
        jet.Plate(jet.Joint(0, 0), paints.Blue, (-0.6f, 0), (0.6f, 0), (0.7f, -16), (-0.7f, -16));
        Place(page, 0, 1, left + tapSize * TuskSubstitutes.Spout.X, up + tapSize * TuskSubstitutes.Spout.Y).Part("Jet", default).Flows(opens, 0.2f, isUpwards: true)
            .Take(jet.Draw());

        var water = new CrayonDrawing(paints);
        water.Blob(water.Joint(0, 0), paints.Blue, [.. Enumerable.Range(-10, 21).Select(static i => (2f * i, i % 2 * 0.5f * Math.Sign(i))), (22, -26), (-22, -26)]);
        double[] high = [course.Bar(11.75), course.Bar(12.25), course.Bar(12.75)], higher = [course.Bar(13.5), course.Bar(14), course.Bar(14.5)];
        var level = Place(page, 3, 1, 0, -12).Part("Rises", default).Steps(new(0, 3.4f, 0), high).Steps(new(0, 1.8f, 0), higher);
        level.Take(water.Draw());
        var duck = new CrayonDrawing(paints);
        duck.AddDuck(paints, duck.Joint(0, 0));
        level.Part("Duck", new(-3.5f, 0.5f, 0.9f)).Sized(0.8f).Comes(higher[2], new(-18, 0, 0), 0.45f, Ease.OutCubic).Part("Bobs", default).Sways(0, beat, -1, new(0, 0, 7))
            .Take(duck.Draw());
    }

    // The walrus chews gum. The bubble grows until it bursts, and sticks to the face.
    private void TryTheGum(SceneObject page)
    {
        const float size = 0.75f;
        var bursts = course.Bar(20);
        Wash(page, paints.Blue);
        (double Time, float Width, float Height)[] breaths = [(course.Bar(16) - 0.2, 2, 5), (course.Bar(16.5), 6, 6.6f), (course.Bar(17.5), 8.6f, 10), (course.Bar(18.5), 12, 13.6f)];
        foreach (var (i, (time, width, height)) in breaths.Index())
        {
            var bubble = new CrayonDrawing(paints);
            bubble.AddBubble(paints, bubble.Joint(0, 0), width, height);
            var part = Place(page, 2, 1, 1.9f * size, 6 - 2.6f * size).Shown(time, i + 1 < breaths.Length ? breaths[i + 1].Time : bursts).Part("Swells", default);
            if (i > 0) part.Stretches(time, new(0.6f, 0.8f, 1), 0.25f, Ease.OutBack);
            part.Take(bubble.Draw());
        }

        var figure = page.Part("Figure", new(0, 6, 0)).Scales(new(1.3f, 1.3f, 1), bursts).Steps(new(-0.9f, -0.6f, 0), bursts);
        var drawing = new CrayonDrawing(paints, size);
        Walrus.AddLongBody(drawing, paints.Skin);
        walrus.AddHead(drawing, isAmazed: true);
        Place(figure, 1, size).Take(drawing.Draw());
        var rest = new CrayonDrawing(paints, size);
        rest.AddStickyGum(paints, rest.Joint(0, 0));
        Place(figure, 2, size).Shown(bursts).Take(rest.Draw());
    }

    // The walrus plays a trumpet in its gap. The noise blows the others aside.
    private void TryTheTrumpet(SceneObject page)
    {
        const float size = 0.44f, apart = 4.5f, heroSize = 0.55f, trumpetSize = 0.68f, below = -16;
        var toot = course.Bar(23.5);
        Wash(page, paints.Snout);
        foreach (var (row, y) in new[] { 8f, 4 }.Index())
            for (var i = -4; i <= 4 - (row == 0 ? 1 : 0); i++)
            {
                if (row == 1 && i == 0) continue;
                var drawing = new CrayonDrawing(paints, size);
                walrus.AddOther(drawing);
                var x = apart * (row == 0 ? i + 0.5f : i);
                var foot = page.Part("Foot", new(x, below, 0)).Ticks(toot, 0.25f, 1, new(0, 0, -38 * Math.Sign(x)));
                Place(foot, row, size, 0, y - below).Take(drawing.Draw());
            }

        var figure = page.Part("Hero", new(-2.1f, 3.1f, 0));
        var hero = new CrayonDrawing(paints, heroSize);
        walrus.AddBroadBody(hero);
        walrus.AddHead(hero);
        Place(figure, 2, heroSize).Take(hero.Draw());
        var trumpet = new CrayonDrawing(paints, trumpetSize);
        trumpet.AddTrumpet(paints, trumpet.Joint(0, 0));
        Place(figure, 3, trumpetSize, 1.9f * heroSize, -3 * heroSize, 20).Part("Toots", default).Swells(toot, 0.15f, 3, new(1.1f, 1.4f, 1)).Take(trumpet.Draw());
    }

    // From the side: a rocket in the gap takes off with the walrus.
    private void TryTheRocket(SceneObject page)
    {
        var starts = course.Bar(27);
        Wash(page, paints.Yellow);
        Wash(page, paints.Blue, starts, starts + 0.4, coat: 1);
        AddFlight(page.Part("Near", default).Leaves(starts, new(20, 8, 0), 0.3f), 0.75f, new(-3.8f, 5.2f), 8, 3);
        AddFlight(page.Part("Far", default).Comes(starts + 0.3, new(-14, -10, 0), 0.5f, Ease.OutCubic).Floats(starts + 0.9, 6, 1, new(2, 1.5f, 0)), 0.45f,
            new(-0.2f, 6.4f), 30, 54);
    }

    // Adds the walrus with the rocket. Both point to the right.
    private void AddFlight(SceneObject part, float size, Vector2 place, float lift, float fire)
    {
        var figure = Place(part, 0, -size, place.X, place.Y, lift / 2);
        var drawing = new CrayonDrawing(paints, size);
        walrus.AddSide(drawing);
        figure.Take(drawing.Draw());
        var rocket = new CrayonDrawing(paints, size);
        var joint = rocket.Joint(0, 0);
        rocket.AddFire(paints, joint, fire);
        rocket.AddRocket(paints, joint);
        figure.Part("Rocket", new(Walrus.SideGap.X - 1, Walrus.SideGap.Y - 1.6f, -1), new(0, 0, -lift)).Take(rocket.Draw());
    }

    // The walrus falls from the sky, and its gap lands on the end of the line. The line becomes its second tusk.
    private void FallOntoTheLine(SceneObject page)
    {
        // The last picture lies in front of the path.
        const float near = 8;
        var end = course.Song.End;
        Wash(page, paints.Snout);
        AddFall(page);
        var wind = new CrayonDrawing(paints, 2);
        foreach (var (x, y) in new[] { (-4.7f, 4.6f), (-2.6f, 8.2f), (2.9f, 8.4f), (4.8f, 5), (8, 7), (-8.4f, 6.6f), (12.6f, 4), (-13, 3.4f) })
            wind.Line(wind.Joint(0, 0), (x, y), (x, y + 2), (x, y + 4));
        page.Part("Wind", new(0, 0, -0.1f)).Shown(0, course.Bar(31.5)).Take(wind.Draw());
        var last = course.AddPage(end, end + 60, paints.Paper, near);
        Wash(last, paints.Snout);
        Wash(last, paints.Yellow, end + 0.1, end + 0.6, coat: 1);
        AddFall(last.Part("Last", default).Floats(end + 0.1, 0.5f, 1, new(2.3f, 4.4f, 0)), end + 0.4);
        last.Within(end, end + 60);
    }

    private void AddFall(SceneObject page, double laughs = 0)
    {
        var (nears, lands) = (course.Bar(31.5), course.Song.End - beat);
        // At this place, the gap reaches the end of the line.
        var figure = page.Part("Falls", new(-2.3f, -0.4f, 0)).Rises(lands, new(2.3f, 5, 0), beat, Ease.InQuad).Part("Grows", default)
            .Stretches(lands, new(0.75f, 0.75f, 1), beat, Ease.InQuad)
            .Part("Nears", default).Rises(nears, new(0, 3, 0), 0.3f).Part("Becomes larger", default).Stretches(nears, new(0.55f, 0.55f, 1), 0.3f, Ease.OutBack);
        var body = new CrayonDrawing(paints);
        walrus.AddBody(body, lands);
        Place(figure, 0).Take(body.Draw());
        var head = new CrayonDrawing(paints);
        walrus.AddHead(head, laughs, isAmazed: laughs <= 0);
        Place(figure, 1).Take(head.Draw());
    }
}
