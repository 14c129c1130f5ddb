using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// The pages of the level, one after the other. Each shows another place, and the distance between the two cars.
internal sealed partial class RaceCourse
{
    // Scale of a closed eye.
    private static readonly Vector3 Closed = new(1, 0.12f, 1);

    // Distance between the two cars where both are large, in units of the page.
    private const float CarsApart = 12.1f;

    // Time in seconds of the first audible beat, at which the race starts.
    private double GreenLight => course.Bar(1.5);

    private float Bar => 4 * course.Beat;

    // Returns a part of `parent` that is only visible between two times.
    private static SceneObject Page(SceneObject parent, double from, double to, Vector3 place = default) =>
        parent.Part("Page", place).Leaves(to, default, 0.01f).Part("Shown", default).Comes(from, default, 0.01f);

    // Adds a page whose origin is the middle of the screen's upper edge. The path covers the page from about 7 units below the edge on.
    private SceneObject Stage(double from, double to) => course.AddPage(Pages.Appears(from), to, paints.Page, new(0, 1));

    // Returns a part of `parent` that becomes `times` as large at the beginning of each of these bars.
    private SceneObject ComesNear(SceneObject parent, float times, params ReadOnlySpan<double> bars)
    {
        foreach (var bar in bars)
            parent = parent.Part("Comes near", default).Swells(course.Bar(bar), course.Beat, 1, new(times, times, 1), Ease.OutCubic);
        return parent;
    }

    // Returns a part of `parent` that moves by the distance between the two cars at `time`. An upright window shows the hare before and the wolf after it.
    private SceneObject Follows(SceneObject parent, double time) =>
        parent.Part("Follows", default).Floats(time - course.Beat, 2 * course.Beat, 1, new(CarsApart, 0, 0), Ease.InOutCubic);

    // Lets a car tremble in the rhythm of the song.
    private SceneObject Trembles(SceneObject car, double from, double to) =>
        car.Part("Trembles", default).Beats(from, course.Beat, (int)Math.Round((to - from) / course.Beat), new(1, 1.07f, 1));

    // Each car looks out of a page in the colour of the other one. Both open their eyes with the first note, and their lights fall on the road.
    private void Start()
    {
        var to = course.Phrase(2);
        var page = Stage(0, to);
        page.Draw(0, paints.Wolf.Body, new(-40, 1), new(0.9f, 1), new(-0.5f, -7), new(-40, -7));
        page.Draw(0, paints.Hare.Body, new(1.5f, 1), new(40, 1), new(40, -7), new(0.1f, -7));
        foreach (var side in new[] { -1, 1 })
        {
            // A wide window has more space between the cars.
            var half = course.AddClearPage(0, to, new(0.5f * side, 1), Pages.Distance - 1);
            var (isHare, height) = (side < 0, side < 0 ? -6.4f : -6.2f);
            half.Part("Light", default).Comes(GreenLight, default, 0.01f)
                .Draw(0, isHare ? paints.Hare.Body : paints.Wolf.Body, new(-2.4f * side, -7), new(2.4f * side, -7), new(9 * side, -21), new(1.2f * side, -21));
            // The wolf leans towards the hare, which shrinks.
            var (leans, size) = (course.Bar(3.5), isHare ? 0.85f : 1.15f);
            var place = half.Part("Car", new(0, height, isHare ? -0.5f : -1.2f)).Steps(new(isHare ? -0.3f : -0.7f, 0, 0), leans).Scales(new(size, size, 1), leans);
            var car = Trembles(place.Sized(isHare ? 0.25f : 0.208f), course.Bar(2), to);
            foreach (var eye in isHare ? car.AddHare(paints.Hare) : car.AddWolf(paints.Wolf)) eye.Beats(GreenLight, course.Beat, 1, Closed, Ease.OutBack);
        }
    }

