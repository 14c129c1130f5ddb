using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// The objects that fall apart and reassemble, and the effects on the whole screen.
internal sealed partial class ChaosCourse
{
    // Small stacks of cubes, clocks, toys and furniture surround the path.
    private void PlaceThings()
    {
        SeatBeside(8, 8.2f, -13.4f);
        SeatBeside(90.5, -9.4f, -22.6f);
        foreach (var (i, time) in course.Beats(9.75, fall - 2, every: 6).Index())
            Place(Blocks.Stack(1.3f, paints.Accent, paints.Stone, time > course.Phrase(3) + 1 ? time - 1.2 : null), time, i, 1.6f);
        foreach (var (i, time) in course.Beats(course.Phrase(7), course.Song.End - 1, every: 6).Index())
            Place(Blocks.Stack(1.3f, paints.Accent, paints.Stone), time, i + 1, 1.6f);

        // While the line runs back, the clocks run backwards as well.
        foreach (var (i, time) in new[] { 4.5, 13, 20, 55, 60, 71, 79 }.Index())
        {
            const float width = 5;
            var clock = Blocks.Clock(Math.Max(time - 6, 0.1), 0.34f * width, (float)course.Song.BarLength * 2, course.Way.IsBack(time), paints.Ink, paints.Oak);
            clock.Solid("Cylinder 32", new(0, 0.15f, 0), new(width, 0.2f, width), paints.Dial);
            clock.Solid("Cylinder 32", new(0, 0.05f, 0), new(width + 0.8f, 0.2f, width + 0.8f), paints.Oak);
            Place(OnFloor(clock), time, i, 3);
        }

        Place(Blocks.Toys(turn, 1.6f, paints.Stone, paints.Accent, paints.Pale), course.Phrase(7) + 2, 1, 1.6f);
        PlaceFurniture();
    }

    // Places furniture beside the path: in order at first, then falling apart, later reassembling, and finally upside down.
    private void PlaceFurniture()
    {
        var (furniture, large) = (new ChaosFurniture(paints, 1.7f), new ChaosFurniture(paints, 2.6f));
        foreach (var (i, time) in course.Beats(1.5, course.Bar(25) + 1, every: 4).Index())
            if (i == 0) Place(OnFloor(furniture.Chair()), time, i + 1, 2.2f);
            else if (time < course.Bar(13)) Place(OnFloor(i % 5 == 1 ? large.Armchair() : large.Any(i)), time, i + 1, 3, nearest: i == 2 ? 6 : 3.5f);
            else Place(ChaosFurniture.Apart(furniture.Any(i), i, time - 2), time, i + 1, 3, 11);
        foreach (var (i, time) in course.Beats(turn + 3, secondFall - 1, every: 8).Index())
            Place(OnFloor(ChaosFurniture.Home(large.Any(i + 2), i, time - 3)), time, i + 1, 3, 9);
        // Beside the path after the second reversal, furniture floats upside down. The furniture lands on its feet before the line arrives.
        foreach (var (i, time) in course.Beats(secondTurn + 1.5, course.Song.End - 4, every: 4).Index())
        {
            // The last pieces of furniture land together.
            var lands = Math.Min(time - 2.4, course.Bar(53.2));
            Place(OnFloor(ChaosFurniture.OnItsHead(furniture.Any(i + 1), secondTurn + Math.Round((lands - secondTurn) / course.Beat) * course.Beat)),
                time, i + 1, 3, 9);
        }
    }

    // Places an object where there is room beside the path, on the left if `number` is even. `nearest` is the smallest distance from the path.
    private void Place(SceneObject thing, double time, int number, float radius, float height = 6, float nearest = 1)
    {
        // Keep these objects off the clock faces on the ground, and away from the cogs on the wall.
        if ((time < course.Bar(7.7) || time > course.Bar(25)) && !broken.IsBelow(time) && !whole.IsBelow(time))
            course.PutFree(thing, time, number % 2 == 0, radius, height, nearest, height > 6 ? 14 : 8 + nearest);
    }

    // Puts a large armchair below the height of the path, so that it never hides a corner. The armchair hops on each beat.
    private void SeatBeside(double time, float right, float ahead)
    {
        const float radius = 3;
        var place = course.On(time).Straight.Moved(right, ahead).Up(-5).Place;
        course.KeepFree(place, radius, time);
        course.PartOfStorey(time).Part("Seat", place, new(0, time < fall ? -30 : 20, 0)).Beats(time - 3, course.Beat, 12, new(1, 1.1f, 1))
            .Take(new ChaosFurniture(paints, 1.8f).Armchair());
    }

    // Lowers an object from the height at which the course places it down to the tiles.
    private SceneObject OnFloor(SceneObject thing)
    {
        var place = new SceneObject("On the floor");
        place.Part("Thing", new(0, course.Depth + ChaosRoom.Top, 0)).Take(thing);
        return place;
    }

