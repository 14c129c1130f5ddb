using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

// What stands on the fair.
internal sealed partial class ParkCourse
{
    private Material[] Folk => [paints.Cherry, paints.Mint, paints.Brass, paints.Roads[4], paints.Roads[6]];

    // The first stalls, and some who are early.
    private void Open()
    {
        course.Solid("Plane", course.On(0).Straight.Moved(0, -14).Up(0.02f - course.Depth), new(11, 0.001f, 30), paints.Lane);
        LineStreet(-3, course.Phrase(2), paints.Mint, paints.Brass);
        foreach (var (i, time) in course.Beats(0, course.Phrase(2) - 1, every: 4).Index())
            Stand(Fair.Tent(beat, 5.6f, 5.6f, paints.Canvas, i % 2 == 0 ? paints.Cherry : paints.Mint, paints.Brass), time + 1.4, i % 2 == 0, 3.1f, 6.2f,
                farthest: 16);
    }

    private void Theme()
    {
        LineStreet(course.Phrase(2), course.Bar(9), paints.Brass, paints.Mint, paints.Roads[4]);
        SetTables(course.Bar(9), forks[0].Leave - 2 * beat, paints.Roads[4], paints.Mint, paints.Brass);
        foreach (var (i, time) in course.Beats(course.Phrase(2) + 1, course.Phrase(3) - 2, every: 10).Index())
            Stand(Gadgets.Face(time - 3, 2.3f, i % 2 == 0 ? paints.Brass : paints.Mint, paints.Canvas, paints.Wood, paints.Cherry),
                time, i % 2 == 1, 2.5f, 6, farthest: 12);
    }

    // Horses go round, curtains open, ducks spring up.
    private void Ride()
    {
        var (from, to) = (forks[0].End + beat, forks[1].Leave - 2 * beat);
        foreach (var (i, time) in course.Beats(from, to, every: 8).Index())
        {
            var isLeft = i % 2 == 0;
            Stand(Rides.Carousel(Math.Max(time - 4, 0), beat, 4, 4.2f, paints.Brass, paints.Canvas, paints.Choice, Folk),
                time + 2, isLeft, 4.4f, 6.4f, farthest: 18);
            Stand(Rides.Ducks(Math.Max(time - 0.5, course.Phrase(4)), beat / 2, 4, 1.2f, paints.Wood, paints.Choice, paints.Brass),
                time + 1.6, !isLeft, 2.7f, 2, farthest: 10);
            Stand(Rides.Stage(Math.Max(time - 1, course.Phrase(4)), beat / 2, 5, 4, paints.Wood, paints.Cherry,
                paints.Canvas, Fair.Crowd([.. course.Beats(time, time + 5)], 5, 3, paints.Canvas, Folk)),
                time + 4, !isLeft, 2.9f, 4.4f, farthest: 14);
        }

        LineStreet(from, course.Bar(21), paints.Choice);
        SetTables(course.Bar(21), to, paints.Choice);
    }

    private void Feast()
    {
        foreach (var (i, time) in course.Beats(Night - 1, course.Phrase(7), every: 8).Index())
            Stand(Fair.BigWheel(Math.Max(time - 6, 0), beat, 24, 5, paints.Canvas, paints.Roads), time + 2, i % 2 == 0, 5.4f, 11, 2, 24);
        LineStreet(forks[1].End + beat, course.Song.End, paints.Choice, paints.Brass);
        Salute();
    }

    // The lane leads between two wheels, and each road sends up a rocket.
    private void End()
    {
        foreach (var side in new[] { -1, 1 })
        {
            var spot = course.On(course.Song.End).Straight.Moved(side * 15, 24).Up(-course.Depth);
            course.TryTake(spot.Place, 10, 0);
            course.Put(Fair.BigWheel(course.Phrase(7) - 4, beat, 24, 9, paints.Canvas, paints.Roads), spot);
        }

        foreach (var (i, fire) in paints.Fires.Index())
        {
            var aside = i - 3;
            course.Put(Festival.Rocket(course.Song.End + 0.2 + 0.16 * i, new(1.4f * aside, 17 - Math.Abs(aside), 2), fire, paints.Lamp, 44),
                course.On(course.Song.End).Straight.Moved(2.6f * aside, 9).Up(-course.Depth));
        }
    }