    // The wolf stands at a petrol station, hidden by the hare, which drives off. Then the wolf tears off the hose and follows.
    private void PassThePetrolStation()
    {
        const float ground = -6.9f;
        var (from, to) = (course.Phrase(2), course.Bar(9));
        var page = Stage(from, to);
        // The lamp below the roof lights the place and the road.
        page.Draw(0, paints.Beam, new(-5, -1.6f), new(5, -1.6f), new(11, -21), new(-11, -21));
        // A large arrow on the road.
        page.Draw(1, paints.Page, new(0, -7.4f), new(4.9f, -11.4f), new(2.9f, -11.4f), new(4.7f, -21), new(-4.7f, -21), new(-2.9f, -11.4f), new(-4.9f, -11.4f));
        page.Draw(2, paints.Shine, Outlines.Box(-40, 40, -1.9f, -0.1f));
        page.Draw(3, paints.Wolf.Body, Outlines.Box(-40, 40, -1.3f, -0.7f));
        AddPump(new(-4.2f, ground, 0), 1);
        // A wide window also shows two larger pumps.
        AddPump(new(-12.4f, -15, 0), 2.2f);
        AddPump(new(13.6f, -18, 0), 2.2f);

        var leaves = course.Bar(8.5);
        var wolf = page.Part("Wolf", new(0, 0, -0.5f)).Leaves(leaves, new(24, 0, 0), Bar, Ease.InCubic);
        Trembles(wolf.Sized(0.37f, new(0.4f, ground + 0.3f, 0)), course.Bar(7), to).AddWolfSide(paints.Wolf, 0);
        wolf.Part("Hose", new(0, 0, -0.8f)).Draw(0, paints.Shade, Ink.Stroke(Ink.Round(new(-4, -4, 0.34f), new(-3.2f, -3.7f, 0.34f), new(-3.5f, -5.4f, 0.34f), new(-2.6f, -5.2f, 0.4f))));
        // In a wide window, the hare waits beside the wolf for a bar.
        var hare = page.Part("Hare", new(0, 0, -2)).Leaves(course.Bar(7.5), new(18, 0, 0), Bar, Ease.InCubic)
            .Part("Drives on", default).Floats(course.Bar(6), 2 * course.Beat, 1, new(9.8f, 0, 0), Ease.InOutCubic);
        hare.Sized(0.39f, new(0.6f, ground - 0.3f, 0)).AddHareSide(paints.Hare, course.Beat);

        void AddPump(Vector3 foot, float size)
        {
            var pump = page.Sized(size, foot);
            pump.Draw(4, paints.Shade, new(-1.2f, 0), new(-0.9f, 4.4f), new(0.9f, 4.4f), new(0.7f, 0));
            pump.Draw(5, paints.Shine, new(-0.66f, 2.7f), new(-0.58f, 3.8f), new(0.55f, 3.8f), new(0.5f, 2.7f));
        }
    }

    // Two eyes shine in the dark behind the hare. Lightning shows that the eyes belong to the wolf, whose light falls on the road.
    private void DriveThroughTheRain()
    {
        const float horizon = -5.6f;
        var (from, to, strike) = (course.Bar(9), course.Phrase(3), course.Bar(10));
        var page = Stage(from, to);
        page.Draw(0, paints.Shade, Outlines.Box(-40, 40, horizon, 4));
        page.Draw(1, paints.Dusk, Ink.Shape([new(-40, 2, 0), .. Outlines.Curve(new(-40, -2, 0), new(-20, -1.4f, 0), new(-14, -2.6f, 0), new(-9, -1.2f, 0), new(-5, -2, 0), new(-2, -0.9f, 0),
            new(2, -1.8f, 0), new(5, -1, 0), new(9, -2.4f, 0), new(14, -1.2f, 0), new(20, -2.4f, 0), new(40, -2, 0)), new(40, 2, 0)]));
        AddPuddles(page, from, to);
        var light = Page(page, strike, to);
        foreach (var side in new[] { -1, 1 })
            light.Draw(5, paints.Beam, new(1.2f * side - 1, horizon), new(3.4f * side - 1, horizon), new(13 * side, -21), new(3 * side, -21));
        foreach (var bar in new[] { 10, 11 }) Strike(page, course.Bar(bar), horizon);

        var wolf = ComesNear(page.Part("Wolf", new(-1, horizon + 0.4f, -0.4f)), 1.06f, 10, 11, 12).Sized(0.23f);
        Page(wolf, strike, to).AddWolf(paints.Wolf);
        Page(wolf, from, strike).AddWolf(new(paints.Shade, paints.Shade, paints.Shine));
        Trembles(page.Sized(0.26f, new(2.2f, -7.5f, -1.5f)), from, to).AddHareSide(paints.Hare, 0);
        AddRain(page, from, to);
    }

    // Adds puddles on both sides of the path. Drops fall into them.
    private void AddPuddles(SceneObject page, double from, double to)
    {
        foreach (var (i, place) in new Vector3[] { new(-4.3f, -10, 0), new(4.4f, -12.4f, 0), new(-4.2f, -17.6f, 0), new(-10.6f, -14, 0), new(11, -9.6f, 0), new(12.6f, -16.6f, 0) }.Index())
        {
            var puddle = page.Part("Puddle", place);
            puddle.Draw(2, paints.Dusk, Outlines.Oval(0, 0, 5, 1.5f));
            var ring = puddle.Part("Ring", default).Beats(from + i % 2 * course.Beat, 2 * course.Beat, (int)((to - from) / course.Beat / 2), new(0.2f, 0.2f, 1));
            ring.Draw(3, paints.Beam, Outlines.Oval(0, 0, 3.8f, 1.1f));
            ring.Draw(4, paints.Dusk, Outlines.Oval(0, 0, 3.4f, 0.9f));
        }
    }

