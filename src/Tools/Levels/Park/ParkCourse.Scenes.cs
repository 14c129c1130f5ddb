using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// The pool, the horizon, and the lights along the path.
internal sealed partial class ParkCourse
{
    // The elephant falls into a round pool, so that the water splashes out. Then he hops onto two tents and squashes them.
    private void BounceOver()
    {
        const float radius = 13, deep = 4;
        var falls = course.Bar(10);
        var pool = course.OnGround(course.Bar(10.8) + 0.5, -11f, 0);
        course.KeepFree(pool.Place, radius + 1, pool.Time);
        var place = new SceneObject("Pool");
        place.Solid("Cylinder 48", new(0, deep / 2, 0), new(2 * radius + 2.4f, deep, 2 * radius + 2.4f), paints.Canvas);
        place.Solid("Cylinder 48", new(0, deep / 2 + 0.1f, 0), new(2 * radius, deep, 2 * radius), paints.Water);
        Splash(place.Part("Splash", new(0, deep, 0)), falls, radius);
        course.Put(place, pool);

        var whole = new SceneObject("Hopping");
        var (rider, here) = (whole.Part("Falls", default).Lands(falls, 60, 0.9f), pool);
        foreach (var time in new[] { course.Bar(11.5), course.Bar(12.75) })
        {
            const float flight = 0.65f;
            var next = course.OnGround(time, -7f, 24);
            course.KeepFree(next.Place, 9, next.Time);
            course.Put(hero.SquashedTent(time + flight), next);
            rider = rider.Part("Hops", default).Floats(time, flight, 1, next.Place - here.Place, Ease.InOutSine)
                .Part("Rises", default).Swells(time, flight / 2, 2, new(1.2f, 1, 1.2f), Ease.OutQuad);
            here = next;
        }

        rider.Part("Leaves", default).Leaves(forks[0].End - 0.9, new(-50, 4, 0), 0.8f)
            .Part("Turns", default).Ticks(forks[0].Leave - 5 * beat, ViewTurn, 1, new(0, AlongRails(forks[0]), 0), Ease.InOutSine)
            .Take(hero.Lie(0.95f, falls, forks[0].End));
        course.Put(whole, pool.Up(deep));
    }

    // Adds drops that fly out of the pool, and a wave that runs outwards.
    private void Splash(SceneObject place, double time, float radius)
    {
        const int drops = 30;
        const float flight = 1.1f;
        for (var i = 0; i < drops; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / drops);
            var away = radius * (0.6f + 1.2f * Parts.Any(i, 7));
            place.Part("Drop", new(0.5f * radius * sin, 0, 0.5f * radius * cos)).Grows(time, 0.08f)
                .Part("Flies", default).Leaves(time, new(away * sin, 0, away * cos), flight, Ease.OutQuad)
                .Part("Falls", default).Floats(time, flight, 1, new(0, -10, 0), Ease.InCubic)
                .Solid("Sphere 10", default, new(2.2f + 2.6f * Parts.Any(i, 8)), i % 3 == 0 ? paints.Canvas : paints.Water);
        }

        place.Part("Wave", new(0, 0.15f, 0)).Grows(time, 0.05f)
            .Part("Runs", default).Swells(time, 0.9f, 1, new(1.85f * radius / 6, 1, 1.85f * radius / 6), Ease.OutQuad)
            .Solid("Ripple 40", default, new(6, 1, 6), paints.Canvas);
    }

    // Adds lamps along both edges of the path at night.
    private void LightPath()
    {
        const float apart = 1.9f, size = 0.4f;
        var corners = course.Way.Corners;
        for (var i = 1; i < corners.Count; i++)
        {
            var (from, to) = (corners[i - 1], corners[i]);
            if (to <= Night) continue;
            var side = course.FloorAt(from).Width / 2 + 0.1f;
            for (var way = apart; way < (to - from) * Hero.SPEED - 0.6f * apart; way += apart)
                foreach (var edge in new[] { -1, 1 })
                {
                    var spot = Aside(course.On(from + way / Hero.SPEED), edge * side);
                    if (IsOnWay(spot)) continue;
                    course.Solid("Crystal 6", spot.Up(-0.2f), new(size), paints.Lamp);
                }
        }
    }

    // Returns whether an object at this spot would stand in the way of the line or the diamonds.
    private bool IsOnWay(Spot spot)
    {
        const double near = 0.8, step = 0.04;
        for (var time = spot.Time - near; time < spot.Time + near; time += step)
            if (Vector3.Distance(course.GemWay.At(Math.Clamp(time, 0, course.Song.End)) with { Y = spot.Place.Y }, spot.Place) < 0.95f) return true;
        return false;
    }

    // Adds the sky, and the rides of the elephant on the horizon.
    private void AddHorizon(Views views)
    {
        var backdrop = new SceneObject("Sky", course.Root);
        backdrop.Add<Backdrop>();
        // While the camera looks down, the sky moves up and out of the view.
        var sky = views.Horizon(backdrop).Part("High", default).Floats(course.Bar(9) + 0.5, 0.7f, 1, new(0, 70, 0))
            .Part("Low", default).Floats(forks[0].End - 0.2, 0.9f, 1, new(0, -70, 0))
            .Part("High", default).Floats(forks[1].Leave - 5 * beat + 0.3, 1.6f, 1, new(0, 70, 0))
            .Part("Low", default).Floats(Night + 0.6, 0.9f, 1, new(0, -70, 0));
        // The sky is a half circle of narrow flat panels. The edges of wide panels would be too far away to be drawn.
        const float distance = Daybreak.Distance + 8, turn = 22.5f;
        for (var angle = -90f; angle <= 90; angle += turn)
            sky.Part("Side", default, new(0, angle, 0))
                .Solid("Quad", new(0, -10, distance), new(2 * distance * MathF.Tan(turn / 2 * Maths.Radians), 94, 1), paints.Sky);
        foreach (var angle in new[] { -90, -45, 0, 45, 90 })
        {
            var side = sky.Part("Side", default, new(0, angle, 0));
            side.Transform.LocalScale = new(MathF.Tan(turn * Maths.Radians), 1, 1);
            side.AddHills(-13, 4, 2, paints.Hills);
        }

        sky = sky.ComesAlong(course.LegViews, CourseBuilder.LegTurn);
        // In wide windows, a big wheel and a tower stand beside the rides of the elephant.
        Beside(-36).Take(Fair.BigWheel(0, 2 * beat, (int)(course.Song.End / beat / 2), 15, paints.FarCanvas, paints.FarCloth, paints.Far.Brass));
        ParkRides.AddTower(Beside(37), 34, paints.FarCanvas, paints.FarCloth, paints.Far.Brass);
        foreach (var angle in new[] { -62, 62 })
            Beside(angle).Take(ParkRides.BigTop(beat, 13, paints.FarCanvas, paints.FarCloth, paints.Far.Brass).Within(0, course.Song.End + 8));

        hero.Visit(sky);

        SceneObject Beside(float angle) => sky.Part("Side", default, new(0, angle, 0)).Part("Place", Daybreak.At(0, -21));
    }
}
