using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

// The objects that fall apart and reassemble, and the effects on the whole screen.
internal sealed partial class ChaosCourse
{
    // Stacks of cubes, clocks, toys and furniture surround the path.
    private void PlaceThings()
    {
        SeatBeside(8, 8.2f, -13.4f);
        foreach (var (i, time) in course.Beats(3, fall - 2, every: 6).Index())
            Place(Blocks.Stack(1.3f, paints.Accent, paints.Stone, time > course.Phrase(3) + 1 ? time - 1.2 : null), time, i, 1.6f);
        // While time runs backwards, the stacks drift apart first and join again just before the line arrives.
        foreach (var (i, time) in course.Beats(back, secondFall - 1, every: 6).Index())
            Place(Blocks.Stack(1.6f, paints.Accent, paints.Dial, time - 5, time - 0.6), time, i, 2);
        foreach (var (i, time) in course.Beats(course.Phrase(7), course.Song.End - 1, every: 6).Index())
            Place(Blocks.Stack(1.3f, paints.Accent, paints.Stone), time, i + 1, 1.6f);

        // While the line runs back, the clocks run backwards as well.
        foreach (var (i, time) in new[] { 4.5, 13, 20, 55, 60, 71, 79 }.Index())
        {
            const float width = 5;
            var clock = Blocks.Clock(Math.Max(time - 6, 0.1), 0.34f * width, (float)course.Song.BarLength * 2, course.Way.IsBack(time), paints.Ink, paints.Oak);
            clock.Solid("Cylinder 32", new(0, 0.15f, 0), new(width, 0.2f, width), paints.Dial);
            clock.Solid("Cylinder 32", new(0, 0.05f, 0), new(width + 0.8f, 0.2f, width + 0.8f), paints.Oak);
            Place(OnCube(clock), time, i, 3);
        }

        // Instruments with rings that turn in each other, and dice that circle around each other.
        foreach (var (i, time) in new[] { 8.6, 67.5, 80, 87 }.Index())
            Place(OnCube(Whirls.Gyroscope(2, paints.Oak, paints.Gold, paints.Brass, paints.Accent, paints.Spark, new(1, 0.8f, 0.4f))), time, i, 3.4f, 9, 4);
        foreach (var (i, time) in new[] { 26.5, 34 }.Index())
            Place(Whirls.Swarm(7, 2, paints.Rise, paints.Accent, paints.Lit), time, i, 4.4f, 9, 5);

        Place(Blocks.Toys(turn, 2.4f, paints.Stone, paints.Accent, paints.Pale), 2.4, 1, 2.4f);
        Place(Blocks.Toys(turn, 2.4f, paints.Stone, paints.Accent, paints.Pale), course.Phrase(7) + 2, 1, 2.4f);

        var (furniture, large) = (new ChaosFurniture(paints, 1.7f), new ChaosFurniture(paints, 2.6f));
        foreach (var (i, time) in course.Beats(1.5, course.Bar(25) + 1, every: 4).Index())
            if (i == 0) Place(OnCube(ChaosFurniture.Whole(furniture.Clock())), time, i + 1, 2.2f);
            // Tall furniture stands farther away, because it would hide the face of the clock on the wall.
            else if (time < course.Bar(13) && i % 5 is 0 or 3) Place(OnCube(ChaosFurniture.Whole(large.Any(i))), time, i + 1, 3, height: 7, nearest: 9);
            else if (time < course.Bar(13))
                Place(OnCube(ChaosFurniture.Whole(i % 5 == 1 ? large.Armchair() : large.Any(i))), time, i + 1, 3, nearest: i == 2 ? 6 : 3.5f);
            else Place(ChaosFurniture.Apart(furniture.Any(i), i, time - 2), time, i + 1, 3, 11);
        // Where the line reverses, furniture drifts apart beyond the corner.
        foreach (var time in new[] { turn, secondTurn })
            foreach (var (i, (right, ahead)) in new[] { (22f, 1f), (26, 13), (26, -13) }.Index())
            {
                var place = course.On(time).Straight.Moved(right, ahead).Up(-course.Depth).Place;
                if (course.TryTake(place, 3, 11, time))
                    course.PartOfStorey(time).Part("Beyond", place)
                        .Take(ChaosFurniture.Apart(furniture.Any(i + 1), i, course.StoreyBegin(course.StoreyAt(time)) + 0.1));
            }

        foreach (var (i, time) in course.Beats(turn + 3, secondFall - 1, every: 8).Index())
            Place(OnCube(ChaosFurniture.Home(large.Any(i + 2), i, time - 3)), time, i + 1, 3, 9);
        // Beside the path after the second reversal, furniture floats upside down. It lands on its feet before the line arrives.
        foreach (var (i, time) in course.Beats(secondTurn + 1.5, course.Song.End - 1, every: 4).Index())
        {
            // The last pieces of furniture land together.
            var lands = Math.Min(time - 2.4, course.Bar(53.2));
            Place(OnCube(ChaosFurniture.OnItsHead(furniture.Any(i + 1), secondTurn + Math.Round((lands - secondTurn) / course.Beat) * course.Beat)),
                time, i + 1, 3, 9);
        }

        void Place(SceneObject thing, double time, int number, float radius, float height = 6, float nearest = 1)
        {
            // Keep these objects off the clock faces on the ground, and away from the cogs on the wall.
            if ((time < course.Bar(7.7) || time > course.Bar(25)) && !broken.IsBelow(time) && !whole.IsBelow(time))
                course.PutFree(thing, time, number % 2 == 0, radius, height, nearest, height > 6 ? 14 : 8 + nearest);
        }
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

    // Puts furniture on a cube of its own, because the cubes of the room have gaps and different heights.
    private SceneObject OnCube(SceneObject thing)
    {
        const float width = 5.2f, top = 0.3f;
        var place = new SceneObject("On a cube");
        place.Part("Thing", new(0, top, 0)).Take(thing);
        place.Solid("Cube", new(0, top - width / 2, 0), new(width), paints.Rise);
        return place;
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
                course.PartOfStorey(course.Song.End).Part("Tidy", place).Take(OnCube(ChaosFurniture.Whole(furniture.Any(kind))));
            }
    }