    // Lets lightning strike at a time. The sky above `horizon` is bright for two beats.
    private void Strike(SceneObject page, double time, float horizon)
    {
        var flash = Page(page, time, time + 2 * course.Beat);
        flash.Draw(2, paints.Shine, Outlines.Box(-40, 40, horizon, 4));
        foreach (var x in new[] { -11, 4.3f, 11 })
            flash.Part("Bolt", new(x, 0, 0)).Draw(3, paints.Deck,
                new(-0.8f, 1), new(1.2f, 1), new(0.2f, -2.4f), new(1.5f, -2.4f), new(-1.2f, horizon), new(-0.5f, -3.2f), new(-1.8f, -3.2f));
    }

    private void AddRain(SceneObject page, double from, double to)
    {
        const float apart = 3.2f, high = 5;
        var rain = page.Part("Rain", new(0, 0, -2.5f)).Rains(from, course.Beat, (int)Math.Ceiling((to - from) / course.Beat), new(apart / 2, high, 0));
        for (var row = -5; row < 2; row++)
            for (var column = -6; column < 7; column++)
            {
                var drop = new Vector2((column + 0.5f * row) * apart, row * high);
                rain.Draw(0, paints.Beam, drop, drop + new Vector2(0.6f, 2), drop + new Vector2(0.76f, 2), drop + new Vector2(0.16f, 0));
            }
    }

    // The mirror shows the wolf, which comes nearer. A wiper clears the misted windscreen below it.
    private void HangTheMirror()
    {
        const float reach = 22.4f, swing = 62;
        var (from, to) = (course.Phrase(3), course.Bar(17));
        var page = Stage(from, to);
        page.Draw(0, paints.Beam, Outlines.Box(-40, 40, -24, 4));
        var wiper = page.Part("Wiper", new(0, -30, 0));
        wiper.Draw(1, paints.Page, [default, .. Enumerable.Range(0, 33).Select(static i => MathF.SinCos((90 - swing + 2 * swing * i / 32) * Maths.Radians)).Select(static way => reach * new Vector2(way.Cos, way.Sin))]);
        wiper.Part("Arm", new(0, 0, -0.1f)).Sways(from, 2 * course.Beat, 8, new(0, 0, swing)).Draw(0, paints.Deck, new(-0.3f, 0), new(0.3f, 0), new(0.3f, reach), new(-0.3f, reach));
        // Drops grow on the windscreen until the wiper comes back.
        foreach (var (i, (x, y, size)) in new[] { (-4.2f, -11.4f, 1), (4.3f, -9.8f, 0.8f), (3.6f, -14.6f, 1.2f), (-2.6f, -16.4f, 0.8f), (-4.6f, -19, 1.1f), (4.7f, -18.8f, 0.7f), (0.4f, -10, 0.7f),
            (-9.6f, -12.6f, 1.3f), (9.4f, -12, 1.1f), (-13, -16.4f, 1), (12.6f, -17, 1.4f), (-8, -18, 0.8f) }.Index())
        {
            var drop = page.Part("Drop", new(x, y, -0.05f)).Swells(from + i % 4 * course.Beat, 4 * course.Beat, 4, new(0.7f, 0.6f, 1)).Sized(size);
            drop.Draw(1, paints.Beam, Ink.Shape([new(0, 1.7f, 0), .. Outlines.Curve(new(0.5f, 0.6f, 0), new(0.95f, -0.3f, 0), new(0.6f, -1.1f, 0), new(0, -1.3f, 0), new(-0.6f, -1.1f, 0), new(-0.95f, -0.3f, 0), new(-0.5f, 0.6f, 0))]));
            drop.Draw(2, paints.Shine, Outlines.Oval(-0.4f, -0.4f, 0.3f, 0.6f));
        }

        var mirror = page.Sized(0.206f, new(0, -3.4f, -0.3f));
        mirror.Draw(0, paints.Shade, new(1, 0), new(7, 0), new(7, 40), new(1, 40));
        mirror.Draw(0, paints.Shade, Ink.Shape(Ink.Round(new(0, 10.4f, 0), new(19, 9.6f, 0), new(24, 7, 0), new(24.4f, 1, 0), new(22, -8.6f, 0), new(17, -12, 0), new(0, -12.8f, 0),
            new(-17, -12, 0), new(-22, -8.6f, 0), new(-24.4f, 1, 0), new(-24, 7, 0), new(-19, 9.6f, 0), new(0, 10.4f, 0))));
        ComesNear(mirror.Part("Before", new(0, -1, -0.2f)), 1.42f, 14, 15, 16).Sized(0.38f, new(0, -2.7f, 0)).AddWolf(paints.Wolf);
    }