    // Large furniture on both sides of the tidy room is visible in a wide window.
    private void FillTheSides()
    {
        (double Time, float Right, float Ahead, int Kind, float Size)[] things =
        [
            (0, -34, 44, 0, 7), (0, 56, 46, 1, 7), (7, -40, 26, 3, 6.5f), (7, 38, 22, 0, 7),
            (66, -44, 40, 0, 7), (66, 46, 46, 1, 7), (80, -36, 34, 3, 7), (80, 46, 44, 0, 8), (86, -64, 40, 1, 8), (86, 44, 36, 3, 7),
        ];
        foreach (var (time, right, ahead, kind, size) in things)
            course.PartOfStorey(time).Part("Large", course.On(time).Place + new Vector3(right, ChaosRoom.Top, ahead), new(0, right < 0 ? -28 : 28, 0))
                .Take(new ChaosFurniture(paints, size).Any(kind));
    }

    // A long carpet leads to the clock, which sucks the carpet in. When the line runs forwards again, another carpet rolls out.
    // At the end, the clock gives the first carpet back.
    private void LayCarpets()
    {
        const float length = 92, far = 78;
        var begin = course.PartOfStorey(0).Part("Carpet", new(course.Way.MeanX(course.Beats(0, 6)), ChaosRoom.Top + 0.04f, far))
            .Shrinks(course.Phrase(2) - 1.6, new(1, 1, 0.01f), 1.6f);
        AddCarpet(begin, -length);
        var (place, start) = (course.On(secondTurn).Place, secondTurn - 0.3);
        var again = course.PartOfStorey(course.Song.End).Part("Carpet", new(place.X - 4, place.Y + ChaosRoom.Top + 0.04f, place.Z - 24)).Flows(start, 1.2f, ease: Ease.OutSine);
        AddCarpet(again, 64);
        var door = course.On(course.Song.End).Straight.Moved(0, ChaosCase.Ahead + 1).Place;
        var back = course.PartOfStorey(course.Song.End).Part("Carpet", door with { Y = door.Y + ChaosRoom.Top + 0.04f })
            .Flows(course.Song.End - 12 * course.Beat, 4 * course.Beat, ease: Ease.OutSine);
        AddCarpet(back, -60);
        foreach (var carpet in new[] { begin, again, back }) ChaosFurniture.KeepMotions(carpet);
    }

    // Adds a carpet with a border, and with diamonds along its middle. The carpet extends along the z axis by `length`.
    private void AddCarpet(SceneObject carpet, float length)
    {
        const float width = 17, every = 11;
        var woven = carpet.Part("Woven", default);
        woven.Add<StaticObjectsContainer>();
        woven.Solid("Cube", new(0, 0.03f, length / 2), new(width, 0.06f, Math.Abs(length)), paints.Carpet);
        foreach (var side in new[] { -1, 1 }) woven.Solid("Cube", new(0.41f * width * side, 0.09f, length / 2), new(0.9f, 0.06f, Math.Abs(length) - 2), paints.Gold);
        for (var z = every / 2; z < Math.Abs(length) - 3; z += every)
        {
            woven.Sheet("0,-1 0.8,0 0,1 -0.8,0", new(0, 0.06f, MathF.CopySign(z, length)), 4.4f, 0.06f, paints.Gold);
            woven.Sheet("0,-1 0.8,0 0,1 -0.8,0", new(0, 0.12f, MathF.CopySign(z, length)), 2.8f, 0.06f, paints.Carpet);
        }
    }

    // At the end the furniture stands in two slanting rows, with room for the line between them.
    private void TidyUp()
    {
        const float lower = 2.2f;
        var (furniture, end) = (new ChaosFurniture(paints, 2.2f), course.On(course.Song.End).Straight);
        foreach (var side in new[] { -1, 1 })
            foreach (var (i, kind) in new[] { 0, 1, 4, 3 }.Index())
            {
                var place = end.Moved(side * (8 + 5.5f * i), 30 - 5.5f * i).Up(-lower).Place;
                course.PartOfStorey(course.Song.End).Part("Tidy", place).Take(OnFloor(furniture.Any(kind)));
            }
    }

    // Swarms of cubes spin beside the path.
    private void LetThemSpin()
    {
        var alarm = course.Bar(25);
        foreach (var (i, time) in course.Beats(alarm + 1, fall + 2, every: 8).Index())
            course.PutFree(Blocks.Swarm(i, 9, alarm, fall, paints.Rise, paints.Accent), time, i % 2 == 1, 4, 12, 9, 18);
    }

