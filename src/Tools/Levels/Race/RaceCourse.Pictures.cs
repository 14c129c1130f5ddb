using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// The pictures. Each one shows a marking that the racing car has to obey.
internal sealed partial class RaceCourse
{
    // The radius of the roundabouts.
    private const float Lane = 4.4f;

    // The pictures: the bar in which each one begins, its colours, what it shows, and the angles and the distance of the camera.
    private IReadOnlyList<(double Bar, ColorSet Look, Action<SceneObject> Draw, Vector3 View, float Distance)> Scenes =>
    [
        (1, paints.Morning, WaitBehindTheCart, new(Above, 0, 0), AboveDistance),
        (5, paints.Dusk, TurnWithTheArrow, new(Above, 0, 0), AboveDistance),
        (9, paints.Meadow, LetTheSnailsCross, new(-24, 0, 0), 2),
        (13, paints.Sand, StopAtTheLine, new(-24, 0, 0), 2),
        (17, paints.Evening, SitInTheBox, new(Above, 0, 0), AboveDistance),
        (21, paints.Noon, LookOverTheBonnet, new(18, 0, 0), 1.3f),
        (25, paints.Meadow, DriveAnEight, new(Above, 0, 0), AboveDistance),
        (29, paints.Night, SleepOnTheRoad, new(Above, 0, 0), AboveDistance),
        (33, paints.Dawn, FollowTheSign, new(-26, 0, 0), 2),
        (37, paints.Sand, LoseTheWheels, new(Above, 0, 0), AboveDistance),
        (41, paints.Dusk, QueueBehindTheCart, new(Above, 0, 0), AboveDistance),
        (45, paints.Morning, WaitForTheFinish, new(Above, 0, 0), AboveDistance),
    ];

    // The racing car is stuck behind the cart. Then it overtakes, but the snail sits on its nose.
    private void WaitBehindTheCart(SceneObject road)
    {
        const float size = 1.5f;
        AddAsphalt(road);
        foreach (var side in Pages.Sides) road.MarkLine(1, paints, new(11 * side, -14), new(11 * side, 40), 0.7f);
        foreach (var side in Pages.Sides) road.Part("Limit", new(4.4f + 2.9f * side, 7.6f, 0)).MarkDigit(1, paints, side < 0 ? 3 : 0, 3.4f, 8);
        var overtakes = course.Bar(3);
        var pack = AddPack(3, default, overtakes);
        pack.Part("Car", new(0, -12.2f, 0)).Sized(size).AddCarTop(paints);
        foreach (var side in Pages.Sides) pack.Part("Rival", new(10.6f * side, -13.5f, 0)).Sized(size).AddCarTop(paints, side < 0 ? paints.Blue : paints.Silver);
        AddSnailTop(pack.Part("Snail", new(4, -4.6f, -0.1f)).Floats(course.Bar(1), 2 * Bar, 1, new(0, 5, 0), Ease.Linear).Sized(1.05f));
        var car = road.Part("Overtakes", Seen(1, 3.6, -3.5f, -1.5f)).Comes(overtakes, new(0, -9, 0), 0.6f * Bar, Ease.Linear)
            .Floats(course.Bar(3.6), 1.4f * Bar, 1, new(0, 12.5f, 0), Ease.InSine);
        car.Sized(0.85f).AddCarTop(paints);
        AddSnailTop(car.Part("Snail", new(0, 5.8f, -0.7f)), trail: null);
    }