    // Large things stand farther out, as far as a broad screen shows.
    private void Surround()
    {
        foreach (var (i, time) in course.Beats(-4, course.Song.End + 6, every: 1.1).Index())
        {
            var size = 5 + 4 * Any(i, 11);
            var cloth = (i % 3) switch { 0 => paints.Cherry, 1 => paints.Mint, _ => paints.Choice };
            var thing = (i % 9) switch
            {
                0 or 3 or 6 => Fair.Tent(beat, size, size, paints.Canvas, cloth),
                4 when i % 2 == 0 => Rides.Carousel(Math.Max(time - 6, 0), beat, 6, size / 2, paints.Brass, paints.Canvas, cloth, Folk),
                7 => Rides.Balloons(beat, size * 0.8f, paints.Wood, paints.Roads),
                1 => Fair.Stall(size * 0.8f, paints.Wood, paints.Inside, paints.Canvas, cloth, Folk),
                _ => Fair.Parasol(size * 0.9f, paints.Wood, paints.Canvas, cloth),
            };
            Stand(thing, time, i % 2 == 0, size * 0.6f, size * 1.1f, 5 + 24 * Any(i, 12), 40);
        }
    }

    // Stalls wall to wall on both sides, and between them those who wait for the next note.
    private void LineStreet(double from, double to, params ReadOnlySpan<Material> cloths)
    {
        const float width = 3.4f;
        foreach (var (i, time) in course.Beats(from, to, every: 0.5).Index())
            foreach (var isLeft in new[] { true, false })
            {
                var number = 2 * i + (isLeft ? 1 : 0);
                if (number % 5 == 4)
                    Stand(Fair.Crowd([.. course.Beats(time - 4 * beat, time + 4 * beat)], 7, 3, paints.Canvas, Folk), time, isLeft, 1.7f, 1.6f, farthest: 5);
                else
                    Stand(Street(Fair.Stall(width, paints.Wood, paints.Inside, paints.Canvas, cloths[number / 3 % cloths.Length], Folk), time), time, isLeft,
                        1.9f, 2.9f, farthest: 6);
            }
    }

    private void SetTables(double from, double to, params ReadOnlySpan<Material> cloths)
    {
        foreach (var (i, time) in course.Beats(from, to, every: 0.5).Index())
            foreach (var isLeft in new[] { true, false })
            {
                var width = 2.8f + 1.4f * Any(2 * i + (isLeft ? 1 : 0), 13);
                if (i % 5 == 3)
                    Stand(Fair.Crowd([.. course.Beats(time - 4 * beat, time + 4 * beat)], 7, 3, paints.Canvas, Folk), time, isLeft, 1.7f, 1.6f, farthest: 5);
                else
                    Stand(Fair.Parasol(width, paints.Wood, paints.Canvas, cloths[i / 2 % cloths.Length]), time, isLeft, 0.52f * width, 0.8f * width,
                        farthest: 7);
            }
    }

    // Turned as the path runs there, with its front to the player.
    private SceneObject Street(SceneObject stall, double time)
    {
        var piece = new SceneObject("Street").Take(stall);
        stall.Transform.LocalEulerAngles = new(0, -course.On(Math.Max(time, 0)).Yaw, 0);
        stall.Dissolve();
        return piece;
    }

    // Moves while it is seen.
    private void Stand(SceneObject thing, double time, bool isLeft, float radius, float height, float nearest = 0.4f, float farthest = 9) =>
        course.PutFree(thing.Within(time - 9, time + 4), time, isLeft, radius, height, nearest, farthest);
}