    // The wolf is right behind the line, seen from above, and swallows the path that the line has passed. Only the light of the wolf falls on the road.
    private void PushTheLine()
    {
        const float height = 3, apart = 14;
        var (from, to) = (course.Bar(17), course.Phrase(4));
        course.AddPage(Pages.Appears(from), to, paints.Deck);
        var light = Chaser(-Depth - 0.6f);
        light.Draw(0, paints.Page, new(-9, 2), new(9, 2), new(170, 320), new(-170, 320));
        foreach (var side in new[] { -1, 1 }) light.Draw(1, paints.Beam, new(6 * side, 2), new(9 * side, 2), new(170 * side, 320), new(90 * side, 320));
        Chaser(height).Sized(0.78f).AddWolfTop(paints.Wolf);
        // The lanes of the road are only visible in a wide window.
        var lanes = Behind(-Depth - 0.7f).Part("Lanes", default, new(90, 0, 0)).Rains(from, course.Beat, (int)Math.Ceiling((to - from) / course.Beat), new(0, 0, apart));
        foreach (var lane in new[] { -2, -1, 1, 2 })
            for (var i = -2; i < 8; i++) lanes.Draw(0, paints.Shine, Outlines.Box(19 * lane - 0.6f, 19 * lane + 0.6f, i * apart, (i + 0.5f) * apart));

        SceneObject Chaser(float y)
        {
            var wolf = Behind(y).Part("Comes near", default).Rises(from, new(0, 0, -20), 2 * course.Beat, Ease.OutCubic);
            // The wolf snaps at the line at the beginning of each bar.
            for (var bar = 18; bar < 21; bar++) wolf = wolf.Part("Snaps", default).Floats(course.Bar(bar) - course.Beat / 2, course.Beat / 2, 2, new(0, 0, 4), Ease.OutSine);
            return wolf.Part("Steers", default, new(90, 0, 0)).Sways(from, 4 * course.Beat, 4, new(0, 0, 5));
        }

        SceneObject Behind(float y)
        {
            var behind = course.Root.Part("Behind", new(0, y, 0));
            behind.Add<LineCompanion>(part => (part.LerpSpeed, part.offset) = (new(2, 0, 60), new(0, y, -15.5f)));
            return Page(behind, from, to);
        }
    }

    // Both cars drive over a long bridge, and are reflected in the water. The wolf jumps over the same joints as the hare, two bars later.
    private void CrossTheBridge()
    {
        const float water = -7.3f, road = water + 1, high = 1;
        var (from, to) = (course.Phrase(4), course.Bar(25));
        var page = Stage(from, to);
        var passing = Follows(page.Part("Bridge", new(0, 0, -0.5f)), course.Bar(23.25));
        for (var i = -3; i < 3; i++)
        {
            var tower = passing.Part("Tower", new(CarsApart * (i + 0.5f), 0, 0));
            for (var cable = 1; cable < 4; cable++)
                foreach (var side in new[] { -1, 1 })
                    tower.Draw(0, paints.Deck, new(0, high - 1), new(0, high - 1.4f), new(2 * cable * side, road), new((2 * cable + 0.22f) * side, road));
            tower.Draw(1, paints.Deck, new(-0.6f, high), new(0.6f, high), new(1, water), new(-1, water));
        }

        page.Draw(12, paints.Deck, Outlines.Box(-40, 40, water, road));
        AddJumpingCars(passing.Part("Cars", new(0, road + 0.4f, -0.3f)), paints.Hare, paints.Wolf);
        var reflection = page.Part("Reflection", new(0, water - 1.2f, 0));
        reflection.Transform.LocalScale = new(1, -1.6f, 1);
        var followed = Follows(reflection, course.Bar(23.25));
        for (var i = -3; i < 3; i++) followed.Draw(0, paints.Dusk, Outlines.Box(CarsApart * (i + 0.5f) - 1, CarsApart * (i + 0.5f) + 1, -1, 9));
        AddJumpingCars(followed.Part("Cars", new(0, 0, -0.06f)), paints.Reflection, paints.Reflection);
        AddWaves(page, from, water);
    }

    // Adds both cars, which jump over the joints of the bridge.
    private void AddJumpingCars(SceneObject parent, CarPaints hare, CarPaints wolf)
    {
        foreach (var (i, isHare) in new[] { true, false }.Index())
        {
            var car = parent.Part("Car", new(-CarsApart * i, 0, 0));
            foreach (var bar in new[] { 21.5, 22.25 }) car = car.Part("Jumps", default).Floats(course.Bar(bar + 2 * i), course.Beat, 2, new(0, 1.3f, 0), Ease.OutSine);
            if (isHare) car.Sized(0.42f).AddHareSide(hare, course.Beat);
            else car.Sized(0.42f).AddWolfSide(wolf, course.Beat / 2);
        }
    }

    // Adds waves, which cut the reflection of the bridge into strips. `water` is the height of the water on the page.
    private void AddWaves(SceneObject page, double from, float water)
    {
        for (var i = 0; i < 6; i++)
        {
            var wave = page.Part("Wave", new(0, water - 2.1f * i - 1.2f, -0.45f)).Floats(from, 2 * course.Beat, 8, new(i % 2 == 0 ? 2 : -2, 0, 0));
            for (var x = -2; x < 3; x++)
            {
                wave.Draw(0, paints.Shade, Outlines.Oval(9 * x + 4 * (i % 2), 0, 7.5f, 0.26f + 0.09f * i));
                wave.Draw(0, paints.Dusk, Outlines.Oval(9 * x + 4 * (i % 2) + 4.5f, 0.2f, 3, 0.1f + 0.03f * i));
            }
        }
    }