    // A huge arrow turns back, and the racing car has to follow it.
    private void TurnWithTheArrow(SceneObject road)
    {
        const float aside = 3.9f, end = 19;
        AddAsphalt(road);
        var middle = road.Part("Arrow", new(-2.2f, 0, 0));
        // The arrows at the sides are visible in wide windows.
        foreach (var x in new[] { -13.5f, 0, 13.5f })
        {
            var arrow = middle.Part("Arrow", new(x, 0, 0));
            arrow.MarkBand(1, paints, 2.1f, 1, [new(aside, -16), .. Arc(aside, 0, 180).Select(static place => place + new Vector2(0, end)), new(-aside, 10)]);
            arrow.Mark(1, paints, 1, new(-aside - 2.4f, 10), new(-aside, 4), new(-aside + 2.4f, 10));
        }

        var turns = course.Bar(7);
        middle.Part("Turns", new(0, end, 0)).Ticks(turns, Bar / 4, 1, new(0, 0, 179.9f), Ease.InOutSine)
            .Part("Drives", new(aside, 0, 0)).Floats(turns + Bar / 4, 1.75f * Bar, 1, new(0, 6, 0), Ease.OutSine)
            .Part("Comes", default).Rises(course.Bar(5), new(0, -24, 0), 2 * Bar, Ease.Linear).Sized(0.85f).AddCarTop(paints);
        AddRival(road, 5, (5.8, -3.6f, 5), (7.93, -3.2f, 7.2f), 1.3f);
    }

    // The racing car waits at a zebra crossing for a snail, and then for the young ones.
    private void LetTheSnailsCross(SceneObject page)
    {
        const float horizon = 1.9f;
        foreach (var x in Enumerable.Range(-7, 15))
            page.Mark(1, paints, 0.4f, new(1.5f * x - 0.4f, horizon), new(1.5f * x + 0.4f, horizon), new(5 * x + 1.3f, -11), new(5 * x - 1.3f, -11));
        var car = page.Part("Car", new(0, horizon, -0.4f)).Sized(1.16f);
        car.AddCarFront(paints).Floats(course.Bar(11), 0.2f, 1, new(0, -0.45f, 0));
        var row = page.Part("Snails", new(-3.6f, -0.3f, -1)).Floats(course.Bar(9), 4 * Bar, 1, new(10, 0, 0), Ease.Linear);
        AddSnail(row.Sized(0.95f), 2);
        for (var i = 0; i < 9; i++) AddSnail(row.Sized(0.4f, new(-3.5f - 2.1f * i, 0, 0)));
    }

    // The racing car brakes at a stop line so hard that it stands on its nose.
    private void StopAtTheLine(SceneObject page)
    {
        const float ground = -0.4f;
        var stops = course.Bar(15);
        page.Draw(0, paints.Patch, Outlines.Box(-40, 40, -12, ground));
        page.Mark(1, paints, 1, new(0.6f, ground), new(3, ground), new(7.8f, -11), new(2.6f, -11));
        // Trees pass by until the car stops.
        var trees = page.Part("Trees", new(-22, ground, 0)).Floats(course.Bar(13), 2 * Bar, 1, new(-26, 0, 0), Ease.Linear);
        for (var i = 0; i < 12; i++)
        {
            var height = 7.4f + 1.6f * (i % 3);
            trees.Draw(1, paints.Shadow, Outlines.Box(8.5f * i - 0.2f, 8.5f * i + 0.2f, 0, 4));
            trees.Draw(2, i % 2 == 0 ? paints.Leaves : paints.Shadow, Outlines.Oval(8.5f * i, 1.6f + height / 2, 4.6f, height));
        }

        // The snail sits on the bonnet. When the car stops, she flies over the line.
        var fast = page.Part("Races", new(0, 0, -0.5f)).Leaves(stops, default, 0.01f).Part("Comes", new(0.1f, ground, 0))
            .Rises(course.Bar(13), new(-16, 0, 0), Bar / 2, Ease.OutQuad);
        fast.Sized(0.8f).AddCarSide(paints);
        AddSnail(fast.Sized(0.85f, new(2, 1.85f, -0.6f), -6), 2);
        foreach (var (i, y) in new[] { 1.4f, 2.2f, 3, 3.8f }.Index()) fast.Draw(0, paints.Marking, Outlines.Box(-30, -6.4f - 1.2f * i, y, y + 0.14f));
        var stands = page.Part("Stands", new(-1.2f, ground, -0.5f)).Comes(stops, default, 0.01f).Part("Tips", default, new(0, 0, -84))
            .Unfolds(stops, new(0, 0, 84), 0.2f, Ease.OutBack)
            .Sways(stops + 0.25, course.Beat, 6, new(0, 0, 2.5f));
        stands.Part("Car", new(-4.5f, -0.8f, 0)).Sized(0.7f).AddCarSide(paints);
        var lands = page.Part("Lands", new(2.7f, ground, -1)).Comes(stops, new(-2, 2, 0), Bar / 4, Ease.Linear);
        AddSnail(lands.Sized(0.95f), 2);
        page.Part("Tracks", default).Comes(stops, default, 0.01f).Draw(2, paints.Black, Outlines.Box(-40, 0.6f, ground - 0.5f, ground - 0.1f));
    }

