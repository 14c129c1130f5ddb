using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// The sky above the fair, and the lights.
internal sealed partial class ParkCourse
{
    // The outline of a laughing mouth (`Laugh`), and of the teeth along its upper edge (`Teeth`).
    private static readonly string Laugh = Ink.Shape(Ink.Mirror(new(0, 0, 0), new(0.34f, 0.08f, 0), new(0.58f, 0.34f, 0), new(0.66f, 0.66f, 0),
        new(0.36f, 0.58f, 0), new(0, 0.55f, 0)));
    private static readonly string Teeth = Ink.Stroke(Ink.Mirror(new(-0.57f, 0.59f, 0.04f), new(-0.36f, 0.51f, 0.1f), new(0, 0.48f, 0.12f)));

    // Adds the sky, and rides on the horizon.
    private void AddHorizon(Views views)
    {
        var backdrop = new SceneObject("Sky", course.Root);
        backdrop.Add<Backdrop>();
        // While the camera looks down, the sky moves up and out of the view.
        var sky = views.Horizon(backdrop).Part("High", default).Floats(course.Bar(9) + 0.5, 0.7f, 1, new(0, 70, 0))
            .Part("Low", default).Floats(forks[0].End - 0.2, 0.9f, 1, new(0, -70, 0))
            .Part("High", default).Floats(forks[1].Leave - 5 * beat + 0.3, 1.6f, 1, new(0, 70, 0))
            .Part("Low", default).Floats(Night, 0.9f, 1, new(0, -70, 0));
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

        // A big wheel rises on the horizon, in front of the sun. Later, both grow as if they came nearer.
        const float nearer = 1.25f;
        var nears = course.Bar(23) - 0.4;
        var (rises, sinks) = (course.Bar(20), forks[1].Leave);
        sky.Part("Sets", Daybreak.At(0, -7)).Leaves(sinks, new(0, -40, 0), 2).Part("Sun", default).Comes(rises, new(0, -46, 0), 2.6f, Ease.OutCubic)
            .Part("Near", default).Swells(nears, ViewTurn, 1, new(nearer, nearer, 1))
            .Solid("Cylinder 48", new(0, 0, 4), new(36, 0.1f, 36), paints.Sun, new(-90, 0, 0));
        sky.Part("Place", Daybreak.At(0, -14.5f) - new Vector3(0, 0, 3)).Leaves(sinks, new(0, -44, 0), 2).Part("Rise", default)
            .Comes(rises, new(0, -44, 0), 2.6f, Ease.OutCubic).Part("Near", default).Swells(nears, ViewTurn, 1, new(nearer, nearer, 1))
            .Take(Fair.BigWheel(rises, beat, (int)((sinks + 2 - rises) / beat), 13, paints.Frame, paints.Cabins));
        // The runaway wheel lands round the sun, and the band chases it away.
        sky.Part("Place", Daybreak.At(0, -7)).Leaves(course.Bar(24.5), new(0, 70, 0), 0.9f).Part("Falls", default)
            .Comes(course.Bar(21) - 0.2, new(0, 70, 0), 1.2f, Ease.OutBounce).Part("Near", default).Swells(nears, ViewTurn, 1, new(nearer, nearer, 1))
            .Take(FarWheel(course.Bar(21), course.Bar(25), 21, paints.Sun));
        // Before the big wheel rises, a chair swing turns in its place and then takes off.
        var (starts, stops) = (course.Phrase(4) - 0.2, 45.7);
        sky.Part("Place", Daybreak.At(0, -14.5f) - new Vector3(0, 0, 3)).Leaves(stops, new(0, 52, 0), 1.8f).Part("Rise", default)
            .Comes(starts, new(0, -44, 0), 1.8f, Ease.OutCubic)
            .Take(ParkRides.ChairSwing(beat, 27, paints.Frame, paints.Stripe, paints.Silk, paints.Cabins).Within(starts, stops + 2));
        HangMoon(sky);
        // Height in world units by which the hot-air balloons are raised.
        const float over = 6;
        sky = backdrop.Part("Day", new(0, over, 0)).Leaves(Night - 1, new(0, 40, 0), 3);
        foreach (var (i, angle) in new[] { -58, -33, -15, 19, 38, 62 }.Index())
            sky.Part("Side", default, new(0, angle, 0))
                .Part("Place", Daybreak.At(0, -9 + 3.4f * (i % 2)))
                .Take(Fair.AirBalloon(beat, 2.4f + 0.7f * (i % 3), 0, paints.Cabins[i % 2 == 0 ? 5 : 3], paints.Stripe, paints.Silk));
    }

