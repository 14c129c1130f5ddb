using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

// The large animals that accompany the line, such as a caterpillar, a butterfly and a carp.
internal sealed partial class SpringCourse
{
    private void LeadCaterpillar()
    {
        const float size = 1.35f, seconds = 10;
        var from = course.Phrase(3) + 0.8;
        var (head, speed) = GoBeside(from, seconds, 0.95f, 3 + 1.5f * size, 12);
        for (var way = -14 * size; way < speed.Z * seconds + 4; way += 1.5f) course.TryTake(head.Place + speed * (way / speed.Z), 1.8f * size, 0);
        var piece = new SceneObject("Caterpillar");
        piece.Part("Digs", default).Leaves(course.Bar(17) - 1.5 * beat, new(0, -7, 6), 1.5f * beat, Ease.InBack)
            .Take(Caterpillar.Build(from, seconds, speed, size, beat, colors.Skin, colors.Stripe, colors.Cheeks, colors.White, colors.Ink));
        course.Put(piece, head);
    }

    // The caterpillar leaps over the path like a sea serpent. Two hoops of its body come up before the gate with its head.
    private void LeapCaterpillar()
    {
        var taps = course.Song.Taps.Where(tap => tap > course.Bar(16.5) && tap < course.Bar(21)).Select(static tap => new PlayedNote(tap, 60, 1)).ToArray();
        foreach (var (i, bar) in new[] { 17.65, 18.8 }.Index())
        {
            var passes = course.Bar(bar);
            var spot = course.On(passes).Straight.Up(-course.Depth);
            spot = spot with { Place = spot.Place with { X = course.Way.MeanX(passes, 8, 0.1) } };
            foreach (var side in new[] { -1, 1 }) course.KeepFree(spot.Place + new Vector3(Caterpillar.HalfGate * side, 0, 0), 4.5f, passes);
            course.Put(Caterpillar.Hoop(course.Bar(16.7) + i * beat, passes + 3, taps, colors.Skin, colors.Stripe, colors.Cheeks), spot);
        }
    }

    // The caterpillar shoots up out of the ground as a gate over the path.
    private void RearCaterpillar()
    {
        var passes = course.Bar(20);
        var spot = course.On(passes).Straight.Up(-course.Depth);
        spot = spot with { Place = spot.Place with { X = course.Way.MeanX(passes, 12, 0.1) } };
        foreach (var side in new[] { -1, 1 }) course.TryTake(spot.Place + new Vector3(Caterpillar.HalfGate * side, 0, 0), 4.5f, 0);
        course.Put(Caterpillar.Gate(course.Bar(17), course.Bar(17) + 2 * beat, passes + beat, beat,
            colors.Skin, colors.Stripe, colors.Cheeks, colors.White, colors.Ink), spot);
    }

    // Dandelions lose their seeds as the line approaches.
    private void BlowDandelions()
    {
        foreach (var (i, time) in course.Beats(course.Bar(9) + 1, course.Phrase(3) + 1, every: 3).Index())
        {
            var (size, height) = (3.8f + 1.4f * Any(i, 61), 4 + 2.5f * Any(i, 62));
            course.PutFree(Dandelion.Build(OnBeat(time - 2.2), beat, i % 2 == 0 ? -1 : 1, size, height, colors.Leaf, colors.White, colors.Heart),
                time, i % 2 == 0, 0.6f * size, height + 0.5f * size, nearest: 0.8f, farthest: 14);
        }
    }