    // Between the two reversals, the surfaces are pale and have edges. Their colours return as the line runs back.
    private void DrainColours()
    {
        var (far, near) = (course.On(turn).Place.Z, course.On(secondTurn).Place.Z);
        var effects = new SceneObject("Back", course.Root);
        effects.SwitchesOn(effects.Part("Edges", default).Add<EdgeDetScrImport>(edges =>
        {
            edges.sensitivityDepth = 1;
            edges.edgeExp = 1;
            edges.sampleDist = 1;
            edges.clr = new(0.98f, 0.92f, 0.84f);
            // The surfaces are palest at the first reversal, and have their full colours again at the second one.
            edges.percentOfRangeForColorToStartAppearing = near / (far - near);
            edges.grayScaleAnimEndZ = (far - near) / (1 - edges.percentOfRangeForColorToStartAppearing);
            edges.EObgn = 0;
            edges.EOend = 0.08f;
        }).SceneObject, turn, secondTurn);
        effects.SwitchesOn(effects.Part("Light", default)
            .Add<LevelLightController>(static light => light.lightQuaternion = Maths.FromEuler(new(50, 145, 0))).SceneObject,
            turn, secondTurn);
        // From the third phrase until the first fall, the light comes from the left, so that each cube has a lit and a dark side.
        effects.SwitchesOn(effects.Part("Light from the left", default)
            .Add<LevelLightController>(static light => light.lightQuaternion = Maths.FromEuler(new(48, 66, 0))).SceneObject,
            course.Phrase(3), fall);
    }

    // Streaks like those of a damaged video tape appear at the start, and at each fall of the line onto another storey.
    private void TearTheTape()
    {
        const float seconds = 0.75f;
        Tear(0, course.View, "#4FB0AE", "#7CC4B4");
        Tear(fall + 0.12, new(-4, 0, 0), "#C8607C", "#E08A70");
        Tear(secondFall + 0.12, new(-4, 178, 0), "#F0A468", "#E88858");

        // Shows streaks in the given colours, because white ones would hide the scene.
        void Tear(double time, Vector3 view, params string[] colors)
        {
            var begin = new SceneObject("Begin", course.Root);
            var tape = begin.Part("Tape", default);
            begin.Add<SongSpan>(span =>
            {
                span.part = tape;
                span.from = time > 0 ? (float)time : float.MinValue;
                span.to = (float)time + seconds + 0.05f;
            });
            tape.Add<Backdrop>();
            var look = new Material(Shaders.Tinted, "Tape") { Texture = Resources.Load<Texture>("pictures/tape"), TextureScale = new(1, 2) };
            tape.Part("Turned", default, new(45 + view.X, view.Y, 0)).Solid("Quad", new(0, 0, 3), new(9, 5, 1), look);
            // The colours are similarly bright and the streaks hardly move, so that the screen does not flash.
            var tear = tape.Add<FadedStartImageEffect>(tear =>
            {
                tear.imageMat = look;
                // At the start, the player still looks for the first ring.
                tear.startAlpha = time > 0 ? 0.34f : 0.22f;
                tear.endOffset = new(0.05f, 0.12f);
                tear.duration = seconds;
                tear.colors = [.. colors.Select(Palette.Read)];
            });
            // At the start of the level the effect begins by itself, so only the later ones need a call.
            if (time > 0) begin.CallsOnce(time + 0.03, tear, nameof(tear.Play));
        }
    }

    // Sparks fly where the line reverses, and an hourglass lights up at the end.
    private void MarkTheTurns()
    {
        foreach (var time in new[] { turn, secondTurn })
        {
            var corner = course.Put(new SceneObject("Corner"), course.On(time).Straight.Up(1));
            corner.Add<ParticleSystem>(static sparks =>
            {
                sparks.PlaysOnAwake = false;
                sparks.IsLooping = false;
                sparks.RateOverTime = 0;
                sparks.SetStart(lifetime: new(0.5f, 1.1f), speed: new(9, 16), size: new(0.12f, 0.34f));
                sparks.Shape = EmitterShape.Hemisphere;
                sparks.Gravity = 9;
                sparks.RotationSpeed = 200;
                sparks.SetLook(Mesh.Shape("Cube"), new(Shaders.Unlit, "Sparks"));
            });
            corner.Add<CharacterColorParticles>();
            corner.Add<TimeAnimator>(moment => (moment.TriggerTime, moment.RetriggerOnCheckpoints) = ((float)time, false))
                .OnTriggered.Wire(corner.Get<ParticleSystem>()!, nameof(ParticleSystem.Emit), 24);
            corner.Take(Blocks.Lamp(time - 1, new(0, 4, 0), 16, new(1, 0.9f, 0.7f)));
        }

        var look = new Material(Shaders.Sprite, "Hourglass") { Color = Color.Clear };
        var glass = course.Put(new SceneObject("Hourglass"), course.On(course.Song.End).Straight.Moved(-1.35f, -7.6f).Up(6.55f));
        glass.Part("Turned", default, new(28, 0, 0)).Board(ChaosWall.Hourglass, default, 1.9f, 1.9f, 0.01f, look);
        var picture = glass.Add<EndingPicture>(picture =>
        {
            picture.imageMat = look;
            picture.startColor = Color.Clear;
            picture.endColor = new(1, 0.78f, 0.36f, 0.9f);
            picture.duration = 0.8f;
        });
        glass.CallsOnce(course.Song.End - 0.1, picture, nameof(picture.Play), nameof(picture.Stop));
    }
}