    // The bridge is open for a large ship. Both cars fly over it in slow motion, first the hare and then the wolf.
    private void JumpOverTheGap()
    {
        const float speed = 0.5f, steep = 14;
        var (from, to) = (course.Bar(25), course.Phrase(5));
        var page = Stage(from, to);
        foreach (var side in new[] { -1, 1 })
        {
            page.Draw(3, paints.Deck, new(4.4f * side, -4.6f), new(4.8f * side, -4), new(12 * side, -7), new(40 * side, -7), new(40 * side, -8.4f), new(11.6f * side, -8.4f));
            page.Draw(4, paints.Shine, new(4.4f * side, -4.6f), new(4.8f * side, -4), new(6 * side, -4.5f), new(5.6f * side, -5.16f));
            page.Draw(2, paints.Dusk, new(11.5f * side, -7), new(16 * side, -7), new(17 * side, -20), new(11 * side, -20));
        }

        AddShip(page, from);
        var cars = Follows(page.Part("Cars", new(0, -6, -0.5f)), course.Bar(27));
        foreach (var (i, isHare) in new[] { true, false }.Index())
        {
            var (start, flight) = (course.Bar(24.5 + 1.8 * i), 3 * Bar);
            var car = cars.Part("Flies", new(-CarsApart * i, 0, -0.5f * i)).Passes(start + flight / 2, new(speed / Bar, 0, 0), flight / 2, flight / 2)
                .Part("Rises", default).Floats(start, flight / 2, 2, new(0, 1, 0), Ease.OutSine)
                .Part("Tilts", default, new(0, 0, -steep)).Unfolds(start, new(0, 0, 2 * steep), flight, Ease.InOutSine);
            if (isHare) car.Sized(0.39f).AddHareSide(paints.Hare, course.Beat);
            else car.Sized(0.39f).AddWolfSide(paints.Wolf, course.Beat / 2);
        }
    }

    // Adds a ship that comes nearer. Its bow fills the lower half of the page.
    private void AddShip(SceneObject page, double from)
    {
        var ship = page.Part("Ship", new(0, -7, 0)).Swells(from, 4 * Bar, 1, new(1.25f, 1.25f, 1), Ease.Linear);
        ship.Draw(0, paints.Dusk, new(-2.6f, 1.5f), new(2.6f, 1.5f), new(3, -1.4f), new(-3, -1.4f));
        ship.Draw(1, paints.Shine, new(-2.3f, 1.1f), new(2.3f, 1.1f), new(2.4f, 0.3f), new(-2.4f, 0.3f));
        Vector2[] rail = [new(-7, 0.2f), new(-3.6f, -0.6f), new(0, -1), new(3.6f, -0.6f), new(7, 0.2f)];
        ship.Draw(2, paints.Hull, [.. rail, new(5.4f, -6), new(2.6f, -12), new(0, -14), new(-2.6f, -12), new(-5.4f, -6)]);
        ship.Draw(3, paints.Shine, [.. rail, .. rail.Reverse().Select(static corner => corner with { Y = corner.Y - 0.55f })]);
        foreach (var side in new[] { -1, 1 })
        {
            // An anchor, and the wave at the bow.
            ship.Draw(4, paints.Shade, Outlines.Circle(new(4.3f * side, -1.9f), 0.6f));
            ship.Draw(5, paints.Shine, Outlines.Box(4.3f * side - 0.14f, 4.3f * side + 0.14f, -4, -1.9f));
            ship.Draw(5, paints.Shine, Ink.Stroke(Ink.Round(new(4.3f * side - 1, -3.1f, 0.1f), new(4.3f * side - 0.6f, -3.8f, 0.3f), new(4.3f * side, -4.1f, 0.36f),
                new(4.3f * side + 0.6f, -3.8f, 0.3f), new(4.3f * side + 1, -3.1f, 0.1f))));
            ship.Draw(4, paints.Shine, Ink.Stroke(Ink.Round(new(3.2f * side, -10.6f, 0.2f), new(5.4f * side, -8.6f, 1), new(8 * side, -8.4f, 1.3f), new(9.6f * side, -9.6f, 0.8f), new(9 * side, -10.6f, 0.2f))));
        }
    }