    // A butterfly comes out of its cocoon and flies beside the line.
    private void Hatch()
    {
        const float seconds = 15, size = 0.9f, aside = 8.5f, ahead = 10;
        const int steps = 15;
        var hatches = course.Phrase(7);
        var rises = course.Bar(45) - hatches;
        var start = course.On(hatches).Straight.Up(-course.Depth);
        var way = new (Vector3 Place, Vector3 Pull)[steps + 1];
        for (var i = 0; i <= steps; i++)
        {
            var later = seconds * i / steps;
            var above = (float)Math.Clamp((later - rises) / 2.5, 0, 1);
            // The butterfly flies high above the path's corners, and in the view from above beside the path.
            var (there, high) = (ahead - 21 * above, (float)Math.Clamp((later - 1) / 1.5, 0, 1) * (1 - above));
            var middle = course.Way.MeanX(hatches + later + there / CourseWay.Ahead(1), 12, 0.1) - start.Place.X;
            way[i] = (new(middle + aside + 0.8f * above + 1.5f * high, 5.5f + 2.5f * above + 4 * high, CourseWay.Ahead(later) + there), new(0, 0, 2.5f));
        }

        way[^1].Place += new Vector3(20, 18, 30);
        foreach (var (place, _) in way) course.TryTake(start.Place + place with { Y = 0 }, 4, 0);
        var first = way[0].Place;
        for (var i = 0; i <= steps; i++) way[i].Place -= first;
        start = start.Moved(first.X, first.Z);
        course.Put(Cradle(hatches, 1).Within(course.Phrase(6), hatches), start);
        course.Put(Garden.Flight("Butterfly", hatches, seconds, 1, way, flight =>
        {
            Shine(flight, hatches);
            colors.Butterfly.Hatch(flight, hatches, seconds, size, beat, colors.Shade);
        }), start.Moved(0, -2.5f).Up(first.Y));
    }

    // Bees dance around a maypole, which stands on a flat flower.
    private void RaiseMaypole()
    {
        const float size = 14, aside = 15;
        // The maypole grows late, because from afar it would stand before the face of the flower on the horizon.
        var grows = course.Bar(42);
        var passes = course.Bar(43.3);
        foreach (var bar in new[] { 41.2, 42.1 })
            course.PutFree(flora.Bed(course.Phrase(7) + beat, 3.4f, colors.Heart, colors.Pale, colors.Petal), course.Bar(bar), true, 3.4f, 2.4f, nearest: 1);
        var spot = course.On(passes).Straight.Up(-course.Depth);
        spot = spot with { Place = spot.Place with { X = MiddleAt(passes) - aside } };
        // Trees in front could hide the maypole.
        for (var near = 0; near < 6; near++) course.KeepFree(spot.Place + new Vector3(0.6f * near, 0, -5 * near), Maypole.Radius + 1, passes);
        var piece = new SceneObject("Maypole");
        OpenFlat(piece.Part("Ground", new(0, FlowerLayer, 0)), grows, size, colors.Blush, colors.DimBlush);
        colors.Maypole.Draw(piece, grows, grows + 3 * beat, beat, 24);
        course.Put(piece, spot);
    }

    // A bumblebee leads the line through the fields.
    private void LeadBumblebee()
    {
        const float seconds = 7.6f, ahead = 14, height = 2.8f, size = 1.5f;
        const int steps = 30;
        var from = course.Phrase(8) + 0.4;
        var start = course.On(from).Straight.Up(-course.Depth);
        var way = new (Vector3 Place, Vector3 Pull)[steps + 1];
        for (var i = 0; i <= steps; i++)
        {
            var later = seconds * i / steps;
            var bars = (from + later - course.Phrase(8)) / course.Song.BarLength;
            var middle = course.Way.MeanX(from + later + 2, 12, 0.1) - start.Place.X;
            // The bumblebee comes from the upper right and leaves to the upper left.
            var (comes, leaves) = ((float)Math.Max(1 - later / 1.2, 0), (float)Math.Max((later - seconds) / 1.4 + 1, 0));
            // The bumblebee stays beside the path and crosses it quickly once in each bar.
            var side = MathF.Sin(Math.Clamp(1.8f * MathF.Cos((float)bars * MathF.PI), -1, 1) * MathF.PI / 2);
            way[i] = (new(middle + 9 * side + 34 * comes * comes - 34 * leaves * leaves,
                height + 12 * comes * comes + 16 * leaves * leaves, CourseWay.Ahead(later) + ahead), new(0, 0, 1));
        }

        var first = way[0].Place;
        for (var i = 0; i <= steps; i++) way[i].Place -= first;
        course.Put(Garden.Flight("Bumblebee", from, seconds, 1, way, flight =>
            {
                flight.Transform.LocalScale = new(size);
                colors.Bumblebee.Draw(flight, from, seconds, beat);
            }),
            start.Moved(first.X, first.Z).Up(first.Y));
    }

