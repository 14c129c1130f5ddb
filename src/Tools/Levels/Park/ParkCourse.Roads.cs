using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

// The roads that one chooses by tapping.
internal sealed partial class ParkCourse
{
    // Each rung leads through a part of the fair in one colour, which all of it wears from then on.
    private void MarkRoads(Fork fork)
    {
        const float trim = 0.3f, farthest = 330;
        var (width, length, apart) = (course.FloorAt(fork.Leave).Width, (float)(fork.Meet - fork.Leave) * Hero.SPEED, (float)fork.Step * Hero.SPEED);
        for (var road = 0; road < fork.Roads; road++)
        {
            var (number, middle) = (fork.First + road, course.OnRung(fork, road, 0.5f));
            var color = paints.Roads[number];
            foreach (var side in new[] { -1, 1 }) course.Solid("Cube", Aside(middle, side * (width - trim) / 2), new(trim, 0.06f, length - width), color);
            course.Solid("Plane", middle.Up(0.035f - course.Depth), new(apart, 0.001f, farthest), paints.Strips[number]);

            var balloons = Rides.Balloons(beat, course.Depth + 0.4f, paints.Wood, color);
            var flight = balloons.Child("Bunch")!.Add<LocalPosAnimator>(fly =>
            {
                fly.duration = 4;
                fly.ease = Ease.InQuad;
                fly.End = new(0, 30, -26);
            });
            course.Put(balloons, Aside(course.OnRung(fork, road, 0.62f), apart / 2).Up(-course.Depth).Straight);
            fork.Marks[road].Event.Wire(flight, nameof(flight.StartAnimation));

            var paint = balloons.Add<MaterialColorAnim>(change => (change.hideOnStart, change.materialAnimParams) = (true,
            [
                Wears(paints.Choice, ParkPaints.ColorOf, number),
                Wears(paints.DayLane, ParkPaints.ByDay, number),
            ]));
            fork.Marks[road].Event.Wire(paint, nameof(paint.ShowAnim));
            LineRoad(fork, road);
        }
    }

    // Tents and stalls along it, on both sides of the ladder.
    private void LineRoad(Fork fork, int road)
    {
        var color = paints.Roads[fork.First + road];
        foreach (var (i, share) in new[] { -0.42f, -0.72f, -1.05f, -1.4f, -1.8f, -2.2f, 1.4f, 1.7f, 2.05f, 2.4f, 2.8f, 3.2f }.Index())
        {
            var (isTent, time) = (i % 3 == 1, fork.Leave);
            var (radius, height) = isTent ? (2.8f, 5.2f) : (1.9f, 2.9f);
            var spot = course.OnRung(fork, road, share).Up(-course.Depth).Straight;
            if (!course.TryTake(spot.Place, radius, height, time)) continue;
            var thing = isTent
                ? Fair.Tent(beat, 5, 5, paints.Canvas, color, color)
                : Street(Fair.Stall(3.4f, paints.Wood, paints.Inside, paints.Canvas, color, color), time);
            course.Put(thing.Within(time - 9, time + 5).Casts(0.8f * radius, 0.7f * height, paints.Deep), spot);
        }
    }

    // Many want to see which road is taken.
    private void Gather(Fork fork)
    {
        foreach (var (i, time) in course.Beats(fork.Leave - 5 * beat, fork.End + beat, every: 0.5).Index())
            Stand(Fair.Crowd([.. course.Beats(time - 4 * beat, time + 5 * beat)], 9, 3.6f, paints.Canvas, Folk), time, i % 2 == 0, 2, 1.6f,
                0.6f + 5 * Any(i, 17), 16);
    }

    private static MaterialColorAnim.MaterialAnimParams Wears(Material paint, Func<int, Color> color, int road) => new()
    {
        mat = paint,
        showParams = new() { color = color(road), duration = 0.5f },
        hideParams = new() { color = color(0) }
    };

    private static Spot Aside(Spot spot, float away)
    {
        var right = Vector3.Transform(Vector3.UnitX, Maths.FromEuler(new(0, spot.Yaw, 0))) * away;
        return spot.Moved(right.X, right.Z);
    }
}
