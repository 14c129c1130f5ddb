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
        AddGround(drawing, paint);
        page.Part("Coat", new(0, 0, -0.06f * coat)).Take(drawing.Draw(from, from, to));
    }

    // Adds the coloured ground of a page.
    private void Wash(SceneObject page, Material paint) => Draw(page, 1, ground => AddGround(ground, paint));

    private static void AddGround(CrayonDrawing drawing, Material paint) => drawing.Wash(drawing.Joint(0, 0), paint, -18.4f, 18.4f, -10.6f, 10.6f);

    // Adds a complete drawing to a place that shows it at a size.
    private void Draw(SceneObject place, float size, Action<CrayonDrawing> add)
    {
        var drawing = new CrayonDrawing(paints, size);
        add(drawing);
        place.Take(drawing.Draw());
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
        Wash(page, paints.Yellow, course.Bar(3.5), course.Bar(4.5));
        var body = new CrayonDrawing(paints);
        walrus.AddBroadBody(body);
        Place(page, 0, 1, 0, 4.6f).Take(body.Draw(-1, course.Bar(1.5), course.Bar(2.25)));
        var head = new CrayonDrawing(paints);
        walrus.AddHead(head);
        Place(page, 1, 1, 0, 4.6f).Take(head.Draw(-1, -0.5, course.Bar(1.5)));
        var dashes = new CrayonDrawing(paints);
        Walrus.AddMissingTusk(dashes, dashes.Joint(0, 0));
        double[] knocks = [course.Bar(3.5), course.Bar(5)];
        Place(page, 2, 1.15f, 2.7f, 2.5f, 13).Part("Knocks", default)
            .Answers(PlayedNote.At(knocks), knock => (knock.turn, knock.release) = (new(0, 0, 14), 0.6f))
            .Take(dashes.Draw(knocks[0], knocks[0] + 0.1, knocks[0] + 0.2));
    }

    // Very close: the walrus tries a cucumber and then a banana.
    private void TryFood(SceneObject page)
    {
        const float size = 1.4f, foodSize = 1.35f;
        var (falls, changes) = (course.Bar(7) + 2.6 * beat, course.Bar(8));
        Wash(page, paints.Yellow);
        Wash(page, paints.Blue, changes, changes + beat, coat: 1);
        Draw(Place(page, 0, foodSize, 3, 3).Part("Cucumber", default).Leaves(falls, new(1, -14, 0), 0.5f), foodSize, food => food.AddCucumber(paints));
        Draw(Place(page, 0, foodSize, 3, 3).Part("Banana", default).Comes(changes + 0.5 * beat, new(3, -12, 0), 0.25f), foodSize,
            food => food.AddBanana(paints));
        Draw(Place(page, 1, size, 0.5f, 6.2f, -11).Steps(new(0.4f, -0.2f, 0), changes).Part("Tilts", default).Ticks(changes, 0.25f, 1, new(0, 0, -7)), size,
            head => walrus.AddHead(head));
    }

    // From the side: the walrus tries a water tap. The water rises, and the walrus sinks, until only its eyes look out.
    private void TryTheTap(SceneObject page)
    {
        const float size = 0.74f, tapSize = 0.6f, left = -0.5f, up = 2.9f;
        var opens = course.Bar(11.5);
        double[] rises = [course.Bar(11.75), course.Bar(12.25), course.Bar(12.75)], sinks = [course.Bar(13.5), course.Bar(14), course.Bar(14.5)];
        Wash(page, paints.Snout);
        var figure = page.Part("Sinks", default).Steps(new(0, -0.8f, 0), sinks);
        Draw(Place(figure, 1, size, 4.2f, 5.2f), size, walrus.AddSide);
        Draw(Place(figure.Part("Tap", default).Leaves(sinks[2], new(0, -3, 0), 0.2f), 2, tapSize, left, up), tapSize, tap => tap.AddTap(paints, opens));
        var spout = tapSize * TuskSubstitutes.Spout;
        Draw(Place(figure, 0, 1, left + spout.X, up + spout.Y).Part("Jet", default).Flows(opens, 0.2f, isUpwards: true), 1,
            jet => jet.Plate(jet.Joint(0, 0), paints.Blue, (-0.6f, 0), (0.6f, 0), (0.7f, -16), (-0.7f, -16)));

        var water = Place(page, 3, 1, 0, -12).Part("Rises", default).Steps(new(0, 3.4f, 0), rises).Steps(new(0, 1, 0), sinks);
        Draw(water, 1, waves => waves.Blob(waves.Joint(0, 0), paints.Blue,
            [.. Enumerable.Range(-10, 21).Select(static i => (2f * i, i % 2 * 0.5f * Math.Sign(i))), (22, -26), (-22, -26)]));
        Draw(water.Part("Duck", new(-3.5f, 0.6f, 0.9f)).Sized(1.1f).Comes(sinks[2], new(-18, 0, 0), 0.45f, Ease.OutCubic).Part("Bobs", default)
            .Sways(0, beat, -1, new(0, 0, 7)), 1, duck => duck.AddDuck(paints));
    }

    // The walrus chews gum. The bubble grows until it bursts, and sticks to the face.
    private void TryTheGum(SceneObject page)
    {
        const float size = 0.75f;
        var bursts = course.Bar(20);
        Wash(page, paints.Blue);
        (double Time, float Width, float Height)[] bubbles =
            [(0, 2, 5), (course.Bar(16.5), 6, 6.6f), (course.Bar(17.5), 8.6f, 10), (course.Bar(18.5), 12, 13.6f)];
        foreach (var (i, (time, width, height)) in bubbles.Index())
            Draw(Place(page, 2, 1, 1.9f * size, 6 - 2.6f * size).Shown(time, i + 1 < bubbles.Length ? bubbles[i + 1].Time : bursts).Part("Swells", default)
                .Stretches(time, new(0.6f, 0.8f, 1), 0.25f, Ease.OutBack), 1, bubble => bubble.AddBubble(paints, width, height));

        var figure = page.Part("Figure", new(0, 6, 0)).Scales(new(1.3f, 1.3f, 1), bursts).Steps(new(-0.9f, -0.6f, 0), bursts);
        Draw(Place(figure, 1, size), size, drawing =>
        {
            Walrus.AddLongBody(drawing, paints.Skin);
            walrus.AddHead(drawing, isAmazed: true);
        });
        Draw(Place(figure, 2, size).Shown(bursts), size, gum => gum.AddStickyGum(paints));
    }

    // The walrus plays a trumpet in its gap. The noise blows the others aside.
    private void TryTheTrumpet(SceneObject page)
    {
        const float size = 0.55f, trumpetSize = 0.68f;
        var toot = course.Bar(23.5);
        Wash(page, paints.Snout);
        for (var i = -4; i < 4; i++) AddOther(page, 0, i + 0.5f, 8, toot);
        foreach (var i in new[] { -4, -3, -2, -1, 1, 2, 3, 4 }) AddOther(page, 1, i, 4, toot);
        var figure = page.Part("Figure", new(-2.1f, 3.1f, 0));
        Draw(Place(figure, 2, size), size, drawing =>
        {
            walrus.AddBroadBody(drawing);
            walrus.AddHead(drawing);
        });
        Draw(Place(figure, 3, trumpetSize, 1.9f * size, -3 * size, 20).Part("Toots", default).Swells(toot, 0.25f, 1, new(1.3f, 1.3f, 1), Ease.OutBack)
            .Ticks(toot, 0.25f, 1, new(0, 0, 14)), trumpetSize, trumpet => trumpet.AddTrumpet(paints));
    }

    // Adds a walrus that tips over to the nearer side of the page at a time.
    private void AddOther(SceneObject page, int near, float column, float y, double tips)
    {
        const float size = 0.44f, apart = 4.5f, below = -16;
        var foot = page.Part("Foot", new(apart * column, below, 0)).Ticks(tips, 0.25f, 1, new(0, 0, -38 * MathF.Sign(column)));
        Draw(Place(foot, near, size, 0, y - below), size, walrus.AddOther);
    }

    // From the side: a rocket in the gap takes off with the walrus.
    private void TryTheRocket(SceneObject page)
    {
        var starts = course.Bar(27);
        Wash(page, paints.Yellow);
        Wash(page, paints.Blue, starts, starts + 0.4, coat: 1);
        AddFlight(page.Part("Near", default).Leaves(starts, new(20, 8, 0), 0.3f), 0.75f, new(-3.8f, 5.2f), 8, 6);
        var far = page.Part("Far", default).Comes(starts + 0.3, new(-14, -10, 0), 0.5f, Ease.OutCubic).Floats(starts + 0.9, 6, 1, new(2, 1.5f, 0));
        AddFlight(far, 0.45f, new(-0.2f, 6.4f), 30, 54);
    }

    // Adds the walrus with the rocket. Both point to the right.
    private void AddFlight(SceneObject part, float size, Vector2 place, float lift, float fire)
    {
        var figure = Place(part, 1, -size, place.X, place.Y, lift / 2);
        Draw(figure, size, walrus.AddSide);
        Draw(figure.Part("Rocket", new(Walrus.SideGap + new Vector2(-1, -1.4f), 0.8f), new(0, 0, -lift)), size, drawing =>
        {
            drawing.AddFire(paints, fire);
            drawing.AddRocket(paints);
        });
    }

    // The walrus falls from the sky, and its gap lands on the end of the line. The line becomes its second tusk.
    private void FallOntoTheLine(SceneObject page)
    {
        // The last picture lies in front of the path.
        const float near = 8, rocketSize = 0.7f;
        var end = course.Song.End;
        Wash(page, paints.Snout);
        AddFall(page);
        // The rocket has no fire left, and falls first.
        Draw(Place(page.Part("Empty rocket", default).Leaves(course.Bar(31), new(0, -16, 0), 0.4f), 0, rocketSize, -3.5f, 0.4f, 76), rocketSize,
            rocket => rocket.AddRocket(paints));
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
        var figure = page.Part("Falls", new(-2.3f, -0.4f, 0)).Rises(lands, new(2.3f, 5, 0), beat, Ease.InQuad)
            .Part("Grows", default).Stretches(lands, new(0.75f, 0.75f, 1), beat, Ease.InQuad)
            .Part("Nears", default).Rises(nears, new(0, 3, 0), 0.3f)
            .Part("Becomes larger", default).Stretches(nears, new(0.55f, 0.55f, 1), 0.3f, Ease.OutBack)
            .Part("Leans", default).Unfolds(nears, new(0, 0, -13), 0.3f);
        Draw(Place(figure, 0), 1, body => walrus.AddBody(body, lands));
        Draw(Place(figure, 1), 1, head => walrus.AddHead(head, laughs, isAmazed: laughs <= 0));
    }
}