    // Solid lines must not be crossed. They close around the racing car, and there are more and more of them.
    private void SitInTheBox(SceneObject road)
    {
        const float width = 2.5f, height = 5.4f;
        AddAsphalt(road);
        var (stops, place, start) = (course.Bar(19), new Vector3(-2.3f, 18, 0), new Vector3(-1.6f, -8, 0));
        var car = road.Part("Car", place).Rises(course.Bar(17), start - place, 2 * Bar, Ease.InSine);
        car.Sized(0.7f).AddCarTop(paints);
        // The snail sits on the nose of the car. When it stops, she creeps on across the lines.
        var nose = new Vector3(0, 4.9f, -0.6f);
        AddSnailTop(car.Part("Leaves", default).Leaves(stops, default, 0.01f).Part("Snail", nose).Sized(0.8f), trail: null);
        var ahead = Seen(17, 21, -3.4f, 7) with { Z = -0.6f };
        AddSnailTop(road.Part("Snail", ahead).Comes(stops, place + nose - ahead, 2 * Bar, Ease.Linear).Sized(0.8f), trail: null);
        // The other cars are locked up, too. They are visible in wide windows.
        foreach (var side in Pages.Sides)
        {
            var other = place + new Vector3(14.4f * side, 0, 0);
            road.Part("Car", other).Rises(course.Bar(17), start - place, 2 * Bar, Ease.InSine).Sized(0.7f).AddCarTop(paints, side < 0 ? paints.Blue : paints.Silver);
            foreach (var x in Pages.Sides) road.MarkLine(1, paints, new(other.X + width * x, -14), new(other.X + width * x, other.Y + height), 0.6f, 1);
            road.MarkLine(1, paints, new(other.X - width - 0.3f, other.Y + height), new(other.X + width + 0.3f, other.Y + height), 0.6f, 1);
            road.Part("Closes", other).Comes(stops, default, 0.01f).MarkLine(1, paints, new(-width, -height), new(width, -height), 0.6f, 1);
        }

        foreach (var side in Pages.Sides) road.MarkLine(1, paints, new(place.X + width * side, -14), new(place.X + width * side, place.Y - height - 1), 0.6f, 1);
        for (var i = 0; i < 6; i++)
        {
            var (x, y) = (width + 1.5f * i, height + 1.5f * i);
            var box = road.Part("Box", place);
            if (i > 0) box = box.Comes(stops + (i - 1) * Bar / 4, default, 0.01f);
            box.MarkLine(1, paints, new(-x - 0.3f, y), new(x + 0.3f, y), 0.6f, 1);
            // The first box closes behind the car.
            var end = i == 0 ? box.Part("Closes", default).Comes(stops, default, 0.01f) : box;
            end.MarkLine(1, paints, new(-x - 0.3f, -y), new(x + 0.3f, -y), 0.6f, 1);
            foreach (var side in Pages.Sides) box.MarkLine(1, paints, new(x * side, -y), new(x * side, y), 0.6f, 1);
        }
    }

