using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Daybreak;
using static Segno.Tools.Parts;

namespace Segno.Tools;

// The sky: the town on the horizon, and the neon car, the moon and the sun above it.
internal sealed partial class RaceCourse
{
    // Builds the sky and the town on the horizon.
    private void AddSky()
    {
        const float foot = -17.5f;
        var backdrop = new SceneObject("Sky", course.Root);
        backdrop.Add<Backdrop>();
        var sky = RaiseTheHorizon(backdrop, (course.Phrase(2), 10), (course.Phrase(3), 0), (boards - 0.8, 13), (alights - 1, 8), (course.Phrase(6) + 1.2, 3),
            (course.Bar(45.8), 20));
        PlayedNote[] tune = [.. course.Song.Played("lead").Where(note => note.Time > course.Phrase(6) + 1)];
        // The corners of the sky are cut off, because they would be too far away to be drawn.
        foreach (var (angle, away, share) in new[] { (-45, 1.28f, 0.32f), (45, 1.28f, 0.32f), (-90, 1, 2.04f), (0, 1, 2.04f), (90, 1, 2.04f) })
        {
            var side = sky.Part("Side", default, new(0, angle, 0));
            var far = away * (Distance + 8);
            var (wide, horizon) = (share * (Distance + 8), -0.28f * far);
            side.Solid("Quad", new(0, horizon - 20, far), new(wide, 40, 1), paints.Haze);
            side.Solid("Quad", new(0, horizon + 30, far), new(wide, 60, 1), paints.Sky);
            if (away > 1) continue;
            for (var i = 0; i < 26; i++)
            {
                var (width, height) = (4 + 5 * Any(i, 21 + angle), 3 + 13 * MathF.Pow(Any(i, 22 + angle), 2));
                var house = side.Part("House", At(-Distance + 6.6f * (i + 0.6f * Any(i, 23)), foot) + new Vector3(0, 0, 4 - 0.1f * i));
                // Soon after the last chorus begins, the houses straight ahead start to stretch with the notes of the tune.
                if (angle == 0)
                    house.Answers(tune.Where(note => note.Pitch % 5 == i % 5), static dance => (dance.stretch, dance.attack) = (new(1, 1.5f, 1), 0.06f));
                house.Solid("Quad", new(0, height / 2 - 3, 0), new(width, height + 6, 1), paints.Skyline);
                for (var row = 0; row < height / 1.3f; row++)
                    if (Any(i * 17 + row, 24 + angle) is > 0.45f and var lit)
                        house.Solid("Quad", new((lit - 0.72f) * width, 0.8f + row * 1.3f, -0.05f),
                            new(width * (0.16f + 0.3f * Any(i + row, 25)), 0.34f, 1), paints.Windows[(i + row) % 2]);
            }
        }

        SweepTheSky(sky);
        HideAHill(sky);
        DriveThroughTheSky(sky, paints.FarTubes);
        CreepThroughTheSky(sky, paints.FarTubes);
        // The wet road reflects the neon car.
        var mirror = sky.Part("In the wet", new(0, 2 * At(0, -16.3f).Y, 0));
        mirror.Transform.LocalScale = new(1, -1, 1);
        DriveThroughTheSky(mirror, paints.WetTubes);
        CreepThroughTheSky(mirror, paints.WetTubes);
        Radiate(sky);
        var (night, dawn) = (course.Phrase(5), course.Phrase(6) - 0.3);
        // The moon grows while the line crosses the sea.
        const float moonRadius = 18;
        var moon = Rise("Moon", night + 0.1, 1.5f, moonRadius, -7.8f, 0.4f, paints.Moon, paints.MoonBelow, yaw: OnBridge.Y + 4, sets: dawn);
        moon.Transform.LocalScale = new(0.69f, 0.69f, 1);
        moon.Part("Place", new(0, 0, -7)).Shrinks(dawn, new(1, 0.01f, 1), 0.8f).Take(Snail.Build(moonRadius, night + 1.2, dawn));
        WindTheMoon(moon, At(0, -7.8f).Y - At(0, -16.3f).Y);
        moon.Swells(night + 1.5, (float)(dawn - night) - 2, 1, new(1.5f, 1.5f, 1)).Leaves(dawn + 0.8, new(0, -400, 0), 0.1f);
        // The sun comes nearer each time the number of the countdown changes.
        var road = At(0, -16.3f);
        var nearer = sky.Part("Comes nearer", road).Swells(course.Bar(41), 0.5f, 1, new(1.14f, 1.14f, 1), Ease.OutBack)
            .Part("And nearer", default).Swells(course.Bar(43), 0.5f, 1, new(1.14f, 1.14f, 1), Ease.OutBack).Part("From the road", -road);
        // The sun sets before the finish, because the goal looks like a second sun.
        const float sunRadius = 15;
        var sunset = course.Bar(46.12);
        Rise("Sun", dawn, 5, sunRadius, -8.5f, 1.5f, paints.Sun, paints.SunBelow, parent: nearer, sets: sunset)
            .Leaves(sunset + 0.9, new(0, -400, 0), 0.1f);
        nearer.Part("Snail in the sun", road + new Vector3(0, 0, -2)).Shrinks(sunset, new(1, 0.01f, 1), 0.8f)
            .Take(Snail.Build(sunRadius, course.Bar(39), sunset));
        RaceAroundTheSun(nearer, dawn + 2);
        CountDown(nearer);
        WaveTheFlag(sky, course.Bar(45));

        // Adds a striped disc, and its reflection below the horizon.
        SceneObject Rise(string name, double time, float seconds, float radius, float elevation, float widest, Material paint, Material below,
            SceneObject? parent = null, float yaw = 0, double sets = 0)
        {
            var (shore, height) = (At(0, -16.3f) + new Vector3(0, 0, 6), At(0, elevation).Y - At(0, -16.3f).Y);
            var place = (parent.OrNull() ?? sky).Part("Direction", default, new(0, yaw, 0)).Part(name, shore);
            // To set, the disc and its reflection are pressed flat onto the horizon.
            var sinks = place.Part("Sets", default);
            if (sets > 0) sinks.Swells(sets, 0.8f, 1, new(1, 0.01f, 1));
            var both = sinks.Part("Rises", default).Flows(time, seconds, isUpwards: true, Ease.OutCubic);
            var (disc, image) = (both.Part("Disc", new(0, height, 0)), both.Part("Image", new(0, -height, 0.5f)));
            for (var (low, high, gap) = (-radius * 0.7f, 0f, widest); low < radius - 0.2f; (low, gap) = (high + gap, gap * 0.8f))
            {
                high = gap < 0.3f * widest ? radius : low + 2.1f;
                disc.Board(Slice(radius, low, high), default, 1, 1, 0.01f, paint);
                image.Board(Slice(radius, -high, -low), default, 1, 1, 0.01f, below);
            }

            return place;
        }
    }