    // The cars drive towards the entrance of a tunnel in a mountain.
    private void EnterTheTunnel()
    {
        var page = Stage(course.Phrase(5), course.Bar(30));
        page.Draw(0, paints.Deck, new(-40, -6.7f), new(-12, -4), new(-6.4f, -2.6f), new(-2.6f, -0.5f), new(0.8f, -0.9f), new(5, -2.2f), new(13, -3.6f), new(40, -6.7f));
        foreach (var side in new[] { -1, 1 }) page.Draw(0, paints.Beam, new(5 * side, -6.7f), new(40 * side, -6.7f), new(40 * side, -21), new(17 * side, -21));
        page.Draw(1, paints.Shine, new(-4.6f, -6.7f), new(-4.6f, -3.4f), new(-3.2f, -2), new(3.2f, -2), new(4.6f, -3.4f), new(4.6f, -6.7f));
        page.Draw(2, paints.Shade, new(-4.2f, -6.7f), new(-4.2f, -3.6f), new(-3, -2.4f), new(3, -2.4f), new(4.2f, -3.6f), new(4.2f, -6.7f));
    }

    // The arches of a tunnel pass. In front of its bright exit, the wolf draws level with the hare, which escapes to the ceiling.
    private void DriveThroughTheTunnel()
    {
        var (from, climbs, lands, to) = (course.Phrase(5), course.Bar(32), course.Bar(34), course.Phrase(6));
        AddArches(course.Bar(30), climbs);
        // The cars throw long shadows towards the player.
        AddCars(course.AddClearPage(Pages.Appears(from), climbs, new(0, 1), Pages.Distance - 1), -2.8f, paints.Shadow, paints.Shadow);
        AddCars(course.AddClearPage(Pages.Appears(from), climbs, new(0, 1), 30), 1, paints.Hare, paints.Wolf);
        DriveOnTheCeiling(climbs, lands);

        // The hare falls onto the wolf, which carries it out of the tunnel.
        Stage(lands, to).Draw(0, paints.Wolf.Body, Outlines.Box(-40, 40, -24, -6.7f));
        AddArches(lands, to);
        var tower = Trembles(course.AddClearPage(Pages.Appears(lands), to, new(0, 1), 30).Part("Tower", new(0, -6.6f, 0)), lands, to);
        tower.Sized(0.3f).AddWolf(paints.Wolf);
        tower.Part("Hare", new(0, 3.6f, -0.6f)).Rises(lands, new(0, 4, 0), course.Beat, Ease.OutBounce).Sized(0.18f).AddHare(paints.Hare);

        void AddCars(SceneObject page, float tall, CarPaints hare, CarPaints wolf)
        {
            var (left, right) = (page.Part("Wolf", new(-2.5f, -6.5f, -0.5f)), page.Part("Hare", new(2.6f, -6.7f, 0)));
            left.Transform.LocalScale = right.Transform.LocalScale = new(1, tall, 1);
            right.Sized(0.2f).AddHare(hare);
            ComesNear(left, 1.18f, 29.5, 31).Sized(0.125f).AddWolf(wolf);
        }
    }

    // The tunnel seen from the side: the hare drives on its ceiling, above the wolf.
    private void DriveOnTheCeiling(double from, double to)
    {
        const float floor = -6.7f, ceiling = -0.7f, apart = 8;
        var page = Stage(from, to);
        page.Draw(0, paints.Deck, Outlines.Box(-40, 40, floor, 1));
        page.Draw(0, paints.Hare.Body, Outlines.Box(-40, 40, -24, floor));
        page.Draw(2, paints.Shine, Outlines.Box(-40, 40, ceiling, 1));
        // Large arrows pass on the road.
        var passing = page.Part("Passing", default).Rains(from, course.Beat, (int)Math.Ceiling((to - from) / course.Beat), new(apart, 0, 0));
        for (var i = -5; i < 5; i++)
        {
            var x = apart * i;
            passing.Draw(1, paints.Dusk, Outlines.Box(x, x + 3.4f, -4.4f, -2.6f));
            passing.Draw(1, paints.HareRoad, new(x, -8.6f), new(x + 3.6f, -8.6f), new(x + 7, -14), new(x + 3.6f, -19.4f), new(x, -19.4f), new(x + 3.4f, -14));
        }

        // A wide window has more space between the cars.
        var wolf = Half(-1, new(1.2f, floor + 0.2f, 0));
        wolf.Sized(0.33f).AddWolfSide(paints.Wolf, course.Beat / 2);
        var hare = Half(1, new(-1.1f, ceiling - 0.3f, -0.4f)).Sized(0.31f);
        hare.Transform.LocalScale = hare.Transform.LocalScale with { Y = -0.31f };
        hare.AddHareSide(paints.Hare, course.Beat);

        SceneObject Half(int side, Vector3 place) =>
            Trembles(course.AddClearPage(Pages.Appears(from), to, new(0.5f * side, 1), Pages.Distance - 1).Part("Half", place), from, to);
    }

