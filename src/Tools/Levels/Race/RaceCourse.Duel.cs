/*
 * Builds seven pages of the duel between bug and bull, one per method, in the order of their bars
 * from 21 to 48. The methods do not call each other: each one hangs shapes and nested parts on the
 * `page` it is given. Nothing is updated here while the song plays, because every motion gets its
 * start and length from `course` when the page is built. Within a part, a higher layer covers a
 * lower one, and a smaller z brings a part to the front.
 */
using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// The pages on which the bug hides and the bull overtakes.
internal sealed partial class RaceCourse
{
    // The bug hangs from a road above the page, and its eyes dangle beside the path. Then the horns of the bull break through the road.
    private void HangFromTheRoad(SceneObject page)
    {
        page.Draw(3, paints.Dusk, Outlines.Box(-40, 40, 8.2f, 24));
        for (var x = -20; x < 20; x += 4) page.Draw(4, paints.Light, Outlines.Box(x - 1.2f, x + 1.2f, 9, 9.3f));
        var (from, breaks) = (course.Bar(21), course.Bar(23));
        // The sway turns the part around the scaled bug, so the bug swings about the point at y
        // 7.2, just below the edge of the road.
        page.Part("Bug", new(0, 7.2f, -0.2f)).Sways(from, 2 * course.Beat, 8, new(0, 0, 3)).Sized(0.36f, default, 180)
            .AddBug(paints.Bug, 14, new(0, -1), 11, (course.Bar(22), 1.8f), (breaks, 0.4f));
        // The horns drop from y 26.6 to 9.6 in half a beat. They are on layer 0, so the road on
        // layer 3 covers them down to its edge at y 8.2, and they seem to come out of it. The two
        // steps cancel out: up to 12.2 at bar 23.5, and back to 9.6 at bar 24.
        foreach (var x in new[] { -18.5f, -11.5f, -4.3f, 4.3f, 11.5f, 18.5f })
            page.Part("Horn", new(x, 9.6f, 0)).Rises(breaks, new(0, 17, 0), course.Beat / 2).Steps(new(0, 2.6f, 0), course.Bar(23.5)).Steps(new(0, -2.6f, 0), course.Bar(24))
                .Part("Turned", default, new(0, 0, 180)).Draw(0, paints.Light, Horn(x < 0 ? 1 : -1, 16));
    }

    // The path comes out of an exhaust pipe of the bull. So does the bug.
    private void HideInTheExhaust(SceneObject page)
    {
        // The index of each oval is its layer, so the radii have to shrink: a dark edge, a light
        // rim, and the dark hole on top.
        foreach (var x in new[] { 0, -12.4f, 12.4f })
            foreach (var (layer, (radius, paint)) in new[] { (4.5f, paints.Dark), (4.2f, paints.Light), (3.5f, paints.Dark) }.Index())
                page.Draw(layer, paint, Outlines.Oval(x, 6.2f, 2 * radius, 2 * radius));
        // Each bar adds smoke.
        foreach (var (i, (x, y, radius)) in new[] { (-3.4f, 0.6f, 1.7f), (3.6f, -0.4f, 2), (-4.2f, -3.2f, 2.6f), (3.8f, -4.6f, 3), (-2.6f, -7.8f, 3.6f), (4.4f, -9.4f, 3.4f),
            (-10.4f, -1, 2.6f), (10.8f, -2, 3), (-12.6f, -6.6f, 4.4f), (13, -8, 4.6f) }.Index())
            page.Part("Smoke", new(x, y, 0)).Grows(course.Bar(24.8 + 0.4 * (i % 6)), course.Beat).Part("Billows", default).Beats(course.Bar(25), course.Beat, 16, new(1.08f, 1.08f, 1))
                .Draw(0, paints.Rose, Outlines.Circle(default, radius));
        var bug = page.Part("Bug", new(0, 5.2f, -0.3f));
        // Each turn scales the result of the turn before, so the factors multiply: after bar 28
        // the bug is 1.3 * 1.3 * 1.3, or about 2.2 times, as large.
        foreach (var bar in new[] { 26, 27, 28 }) bug = bug.Scales(new(1.3f, 1.3f, 1), course.Bar(bar));
        bug.Sized(0.115f).AddBug(paints.Bug, 4, new(0, -1), 12, (course.Bar(27), 1.5f));
    }

