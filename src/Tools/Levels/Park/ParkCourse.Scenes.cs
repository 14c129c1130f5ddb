using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

// The rides, stalls, tents and visitors of the fair.
internal sealed partial class ParkCourse
{
    private Material[] Folk => [paints.Cherry, paints.Mint, paints.Brass, paints.Roads[4], paints.Roads[6]];

    // Returns the material of the cloths at this time of the song.
    private Material ClothAt(double time) =>
        time < course.Phrase(2) ? paints.Brass : time < forks[0].Leave ? paints.Roads[4] : paints.Choice;

    // Large rides stand beside the path.
    private void AddRides()
    {
        foreach (var (i, time) in course.Beats(0.5, course.Phrase(7) - 4, every: 7).Index())
        {
            if (forks.Any(fork => time > fork.Leave - 3 * beat && time < fork.End + 2 * beat)) continue;
            // In this part of the fair, large rides would block the low view.
            if (time > course.Phrase(4) - 2 && time < course.Bar(21)) continue;
            // Skip the part of the fair in which the huge rides stand.
            if (time > course.Bar(2.5) && time < course.Bar(8)) continue;
            var frame = time > Night - 2 ? paints.Rim : paints.Wood;
            var isLeft = i % 4 < 2;
            if (i % 2 == 0) Stand(Light(ParkRides.ChairSwing(beat, 9, frame, paints.Canvas, ClothAt(time), Folk), time, 3.7f, 7.2f), time, isLeft, 5.2f, 9, 0.6f, 20);
            else Stand(ParkRides.Ship(beat, 8.4f, frame, paints.Canvas, ClothAt(time), Folk), time, isLeft, 6.8f, 8.6f, 0.4f, 20);
        }
    }

    // Adds huge rides and a large tent near the coaster.
    private void AddHugeRides()
    {
        Stand(ParkRides.ChairSwing(beat, 13, paints.Wood, paints.Canvas, paints.Cherry, Folk), course.Bar(4.2), isLeft: false, 8.4f, 13, 0.6f, 14);
        Stand(Rides.Carousel(course.Bar(2), beat, 6, 6.4f, paints.Brass, paints.Canvas, paints.Mint, Folk), course.Bar(5.1), isLeft: true, 6.6f, 9.6f, 5, 18);
        Stand(ParkRides.Ship(beat, 12, paints.Wood, paints.Canvas, paints.Cherry, Folk), course.Bar(6), isLeft: false, 8, 12, 0.6f, 14);
        Stand(ParkStalls.BigTop(beat, 6, paints.Canvas, paints.Cherry, paints.Brass, paints.Roads), course.Bar(7), isLeft: true, 6.4f, 6.6f, 0.6f, 14);
    }

    // Scatters parasols on coloured sugar. From above they look like sweets.
    private void SetSweets(double from, double to, double every)
    {
        SpreadSugar(from, to);
        foreach (var (i, time) in course.Beats(from, to, every).Index())
        {
            var width = 5 + 6 * Any(i, 33);
            var parasol = Fair.Parasol(width, paints.Wood, paints.Canvas, paints.Roads[i % paints.Roads.Length]);
            if (course.PutFree(parasol, time, i % 2 == 0, 0.52f * width, 0.8f * width, 0.5f + 50 * MathF.Pow(Any(i, 34), 2), 70)) still.Add(parasol);
        }
    }

    // Draws everything that does not move as a few large meshes.
    private void JoinStill()
    {
        var group = new SceneObject("Still", course.Root);
        foreach (var thing in still) thing.SetParent(group);
        group.Add<StaticObjectsContainer>();
    }

    // Spreads huge peppermints on the ground.
    private void SpreadSugar(double from, double to)
    {
        foreach (var (i, time) in course.Beats(from, to, every: 2).Index())
            LaySweet(i, time, course.OnGround(time, i % 2 == 0, 7 + (i % 4 > 1 ? 30 : 5) * Any(i, 31)), 20 + 10 * Any(i, 32));
    }