    // Moves the sky up or down to each height in `steps`. Each movement begins at the given time.
    private static SceneObject RaiseTheHorizon(SceneObject sky, params ReadOnlySpan<(double Time, float Height)> steps)
    {
        var before = 0f;
        foreach (var (time, height) in steps)
        {
            sky = sky.Part("Horizon", default).Floats(time, 2, 1, new(0, height - before, 0));
            before = height;
        }

        return sky;
    }

    // A ring road full of racing lights surrounds the sun.
    private void RaceAroundTheSun(SceneObject sky, double time)
    {
        const float radius = 19.5f;
        const int racers = 9;
        sky.Part("Shore", At(0, -16.3f) + new Vector3(0, 0, 6.6f)).Comes(time - 1, default, 0.1f)
            .Solid("Quad", new(0, -80, 0), new(4 * Distance, 160, 1), paints.Haze);
        // When the snail looks out beside the sun, the ring grows and disappears.
        var goes = course.Bar(39);
        var ring = sky.Part("Ring", At(0, -8.5f) + new Vector3(0, 0, 7)).Leaves(goes + 0.8, new(0, -400, 0), 0.1f)
            .Part("Flies apart", default).Swells(goes, 0.8f, 1, new(5, 5, 1), Ease.InQuad)
            .Part("Opens", default).Grows(time, 1.2f, Ease.OutCubic);
        foreach (var edge in new[] { -1.3f, 1.3f }) ring.Board(Circle(radius + edge, 0.25f), default, 1, 1, 0.01f, paints.FarTubes[0]);
        var round = ring.Part("Turns", default).Ticks(time, course.Beat, 60, new(0, 0, -20));
        round.Add<StaticObjectsContainer>();
        for (var i = 0; i < racers; i++)
            round.Part("Racer", default, new(0, 0, 360f * i / racers))
                .Board(Arc(radius, 1.1f, 180 - 5 - 6 * Any(i, 46)), default, 1, 1, 0.01f, paints.FarTubes[1 + i % 2]);
    }

    // Searchlights sweep the sky.
    private void SweepTheSky(SceneObject sky)
    {
        var ends = course.Phrase(2);
        foreach (var (i, x) in new[] { -30, -11, 13, 34 }.Index())
            sky.Part("Searchlight", At(x, -17) + new Vector3(0, 0, 7)).Leaves(ends, new(0, -400, 0), 0.1f)
                .Part("Goes out", default).Swells(ends - 0.6, 0.6f, 1, new(0.01f, 1, 1))
                .Part("Looks", default, new(0, 0, i % 2 == 0 ? -6 : 6)).Sways(0, 4 * course.Beat, 5, new(0, 0, i % 2 == 0 ? 24 : -24))
                .Wedge(100, 15, paints.Ray);
    }

    // During the ride, rays of light spread over the sky and turn.
    private void Radiate(SceneObject sky)
    {
        const int rays = 18;
        var hub = sky.Part("Rays", At(0, -17) + new Vector3(0, 0, 7)).Leaves(alights - 0.2, new(0, -400, 0));
        var wheel = hub.Part("Wheel", default).Ticks(boards, 2 * course.Beat, 16, new(0, 0, 10), Ease.OutCubic)
            .Part("Opens", default).Grows(boards, 0.5f, Ease.OutCubic);
        // Haze in front of the rays, so that they end at the horizon.
        sky.Part("Shore", At(0, -17) + new Vector3(0, 0, 6)).Comes(boards, default, 0.1f).Leaves(alights + 0.9, new(0, -400, 0), 0.1f)
            .Solid("Quad", new(0, -80, 0), new(4 * Distance, 160, 1), paints.Haze);
        for (var i = 0; i < rays; i++) wheel.Part("Ray", default, new(0, 0, 360f * i / rays)).Wedge(110, 19, paints.Ray);
    }

    private static string Slice(float radius, float low, float high)
    {
        const int steps = 14;
        Vector2[] right = [.. Enumerable.Range(0, steps + 1)
            .Select(step => float.Lerp(MathF.Asin(low / radius), MathF.Asin(high / radius), (float)step / steps))
            .Select(angle => new Vector2(radius * MathF.Cos(angle) + 0.01f, radius * MathF.Sin(angle)))];
        return Ink.Shape(right.Concat(right.Reverse().Select(static at => at with { X = -at.X })));
    }
}