    // The driver's view over the long bonnet. The cart is in the way again, and the driver raises his fist.
    private void LookOverTheBonnet(SceneObject road)
    {
        AddAsphalt(road);
        for (var i = 0; i < 9; i++)
            foreach (var x in new[] { -13.5f, -4.5f, 4.5f, 13.5f }) road.MarkLine(1, paints, new(x, 5.4f * i - 9), new(x, 5.4f * i - 6), 0.5f, 1);
        foreach (var side in Pages.Sides)
            for (var i = 0; i < 6; i++) AddTreeTop(road.Part("Tree", new((19 + i % 2) * side, 8 * i - 6, 0.015f)), 3.2f);
        AddRival(road, 21, (22.87, 3.4f, 4), (23.93, 1.2f, 5), 1.1f);
        var seat = course.AddClearPage(Pages.Appears(course.Bar(21)), Pages.Appears(course.Bar(25)), default, 14);
        foreach (var side in Pages.Sides)
        {
            foreach (var y in new[] { -6.2f, -6.8f }) seat.Draw(1, paints.Black, new(0, y - 0.4f), new(0, y), new(5 * side, -5.7f), new(5 * side, -6));
            seat.Part("Wheel", new(5 * side, -5.8f, 0)).AddTyreTop(paints, 1.7f, 3, hasShadow: false);
        }

        Vector2[] bonnet = [.. Outlines.Smooth(new(0, -3), new(0.8f, -3.3f), new(1.5f, -4.6f), new(2.7f, -7.4f), new(3.6f, -10.5f))];
        seat.Draw(5, paints.Red, Outlines.Halves([.. bonnet, new(0, -10.5f)]));
        seat.Draw(6, paints.Shade, [.. bonnet, new(2.2f, -10.5f), new(1.6f, -7.4f), new(0.9f, -4.6f)]);
        seat.Draw(7, paints.White, Outlines.Oval(0, -6, 2.4f, 1.7f));
        seat.Draw(8, paints.Black, new(-0.2f, -6.6f), new(0.26f, -6.6f), new(0.22f, -5.4f), new(-0.08f, -5.4f), new(-0.48f, -5.66f), new(-0.5f, -5.92f),
            new(-0.2f, -5.76f));
        seat.Draw(10, paints.Black, Ink.Stroke([.. Arc(4, 0, 180).Select(static place => new Vector3(place.X, place.Y - 12, 0.7f))]));
        AddGlove(seat.Part("Glove", new(-3, -9.1f, -0.6f), new(0, 0, 38)));
        AddGlove(seat.Part("Fist", new(3, -9.1f, -0.6f), new(0, 0, -38)).Floats(course.Bar(22.5), 0.2f, 1, new(0.9f, 2.6f, 0))
            .Sways(course.Bar(22.5), course.Beat / 2, 20, new(0, 0, 12)));
    }

    // Adds a hand in a white glove, which points upwards.
    private void AddGlove(SceneObject hand)
    {
        hand.Draw(0, paints.Red, Outlines.Box(-0.75f, 0.75f, -6, -0.9f));
        hand.Draw(1, paints.White, Outlines.Closed(new(-0.9f, -1.1f), new(-1.1f, 0.1f), new(-0.8f, 0.9f), new(0, 1.1f), new(0.8f, 0.9f), new(1.1f, 0.1f),
            new(0.9f, -1.1f)));
        for (var i = -1; i <= 1; i++) hand.Draw(2, paints.Black, Outlines.Box(0.5f * i - 0.04f, 0.5f * i + 0.04f, 0.1f, 1));
    }