    // Sprinkles small peppermints between the huge ones.
    private void SprinkleSweets(double from, double to)
    {
        const float near = 3, far = 44;
        var sprinkle = new SceneObject("Sprinkle", course.Root);
        foreach (var (i, time) in course.Beats(from, to, every: 0.25).Index())
        {
            var width = 4 + 5 * Any(i, 51);
            var place = course.OnGround(time, i % 2 == 0, near + far * Any(i, 52)).Up(0.029f).Place;
            if (sugar.Covers(place, width / 2) || sweets.Any(sweet => Vector3.Distance(sweet.Place, place) < sweet.Radius + width / 2 + 1)) continue;
            sweets.Add((place, width / 2));
            sprinkle.Solid("Cylinder 24", place, new(width, 0.001f, width), paints.Icing[i % paints.Icing.Length]);
            sprinkle.Sheet(ParkSugar.Swirl, place + new Vector3(0, 0.008f, 0), 0.47f * width, 0.001f, paints.Icing[(i + 2) % paints.Icing.Length]);
        }

        sprinkle.Add<StaticObjectsContainer>();
    }

    // Lays a peppermint whose swirl turns with each beat. Returns false and lays nothing if a large picture on the ground or another peppermint is in the
    // way, because two surfaces at nearly the same height would flicker.
    private bool LaySweet(int number, double time, Spot spot, float width)
    {
        if (sugar.Covers(spot.Place, width / 2) || sweets.Any(sweet => Vector3.Distance(sweet.Place, spot.Place) < sweet.Radius + width / 2)) return false;
        sweets.Add((spot.Place, width / 2));
        var sweet = new SceneObject("Sweet");
        sweet.Solid("Cylinder 40", default, new(width, 0.001f, width), paints.Icing[number % paints.Icing.Length]);
        sweet.Part("Turns", default).Ticks(0, beat, -1, new(0, number % 2 == 0 ? 26 : -26, 0))
            .Sheet(ParkSugar.Swirl, new(0, 0.008f, 0), 0.47f * width, 0.001f, paints.Icing[(number + 2) % paints.Icing.Length]);
        course.Put(sweet.Within(time - 7, time + 4), spot.Up(0.029f));
        return true;
    }

    // Adds the first stalls and visitors.
    private void Open()
    {
        course.Solid("Cylinder 40", course.On(0).Straight.Moved(0, -10).Up(0.01f - course.Depth), new(64, 0.001f, 64), paints.Lane);
        foreach (var (i, (aside, ahead)) in new[] { (-4, -13), (20, 12) }.Index())
            LaySweet(i, 0, course.On(0).Straight.Moved(aside, ahead).Up(-course.Depth), 26);
        LineStreet(0.4, course.Phrase(2));
        // A crowd cheers at the start, below the path.
        foreach (var (i, (aside, ahead)) in new[] { (-6.5f, -2), (5.5f, -6.5f), (10, -1), (-2.5f, -8) }.Index())
            course.Put(ParkFolk.Crowd([.. course.Beats(i % 2 * beat / 2, 6, i % 2 + 1)], 5, paints.Skin, Folk), course.On(0).Straight.Moved(aside, ahead).Up(-course.Depth));
    }

    // Lays a canal beside a long leg of the path. The wooden ducks in it spring up beside the line, as fast as the line runs.
    private void LayDucks()
    {
        const float size = 2, apart = 1.15f * size, away = 6.4f;
        var leg = course.Way.LegAt(course.Phrase(4));
        var (from, to) = (course.Way.Corners[leg], course.Way.Corners[leg + 1]);
        var count = (int)((to - from) * Hero.SPEED / apart) - 4;
        var middle = course.On((from + to) / 2);
        var spot = Aside(middle, middle.Yaw > 0 ? away : -away).Up(-course.Depth);
        var ducks = Rides.Ducks(from + 0.2, apart / Hero.SPEED, count, size, paints.Mint, paints.Choice, paints.Brass);
        var length = count * apart + 1;
        foreach (var (grown, height, paint) in new[] { (0.5f, 0.3f, paints.Canvas), (0, 0.4f, paints.Curl) })
        {
            ducks.Solid("Cube", new(0, height / 2, 0), new(length, height, 3.2f + grown), paint);
            foreach (var side in new[] { -1, 1 }) ducks.Solid("Cylinder 24", new(side * length / 2, height / 2 - 0.01f, 0), new(3.2f + grown, height, 3.2f + grown), paint);
        }

        for (var i = -count / 2; i <= count / 2; i += 2)
            course.KeepFree(spot.Place + course.Way.Heading(leg) * i * apart, 2.4f, middle.Time);
        course.Put(ducks, spot.Turned(-90));
    }

