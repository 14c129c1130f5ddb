using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// The rides, tents and visitors beside the path, and the lights of the night.
internal sealed partial class ParkCourse
{
    // Height above the ground of the light that falls from lamps, in world units.
    private const float ShineHeight = 0.0464f;

    private Material[] Folk => [paints.Cherry, paints.Canvas];

    // Returns whether the camera looks down at this time.
    private bool IsFromAbove(double time) => time > course.Bar(9) - 1 && time < forks[0].End || time > forks[1].Leave - 5 * beat && time < Night;

    // Few large rides and tents stand beside the path.
    private void AddRides()
    {
        foreach (var (i, time) in course.Beats(1, course.Phrase(7) - 2, every: 7).Index())
        {
            if (forks.Any(fork => time > fork.Leave - 3 * beat && time < fork.End + 2 * beat)) continue;
            // Leave the views of the roller coaster and of the tent on the horizon free.
            if (time > course.Phrase(2) + 2 && time < course.Bar(8.5) || time > forks[0].End && time < course.Phrase(4) + 1) continue;
            var isLeft = i % 4 < 2;
            if (IsFromAbove(time) || i % 2 == 0)
                Stand(Light(ParkRides.BigTop(beat, 6, paints.Canvas, paints.Cherry, paints.Brass, paints.Canvas), time, 6, 2.2f), time, isLeft, 6.4f, 6, 7, 24);
            else
                Stand(Light(Rides.Carousel(Math.Max(time - 8, 0), beat, 6, 5.4f, paints.Brass, paints.Canvas, paints.Cherry, Folk), time, 4.1f, 6.5f), time, isLeft, 5.8f, 8, 7, 24);
        }
    }

    // Small groups of visitors stand near the path.
    private void Gather()
    {
        foreach (var (i, time) in course.Beats(2, course.Song.End, every: 5).Index())
            if (!IsFromAbove(time))
                Stand(ParkFolk.Crowd([.. course.Beats(time - 4 * beat, time + 4 * beat)], 6, paints.Skin, Folk), time, i % 2 == 1, 1.8f, 1.6f, farthest: 5);
    }

    // The elephant floats in a round pool, and leaps from there to the slide.
    private void FillPool(double time, double leaps)
    {
        const float radius = 15, aside = -9.5f;
        var spot = course.On(time).Straight.Up(-course.Depth);
        spot = spot with { Place = spot.Place with { X = course.Way.MeanX(course.Beats(time - 2.4, time + 2.4)) + aside } };
        course.KeepFree(spot.Place, radius + 1, time);
        var place = new SceneObject("Pool");
        var pool = place.Part("Opens", default).Grows(course.Bar(9) + 0.4, 0.8f);
        pool.Solid("Cylinder 48", new(0, 0.1f, 0), new(2 * radius + 2.4f, 0.2f, 2 * radius + 2.4f), paints.Canvas);
        pool.Solid("Cylinder 48", new(0, 0.15f, 0), new(2 * radius, 0.2f, 2 * radius), paints.Water);
        pool.Solid("Torus 32", new(0, 0.2f, -2), new(20, 1.2f, 20), paints.Glaze);
        const float flight = 0.8f;
        var slide = LaySlide(forks[0], leaps + flight);
        pool.Part("Leaps", new(0, 0.6f, 0)).Leaves(leaps, slide.Place - spot.Place, flight, Ease.InOutSine)
            .Part("Turns", default).Ticks(leaps, flight, 1, new(0, slide.Yaw, 0), Ease.InOutSine)
            .Part("Floats", default).Floats(leaps - 12 * beat, 2 * beat, 6, new(0, 0, 1.6f)).Take(hero.Lie(1, time - 7, leaps));
        course.Put(place, spot);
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

    // Puts an object beside the path, if there is room. Its endless motions last only from a while before the line passes until a while after.
    private void Stand(SceneObject thing, double time, bool isLeft, float radius, float height, float nearest = 0.4f, float farthest = 9) =>
        course.PutFree(thing.Within(time - 9, time + 4), time, isLeft, radius, height, nearest, farthest);
}