    // Rays of light burst out behind the butterfly.
    private void Shine(SceneObject flight, double time)
    {
        var light = flight.Part("Light", new(1.5f, 2, 4), new(20, 0, 0)).Grows(time, 0.4f).Part("Ends", default).Bursts(time + 1.5 * beat, 0.05f, 0.4f)
            .Part("Turns", default).Ticks(time, beat, 5, new(0, 0, 15));
        foreach (var (i, color) in new[] { "#FFD94A", "#FFF3B8", "#FFFFFF" }.Index())
            light.Solid("Petals 12", new(0, 0, -0.4f * i), new(15 - 3 * i, 0.1f, 15 - 3 * i), new(Shaders.Unlit, "Light") { Color = Palette.Read(color) }, new(-90, 0, 15 * i));
    }

    // Builds a bent stem, from which a cocoon hangs above the origin.
    private SceneObject Cradle(double opens, int side)
    {
        const float height = 12.2f, away = 5.2f;
        var cradle = new SceneObject("Cradle");
        // The stem sinks when the cocoon opens. Otherwise, it would hide the wings of the butterfly.
        var stem = cradle.Part("Stem", default).Leaves(opens, new(0, -height - 2, 0), 0.5f);
        stem.Solid("Prism 6", new(side * away, height / 2 - 1, 0), new(0.7f, height - 2, 0.7f), colors.Leaf);
        stem.Part("Leaf", new(side * away, 2.4f, 0)).Solid("Leaf", new(side * 1.4f, 0.8f, 0), new(1.6f, 0.3f, 3.4f), colors.Leaf, new(-35, side * 90, 0));
        const int parts = 7;
        for (var i = 0; i < parts; i++)
        {
            var angle = 180 * (i + 0.5f) / parts;
            var (up, back) = MathF.SinCos(angle * Maths.Radians);
            stem.Solid("Prism 6", new(side * away / 2 * (1 + back), height - 2 + away / 2 * up, 0), new(0.6f, away * 0.27f, 0.6f), colors.Leaf,
                new(0, 0, side * angle));
        }

        cradle.Part("Cocoon", new(0, height - 1.6f, 0)).Bursts(opens, 1.6f, 0.2f)
            .Take(Caterpillar.Cocoon(1.25f, beat, colors.Skin, colors.Stripe, colors.Petal, colors.Ink));
        return cradle;
    }

    // Returns a start and a velocity for an object that moves in a straight line on the right of the path. With a `pace` of 1 it keeps up with the line.
    private (Spot Start, Vector3 Speed) GoBeside(double from, float seconds, float pace, float room, float ahead)
    {
        var start = course.On(from);
        var speed = ((course.On(from + seconds).Place - start.Place) / seconds * pace) with { Y = 0 };
        var aside = Enumerable.Range(0, (int)(seconds * 5)).Max(i => course.Way.At(from + i * 0.2).X - start.Place.X - speed.X * i * 0.2f) + room;
        return (start.Straight.Moved(aside, ahead).Up(-course.Depth), speed);
    }

    // Carp and a turtle swim in the lake.
    private void SwimCarps()
    {
        var from = course.Phrase(4);
        foreach (var (late, seconds, aside, ahead, size) in new[] { (0.2, 6f, 14f, 3f, 1.8f), (1.7, 5, -17, 12, 1.3f), (4.2, 8, -25, 2, 1.9f), (5, 8, 21, 8, 1.5f) })
        {
            var (start, end) = (course.On(from + late), course.On(from + late + seconds));
            course.Put(colors.Carp.Build(start.Time, seconds, ((end.Place - start.Place) / seconds) with { Y = 0 }, size, beat), start.Straight.Moved(aside, ahead).Up(-course.Depth));
        }

        // The largest carp crosses below the path and dives. A turtle takes its place.
        var crosses = course.Bar(23) + beat;
        LeadTheCarp(from + 0.1, (float)(crosses - from) + 2.9f, crosses);
        LeadTheTurtle(course.Bar(25) - 1.2, (float)(course.Phrase(5) - course.Bar(25)) + 0.3f);
        LeapCarps();

        // Rings spread on the water where the line turns.
        foreach (var tap in course.Song.Taps.Where(tap => tap > from && tap < course.Phrase(5) - 1))
        {
            var ring = new SceneObject("Ring");
            ring.Part("Sinks", default).Leaves(tap + 0.7, new(0, -1, 0), 0.5f).Part("Runs", new(0, 0.08f, 0)).Grows(tap, 1.1f, Ease.OutCubic)
                .Solid("Ripple 24", default, new(9, 1, 9), colors.Meadow);
            course.Put(ring, course.On(tap).Straight.Up(-course.Depth));
        }
    }