    private void Theme()
    {
        // The tester judges the taps of the last bars before the line passes.
        var passes = course.Bar(7.9);
        double[] taps = [.. course.Song.Taps.Where(tap => tap > passes - 5.5 && tap < passes - 0.4)];
        Stand(ParkTester.Build(taps, 13, paints), passes, isLeft: true, 3, 16, 4, 24);
        LineStreet(course.Phrase(2), course.Bar(9));
        foreach (var (i, time) in course.Beats(course.Phrase(2) + 1, course.Phrase(3) - 2, every: 10).Index())
            Stand(Gadgets.Face(time - 3, 2.3f, i % 2 == 0 ? paints.Brass : paints.Mint, paints.Canvas, paints.Wood, paints.Cherry),
                time, i % 2 == 1, 2.5f, 6, farthest: 12);
    }

    // Adds rides and stalls that move: horses go round, curtains open, ducks pop up.
    private void Ride()
    {
        var (from, to) = (forks[0].End + beat, forks[1].Leave - 2 * beat);
        foreach (var (i, time) in course.Beats(from, to, every: 8).Index())
        {
            var isLeft = i % 2 == 0;
            Stand(Rides.Carousel(Math.Max(time - 4, 0), beat, 4, 4.2f, paints.Brass, paints.Canvas, paints.Choice, Folk),
                time + 2, isLeft, 4.4f, 6.4f, farthest: 18);
            Stand(Ducks(Math.Max(time - 0.5, course.Phrase(4)), 1.2f), time + 1.6, !isLeft, 3.4f, 2, farthest: 10);
        }

        // A peppermint on each side of the path at the start of phrase 4. On the right, the nearest free position is used.
        var dusk = course.Phrase(4);
        LaySweet(1, dusk, course.OnGround(dusk, isLeft: true, 13), 24);
        for (var away = 8; away < 30; away += 2)
        {
            var spot = course.OnGround(dusk - 0.9, isLeft: false, away);
            if (LaySweet(2, dusk, spot, 20)) break;
        }

        // A huge chair swing turns close to the path.
        const float height = 17;
        Stand(ParkRides.ChairSwing(beat, height, paints.Wood, paints.Canvas, paints.Choice, Folk), dusk + 2.6 * course.Song.BarLength, isLeft: false, 0.7f * height, height, 6, 34);
        LineStreet(from, course.Bar(21));
        SetTables(course.Bar(21), to);
    }

    // Sets up a stage as tall as a tent. Its curtain vanishes strip by strip, one with each beat.
    private void RaiseCurtain(double opens, double passes)
    {
        const float width = 13, height = 10;
        var show = ParkTuba.Build([.. course.Song.Played("tuba").Where(note => note.Time > opens && note.Time < passes + 4)], 6.2f, paints);
        Stand(OnRug(Rides.Stage(opens, beat, width, height, paints.Brass, paints.Cherry, paints.Canvas, show), width + 2, 0.7f * width),
            passes, isLeft: false, 0.55f * width, height, 3, 30);
    }

    // Adds rides in the empty squares beside the long legs of the path, in front of the camera.
    private void FillSquares()
    {
        foreach (var (time, right, ahead, radius) in new[] { (6.9, -4f, -13.5f, 2.9f), (50, 2.5f, -21, 2.9f), (50.6, -4, -13, 2.9f), (78.4, 4, -13, 2.9f), (90.8, -2.6f, -26.8f, 2.3f) })
        {
            var spot = course.On(time).Straight.Moved(right, ahead).Up(-course.Depth);
            course.KeepFree(spot.Place, 1.1f * radius, time);
            var ride = Rides.Carousel(Math.Max(time - 8, 0), beat, 6, radius, paints.Brass, paints.Canvas, ClothAt(time), Folk);
            course.Put(Light(ride, time, 0.76f * radius, 1.2f * radius).Within(time - 9, time + 4), spot);
        }

        // In wide windows, a tent with a queue of visitors stands beside the basin at dusk. Nothing stands between them and the camera.
        const double dusk = 42.9;
        var square = course.On(dusk).Straight.Up(-course.Depth);
        course.KeepFree(square.Moved(19, -25).Place, 9, dusk);
        course.KeepFree(square.Moved(19, -10).Place, 6, dusk);
        course.Put(Tent(beat, 7.6f, 7.6f, paints.Canvas, paints.Choice), square.Moved(19.5f, -8.5f));
        course.Put(ParkFolk.Crowd([.. course.Beats(dusk - 4, dusk + 3)], 6, paints.Skin, Folk), square.Moved(17.6f, -14));
        var basin = course.On(87.5).Straight.Moved(-5.4f, -24.4f).Up(-course.Depth);
        course.KeepFree(basin.Place, 2.6f, 87.5);
        course.Put(Ducks(85.5, 0.8f).Within(78.5, 91.5), basin);
    }

