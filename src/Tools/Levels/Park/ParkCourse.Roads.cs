using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// The forks of the path, at which the player chooses a road by tapping.
internal sealed partial class ParkCourse
{
    // Gives each road of a fork its own colour, and lays a strip of ground in this colour below the road.
    private void MarkRoads(Fork fork)
    {
        const float farthest = 330;
        var (width, length, apart) = (course.FloorAt(fork.Leave).Width, (float)(fork.Meet - fork.Leave) * Hero.SPEED, (float)fork.Step * Hero.SPEED);
        for (var road = 0; road < fork.Roads; road++)
        {
            var (number, middle) = (fork.First + road, course.OnRung(fork, road, 0.5f));
            course.Solid("Cube", middle.Up(-0.05f), new(width, 0.06f, length - width), paints.Surfaces[number]);
            course.Solid("Plane", middle.Up(0.02f - course.Depth), new(apart, 0.001f, farthest), paints.Strips[number]);

            var balloons = Rides.Balloons(beat, course.Depth + 0.4f, paints.Canvas, paints.Roads[number]);
            var flight = balloons.Child("Bunch")!.Add<LocalPosAnimator>(fly =>
            {
                fly.duration = 4;
                fly.ease = Ease.InQuad;
                fly.End = new(0, 30, -26);
            });
            course.Put(balloons, Aside(course.OnRung(fork, road, 0.62f), apart / 2).Up(-course.Depth).Straight);
            fork.Marks[road].Event.Wire(flight, nameof(flight.StartAnimation));
        }
    }

    // Lays a slide beside the first road. From `begins` on, the elephant slides down and passes below the path. Returns the spot at which he begins.
    private Spot LaySlide(Fork fork, double begins)
    {
        const float length = 330, width = 17, speed = 7;
        var apart = (float)fork.Step * Hero.SPEED;
        var spot = course.OnRung(fork, 0, 0.5f).Up(-course.Depth);
        var before = Vector3.Normalize(course.OnRung(fork, 0, 0).Place - course.OnRung(fork, 1, 0).Place);
        spot = spot with { Place = spot.Place + before * (apart / 2 + width / 2) };
        var slide = new SceneObject("Slide");
        slide.Solid("Cube", new(0, 0.1f, 0), new(width - 2, 0.2f, length), paints.Water);
        foreach (var side in new[] { -1, 1 }) slide.Solid("Cube", new(side * (width - 1) / 2, 0.1f, 0), new(1, 0.2f, length), paints.Canvas);
        slide.Part("Slides", new(0, 0.6f, 0)).Passes(fork.Leave, new(0, 0, speed), 6, 6).Part("Begins", default).Grows(begins - 0.05, 0.05f)
            .Take(hero.Lie(1, begins, fork.Leave + 6));
        course.Put(slide, spot);
        var down = Vector3.Transform(Vector3.UnitZ, Maths.FromEuler(new(0, spot.Yaw, 0)));
        for (var away = -60; away <= 60; away += 10) course.KeepFree(spot.Place + down * away, width / 2, fork.Leave);
        var way = down * speed * (float)(begins - fork.Leave);
        return spot.Moved(way.X, way.Z);
    }

    private static Spot Aside(Spot spot, float away)
    {
        var right = Vector3.Transform(Vector3.UnitX, Maths.FromEuler(new(0, spot.Yaw, 0))) * away;
        return spot.Moved(right.X, right.Z);
    }
}