    // Carp leap over the path.
    private void LeapCarps()
    {
        // A leap takes `seconds`. The carp is `ahead` seconds ahead of the line.
        const float seconds = 2.3f, ahead = 2.1f, radius = 13;
        foreach (var (i, bar) in new[] { 26, 27.5 }.Index())
        {
            var time = course.Bar(bar);
            var place = course.On(time + ahead).Straight.Up(-course.Depth).Place with { X = MiddleAt(time + ahead) };
            foreach (var side in new[] { -1, 1 }) course.KeepFree(place + new Vector3(side * radius, 0, 0), 4, time);
            course.Put(colors.Carp.Leap(time - seconds / 2, seconds, radius, 2.1f, i == 0 ? 1 : -1, colors.White), new(time, place, 0));
        }
    }

    private void LeadTheCarp(double from, float seconds, double crosses)
    {
        const float lane = 12, size = 4.3f, ahead = 15, turn = 50, half = 1.1f;
        var start = course.On(from).Straight.Up(-course.Depth);
        var way = SwimAlong(from, seconds, ahead, 3.4f, time => lane * MathF.Sin((float)Math.Clamp((time - crosses) / half - 1, -1, 1) * MathF.PI / 2));

        course.Put(Garden.Flight("Great carp", from, seconds, 1, way, flight => flight.Part("Turns", default)
            .Ticks(crosses, half / 2, 1, new(0, turn, 0), Ease.InOutSine).Part("Returns", default).Ticks(crosses + 1.5 * half, half / 2, 1, new(0, -turn, 0), Ease.InOutSine)
            .Take(colors.Carp.Build(from, seconds, default, size, beat))), start);
    }

    // A turtle with a tree on its back swims beside the line.
    private void LeadTheTurtle(double from, float seconds)
    {
        const float lane = 9.4f, size = 0.84f, ahead = 5;
        var way = SwimAlong(from, seconds, ahead, 5, static _ => lane);
        var first = way[0].Place;
        for (var i = 0; i < way.Length; i++) way[i].Place -= first;
        course.Put(Garden.Flight("Turtle", from, seconds, 1, way, flight =>
        {
            var turtle = colors.Turtle.Build(from, seconds, size, beat);
            turtle.Find<LocalPosAnimator>()!.SceneObject.Part("Garden", new(0, 1.7f * size, -1.2f * size)).Take(flora.Tree(from + beat, 4.6f * size, colors.Petal));
            flight.Take(turtle);
        }), course.On(from).Straight.Up(-course.Depth).Moved(first.X, first.Z));
    }

    // Returns a curve along the path. `aside` returns the curve's distance to the right of the path at a time; negative values are on the left.
    private (Vector3 Place, Vector3 Pull)[] SwimAlong(double from, float seconds, float ahead, float radius, Func<double, float> aside)
    {
        const int steps = 26;
        var start = course.On(from).Straight.Up(-course.Depth);
        var way = new (Vector3 Place, Vector3 Pull)[steps + 1];
        for (var i = 0; i <= steps; i++)
        {
            var time = from + seconds * i / steps;
            var middle = Enumerable.Range(-12, 25).Average(step => course.Way.At(Math.Max(time + 0.1 * step + 0.4, 0)).X) - start.Place.X;
            way[i] = (new(middle + aside(time), 0, CourseWay.Ahead(time - from) + ahead), new(0, 0, 1));
            if (aside(time) > 7) course.TryTake((start.Place + way[i].Place) with { Y = 0 }, radius, 0);
        }

        return way;
    }
}
