/*
 * Assembles the whole desert level on a `CourseBuilder`. `Build` creates an instance and runs
 * `Cross`, which calls one stage after another; each stage adds objects, moods or camera turns to
 * the shared `course`. The stages place things by song time in seconds, mostly derived from bars,
 * phrases and beats, and they share the times that the constructor works out. The path comes
 * first, because later stages ask the course for its heights. The scattered rocks and dunes come
 * last and have to fit around what already stands there.
 */
using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

/// <summary>A desert from noon to noon, with mirages.</summary>
internal sealed partial class DesertCourse
{
    private readonly CourseBuilder course;
    private readonly DesertPaints paints = new();
    /// <summary>
    /// Length of a beat in seconds. `Step` and the lengths of several fades are multiples of it.
    /// </summary>
    private readonly float beat;

    // Times in seconds at which the first mirage (`shimmer`) and the second one (`mirage`) vanish.
    private readonly double shimmer, mirage;

    // The time span in seconds in which the line runs through the ribs of the huge animal.
    private readonly (double From, double To) ribs;

    /// <summary>
    /// Turns positions in the song into seconds. `beat` has to be set first, because both mirage
    /// times are counted as four beats after the start of a bar.
    /// </summary>
    private DesertCourse(CourseBuilder course)
    {
        this.course = course;
        beat = course.Beat;
        shimmer = course.Bar(16) + 4 * beat;
        mirage = course.Bar(28) + 4 * beat;
        ribs = (course.Bar(8.9), course.Bar(11.6));
    }

    /// <summary>
    /// The instance is not handed back. What remains of it is what the stages add to `course`.
    /// </summary>
    public static void Build(CourseBuilder course) => new DesertCourse(course).Cross();

    private void Cross()
    {
        course.HasGoldenGate = false;
        // The path has a different place before and after each of these two times. `SetUpRocks`
        // and `HeapDunes` therefore add scenery for the view across a jump.
        course.JumpAside(shimmer);
        course.JumpAside(mirage);
        LayPath();
        // The colours change quickly for the storm (phrase 5) and the sunrise (phrase 7), and slowly for the other phrases.
        foreach (var (i, look) in paints.Phrases.Index())
        {
            // The index starts at 0, so 4 is phrase 5 and 6 is phrase 7.
            var isSudden = i is 4 or 6;
            // The look of phrase 7 starts two beats early; the others start with their phrase.
            course.Wear(look, i == 6 ? course.Phrase(7) - 2 * beat : course.Phrase(i + 1), isSudden ? 0.3f : 2.4f);
        }

        course.Wear(paints.Dawn, course.Bar(38.5), 2.4f);
        // The looks of the sunrise start two bars apart, at bars 43, 45 and so on, and each takes
        // four beats.
        foreach (var (i, look) in paints.Sunrise.Index()) course.Wear(look, course.Bar(43 + 2 * i), 4 * beat);
        // Takes the same time span that `IsGorge` tests, so the gorge and the lifted path agree.
        course.Gorge(Sand.From, Sand.To);
        course.Land(paints.Ground, paints.Deep);
        TurnTheView();
        course.CrossCorners(_ => Motifs.Gull(paints.Accent, paints.Pale), course.Bar(4), course.Song.End);
        // The planks read their heights from the course, so this has to follow `LayPath`, which
        // sets them.
        LayPlanks();
        RaiseTheSky();
        SetUpTheClocks();
        PassTheCaravan();
        RollTheBalls();
        DreamOfWater();
        DriveTheSand();
        WalkWithTheLine();
        RunThroughTheRibs();
        SetUpTheKings();
        FormTheGuard();
        MakeCamp();
        TurnTheSunlight();
        RollTheDunes();
        LiftTheRocks();
        ShowHands();
        CutTheGorge();
        Dazzle();
        StirTheSand();
        Surf();
        SailHome();
        Settle();
        SetUpRocks();
        HeapDunes();
        PaintDunes();
    }