    // The moon has the face of a clown. At the end, the moon grows and opens its mouth.
    private void HangMoon(SceneObject sky)
    {
        const float size = 9, grown = 1.4f, last = 1.22f;
        var lands = course.Phrase(7) - 0.6;
        var near = sky.Part("Moon", Daybreak.At(0, -3.6f)).Comes(course.Bar(31) - 1.6, new(0, -34, 0), 3.2f, Ease.OutCubic)
            .Part("Lands", default).Floats(lands, 1.4f, 1, new(5, 0.6f, -5))
            // The moon sinks after the finish.
            .Part("Sinks", default).Floats(course.Song.End + 0.2, 1.2f, 1, new(0, -3.8f, 0))
            .Part("Near", default).Swells(course.Bar(33) + 0.6, ViewTurn, 1, new(grown, grown, 1))
            .Part("Nearer", default).Swells(lands, 1.4f, 1, new(last, last, 1));
        // The runaway wheel waits above the picture, because the rising moon shows all its parts.
        near.Part("Falls", new(0, 0, 0.5f)).Rises(lands + 0.1, new(0, 60, 0), 1.3f, Ease.OutBounce)
            .Part("Cheers", default).Swells(course.Song.End, beat / 2, 2, new(1.05f), Ease.OutQuad).Take(FarWheel(lands, course.Song.End + 6, 12.4f, paints.Bulb));
        var moon = near.Part("Sway", default).Sways(Night, 2 * beat, (int)((lands - Night) / (2 * beat)) / 2 * 2, new(0, 0, 5));
        AddDisc(moon, default, 2, 2, paints.Moon);
        foreach (var side in new[] { -1, 1 })
        {
            var eye = moon.Part("Eye", new Vector3(0.38f * side, 0.3f, -0.02f) * size);
            if (side > 0)
                eye.Answers(new[] { 33.5, 34.5 }.Select(bar => new PlayedNote(course.Bar(bar), 60, 1)),
                    static wink => (wink.stretch, wink.release) = (new(1.2f, 0.1f, 1), 0.9f));
            AddDisc(eye, default, 0.3f, 0.42f, paints.Dusk);
            AddDisc(eye, new(0.04f * side, 0.09f, -0.02f), 0.1f, 0.13f, paints.Moon);
            AddDisc(moon, new(0.68f * side, -0.1f, -0.02f), 0.34f, 0.28f, paints.Silk);
        }

        AddDisc(moon, new(0, 0.06f, -0.08f), 0.36f, 0.34f, paints.Silk);
        moon.Part("Smile", default).Leaves(lands + 0.6, default, 0.05f).Part("Mouth", new Vector3(0, -0.3f, -0.03f) * size)
            .Answers(course.Song.Played("clarinet").Where(note => note.Time > Night && note.Time < lands),
                static song => (song.stretch, song.release) = (new(0.9f, 1.7f, 1), 0.5f))
            .Board("-0.5,0.06 -0.3,-0.04 0,-0.08 0.3,-0.04 0.5,0.06 0.34,-0.2 0,-0.32 -0.34,-0.2", default, size, size, 0.05f, paints.Dusk);
        var gate = moon.Part("Gate", new Vector3(0, -0.94f, -0.04f) * size).Rises(lands + 0.4, new(0, -60, 0), 0.05f, Ease.Linear)
            .Part("Opens", default).Flows(lands + 0.5, 0.7f, isUpwards: true, Ease.OutBack);
        gate.Board(Laugh, new(0, -0.05f * size, 0), 1.16f * size, 1.16f * size, 0.05f, paints.Silk);
        gate.Board(Laugh, new(0, 0, -0.1f), size, size, 0.05f, paints.Dusk);
        gate.Board(Teeth, new(0, 0, -0.2f), size, size, 0.05f, paints.Stripe);

        static void AddDisc(SceneObject part, Vector3 place, float width, float height, Material paint) =>
            part.Solid("Cylinder 40", place * size, new Vector3(width, 0.004f, height) * size, paint, new(-90, 0, 0));
    }

    // Builds the runaway wheel for the backdrop. It turns with the beat.
    private SceneObject FarWheel(double from, double to, float radius, Material lamp)
    {
        var wheel = new SceneObject("Far wheel");
        wheel.Part("Turns", default).Ticks(from, beat, (int)((to - from) / beat), new(0, 0, -15)).Part("Upright", default, new(0, 90, 0))
            .Take(ParkWheel.Build(radius, paints.FarRed, paints.FarCream, lamp, paints.Globes, 0.5f).Joined());
        return wheel;
    }