    // Adds the arches of the tunnel, one on every second beat.
    private void AddArches(double from, double to)
    {
        const float half = 18, high = 24, cut = 7, outer = 90;
        var road = Road(from, to);
        foreach (var (i, time) in course.Beats(course.Bar(30.5), course.Bar(40), every: 2).Index())
        {
            // An arch that appeared earlier would be cut off where the camera's view ends.
            var appears = Math.Max(time - 12 * course.Beat, from);
            if (time < from || appears > to) continue;
            // The line stays in the opening while the arch is between the camera and the line.
            road.Part("Arch", OnRoad(time) with { X = OnRoad(time + 2).X }).Comes(appears, default, 0.01f).Board(FormattableString.Invariant(
                $"-{outer},0 -{half},0 -{half},{high - cut} {cut - half},{high} {half - cut},{high} {half},{high - cut} {half},0 ") +
                FormattableString.Invariant($"{outer},0 {outer},{outer} -{outer},{outer}"),
                default, 1, 1, 0.01f, i % 2 == 0 ? paints.Ink : paints.Light);
        }
    }

    // Both cars drive side by side, seen from above. Each car has its own side of the page, and the path runs between them.
    private void DriveSideBySide()
    {
        const float aside = 9.6f, border = 3.6f, far = 200, apart = 18, lead = 3;
        var (from, to) = (course.Phrase(6), course.Bar(41));
        var road = Road(from, to);
        var corners = course.Way.Corners.Where(time => time > from - 5 && time < to + View).Select(course.Way.At).ToArray();
        var (first, last) = (corners[0], corners[^1]);
        foreach (var side in new[] { -1, 1 })
        {
            road.Sheet(Ink.Shape([.. corners.Select(corner => new Vector2(corner.X + border * side, corner.Z)),
                new(last.X + far * side, last.Z), new(first.X + far * side, first.Z)]), new(0, -Depth, 0), 1, 0.001f, side < 0 ? paints.Wolf.Body : paints.Hare.Body);
            var beside = course.Root.Part("Beside", new(aside * side, -Depth, 0));
            beside.Add<LineCompanion>(car => (car.StayConst, car.offset) = (true, new(aside * side, -Depth - 0.3f, 0)));
            // Every two beats, the other car takes the lead.
            var car = Page(beside, from, to).Part("Leads", new(0, 0, -lead * side)).Floats(from, 2 * course.Beat, 8, new(0, 0, 2 * lead * side))
                .Part("Lies", default, new(90, 0, 0)).Sized(0.32f);
            if (side < 0) car.AddHareTop(paints.Hare);
            else car.AddWolfTop(paints.Wolf);
            // Large arrows on the road. A wide window shows more of them.
            var arrows = Page(beside, from, to).Part("Arrows", default, new(90, 0, 0)).Rains(from, 2 * course.Beat, (int)Math.Ceiling((to - from) / course.Beat / 2), new(0, 0, apart));
            foreach (var x in new[] { 2.6f, 16, 29.4f })
                for (var i = -3; i < 5; i++)
                    arrows.Draw(-1, side < 0 ? paints.WolfRoad : paints.HareRoad, new(x * side, i * apart + 9), new(x * side + 5, i * apart + 4), new(x * side + 5, i * apart - 4),
                        new(x * side, i * apart + 1), new(x * side - 5, i * apart - 4), new(x * side - 5, i * apart + 4));
        }
    }

    // The wolf overtakes, lands in front of the line, races away to the horizon, and leaves two streaks on the road.
    private void Overtake()
    {
        var (from, to) = (course.Bar(41), course.Phrase(7));
        var page = Stage(from, to);
        for (var i = 0; i < 12; i++)
        {
            var (sin, cos) = MathF.SinCos(MathF.PI * (0.04f + 0.0836f * i));
            page.Draw(0, paints.Deck, new(3.4f * cos, -5.6f + 3.4f * sin), new(30 * cos - 0.9f * sin, -5.6f + 30 * sin + 0.9f * cos), new(30 * cos + 0.9f * sin, -5.6f + 30 * sin - 0.9f * cos));
        }

        // Rays on the road beside the streaks.
        var rays = page.Part("Rays", new(0, -6, 0)).Beats(from, course.Beat, (int)Math.Round((to - from) / course.Beat), new(1.15f, 1.15f, 1));
        foreach (var side in new[] { -1, 1 })
            for (var i = 0; i < 5; i++)
            {
                var (sin, cos) = MathF.SinCos(-MathF.PI * (0.03f + 0.06f * i));
                rays.Draw(0, paints.Dusk, new(4.4f * cos * side, 4.4f * sin), new((40 * cos - 1.4f * sin) * side, 40 * sin + 1.4f * cos), new((40 * cos + 1.4f * sin) * side, 40 * sin - 1.4f * cos));
            }

        var wolf = page.Part("Drives off", new(0, -5.9f, -0.2f)).Swells(from, 3 * Bar, 1, new(0.5f, 0.5f, 1), Ease.InOutCubic)
            .Part("Lands", default).Rises(from - course.Beat, new(0, 9, 0), course.Beat, Ease.OutCubic).Sized(0.32f);
        foreach (var side in new[] { -1, 1 }) wolf.Draw(-1, paints.Wolf.Body, new(9.4f * side, -2), new(12.4f * side, -2), new(88 * side, -150), new(64 * side, -150));
        wolf.AddWolf(paints.Wolf);
    }

