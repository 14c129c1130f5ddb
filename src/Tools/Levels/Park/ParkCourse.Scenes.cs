using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// The pool, the finish, the horizon, and the lights of the night.
internal sealed partial class ParkCourse
{
    // Height above the ground of the light that falls from lamps, in world units.
    private const float ShineHeight = 0.0464f;

    private Material[] Folk => [paints.Cherry, paints.Canvas];

    // The elephant falls into a round pool, so that the water splashes out. Then he hops onto two tents, which he squashes.
    private void BounceOver()
    {
        const float radius = 13, deep = 4;
        var (falls, hops) = (course.Bar(10), new[] { (Time: course.Bar(11.5), Right: -7f, Ahead: 24f), (course.Bar(12.75), -7, 24) });
        var pool = course.OnGround(course.Bar(10.8) + 0.5, -11f, 0);
        course.KeepFree(pool.Place, radius + 1, pool.Time);
        var place = new SceneObject("Pool");
        place.Solid("Cylinder 48", new(0, deep / 2, 0), new(2 * radius + 2.4f, deep, 2 * radius + 2.4f), paints.Canvas);
        place.Solid("Cylinder 48", new(0, deep / 2 + 0.1f, 0), new(2 * radius, deep, 2 * radius), paints.Water);
        Splash(place.Part("Splash", new(0, deep, 0)), falls, radius);
        course.Put(place, pool);

        var (rider, here) = (new SceneObject("Hopping").Part("Falls", default).Lands(falls, 60, 0.9f), pool);
        var whole = rider.Parent!;
        foreach (var (time, right, ahead) in hops)
        {
            const float flight = 0.65f;
            var next = course.OnGround(time, right, ahead);
            course.KeepFree(next.Place, 9, next.Time);
            course.Put(hero.SquashedTent(time + flight), next);
            rider = rider.Part("Hops", default).Floats(time, flight, 1, next.Place - here.Place, Ease.InOutSine)
                .Part("Rises", default).Floats(time, flight / 2, 2, new(0, 16, 0), Ease.OutQuad);
            here = next;
        }

        rider.Part("Leaves", default).Leaves(forks[0].End - 0.9, new(-50, 4, 0), 0.8f)
            .Part("Turns", default).Ticks(forks[0].Leave - 5 * beat, ViewTurn, 1, new(0, AlongRails(forks[0]), 0), Ease.InOutSine)
            .Take(hero.Lie(0.95f, falls, forks[0].End));
        course.Put(whole, pool.Up(deep));
    }

    // Drops fly out of the pool, and a wave runs outwards.
    private void Splash(SceneObject place, double time, float radius)
    {
        const int drops = 22;
        for (var i = 0; i < drops; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / drops);
            var away = radius * (1.1f + 0.9f * Parts.Any(i, 7));
            var drop = place.Part("Drop", new(0.5f * radius * sin, 0, 0.5f * radius * cos)).Grows(time, 0.1f).Leaves(time + 0.1, new(away * sin, 4, away * cos), 0.9f, Ease.OutQuad);
            drop.Solid("Sphere 10", default, new(1.6f + 2 * Parts.Any(i, 8)), i % 3 == 0 ? paints.Canvas : paints.Water);
        }
    }

    // Lit rides and an audience surround the finish.
    private void LightFinish()
    {
        var end = course.On(course.Song.End).Straight.Up(-course.Depth);
        foreach (var (i, (aside, ahead)) in new[] { (-9f, -13f), (13, 3), (-15, 2) }.Index())
        {
            var spot = end.Moved(aside, ahead);
            if (!course.TryTake(spot.Place, 5, 6)) continue;
            var ride = i == 0 ? Rides.Carousel(course.Phrase(7) - 4, beat, 8, 4.6f, paints.Brass, paints.Canvas, paints.Cherry, Folk)
                : ParkRides.BigTop(beat, 5.4f, paints.Canvas, paints.Cherry, paints.Brass, paints.Canvas).Within(course.Phrase(7) - 4, course.Song.End + 8);
            course.Put(Light(ride, course.Song.End, i == 0 ? 3.5f : 5.4f, i == 0 ? 5.5f : 2), spot);
        }

        foreach (var (aside, ahead) in new[] { (-5f, -9f), (-10, -16), (-3, -19), (12, -6), (-9, -24) })
        {
            var spot = end.Moved(aside, ahead);
            if (!course.TryTake(spot.Place, 2.6f, 3)) continue;
            var crowd = ParkFolk.Crowd([.. course.Beats(course.Phrase(7), course.Song.End + 4)], 7, paints.Skin, Folk);
            crowd.Transform.LocalScale = new(1.5f);
            course.Put(crowd, spot);
        }
    }

    // Adds a ring of lamps along the edge of a roof, and their light on the ground, if the line passes at night.
    private SceneObject Light(SceneObject thing, double time, float radius, float height)
    {
        const int lamps = 10;
        if (time < Night - 2) return thing;
        thing.Solid("Cylinder 24", new(0, ShineHeight, 0), new(4 * radius, 0.001f, 4 * radius), paints.Shine);
        for (var i = 0; i < lamps; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / lamps);
            thing.Solid("Crystal 6", new(radius * sin, height, radius * cos), new(0.2f + 0.08f * radius), paints.Lamp);
        }

        return thing;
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
        // In wide windows, tents stand on the horizon.
        foreach (var (i, angle) in new[] { -62, -35, 37, 64 }.Index())
            sky.Part("Side", default, new(0, angle, 0)).Part("Place", Daybreak.At(0, -17))
                .Take(ParkRides.BigTop(beat, 9 + 3 * (i % 2), paints.FarCanvas, paints.FarCloth, paints.Far.Brass, paints.FarCanvas).Within(0, course.Song.End + 8));

        hero.Visit(sky);
    }
}