    // Adds the sky, and sand that flies up beside the line.
    private void RaiseTheSky()
    {
        DesertSky.Build(course, paints, Views).SetParent(course.Root);
        var sand = new SceneObject("Sand", course.Root);
        sand.Add<TimeAnimator>(end => end.TriggerTime = (float)course.Song.End + 30);
        sand.Add<DustFollowEffect>(dust =>
        {
            dust.nightSkybox = paints.Sky;
            dust.leftSand = Spray("Left", -1);
            dust.rightSand = Spray("Right", 1);
        });

        // Both moments below call this one component: a solid background from the start of the
        // storm, and the sky again two beats before phrase 6, just when `DriveTheSand` thins the
        // fog.
        var flag = sand.Add<CameraFlagChange>();
        At(Storm, nameof(CameraFlagChange.ChangeCameraFlagToSolid));
        At(course.Phrase(6) - 2 * beat, nameof(CameraFlagChange.ChangeCameraFlagToSkybox));

        SceneObject Spray(string name, int side)
        {
            var spray = new SceneObject(name, sand);
            spray.Add<ParticleSystem>(grains =>
            {
                grains.RateOverTime = 16;
                grains.SetStart(lifetime: new(0.4f, 0.8f), speed: new(0.5f, 1.5f), size: new(0.12f, 0.3f));
                grains.SetLook(Mesh.Shape("Crystal 5"), paints.Rise);
                grains.Shape = EmitterShape.Sphere;
                grains.ShapeSize = new(0.2f);
                // The sign of `side` mirrors the sideways drift, so the two sprays fly away from
                // each other.
                grains.Velocity = new(1.2f * side, 1.4f, -1.5f);
                grains.InWorld = true;
                // A grain shrinks from full size to nothing during its life, so it does not vanish
                // abruptly.
                grains.SizeOverLife = new([new(0, 1, 0, 0), new(1, 0, -1, 0)]);
            });
            return spray;
        }

        // Each moment needs an object with its own `TimeAnimator`, because an animator holds a
        // single trigger time. The call is wired by method name.
        void At(double time, string call) =>
            new SceneObject("Moment", sand).Add<TimeAnimator>(moment => moment.TriggerTime = (float)time).OnTriggered.Wire(flag, call);
    }

    private void DriveTheSand()
    {
        var (from, to) = (Storm, course.Phrase(6) - 2 * beat);
        course.Put(Moods.Fog(from, 14, 96, 0.8f), course.On(from));
        // Less fog after the storm.
        course.Put(Moods.Fog(to, 56, 124, 2), course.On(to));
        course.Put(Moods.Fog(course.Bar(39), 34, 100, 2.5f), course.On(course.Bar(39)));
        var storm = new SceneObject("Storm", course.Root);
        // The streaks hang on an object that goes with the line, so their places below are
        // relative to the line and not to a point on the course.
        storm.Add<LineCompanion>(static wind => (wind.StayConst, wind.offset) = (true, new(0, -1, 10)));
        for (var i = 0; i < 40; i++)
        {
            // Each streak starts 30 units to the left and moves 60 to the right, so it crosses the
            // view and ends as far out on the other side.
            var place = new Vector3(-30, 9 * Any(i, 61), 44 * Any(i, 62) - 12);
            var seconds = 0.8f + 0.6f * Any(i, 63);
            // The number of passes is rounded down: in a storm of 20 seconds, a streak that takes
            // 1.1 seconds passes 18 times.
            storm.Solid("Cube", place, new(4 + 9 * Any(i, 64), 0.1f, 0.1f), paints.Pale, new(0, 8, 3))
                .Rains(from + seconds * Any(i, 65), seconds, (int)((to - from) / seconds), new(60, 3, 0));
        }
    }

    // Turns the sunlight three times during the song.
    private void TurnTheSunlight()
    {
        var sun = new SceneObject("Sunlight", course.Root);
        (double Time, float Seconds, Vector3 Angles)[] ways = [(course.Phrase(3), 9, new(24, -72, 0)),
            (course.Phrase(5), 4, new(34, 62, 0)), (course.Phrase(7), 14, new(50, -35, 0))];
        // Each turn gets a part with its own component, because a component holds one time and one
        // goal. The angles are the goal itself, not an amount to add.
        foreach (var (time, seconds, angles) in ways)
            sun.Part("Way", default).Add<SunControll>(turn =>
            {
                turn.TriggerTime = (float)time;
                turn.duration = seconds;
                turn.End = angles;
                turn.EndValueType = AnimationEndValueType.NEW;
                turn.RotateModeValue = RotateMode.Fast;
            });
        // Sets the shadow distance twice during the song. Nothing on the screen changes, because the engine draws no shadows.
        foreach (var time in new[] { course.Phrase(4) - 0.05, course.Phrase(6) - 0.05 })
        {
            var shadows = sun.Part("Shadows", default).Add<ShadowDistanceAnimator>(shadows => (shadows.TriggerTime, shadows.finalShadowDistance) = ((float)time, 0.6f));
            // Resetting the animator switches it off and on, which restores the original shadow distance.
            foreach (var isOn in new[] { false, true }) shadows.OnReseted.Wire(shadows, nameof(shadows.IsEnabled), isOn);
        }
    }