    // Both cars draw a wide track. The tracks cross.
    private void DrawTracks(SceneObject page)
    {
        foreach (var (i, side) in sides.Index())
        {
            // The motion takes two beats and starts one beat early, so its middle falls on bar 29
            // for the bug and on bar 31 for the bull.
            var time = course.Bar(29 + 2 * i) - course.Beat;
            var track = page.Part("Track", new(0, -12, -0.2f * i)).Flows(time, Bar / 2, isUpwards: true, Ease.OutCubic);
            // The curve comes in on one side and ends on the other, which makes the tracks cross.
            // The third number of each point is the width of the stroke. The second track is 0.2
            // nearer, so it covers the first one at the crossing.
            track.Draw(0, i == 0 ? paints.Bug.Body : paints.Bull.Body, Ink.Stroke(Outlines.Curve(new(30 * side, 8, 3.6f), new(14 * side, 3, 3.6f), new(6.6f * side, 5, 3.6f),
                new(4.2f * side, 11, 3.6f), new(1.6f * side, 15.4f, 3.6f), new(-2.4f * side, 17.4f, 3.6f), new(-3.8f * side, 20, 3.6f))));
            // The car has the same start, length and easing as the flow of its track. Change them
            // together, or the car runs away from the end of its track. It stops at y 7, over the
            // end of the curve at -12 + 20 = 8.
            var car = page.Part("Car", new(-3.6f * side, 7, -0.5f), new(0, 0, 14 * side)).Rises(time, new(0, -20, 0), Bar / 2, Ease.OutCubic);
            if (i == 0) car.Sized(0.13f).AddBugTop(paints.Bug, 4, new(0, 1));
            else car.Sized(0.13f).AddBullTop(paints.Bull);
        }
    }

    // The bull looks for the bug between street lamps. Two of the lamps are the eyes of the bug.
    private void PoseAsLamps(SceneObject page)
    {
        var (from, opens) = (course.Bar(33), course.Bar(35));
        foreach (var x in new[] { -15.4f, -9.7f, -4, 4, 9.7f, 15.4f })
        {
            // The cone of light starts at y 6, which is the height of the lamp's head: -10.4 +
            // 16.4.
            page.Draw(0, paints.Dusk, new(x - 0.6f, 6), new(x + 0.6f, 6), new(x + 2.6f, -24), new(x - 2.6f, -24));
            var lamp = page.Part("Lamp", new(x, -10.4f, -0.2f));
            // The lamps at -4 and 4 are the eyes. A light lid on layer 4 hides the look of each
            // eye until bar 35, when it vanishes at once.
            if (MathF.Abs(x) < 5) lamp.AddSpringEye(paints.Bug, 0, 16.4f, 1.35f, new(-0.4f * MathF.Sign(x), -0.9f))
                .Part("Lid", default).Leaves(opens, default, 0.01f).Draw(4, paints.Light, Outlines.Circle(default, 1.2f));
            else
            {
                // A real lamp copies the height of the eyes and the color of the bug, and its
                // light is nearly as large as their lids. Keep these numbers close, or the eyes
                // stand out too early.
                lamp.Draw(0, paints.Dark, Outlines.Box(-0.2f, 0.2f, 0, 16));
                lamp.Draw(1, paints.Bug.Body, Outlines.Circle(new(0, 16.4f), 1.54f));
                lamp.Draw(2, paints.Light, Outlines.Circle(new(0, 16.4f), 1.16f));
            }
        }

        // The bull floats between x -0.7 and 0.7, so its search stays centred between the two
        // eyes.
        page.Part("Bull", new(-0.7f, 4.4f, -0.1f)).Floats(from, 2 * course.Beat, 8, new(1.4f, 0, 0)).Sized(0.135f).AddBull(paints.Bull);
    }

    // The path runs between a wheel of the bug and a wheel of the bull, which turn against each other. Every two bars, the other wheel is ahead.
    private void DriveWheelToWheel(SceneObject page)
    {
        const float radius = 6.8f, aside = 5.5f, ahead = 4.2f;
        const int treads = 26;
        foreach (var side in sides)
        {
            // The wheel of the bug starts ahead at y 4.2 and ends at -4.2, and the wheel of the
            // bull does the opposite. They are level at bar 39, in the middle of the move.
            var place = page.Part("Wheel", new(aside * side, -ahead * side, 0)).Floats(course.Bar(39) - course.Beat, 2 * course.Beat, 1, new(0, 2 * ahead * side, 0), Ease.InOutCubic);
            // The turning part is inside the moving one, so the wheel turns about its own hub
            // wherever it is. The sign of `side` makes the two wheels turn against each other.
            var wheel = place.Part("Turns", default).Ticks(course.Bar(37), course.Beat, 16, new(0, 0, 24 * side));
            var (paint, tread) = side < 0 ? (paints.Bug.Body, paints.Amber) : (paints.Bull.Body, paints.Rose);
            wheel.Draw(0, paint, Outlines.Oval(0, 0, 2 * radius, 2 * radius));
            for (var i = 0; i < treads; i++) wheel.Part("Tread", default, new(0, 0, 360f * i / treads)).Draw(1, tread, new(-0.3f, 5), new(0.4f, 5), new(0.1f, radius), new(-0.7f, radius));
            wheel.Draw(2, tread, Outlines.Circle(default, 4));
            wheel.Draw(3, paints.Light, Outlines.Circle(default, 3.6f));
            for (var i = 0; i < 5; i++) wheel.Part("Spoke", default, new(0, 0, 72 * i)).Draw(4, paint, new(-0.5f, 0), new(0.5f, 0), new(1, 3.3f), new(-1, 3.3f));
            wheel.Draw(5, paints.Dark, Outlines.Circle(default, 1));
        }
    }