    // The arrows of two roundabouts lead the racing car in an eight.
    private void DriveAnEight(SceneObject road)
    {
        AddAsphalt(road);
        (float X, float Y, float Radius)[] trees = [(-2, -5.8f, 2.9f), (-12.5f, 2, 4), (-8.6f, 11.5f, 2.6f), (13, -3, 3.4f), (13.6f, 8, 4.4f),
            (-14, 15, 4.2f), (14, 19, 3.6f)];
        foreach (var tree in trees) AddTreeTop(road.Part("Tree", new(tree.X, tree.Y, 0.015f)), tree.Radius);
        var changes = course.Bar(26.5);
        var first = road.Part("Roundabout", new(2.6f, 3.4f, 0));
        AddRoundabout(first, course.Bar(25.5));
        var circles = first.Part("Leaves", default).Leaves(changes, default, 0.01f).Part("Circles", default)
            .Ticks(course.Bar(25), course.Beat, 6, new(0, 0, -75), Ease.Linear);
        circles.Part("Car", new(-Lane, 0, -0.2f)).Sized(0.66f).AddCarTop(paints);
        AddSnailTop(circles.Part("Snail", new(0, Lane, -0.15f), new(0, 0, -90)), trail: null);
        var second = road.Part("Roundabout", new(2.4f, 14.2f, 0)).Sized(-1);
        AddRoundabout(second, course.Bar(27));
        circles = second.Part("Comes", default).Comes(changes, default, 0.01f).Part("Circles", default)
            .Ticks(changes, course.Beat, 10, new(0, 0, -45), Ease.Linear);
        circles.Part("Car", new(0, -Lane, -0.2f), new(0, 0, 90)).Sized(0.66f).AddCarTop(paints);
        AddSnailTop(circles.Part("Snail", new(-Lane, 0, -0.15f)), trail: null);
    }

    // Adds a tree as seen from above. Its crown has lobes, and tufts catch the light.
    private void AddTreeTop(SceneObject tree, float radius)
    {
        Vector2[] crown = [.. Enumerable.Range(0, 72).Select(i => (Turn: MathF.SinCos(5 * i * Maths.Radians), Lobe: MathF.Abs(MathF.Sin(17.5f * i * Maths.Radians))))
            .Select(point => radius * (0.82f + 0.18f * point.Lobe) * new Vector2(point.Turn.Cos, point.Turn.Sin))];
        tree.Draw(1, paints.Patch, [.. crown.Select(static corner => corner + new Vector2(0.6f, -0.6f))]);
        tree.Draw(2, paints.Shadow, crown);
        foreach (var (x, y, size) in new[] { (-0.42f, 0.3f, 0.3f), (0.12f, 0.5f, 0.2f), (-0.25f, -0.35f, 0.18f), (0.36f, 0.02f, 0.24f) })
            tree.Draw(3, paints.Leaves, [.. crown.Select(corner => size * corner + radius * new Vector2(x, y))]);
    }

    // Adds three arrows that follow each other clockwise. Tyre tracks appear from the time `worn` on.
    private void AddRoundabout(SceneObject island, double worn)
    {
        for (var from = 60; from < 360; from += 120)
        {
            island.MarkBand(1, paints, 1.5f, 1, Arc(Lane, from, -72));
            island.Mark(1, paints, 1, Arc(Lane - 1.5f, from - 72, 0)[0], Arc(Lane, from - 98, 0)[0], Arc(Lane + 1.5f, from - 72, 0)[0]);
        }

        foreach (var (i, radius) in new[] { Lane - 1.3f, Lane + 1.3f, Lane - 1, Lane + 1.6f }.Index())
            foreach (var from in new[] { 0, 180 })
                island.Part("Tracks", default).Comes(worn + i / 2 * Bar / 2, default, 0.01f).Draw(2, paints.Black, Ink.Stroke([.. Arc(radius, from, 180)
                    .Select(static place => new Vector3(place, 0.2f))]));
    }

    // Returns a part of a circle around the origin. Positive angles run counterclockwise.
    private static Vector2[] Arc(float radius, float from, float degrees) =>
        [.. Enumerable.Range(0, (int)(MathF.Abs(degrees) / 6) + 1).Select(i => MathF.SinCos((from + 6 * MathF.Sign(degrees) * i) * Maths.Radians))
            .Select(turn => radius * new Vector2(turn.Cos, turn.Sin))];