    // The finish is a wall of chequered paper. The wolf breaks through it first, and the hare with the last note.
    // Each half of the road shows the place of its car.
    private void Finish()
    {
        const float field = 2.3f, ground = -6.9f;
        var (from, end, first, last) = (course.Phrase(7), course.Song.End + 60, course.Bar(46), course.Bar(48));
        var page = Stage(from, end);
        page.Draw(0, paints.Shine, Outlines.Box(-40, 40, ground, 1));
        for (var column = -10; column < 10; column++)
            for (var row = 0; row < 3; row++)
                if ((column + row) % 2 == 0) page.Draw(1, paints.Shade, Outlines.Box(field * column, field * (column + 1), ground + field * row, ground + field * (row + 1)));
        page.Draw(1, paints.Wolf.Body, new(-1, ground), new(40, ground), new(40, -24), new(0, -24));

        // A wide window has more space between the cars. Both are shadows until they break through.
        var shadow = new CarPaints(paints.Deck, paints.Deck, paints.Shine);
        var wolf = Half(1, new(-1.3f, ground + 0.5f, 0));
        ComesNear(Page(wolf, from, first), 1.1f, 45.25, 45.5, 45.75).Sized(0.2f).AddWolf(shadow);
        Break(wolf, first, 3.9f).Sized(0.27f).AddWolf(paints.Wolf);
        var hare = Half(-1, new(-1.1f, ground + 0.3f, 0));
        Trembles(Page(hare, from, last), from, last).Sized(0.14f).AddHare(shadow);
        Break(hare, last, 2.2f).Sized(0.14f).AddHare(paints.Hare);

        Half(1, new(1.25f, -9.6f, 0)).Grows(first).Sized(0.62f).Draw(1, paints.Shine, new(-0.4f, 3.4f), new(1.4f, 3.4f), new(1.4f, -3.4f), new(-0.6f, -3.4f), new(-0.6f, 1), new(-2, 0.2f), new(-2, 2));
        Half(-1, new(-1.2f, -9.2f, 0)).Grows(last).Sized(0.46f).Draw(1, paints.Shine, Ink.Stroke([.. Ink.Round(new(-1.8f, 1.6f, 1.6f), new(-1, 2.5f, 1.6f), new(0.4f, 2.6f, 1.6f),
            new(1.4f, 1.6f, 1.6f), new(0.8f, 0, 1.6f), new(-1.8f, -2.6f, 1.6f)), new(2.4f, -2.6f, 1.6f)]));

        ScatterTheWall(page, first, last);

        SceneObject Half(int side, Vector3 place) => course.AddClearPage(Pages.Appears(from), end, new(0.5f * side, 1), Pages.Distance - 1).Part("Half", place);

        // Adds a hole whose torn edges look like a crown, and returns a part for the car in it.
        SceneObject Break(SceneObject place, double time, float size)
        {
            const int edges = 12;
            place.Part("Hole", new(0, -0.3f, -0.1f)).Grows(time - course.Beat / 4, course.Beat / 2).Draw(1, paints.Deck, [.. Enumerable.Range(0, edges + 1)
                .Select(i => (i % 2 == 0 ? 1.2f : 0.95f) * size * new Vector2(MathF.Cos(i * MathF.PI / edges), 1.4f * MathF.Sin(i * MathF.PI / edges)))]);
            return place.Part("Breaks through", new(0, 0, -0.3f)).Grows(time - course.Beat / 4, course.Beat);
        }
    }

    // Pieces of the wall fly onto the road when each car breaks through. They are only visible in a wide window.
    private void ScatterTheWall(SceneObject page, double first, double last)
    {
        foreach (var (i, (x, y, size)) in new[] { (14.4f, -13.2f, 1.5f), (10.2f, -17.6f, 1.1f), (-14, -16.4f, 1.4f), (-9.4f, -14.2f, 0.9f) }.Index())
        {
            var piece = page.Part("Piece", new(x, y, 0)).Comes(i < 2 ? first : last, new(-0.4f * x, 8, 0), course.Beat, Ease.OutCubic).Sized(size, default, 25 + 50 * i);
            piece.Draw(2, paints.Shade, new(-1.5f, -1), new(-1.7f, 1.2f), new(-0.4f, 0.9f), new(0.3f, 1.3f), new(1.6f, 1), new(1.4f, -1.1f), new(0.2f, -0.8f));
            piece.Draw(3, paints.Shine, new(-1.5f, -1), new(-1.6f, 0), new(0, 0), new(0, -0.84f));
            piece.Draw(3, paints.Shine, new(0, 0), new(0, 1.1f), new(0.3f, 1.3f), new(1.6f, 1), new(1.5f, 0));
        }
    }
}