    // Swarms of cubes spin beside the path, and rain rises.
    private void LetThemSpin()
    {
        var alarm = course.Bar(25);
        foreach (var (i, time) in course.Beats(alarm + 1, fall + 2, every: 8).Index())
            course.PutFree(Blocks.Swarm(i, 9, alarm, fall, paints.Rise, paints.Accent), time, i % 2 == 1, 4, 12, 9, 18);

        RainUp();
    }

    // While time runs backwards, a rain of notes rises from the ground far ahead of the line, so that the path stays clear.
    private void RainUp()
    {
        var cloud = course.Put(new SceneObject("Rain"), course.On(turn).Straight.Up(-7).Moved(0, -46));
        cloud.Add<ParticleSystem>(static drops =>
        {
            drops.PlaysOnAwake = false;
            drops.RateOverTime = 6;
            drops.SetStart(lifetime: new(1.8f, 2.4f), speed: new(0, 0), size: new(1.5f, 2.4f));
            drops.SetEmitter(EmitterShape.Box, new(58, 1, 20));
            drops.StartAngles = new(-90, 0, 0);
            drops.Velocity = new(0, 12, 0);
            drops.SetLook(Mesh.Shape("Plate " + ChaosNote.Outline), new(Shaders.Unlit, "Drops"));
        });
        var rain = cloud.Add<FadedRainFollower>(rain => rain.MaterialColorRef = paints.Clock.Gilt);
        cloud.Calls(turn + 0.4, rain, nameof(rain.Play), nameof(rain.Reset));
        cloud.Calls(secondFall, rain, nameof(rain.Stop));
    }

    // Between the two reversals, the surfaces are pale and have edges. Their colours return as the line runs back.
    public void DrainColours()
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
            edges.EOend = 0.3f;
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
        const float seconds = 0.5f;
        Tear(0, course.View, "#4FB0AE", "#7CC4B4");
        Tear(fall + 0.12, new(-4, 0, 0), "#C8607C", "#E08A70");
        Tear(secondFall + 0.12, new(-4, 178, 0), "#F0A468", "#E88858");

        // Shows streaks in the given colours, because white ones would hide the scene.
        void Tear(double time, Vector3 view, params string[] colors)
        {
            var begin = new SceneObject("Begin", course.Root);
            var tape = begin.During(time > 0 ? time : -1, time + seconds + 0.05);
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

    // Sparks fly where the line reverses.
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

        LightUpNotes();
        // A tap that comes after the finish does not lead the line away from the door.
        var mat = course.Put(new SceneObject("Door mat"), course.On(course.Song.End).Straight.Moved(0, 1.5f));
        mat.Add<BoxCollider>(static box => box.SetTrigger(center: new(0, 1.5f, 0), size: new(8, 3, 0.5f)));
        mat.Add<EndAnimationTrigger>();
    }

    // At the last chord, two golden notes light up beside the clock.
    private void LightUpNotes()
    {
        var look = new Material(Shaders.Sprite, "Last notes") { Color = new(1, 0.66f, 0.16f, 0) };
        var place = course.On(course.Song.End).Straight.Moved(1.6f, -7.6f).Up(12.6f);
        var notes = course.Put(new SceneObject("Last notes"), place).Part("Turned", default, new(14, 0, 0));
        foreach (var side in new[] { -1, 1 }) notes.Board(ChaosNote.Outline, new(6.8f * side, 0, 0), 2.2f, 2.2f, 0.01f, look);
        var picture = notes.Add<EndingPicture>(picture =>
        {
            picture.imageMat = look;
            picture.startColor = look.Color;
            picture.endColor = look.Color.WithAlpha(1);
            picture.duration = 0.8f;
        });
        notes.CallsOnce(course.Song.End - 0.1, picture, nameof(picture.Play), nameof(picture.Stop));
    }
}