    // The racing car sleeps on the road, and the cart paints right across it. The driver wears a nightcap.
    private void SleepOnTheRoad(SceneObject road)
    {
        AddAsphalt(road);
        foreach (var i in new[] { -1, 0, 1 })
        {
            var car = road.Part("Car", new(1.6f + 15 * i, 9.5f - 3 * i, 0)).Sized(2.1f);
            car.AddCarTop(paints, i < 0 ? paints.Blue : i > 0 ? paints.Silver : null);
            AddNightcap(car.Part("Nightcap", new(0, -1.85f, -0.5f)));
        }

        AddRival(road, 29, (29.27, 6, 5.6f), (31.4, 4.4f, 6), 1.1f);
    }

    private void AddNightcap(SceneObject cap)
    {
        // The cap is a striped cone, which hangs down over the side of the car.
        Vector2 brim = new(0, 0), tip = new(-2.6f, -1.7f);
        var along = Vector2.Normalize(tip - brim);
        var aside = new Vector2(-along.Y, along.X);
        const int stripes = 6;
        for (var i = 0; i < stripes; i++)
        {
            var (from, to) = (Vector2.Lerp(brim, tip, (float)i / stripes), Vector2.Lerp(brim, tip, (i + 1f) / stripes));
            var (wide, narrow) = (0.9f * (1 - 0.9f * i / stripes), 0.9f * (1 - 0.9f * (i + 1) / stripes));
            cap.Draw(1, i % 2 == 0 ? paints.Blue.Body : paints.White, from - aside * wide, to - aside * narrow, to + aside * narrow, from + aside * wide);
        }

        cap.Draw(2, paints.White, Outlines.Circle(tip, 0.4f));
        cap.Draw(2, paints.White, Ink.Stroke(new Vector3(brim - 1.05f * aside, 0.5f), new Vector3(brim + 1.05f * aside, 0.5f)));
    }

    // A sign shows the way to the finish. Then it shows the other way.
    private void FollowTheSign(SceneObject page)
    {
        const float ground = 0;
        var turns = course.Bar(35);
        page.Draw(0, paints.Patch, Outlines.Box(-40, 40, ground, 12));
        AddBentArrow(page.Part("Right", default).Leaves(turns, default, 0.01f));
        AddBentArrow(page.Part("Left", default).Comes(turns, default, 0.01f).Sized(-1));
        foreach (var x in new[] { -12.6f, 0, 12.6f }) AddSign(page.Part("Sign", new(x, ground, 0)).Sized(0.78f), turns);
        AddSnail(page.Part("Snail", new(-2.4f, 7.15f, -0.4f)).Floats(course.Bar(33), 4 * Bar, 1, new(4.4f, 0, 0), Ease.Linear).Sized(0.72f), 2);
        var there = page.Part("There", new(-2.7f, ground, -0.4f)).Leaves(turns, default, 0.01f).Floats(course.Bar(33), 2 * Bar, 1, new(5.4f, 0, 0));
        there.Sized(0.45f).AddCarSide(paints);
        var back = page.Part("Back", new(-2.7f, ground, -0.4f)).Comes(turns, new(5.4f, 0, 0), 2 * Bar, Ease.InOutSine);
        back.Sized(-0.45f).AddCarSide(paints, isMirrored: true);
    }

    // Adds an arrow on the road that bends to the right.
    private void AddBentArrow(SceneObject arrow)
    {
        arrow.MarkBand(1, paints, 2, 0.6f, new(-3.4f, -11.5f), new(-3.1f, -6.4f), new(-1.6f, -3.9f), new(2.4f, -3.4f));
        arrow.Mark(1, paints, 0.6f, new(2.2f, -5.6f), new(5.3f, -3.3f), new(2.2f, -1.4f));
    }