    // Adds lamps along both edges of the path at night.
    private void LightPath()
    {
        const float apart = 1.9f, size = 0.4f;
        var lamps = new SceneObject("Lamps", course.Root);
        var corners = course.Way.Corners;
        for (var i = 1; i < corners.Count; i++)
        {
            var (from, to) = (corners[i - 1], corners[i]);
            if (to <= Night) continue;
            var side = course.FloorAt(from).Width / 2 + 0.1f;
            for (var (way, lamp) = (apart, 0); way < (to - from) * Hero.SPEED - 0.6f * apart; way += apart, lamp++)
                foreach (var edge in new[] { -1, 1 })
                {
                    var spot = Aside(course.OnRaised(from + way / Hero.SPEED), edge * side);
                    if (IsOnWay(spot)) continue;
                    lamps.Solid("Crystal 6", spot.Place, new(size), lamp % 2 == 0 ? paints.Lamp : paints.ChosenLamp);
                }
        }

        lamps.Add<StaticObjectsContainer>();
    }

    // Hangs flags on ropes over the path.
    private void HangFlags(double from, double to) => HangRopes(from, to, every: 8, 24, (rope, place, i) =>
        rope.Part("Flag", place).Sways(i % 4 * beat / 4, beat, -1, new(26, 0, 0)).Board("-0.5,0 0.5,0 0,-1", default, 1.3f, 1.9f, 0.05f, paints.Roads[i % paints.Roads.Length]));

    // Stretches ropes across the path, at least `every` beats apart.
    private void HangRopes(double from, double to, int every, int count, Action<SceneObject, Vector3, int> hang)
    {
        const float width = 38, height = 19.5f, seen = 2;
        var last = from - every * beat;
        foreach (var time in course.Beats(from, to))
        {
            if (time < last + every * beat - 0.01) continue;
            // The rope is centred between the positions of the line and of the camera, which passes `later` seconds after the line.
            const double later = 3.9;
            var spot = course.On(time).Straight.Up(-course.Depth);
            // `behind` is the approximate distance from the camera to the line. `aside` is the part of this distance along the x axis.
            const float behind = 40;
            var aside = -behind * MathF.Sin(course.ViewAt(time).Y * Maths.Radians);
            var span = width + MathF.Abs(aside);
            spot = spot with { Place = spot.Place with { X = (spot.Place.X + course.Way.At(time + later).X + aside) / 2 } };
            if (new[] { -1, 1 }.Any(side => !course.TryTake(spot.Moved(side * span / 2, 0).Place, 0.3f, seen, time))) continue;
            last = time;
            var ropes = Fair.Festoon(span, height + course.Depth, (int)(count * span / width), paints.Wood, hang);
            foreach (var side in new[] { -1, 1 }) AddPole(ropes, side * span / 2, 1.2f * (height + course.Depth));
            course.Put(ropes.Within(time - 9, time + 4), spot);
        }
    }

    // Adds a striped pole, which ends in a knob.
    private void AddPole(SceneObject ropes, float aside, float height)
    {
        const int stripes = 12;
        for (var i = 0; i < stripes; i++)
            ropes.Solid("Prism 6", new(aside, (i + 0.5f) * height / stripes, 0), new(0.6f, height / stripes, 0.6f), i % 2 == 0 ? paints.Cherry : paints.Canvas);
        ropes.Solid("Sphere 8", new(aside, height, 0), new(1.3f), paints.Brass);
    }

    // Rockets rise over the roofs until shortly before the moon opens its mouth.
    private void Salute()
    {
        foreach (var (i, time) in course.Beats(Night + 4 * beat, course.Phrase(7) - 2, every: 4).Index())
            course.Put(Festival.Rocket(time, new((i % 2 == 0 ? -1 : 1) * 3, 17, 6), paints.Fires[i % paints.Fires.Length], paints.Lamp, 34),
                course.On(Math.Min(time, course.Song.End)).Straight.Moved((i % 2 == 0 ? -1 : 1) * (20 + 3 * (i % 3)), 34).Up(-course.Depth));
    }

    private bool IsOnWay(Spot spot)
    {
        const double near = 0.8, step = 0.04;
        for (var time = spot.Time - near; time < spot.Time + near; time += step)
            if (Vector3.Distance(course.GemWay.At(Math.Clamp(time, 0, course.Song.End)) with { Y = spot.Place.Y }, spot.Place) < 0.95f) return true;
        return false;
    }
}
