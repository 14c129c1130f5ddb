using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

// What stands on the fair.
internal sealed partial class ParkCourse
{
    private Material[] Folk => [paints.Cherry, paints.Mint, paints.Brass, paints.Roads[4], paints.Roads[6]];

    // Hills, wheels that turn as long as the song lasts, and balloons in the sky.
    private void AddHorizon()
    {
        var sky = new SceneObject("Sky", course.Root);
        sky.Add<Backdrop>();
        foreach (var angle in new[] { -90, 0, 90 }) sky.Part("Side", default, new(0, angle, 0)).AddHills(-13, 4, 2, paints.Hills);
        foreach (var (i, angle) in new[] { -50, -13, 17, 58 }.Index())
            sky.Part("Side", default, new(0, angle, 0))
                .Part("Place", Daybreak.At(0, -14))
                .Take(Fair.BigWheel(0, beat, (int)(course.Song.End / beat), 4 + i % 2, paints.Hills, paints.Hills));
        foreach (var (i, angle) in new[] { -38, -7, 9, 33 }.Index())
            sky.Part("Side", default, new(0, angle, 0))
                .Part("Place", Daybreak.At(0, -10 + 2.4f * (i % 2)))
                .Take(Fair.AirBalloon(beat, 2.2f + 0.6f * (i % 3), 0, paints.Silk, paints.Stripe, paints.Silk));
    }

    // A mown lawn.
    private void Mow()
    {
        const float width = 5;
        for (var z = CourseWay.Ahead(-6); z < CourseWay.Ahead(course.Song.End + 10); z += 2 * width)
        {
            var spot = course.On(Math.Clamp(z / CourseWay.Ahead(1), 0, course.Song.End)).Straight;
            course.Solid("Plane", spot with { Place = new(spot.Place.X, 0.02f - course.Depth, z) }, new(200, 0.001f, width), paints.Rise);
        }
    }

    // Pennants, and lamps that go on with the tune.
    private void Open()
    {
        foreach (var (i, time) in course.Beats(-1, course.Phrase(2) - 1, every: 4).Index())
        {
            Stand(Fair.Tent(beat, 5, 4.6f, paints.Canvas, i % 2 == 0 ? paints.Cherry : paints.Mint, paints.Brass),
                time + 1.4, i % 2 == 0, 2.9f, 5.4f, farthest: 12);
            Stand(Fair.Flag(beat, 3, paints.Wood, Folk[i % 3]), time + 2, i % 2 == 1, 2.2f, 3);
        }
    }

    private void Theme()
    {
        foreach (var (i, time) in course.Beats(course.Phrase(2) + 1, course.Phrase(3) - 2, every: 10).Index())
            Stand(Gadgets.Face(time - 3, 2.1f, i % 2 == 0 ? paints.Brass : paints.Mint, paints.Canvas, paints.Wood, paints.Cherry),
                time, i % 2 == 1, 2.3f, 5.6f, farthest: 10);
        foreach (var (i, time) in course.Beats(course.Phrase(2) - 1, course.Phrase(3) - 2, every: 2).Index())
        {
            var isLeft = i % 2 == 0;
            if (i % 3 == 0)
                Stand(Fair.Tent(beat, 4.6f, 4.4f, paints.Canvas, i % 2 == 0 ? paints.Mint : paints.Cherry, paints.Brass),
                    time + 2, isLeft, 2.7f, 5.2f, farthest: 12);
            else if (i % 3 == 1)
                Stand(Fair.Crowd([.. course.Notes("piano", 2).Where(note => Math.Abs(note - time - 1) < 4)], 9, 3.4f, paints.Canvas, Folk),
                    time + 2, isLeft, 1.9f, 1.6f);
            Stand(Rides.Lamp(Math.Max(time - 2, course.Phrase(2)), 3.4f, paints.Wood, paints.Stone, paints.Brass), time + 1.5, !isLeft, 0.6f, 3.4f);
        }
    }

    // Curtains open, ducks spring up, horses go round.
    private void Ride()
    {
        var (from, to) = (course.Phrase(4), course.Phrase(5));
        foreach (var (i, time) in course.Beats(from, to - 2, every: 4).Index())
        {
            var isLeft = i % 2 == 0;
            if (i % 2 == 0)
                Stand(Rides.Carousel(Math.Max(time - 4, 0), beat, 4, 3, paints.Brass, paints.Canvas, paints.Choice, Folk),
                    time + 2, isLeft, 3.2f, 4.6f, farthest: 14);
            else
                Stand(Rides.Stage(Math.Max(time - 1, from), beat / 2, 5, 4, paints.Wood, paints.Cherry,
                    paints.Canvas, Fair.Crowd([.. course.Beats(time, time + 5)], 5, 3, paints.Canvas, Folk)),
                    time + 2, isLeft, 2.9f, 4.4f, farthest: 14);
            Stand(Rides.Ducks(Math.Max(time - 0.5, from), beat / 2, 4, 1.1f, paints.Wood, paints.Choice, paints.Brass),
                time + 1.6, !isLeft, 2.7f, 2, farthest: 10);
            Stand(Rides.Lamp(time - 1, 3.4f, paints.Wood, paints.Stone, paints.Choice), time + 2.8, isLeft, 0.6f, 3.4f);
        }
    }