    // Adds a sign with a chequered flag and an arrow, which turns round at the time `turns`.
    private void AddSign(SceneObject sign, double turns)
    {
        foreach (var side in Pages.Sides) sign.Draw(1, paints.Black, Outlines.Box(3.4f * side - 0.25f, 3.4f * side + 0.25f, 0, 4));
        foreach (var (i, paint) in new[] { paints.White, paints.Black, paints.White }.Index())
            sign.Draw(2 + i, paint, Outlines.Box(0.2f * i - 5, 5 - 0.2f * i, 3 + 0.2f * i, 9.2f - 0.2f * i));
        for (var i = 0; i < 18; i++)
            if ((i + i / 6) % 2 == 0) sign.Draw(5, paints.Black, Outlines.Box(-2.7f + 0.9f * (i % 6), -1.8f + 0.9f * (i % 6), 5.9f + 0.9f * (i / 6),
                6.8f + 0.9f * (i / 6)));
        sign.Part("Arrow", new(0, 4.6f, -0.3f)).Ticks(turns, 0.2f, 1, new(0, 0, 180), Ease.OutCubic)
            .Draw(0, paints.Black, new(-3.6f, -0.25f), new(2.2f, -0.25f), new(2.2f, -0.85f), new(3.8f, 0), new(2.2f, 0.85f), new(2.2f, 0.25f), new(-3.6f, 0.25f));
    }

    // The racing cars lose their wheels on rumble strips. The snail sits on the nose of the red one.
    private void LoseTheWheels(SceneObject road)
    {
        AddAsphalt(road);
        for (var i = -4; i < 9; i++) road.MarkLine(1, paints, new(-26, 7 + 2.2f * i), new(26, 7 + 2.2f * i), 0.8f, 0.5f);
        var (stops, place) = (course.Bar(39), Seen(37, 39.9, -2.8f, -2.4f));
        var start = Seen(37, 37, -3.3f, -2);
        // The other cars are visible in wide windows.
        foreach (var side in new[] { -1, 0, 1 })
        {
            var car = road.Part("Car", place + new Vector3(12.5f * side, -2.5f * Math.Abs(side), 0)).Rises(course.Bar(37), start - place, 2.4f * Bar, Ease.Linear)
                .Sized(0.95f);
            var wheels = car.AddLooseCarTop(paints, side < 0 ? paints.Blue : side > 0 ? paints.Silver : null);
            foreach (var (i, (x, y)) in new[] { (1.2f, 5.8f), (4.8f, -1.6f), (4.8f, 11.2f), (4.6f, -1.2f) }.Index())
                wheels[i].Floats(course.Bar(38.5) + i * course.Beat, 1.4f * Bar, 1, new(x, y, 0), Ease.OutQuad)
                    .Ticks(stops, Bar, 1, new(0, 0, 40 - 30 * i));
            if (side == 0) AddSnailTop(car.Part("Snail", new(0, 5.8f, -0.7f)), trail: null);
        }
    }

    // All racing cars are stuck behind the cart, and the speed limit falls. The snail is ahead of them.
    private void QueueBehindTheCart(SceneObject road)
    {
        AddAsphalt(road);
        foreach (var x in new[] { -13.5f, 0, 13.5f })
        {
            foreach (var (i, digit) in new[] { 1, 0 }.Index()) road.Part("Limit", new(x - 2.6f + 5.2f * i, 5, 0)).MarkDigit(1, paints, digit, 4.4f, 10, 1.3f);
            road.Part("Limit", new(x, 19, 0)).MarkDigit(1, paints, 3, 6, 12, 1.6f);
            road.Part("Limit", new(x, 34, 0)).MarkDigit(1, paints, 1, 6, 12, 1.6f);
        }

        // The cars are below the path, so that the line stays visible.
        var pack = AddPack(-0.6f, course.Bar(41), course.Bar(45));
        AddSnailTop(pack.Part("Snail", new(-3.1f, 0.5f, -0.1f)).Floats(course.Bar(41), 4 * Bar, 1, new(-1.6f, 2.5f, 0), Ease.Linear).Sized(1.15f));
        for (var row = 0; row < 4; row++)
            foreach (var x in Enumerable.Range(-6, 13))
                pack.Part("Car", new(3.9f * x + 2.6f, -8 - 9.2f * row - 1.7f * Math.Abs(x), 0)).Sized(0.72f)
                    .AddCarTop(paints, x == 0 && row == 0 ? null : x % 2 == 0 ? paints.Silver : paints.Blue);
    }