    // At the corners of the path, rings spread around the line, and round stones rise out of the path.
    private void StirTheSand()
    {
        // The taps take turns with this many rings, so a ring that still spreads is not needed
        // again by the very next tap.
        const int rings = 4;
        var sand = new SceneObject("Stirred sand", course.Root);
        sand.Add<GuideLineShift>(guide => guide.guideLine = course.HintPath);
        // The ring widens from 0.6 to 3.4 in 0.6 seconds and then drops to 0 by 0.7 seconds, which
        // hides it until its next use.
        var spread = new AnimationClip { Name = "Spread", Length = 0.7f };
        foreach (var member in new[] { "LocalScale.X", "LocalScale.Z" })
            spread.Tracks.Add(new("", member, new(new(0, 0.6f, 9, 9), new(0.6f, 3.4f, 1, 1), new(0.7f, 0))));
        var sway = new AnimationClip { Name = "Settle", Length = 1.2f };
        foreach (var member in new[] { "LocalScale.X", "LocalScale.Z" })
            sway.Tracks.Add(new("", member, new(new(0, 1), new(0.4f, 1.25f), new(1.2f, 1))));
        // The rings made so far, by turn and height. The height is compared exactly, so even a
        // slightly different height gets a ring of its own.
        Dictionary<(int Number, float Height), Animator> ripples = [];
        sand.Add<TurnAnims>(turns =>
        {
            // Holds one entry for each tap, in the order of the taps. Entries may share an
            // animator: on level ground, taps 0 and 4 both get ring 0.
            turns.turnTapAnims = [.. course.Song.Taps.Select((tap, i) => RingAt(i % rings, course.OnRaised(tap).Place.Y))];
            // Unlike the rings, each tap gets a stone of its own, which stays at its corner.
            turns.snowAnim = [.. course.Song.Taps.Select(tap =>
            {
                var corner = sand.Part("Corner", course.Beyond(tap, -0.52f).Up(course.RaisedAt(tap)).Place);
                // In the gorge, the stone has to rise together with its piece of the path.
                // Elsewhere `LiftAt` returns 0, and `Raise` does nothing.
                Raise(corner, LiftTime(tap), LiftSeconds, LiftAt(tap));
                // The stone is a part of its own, so that the clip scales only the stone while the
                // corner carries the lift.
                var stone = corner.Part("Stone", default);
                stone.Solid("Cylinder 16", default, new(0.74f, 0.1f, 0.74f), paints.Path);
                return Animate(stone, sway);
            })];
        });

        // `TurnAnims` moves the ring object to height 0, so the model of the ring has to contain the height of the path.
        Animator RingAt(int number, float height)
        {
            if (ripples.TryGetValue((number, height), out var ripple)) return ripple;
            var ring = sand.Part("Ring", default);
            ring.Solid("Ripple 24", new(0, height + 0.04f, 0), new(1, 1, 1), paints.Pale);
            return ripples[(number, height)] = Animate(ring, spread);
        }

        // The animator starts switched off, so that the clip does not play before its tap.
        static Animator Animate(SceneObject piece, AnimationClip clip) =>
            piece.Add<Animator>(animator => (animator.States, animator.IsEnabled) = (Clips.States(clip), false));
    }

