using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

// The forks of the path, at which the player chooses a road by tapping.
internal sealed partial class ParkCourse
{
    // Gives each road of a fork its own colour. The fair takes on the colour of the road that the player chooses.
    private void MarkRoads(Fork fork)
    {
        const float farthest = 330;
        var (width, length, apart) = (course.FloorAt(fork.Leave).Width, (float)(fork.Meet - fork.Leave) * Hero.SPEED, (float)fork.Step * Hero.SPEED);
        for (var road = 0; road < fork.Roads; road++)
        {
            var (number, middle) = (fork.First + road, course.OnRung(fork, road, 0.5f));
            var color = paints.Roads[number];
            course.Solid("Cube", middle.Up(-0.055f), new(width, 0.06f, length - width), paints.Surfaces[number]);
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
            // A run from the beginning resets the colours.
            balloons.Add<PlayActionTimeAnimatior>(static begin => begin.TriggerTime = 0).OnResetedByTimeInit.Wire(paint, nameof(paint.HideAnimNow));
            LineRoad(fork, road);
        }
    }

    // Sets parasols beyond both ends of a road, in line with it.
    private void LineRoad(Fork fork, int road)
    {
        const float size = 6;
        foreach (var share in new[] { -0.7f, -1.5f, -2.3f, 1.7f, 2.5f, 3.3f })
        {
            var spot = course.OnRung(fork, road, share + 0.2f * (road % 2)).Up(-course.Depth).Straight;
            if (!course.TryTake(spot.Place, 0.5f * size, 0.8f * size, fork.Leave)) continue;
            course.Put(Fair.Parasol(size, paints.Wood, paints.Canvas, paints.Roads[fork.First + road]).Casts(0.8f * size, 0.5f * size, paints.Deep), spot);
        }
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