    private void Wheels()
    {
        foreach (var (i, time) in course.Beats(course.Phrase(5) - 3, course.Phrase(7), every: 8).Index())
            Stand(Fair.BigWheel(Math.Max(time - 6, 0), beat, 24, 5, paints.Canvas, paints.Roads), time + 2, i % 2 == 0, 5.4f, 11, 2, 24);
    }

    // All who wait where the roads meet again.
    private void Cheer()
    {
        foreach (var fork in forks)
            foreach (var (i, time) in course.Beats(fork.End - beat, fork.End + 8 * beat).Index())
            {
                var isLeft = i % 2 == 0;
                if (i % 3 == 0) Stand(Fair.Crowd([.. course.Beats(time - 3 * beat, time + 4 * beat)], 12, 3.8f, paints.Canvas, Folk), time, isLeft, 2.1f, 1.6f);
                else if (i % 3 == 1) Stand(Fair.Tent(beat, 4.4f, 4.4f, paints.Canvas, paints.Choice, paints.Brass), time, isLeft, 2.6f, 5.2f, farthest: 12);
                else Stand(Fair.Flag(beat, 3, paints.Wood, paints.Choice), time, isLeft, 2.2f, 3);
            }
    }

    private void Feast()
    {
        course.Put(Weather.Petals(course, course.Phrase(6), course.Song.End + 2, paints.Choice, 30), course.On(course.Phrase(6)).Straight);
        foreach (var (i, time) in course.Beats(course.Phrase(6), course.Song.End, every: 2).Index())
        {
            var isLeft = i % 2 == 0;
            if (i % 3 == 0) Stand(Fair.Tent(beat, 4.8f, 4.6f, paints.Canvas, paints.Choice, paints.Brass), time + 2, isLeft, 2.8f, 5.4f, farthest: 12);
            else if (i % 3 == 1) Stand(Fair.Crowd([.. course.Beats(time - 1, time + 5, every: 0.5)], 10, 3.6f, paints.Canvas, Folk), time + 2, isLeft, 2, 1.6f);
            else Stand(Rides.Balloons(beat, 4, paints.Wood, paints.Roads), time + 2, isLeft, 1.7f, 4);
            Stand(Fair.Flag(beat, 3, paints.Wood, paints.Choice), time + 1.6, !isLeft, 2.2f, 3);
        }
    }

    // The lane leads between two wheels.
    private void End()
    {
        foreach (var side in new[] { -1, 1 })
        {
            var spot = course.On(course.Song.End).Straight.Moved(side * 15, 24).Up(-course.Depth);
            course.TryTake(spot.Place, 10, 0);
            course.Put(Fair.BigWheel(course.Phrase(7) - 4, beat, 24, 9, paints.Canvas, paints.Roads), spot);
        }
    }

    // Large things stand farther out, as far as a broad screen shows.
    private void Surround()
    {
        foreach (var (i, time) in course.Beats(-4, course.Song.End + 6, every: 2).Index())
        {
            var size = 6 + 3 * Any(i, 11);
            var cloth = (i % 3) switch { 0 => paints.Cherry, 1 => paints.Mint, _ => paints.Choice };
            var thing = (i % 5) switch
            {
                0 or 2 => Fair.Tent(beat, size, size, paints.Canvas, cloth, paints.Brass),
                1 => Rides.Carousel(Math.Max(time - 6, 0), beat, 6, size / 2, paints.Brass, paints.Canvas, cloth, Folk),
                3 => Rides.Balloons(beat, size * 0.8f, paints.Wood, paints.Roads),
                _ => Garden.Blossom(0, beat, size * 0.8f, paints.Wood, paints.Mint),
            };
            Stand(thing, time, i % 2 == 0, size * 0.6f, size * 1.1f, 5 + 24 * Any(i, 12), 40);
        }
    }

    // Moves while it is seen, and has sand around it.
    private void Stand(SceneObject thing, double time, bool isLeft, float radius, float height, float nearest = 0.4f, float farthest = 9)
    {
        if (radius > 1) thing.Solid("Cylinder 24", new(0, 0.035f, 0), new(2.3f * radius, 0.01f, 2.3f * radius), paints.Sand);
        course.PutFree(thing.Within(time - 9, time + 4), time, isLeft, radius, height, nearest, farthest);
    }
}