    // Adds camels, cacti and rocks.
    private void Settle()
    {
        foreach (var (i, time) in new[] { course.Bar(13.6), course.Bar(36) }.Index())
            course.PutFree(DesertCaravan.Rest(2.2f, paints.Stone, paints.Accent, paints.Dark), time, i % 2 == 0, 2.4f, 3.2f, farthest: 12);
        foreach (var (i, time) in course.Beats(1, course.Song.End + 6, every: 5).Index())
        {
            // The two shifted tests widen the gap at the gorge: it begins 1.6 seconds before the
            // gorge and ends 1 second after it. Skipped times still count in `i`.
            if (IsBare(time) || IsInRibs(time) || IsGorge(time + 1.6) || IsGorge(time - 1) || (time > mirage - 3 && time < course.Phrase(6))) continue;
            // Even numbers are cacti and odd ones rocks, and each kind changes sides by itself:
            // cacti 0 and 2 stand on opposite sides, and so do rocks 1 and 3.
            if (i % 2 == 0) course.PutFree(Woods.Cactus(0, 2.4f + 2 * Any(i, 1), paints.Leaf, paints.Accent), time, i % 4 == 0, 1, 3.6f, farthest: 12);
            // No rocks in front of the colossus.
            else if (time < course.Phrase(4) - 2 || time > course.Phrase(7) - 3)
                course.PutFree(DesertRocks.Mesa(i, 3.4f + 1.6f * Any(i, 2), 4 + 4 * Any(i, 3), paints), time, i % 4 == 1, 2.4f, 7, 3, 26);
        }
    }

    // Adds rocks far from the path, which fill wide windows.
    private void SetUpRocks()
    {
        var rocks = new SceneObject("Rocks", course.Root);
        rocks.Add<StaticObjectsContainer>();
        Material[] dark = [.. Enumerable.Repeat(paints.Layers, 4)];
        foreach (var (i, time) in course.Beats(-2, course.Song.End + 9, every: 6).Index())
        {
            if (IsBare(time) || IsGorge(time)) continue;
            foreach (var isLeft in new[] { true, false })
            {
                // Gives the two rocks of a time different numbers, so that they differ in shape:
                // for `i` = 3, the left one is 7 and the right one 6.
                var number = 2 * i + (isLeft ? 1 : 0);
                var (away, width) = (26 + 20 * Any(number, 81), 8 + 8 * Any(number, 82));
                Add();
                // Rocks up to 4 seconds before the jump are added again as seen from after it, and
                // the next line does the reverse for 9 seconds after it. The copies keep their
                // number, distance and size.
                if (time < shimmer && time > shimmer - 4) course.SeenFrom(shimmer, Add);
                if (time > shimmer && time < shimmer + 9) course.SeenFrom(shimmer - 0.01, Add);

                void Add()
                {
                    // Rocks farther away may be taller. At a distance of 30 and a value of 0.5
                    // from `Any`, the height is 5 + 0.3 * 30 * 0.5 = 9.5.
                    var height = 5 + 0.3f * away * Any(number, 83);
                    // The place has to be worked out in here, because `SeenFrom` runs this method
                    // for another view of the path. If the place is taken, the rock is left out.
                    var place = course.OnGround(time, isLeft, away).Place;
                    if (course.TryTake(place, width / 2, height, time))
                        // The first rocks have no pale tops, because such tops would look like craters from above.
                        rocks.Part("Rock", place).Take(time < 8
                            ? DesertRocks.Mesa(number, width, height, paints, dark)
                            : DesertRocks.Mesa(number, width, height, paints));
                }
            }
        }
    }

    private void HeapDunes()
    {
        Heap(course.Beats(6, course.Song.End + 9, every: 5));
        // Covers the last 3 seconds before each jump as seen from after it. The two calls below
        // cover the 9 seconds after each jump as seen from just before it.
        foreach (var jump in new[] { shimmer, mirage }) course.SeenFrom(jump, () => Heap(course.Beats(jump - 3, jump, every: 5)));
        course.SeenFrom(shimmer - 0.01, () => Heap(course.Beats(shimmer, shimmer + 9, every: 5)));
        course.SeenFrom(mirage - 0.01, () => Heap(course.Beats(mirage, mirage + 9, every: 5)));

        void Heap(IEnumerable<double> times)
        {
            foreach (var (i, time) in times.Index())
            {
                if (IsBare(time)) continue;
                // `i` starts again at 0 in each call of `Heap`, so the time is mixed in to vary
                // the dunes: `i` = 2 at 7.5 seconds gives 2 + 22 = 24.
                var number = i + (int)(time * 3);
                // The other measures are fractions of this length, so a dune keeps its
                // proportions: a length of 15 gives a height of 2.55.
                var length = 9 + 12 * Any(number, 11);
                course.PutFree(Rocks.Dune(number, length, length * 0.17f, paints.Rise), time,
                    i % 2 == 0, length * 0.62f, length * 0.2f, 16, 60);
            }
        }
    }
}