    // The racing cars wait, because there is no finish line. The cart paints it right in front of their noses, and a snail crosses it first.
    private void WaitForTheFinish(SceneObject road)
    {
        const float square = 1.1f;
        AddAsphalt(road);
        // The place of the line's head at the last note.
        var (end, turns) = (Seen(45, 48, 0, 0) - new Vector3(0, (StageObjects.CameraOffset.Z + course.CameraShift.Z) / Unit, 0), course.Bar(47.25));
        for (var i = -7; i <= 8; i++)
        {
            var place = road.Part("Waits", end + new Vector3(7.4f, 0.4f + 3.2f * i, 0));
            if (i == 0) place = place.Comes(turns, new(14, 0, 0), Bar / 4, Ease.OutQuad);
            place.Part("Lies", default, new(0, 0, 90)).Sized(0.55f).AddCarTop(paints, i == 0 ? null : i % 2 == 0 ? paints.Blue : paints.Silver);
        }

        // The red car overtakes the cart a last time.
        road.Part("Leaves", default).Leaves(turns, default, 0.01f).Part("Overtakes", Seen(45, 46.3, -3.6f, -2.6f))
            .Passes(course.Bar(46.3), new(0, 7, 0), 1.3f * Bar, Bar)
            .Sized(0.95f).AddCarTop(paints);
        AddRival(road.Part("Leaves", default).Leaves(course.Bar(47.4), new(0, 14, 0), Bar / 2), 45, (46.3, -3.5f, 7), (47.2, -3.5f, 7.5f), 1.1f);
        for (var i = -1; i < 26; i++)
        {
            var pair = road.Part("Check", end + new Vector3(-0.55f, i * square, 0)).Comes(course.Bar(48) + 0.07 * i, default, 0.01f);
            for (var row = i % 2 == 0 ? 0 : 1; row < 3; row += 2) pair.Draw(1, paints.White, Outlines.Box(-square * (row + 1), -square * row, 0, square));
        }

        AddWinner(road, end);
    }

    // Adds a huge snail, seen from above, that passes all cars and crosses the finish line at `end`. The path is above her.
    private void AddWinner(SceneObject road, Vector3 end)
    {
        road.Part("Place", end + new Vector3(-9.2f, -2.2f, 0), new(0, 0, 90)).Comes(course.Bar(48), default, 0.01f).MarkDigit(1, paints, 1, 2.8f, 4.6f, 1);
        var snail = road.Part("Snail", end + new Vector3(-5.2f, 3.6f, -0.25f)).Comes(course.Bar(47.6), new(26, 0, 0), 1.8f * Bar, Ease.OutCubic)
            .Part("Lies", default, new(0, 0, 90));
        AddSnailTop(snail.Sized(2.3f), trail: null);
    }

    // Adds a part that follows the line above the path between two times. The line's head is its origin.
    private SceneObject AddPack(float height, double from, double to)
    {
        var pack = course.Root.Part("Pack", new(0, height, 0));
        pack.Add<LineCompanion>(part => (part.LerpSpeed, part.offset) = (new(3, 0, 60), new(0, height, 0)));
        var shown = pack.Part("Leaves", default).Leaves(to, default, 0.01f);
        if (from > 0) shown = shown.Part("Comes", default).Comes(from, default, 0.01f);
        return shown.Part("Lies", default, new(90, 0, 0)).Sized(Unit);
    }

    private void AddAsphalt(SceneObject road) => road.Strew(paints, new(-26, -12), new(26, 38), 0.15f);
}
