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
        // The caterpillar gets fatter every two beats, up to `fat` times its size.
        const int meals = 7;
        const float size = 1.25f, fat = 2.4f, seconds = 10;
        var from = course.Phrase(3) + 0.8;
        var (head, speed) = GoBeside(from, seconds, 0.95f, 2 + 1.3f * size * fat, 15);
        for (var way = -14 * size * fat; way < speed.Z * seconds + 4; way += 1.5f) course.TryTake(head.Place + speed * (way / speed.Z), 1.8f * size * fat, 0);
        var piece = new SceneObject("Caterpillar");
        piece.Part("Digs", default).Leaves(course.Bar(17) - 1.5 * beat, new(0, -7, 6), 1.5f * beat, Ease.InBack)
            .Part("Comes up", default).Comes(course.Phrase(3) - beat / 2, new(0, -10, 0), 2 * beat)
            .Take(colors.Caterpillar.Build(from, seconds, speed, size, beat,
                [.. course.Beats(course.Phrase(3) + 2 * beat, course.Bar(17), every: 2).Take(meals)], MathF.Pow(fat, 1f / meals)));
        course.Put(piece, head);
    }

    // The caterpillar rises out of the ground as a gate over the path, and lifts its head before the line arrives.
    private void RearCaterpillar()
    {
        var passes = course.Bar(20);
        var spot = course.On(passes).Straight.Up(-course.Depth);
        spot = spot with { Place = spot.Place with { X = course.Way.MeanX(passes, 12, 0.1) } };
        foreach (var side in new[] { -1, 1 }) course.TryTake(spot.Place + new Vector3(10.3f * side, 0, 0), 4.5f, 0);
        course.Put(colors.Caterpillar.Gate(course.Bar(17), course.Bar(17) + 2 * beat, passes - 4 * beat, beat), spot);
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

    // Returns a start and a velocity for an object that moves in a straight line on the right of the path. With a `pace` of 1, the object keeps up with the line.
    private (Spot Start, Vector3 Speed) GoBeside(double from, float seconds, float pace, float room, float ahead)
    {
        var start = course.On(from);
        var speed = ((course.On(from + seconds).Place - start.Place) / seconds * pace) with { Y = 0 };
        var aside = Enumerable.Range(0, (int)(seconds * 5)).Max(i => course.Way.At(from + i * 0.2).X - start.Place.X - speed.X * i * 0.2f) + room;
        return (start.Straight.Moved(aside, ahead).Up(-course.Depth), speed);
    }

    // Adds the animals in the lake, and rings on the water.
    private void FillLake()
    {
        var from = course.Phrase(4);
        // The carp crosses below the path and dives. The caterpillar on its leaf takes its place.
        var crosses = course.Bar(23) + beat;
        SwimAhead(from + 0.1, (float)(crosses - from) + 2.9f, crosses);
        MirrorCaterpillar(course.Bar(25) - beat, (float)(course.Phrase(5) - course.Bar(25)) - 1.7f);
        LeapCarp();

        // Rings spread on the water where the line turns.
        foreach (var tap in course.Song.Taps.Where(tap => tap > from && tap < course.Phrase(5) - 1))
        {
            var ring = new SceneObject("Ring");
            ring.Part("Sinks", default).Leaves(tap + 0.7, new(0, -1, 0), 0.5f).Part("Runs", new(0, 0.08f, 0)).Grows(tap, 1.1f, Ease.OutCubic)
                .Solid("Ripple 24", default, new(9, 1, 9), colors.Meadow);
            course.Put(ring, course.On(tap).Straight.Up(-course.Depth));
        }
    }

    // A carp leaps over the path.
    private void LeapCarp()
    {
        // A leap takes `seconds`. The carp is `ahead` seconds ahead of the line.
        const float seconds = 2.3f, ahead = 2.1f, radius = 9;
        var time = course.Bar(28);
        var place = course.On(time + ahead).Straight.Up(-course.Depth).Place with { X = MiddleAt(time + ahead) };
        foreach (var side in new[] { -1, 1 }) course.KeepFree(place + new Vector3(side * radius, 0, 0), 4, time);
        course.Put(colors.Carp.Leap(time - seconds / 2, seconds, radius, 2.1f, 1, colors.White), new(time, place, 0));
    }

    private void SwimAhead(double from, float seconds, double crosses)
    {
        const float lane = 8, size = 2.5f, ahead = 4, turn = 50, half = 1.1f;
        var start = course.On(from).Straight.Up(-course.Depth);
        var way = SwimAlong(from, seconds, ahead, 3.4f, time => lane * MathF.Sin((float)Math.Clamp((time - crosses) / half - 1, -1, 1) * MathF.PI / 2));

        course.Put(Garden.Flight("Great carp", from, seconds, 1, way, flight => flight.Part("Turns", default)
            .Ticks(crosses, half / 2, 1, new(0, turn, 0), Ease.InOutSine).Part("Returns", default).Ticks(crosses + 1.5 * half, half / 2, 1, new(0, -turn, 0), Ease.InOutSine)
            .Take(colors.Carp.Build(from, seconds, default, size, beat))), start);
    }

    // On a leaf beside the line, the caterpillar looks into the water. At first the caterpillar sees itself, and then a butterfly.
    private void MirrorCaterpillar(double from, float seconds)
    {
        const float lane = 8.5f, size = 1.9f, ahead = 20, pad = 10;
        var way = SwimAlong(from, seconds, ahead, 6, time => lane - 3 * (float)Math.Clamp(time - course.Bar(27) + 0.5, 0, 1));
        var first = way[0].Place;
        var start = course.On(from).Straight.Up(-course.Depth).Moved(first.X, first.Z);
        for (var i = 0; i < way.Length; i++)
        {
            way[i].Place -= first;
            course.KeepFree(start.Place + way[i].Place, 8.5f, from);
        }

        var (beats, changes) = ((int)(seconds / beat) + 2, course.Bar(26));
        course.Put(Garden.Flight("Mirror", from, seconds, 1, way, flight =>
        {
            var place = flight.Part("Dives", default).Leaves(from + seconds - 0.6, new(0, -18, 0), 0.6f)
                .Part("Comes up", default).Rises(from, new(0, -16, 0), beat);
            place.Solid("Pad 24", new(0, 0.3f, 2), new(pad, 0.3f, pad), colors.Rim);
            place.Solid("Pad 24", new(0, 0.4f, 2), new(0.9f * pad, 0.3f, 0.9f * pad), colors.Leaf);
            colors.Caterpillar.Stand(place.Part("Looks down", new(0, 0.5f, 1), new(-9, 0, 0)), from, beats, size, beat, -14, rings: 3);
            // The image lies on the water and is stretched, because the camera sees it at a flat angle.
            var image = place.Part("Image", new(0, 0.15f, -9.5f), new(90, 180, 0));
            image.Transform.LocalScale = new(1.2f, 2, 0.3f);
            colors.Image.Mirror(image, changes, beat, beats);
            foreach (var time in course.Beats(changes, from + seconds - 1, every: 4))
                place.Part("Ring", new(0, 0.25f, -9)).Grows(time, 1.2f, Ease.OutCubic).Part("Ends", default).Leaves(time + 1, new(0, -1, 0), 0.3f)
                    .Solid("Ripple 32", default, new(17, 1, 17), colors.Pale);
        }), start);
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
