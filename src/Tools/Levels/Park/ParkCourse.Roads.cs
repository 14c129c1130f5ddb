using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// The forks of the path, at which the player chooses a road by tapping.
internal sealed partial class ParkCourse
{
    // Gives each road of a fork its own colour.
    private void MarkRoads(Fork fork)
    {
        const float height = 3.6f;
        var (width, length, apart) = (course.FloorAt(fork.Leave).Width, (float)(fork.Meet - fork.Leave) * Hero.SPEED, (float)fork.Step * Hero.SPEED);
        for (var road = 0; road < fork.Roads; road++)
        {
            var (number, middle) = (fork.First + road, course.OnRung(fork, road, 0.5f));
            course.Solid("Cube", middle.Up(-0.05f), new(width, 0.06f, length - width), paints.Surfaces[number]);

            var balloons = Rides.Balloons(beat, height, paints.Canvas, paints.Roads[number]);
            var flight = balloons.Child("Bunch")!.Add<LocalPosAnimator>(fly =>
            {
                fly.duration = 4;
                fly.ease = Ease.InQuad;
                fly.End = new(0, 30, -26);
            });
            course.Put(balloons, Aside(course.OnRung(fork, road, 0.62f), apart / 2).Up(0.4f - height).Straight);
            fork.Marks[road].Event.Wire(flight, nameof(flight.StartAnimation));
        }
    }

    // Returns the spot that lies `away` world units to the right of a spot.
    private static Spot Aside(Spot spot, float away)
    {
        var right = Vector3.Transform(Vector3.UnitX, Maths.FromEuler(new(0, spot.Yaw, 0))) * away;
        return spot.Moved(right.X, right.Z);
    }
}