    // Builds a tent whose moving roof is drawn as a whole.
    private SceneObject Tent(float beat, float width, float height, Material light, Material dark)
    {
        var tent = Fair.Tent(beat, width, height, light, dark);
        tent.Child("Roof")!.Add<StaticObjectsContainer>();
        return tent;
    }

    // Adds a ring of lamps along the edge of a roof, and their light on the ground, if the line passes at night.
    private SceneObject Light(SceneObject thing, double time, float radius, float height)
    {
        const int lamps = 10;
        if (time < Night - 2) return thing;
        thing.Solid("Cylinder 24", new(0, 0.0464f, 0), new(4 * radius, 0.001f, 4 * radius), paints.Shine);
        for (var i = 0; i < lamps; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / lamps);
            thing.Solid("Crystal 6", new(radius * sin, height, radius * cos), new(0.2f + 0.08f * radius), paints.Lamp);
        }

        return thing;
    }

    // Builds a row of ducks that pop up in a round basin.
    private SceneObject Ducks(double time, float size)
    {
        var ducks = Rides.Ducks(time, beat / 2, 4, size, paints.Mint, paints.Choice, paints.Brass);
        ducks.Solid("Cylinder 32", new(0, 0.15f * size, 0), new Vector3(6, 0.3f, 4.4f) * size, paints.Canvas);
        ducks.Solid("Cylinder 32", new(0, 0.18f * size, 0), new Vector3(5.5f, 0.3f, 3.9f) * size, paints.Curl);
        return ducks;
    }

    // Lays a dark rug under a stall, so that it does not seem to hover.
    private SceneObject OnRug(SceneObject stall, float width, float depth)
    {
        stall.Solid("Plane", new(0, 0.05f, 0), new(width, 0.001f, depth), paints.Deep);
        return stall;
    }

    // Balloons rise at dusk and drift ahead of the line.
    private void LetGo()
    {
        const float height = 34, seconds = 4;
        foreach (var (i, time) in course.Beats(course.Phrase(5), Night - 3).Index())
        {
            var drift = new Vector3(i % 2 == 0 ? -9 : 9, height, CourseWay.Ahead(seconds) + 6);
            var balloon = new SceneObject("Balloon");
            var flight = balloon.Part("Flight", drift).Rains(time, seconds, 1, -drift);
            flight.Solid("Sphere 14", new(0, 3.4f, 0), new(3.9f, 4.5f, 3.9f), paints.Roads[i % paints.Roads.Length]);
            flight.Solid("Cube", default, new(0.08f, 3, 0.08f), paints.Canvas);
            course.Put(balloon, course.OnGround(time + 2.6 + 0.8 * Any(i, 41), i % 2 == 0, 9 + 6 * Any(i, 42)));
        }
    }

    // Builds a balloon that flies past close to the camera.
    private SceneObject NearBalloon(int number)
    {
        var (balloon, silk) = (new SceneObject("Balloon"), paints.Roads[number % paints.Roads.Length]);
        balloon.Solid("Sphere 20", default, new(1.8f, 2.1f, 1.8f), silk);
        balloon.Solid("Cone 8", new(0, -1.1f, 0), new(0.34f, 0.3f, 0.34f), silk);
        balloon.Solid("Cube", new(0, -2.2f, 0), new(0.04f, 2, 0.04f), paints.Canvas);
        balloon.Solid("Sphere 10", new(0.34f, 0.5f, -0.72f), new(0.3f, 0.46f, 0.1f), paints.Canvas, new(26, -24, -20));
        return balloon;
    }

    private void Feast()
    {
        // A lit carousel for the first view of the night.
        Stand(Light(Rides.Carousel(Night - 8, beat, 6, 4.8f, paints.Rim, paints.Canvas, paints.Brass, Folk), Night, 3.6f, 5.8f), Night - 0.5, isLeft: true, 5, 7, 0.6f, 24);
        Stand(Light(Rides.Carousel(Night - 2, beat, 8, 4.4f, paints.Rim, paints.Canvas, paints.Cherry, Folk), Night, 3.3f, 5.3f), Night + 2.6, isLeft: false, 4.6f, 8, 8, 26);
        LineStreet(forks[1].End + beat, course.Song.End);
        Salute();
    }

    // Big wheels, lamps and rockets surround the finish.
    private void End()
    {
        foreach (var side in new[] { -1, 1 })
        {
            var spot = course.On(course.Song.End).Straight.Moved(side * 29, 9).Up(-course.Depth);
            course.TryTake(spot.Place, 10, 0);
            course.Put(Fair.BigWheel(course.Phrase(7) - 4, beat, 24, 9, paints.Glowing, paints.Roads), spot);
            for (var ahead = 9; ahead < 64; ahead += 5)
                course.Solid("Crystal 6", course.On(course.Song.End).Straight.Moved(side * 4.4f, ahead).Up(-0.1f), new(1.1f), paints.Lamp);
        }

        StretchTongue();
        // The fair is dark while the tuba plays alone. Its last note lights all lamps.
        course.Wear(paints.Finale, course.Song.End, 0.3f);
        foreach (var (i, fire) in paints.Fires.Index())
        {
            // The rockets burst beside the moon's face.
            var aside = (i % 2 == 0 ? -1 : 1) * (15 + 2 * i);
            course.Put(Festival.Rocket(course.Song.End + 0.2 + 0.16 * i, new(0, 19 - 1.5f * i, 2), fire, paints.Lamp, 44),
                course.On(course.Song.End).Straight.Moved(aside, 9).Up(-course.Depth));
        }
    }

    // Adds the moon's tongue behind the finish, with a frame of lamps on it.
    private void StretchTongue()
    {
        const float frame = 7, side = 4.2f, top = 7.6f;
        var end = course.On(course.Song.End).Straight;
        var tongue = new SceneObject("Tongue");
        tongue.Sheet(Ink.Shape(Ink.Round(new(-6, 90, 0), new(-6, 12, 0), new(-5.2f, 7, 0), new(-2.6f, 4.6f, 0), new(2.6f, 4.6f, 0), new(5.2f, 7, 0), new(6, 12, 0), new(6, 90, 0))),
            new(0, -0.62f, 0), 1, 0.5f, paints.Rosy);
        for (var i = -4; i <= 4; i++) tongue.Solid("Crystal 6", new(1.15f * i, top + 0.6f, frame), new(i % 2 == 0 ? 1.3f : 0.8f), paints.Lamp);
        tongue.Solid("Cube", new(0, top + 0.6f, frame + 0.4f), new(2 * side + 0.9f, 0.3f, 0.3f), paints.Cherry);
        foreach (var x in new[] { -side, side })
            tongue.Solid("Prism 6", new(x, top / 2, frame + 0.4f), new(0.45f, top + 1, 0.45f), paints.Cherry);
        foreach (var x in new[] { -side, side })
            for (var i = 0; i < 7; i++) tongue.Solid("Crystal 6", new(x, 0.5f + 1.05f * i, frame - 0.4f), new(0.7f), paints.Lamp);
        course.Put(tongue, end);
    }

    // Sets carousels, tents and balloons farther from the path, for wide windows.
    private void Surround()
    {
        foreach (var (i, time) in course.Beats(-4, course.Song.End + 6, every: 2.3).Index())
        {
            var size = 5 + 4 * Any(i, 11);
            var thing = (i % 5) switch
            {
                1 => Rides.Balloons(beat, size * 0.8f, paints.Wood, paints.Roads),
                3 => Rides.Carousel(Math.Max(time - 6, 0), beat, 6, size / 2, paints.Brass, paints.Canvas, ClothAt(time), Folk),
                _ => Tent(beat, size, size, paints.Canvas, ClothAt(time)),
            };
            if (i % 5 != 1) Light(thing, time, (i % 5 == 3 ? 0.38f : 0.56f) * size, (i % 5 == 3 ? 0.6f : 0.42f) * size);
            Stand(thing, time, i % 2 == 0, size * 0.6f, size * 1.1f, 5 + 24 * Any(i, 12), 40);
        }
    }

    // Stalls and visitors line the path.
    private void LineStreet(double from, double to)
    {
        const int block = 4;
        foreach (var (i, time) in course.Beats(from, to, every: 0.5).Index())
        {
            var isLeft = i / block % 2 == 0;
            var isDusk = time > forks[0].End && time < Night;
            if (i % block == 1 && (!isDusk || isLeft)) StandAbout(time, !isLeft);
            // There are fewer stalls before bar 9 and at night.
            if (time > Night || time < course.Bar(9))
            {
                if (i % block == 0) AddStall(i / block * 5 + 1, time, isLeft, time > Night && i / block % 2 == 1 ? paints.Brass : ClothAt(time));
            }
            else if (i % block < (isDusk ? 1 : 3)) AddStall(i, time, isLeft, ClothAt(time));
        }
    }

    private void AddStall(int number, double time, bool isLeft, Material cloth)
    {
        const float width = 3.4f;
        var (stall, height) = (number % 4 + number / 4 % 3) switch
        {
            1 => (ParkStalls.IceCream(2.7f, paints.Inside, paints.Wood, paints.Canvas, paints.Cherry, cloth), 5.4f),
            3 => (ParkStalls.Popcorn(2.8f, paints.Inside, paints.Canvas, cloth, paints.Canvas), 3.8f),
            4 => (ParkStalls.Lollipop(2.7f, paints.Inside, paints.Canvas, cloth, paints.Wood), 5),
            _ => (Fair.Stall(width, paints.Wood, paints.Inside, paints.Canvas, cloth, Folk), 3.8f),
        };
        // Light that falls from the stall onto the ground. It has the colour of the ground until the lamps go on.
        if (time > Night - 2) stall.Solid("Cylinder 24", new(0, 0.0464f, -0.6f), new(8, 0.001f, 7), paints.Shine);
        if (course.PutFree(stall, time, isLeft, 1.9f, height, farthest: 6)) still.Add(stall);
    }

    // Sets large tents beside the path.
    private void RaiseBigTops(double from, double to)
    {
        const float radius = 5.2f;
        foreach (var (i, time) in course.Beats(from, to, every: 6).Index())
        {
            var isChosen = time > forks[0].End;
            var tent = ParkStalls.BigTop(beat, radius, paints.Canvas, isChosen ? paints.Cherry : paints.Roads[(3 * i + 1) % 7], paints.Brass, paints.Roads);
            // Behind the first fork, all tents have the colour of the road that the player chose.
            if (isChosen) tent.Add<ChangeDefMat>(dye => (dye.name, dye.TempMat) = (paints.Cherry.Name, paints.Choice));
            Stand(tent, time, i % 2 == 0, 1.06f * radius, 0.9f * radius, 0.6f, 16);
        }
    }

    private void SetTables(double from, double to)
    {
        foreach (var (i, time) in course.Beats(from, to, every: 0.5).Index())
        {
            var width = 2.8f + 1.4f * Any(i, 13);
            if (i % 5 == 3)
            {
                StandAbout(time, i % 2 == 0);
                continue;
            }

            var parasol = Fair.Parasol(width, paints.Wood, paints.Canvas, ClothAt(time));
            if (course.PutFree(parasol, time, i % 2 == 0, 0.52f * width, 0.8f * width, farthest: 7)) still.Add(parasol);
        }
    }

    private void StandAbout(double time, bool isLeft) =>
        Stand(ParkFolk.Crowd([.. course.Beats(time - 4 * beat, time + 4 * beat)], 5, paints.Skin, Folk), time, isLeft, 1.7f, 1.6f, farthest: 5);

    // Puts an object beside the path, if there is room. Its endless motions last only from a while before the line passes until a while after.
    private void Stand(SceneObject thing, double time, bool isLeft, float radius, float height, float nearest = 0.4f, float farthest = 9) =>
        course.PutFree(thing.Within(time - 9, time + 4), time, isLeft, radius, height, nearest, farthest);
}