    // The bull drives over the bug, seen from below. The bug is flat then, and its eyes spring up again.
    private void FlattenTheBug(SceneObject page)
    {
        // The flat bug appears at bar 42, while the bull stands over it. The bull must have
        // arrived by then, and must not drive on before.
        var flat = Shown(page, course.Bar(42), course.Phrase(7));
        foreach (var x in sides)
            foreach (var y in new[] { -4.6f, 2.6f }) flat.Sized(1, new(4.6f * x, y, 0.02f), -8 * x).Draw(0, paints.Dark, Outlines.Box(-0.8f, 0.8f, -1.6f, 1.6f));
        // The outline is an ellipse whose radius swings by 5 percent, nine times around, which
        // gives the squashed body a wavy edge.
        flat.Fill(0, paints.Bug, [.. Enumerable.Range(0, 90).Select(static i => MathF.Tau * i / 90)
            .Select(static angle => (1 + 0.05f * MathF.Cos(9 * angle)) * new Vector2(4.4f * MathF.Cos(angle), 8.6f * MathF.Sin(angle)))]);
        foreach (var side in sides)
        {
            for (var y = -5; y < 5; y++)
                flat.Draw(2, paints.Amber, new(1.7f * side, y), new(3.6f * side, y + 0.6f), new(3.6f * side, y + 1.1f), new(1.7f * side, y + 0.5f));
            // The eyes spring up at bar 43.5, after the bull has driven off.
            flat.Part("Front", new(3.2f * side, 5.4f, -0.2f)).AddSpringEye(paints.Bug, -6 * side, 0.5f, 1.3f, new(0, 1), (course.Bar(43.5), 5));
        }

        // Coming and driving on are separate parts, so the second move starts from where the first
        // one ended.
        var bull = page.Part("Bull", new(0, 0, -0.8f)).Rises(course.Bar(41) - course.Beat, new(0, -22, 0), 2 * course.Beat, Ease.OutCubic)
            .Part("Drives on", default).Floats(course.Bar(42.5), 2 * course.Beat, 1, new(0, 26, 0), Ease.InCubic);
        // The part is only moved sideways. The place along the bull is in the range of the tyre,
        // so -5.6 gives -8 to -3.2, around the axle drawn below.
        foreach (var x in sides)
            foreach (var y in new[] { -5.6f, 4.4f }) AddTyre(bull.Part("Tyre", new(4.3f * x, 0, 0.1f)), 2.2f, y - 2.4f, y + 2.4f);
        foreach (var y in new[] { -5.6f, 4.4f }) bull.Draw(0, paints.Dark, Outlines.Box(-4, 4, y - 0.5f, y + 0.5f));
        bull.Fill(1, paints.Bull, [new(-2.6f, 8), new(2.6f, 8), new(3, 7), new(2.7f, 1), new(3, -8), new(-3, -8), new(-2.7f, 1), new(-3, 7)]);
        // Only the right half of the head and its horn is listed, from the middle line out and
        // back. `Twofold` adds the other half.
        bull.Fill(3, paints.Bull, [.. Outlines.Twofold([.. Ink.Round(new(0, 6.6f, 0), new(2.4f, 6.7f, 0), new(4, 7.4f, 0), new(4.8f, 8.9f, 0), new(5, 10.4f, 0)),
            .. Ink.Round(new(4, 9.2f, 0), new(2.6f, 8.4f, 0), new(0, 8.2f, 0))]).Select(static place => new Vector2(place.X, place.Y))]);
        bull.Draw(5, paints.Rose, Outlines.Box(-0.8f, 0.8f, -8, 6.2f));
    }

    // The bull stops right before the finish. The bug is far behind, but one of its eyes crosses the line first.
    private void WinByAnEye(SceneObject page)
    {
        const float field = 1.4f;
        // The columns run from x -21 to 21. The test compares with 0 because the remainder of a
        // negative odd number is -1 and not 1.
        for (var column = -15; column < 15; column++)
            for (var row = 0; row < 2; row++)
                if ((column + row) % 2 == 0) page.Draw(1, paints.Dark, Outlines.Box(field * column, field * (column + 1), 3 + field * row, 3 + field * (row + 1)));
        page.Part("Bull", new(5.2f, 0.4f, -0.3f)).Rises(course.Bar(46), new(0, -20, 0), 2 * course.Beat, Ease.OutCubic).Sized(0.26f).AddBullTop(paints.Bull);
        var wins = course.Bar(48);
        // The bug arrives a bar before the bull but stops much lower, at y -5. The change of its
        // eyes and the swelling share `wins`, so they have to start together.
        page.Part("Bug", new(-3.9f, -5, -0.3f)).Rises(course.Bar(45) - course.Beat, new(0, -10, 0), 2 * course.Beat, Ease.OutCubic).Sized(0.18f)
            .AddBugTop(paints.Bug, 4, new(0, 1), (wins, 15.5f)).Swells(wins, course.Beat, 1, new(2, 2, 1), Ease.OutBack);
    }
}
