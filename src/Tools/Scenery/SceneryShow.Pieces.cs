/*
 * Fills the show with groups of scenery, using the shared `course`, `beat` and running `time`.
 * Most groups hand builders to Stand, Row, Along or Add, which call them with the time of the
 * piece. Others place pieces themselves with course.Put and then raise `time`, so the order of
 * statements decides where things stand. A start before `t` lets a movement be under way at the
 * cue, and a later one delays it. Materials are shared fields, so pieces must not change them for
 * their own purposes.
 */
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// Each method whose name begins with `Show` adds one group of scenery pieces.
public sealed partial class SceneryShow
{
    /// <summary>
    /// Serves as the colour of lamps and other lights throughout the show, while the materials
    /// below colour surfaces.
    /// </summary>
    private static readonly Color Warm = new(1, 0.82f, 0.45f);

    private readonly Material stone = Matte("Stone", 0.42f, 0.46f, 0.58f);
    private readonly Material pale = Matte("Pale", 0.86f, 0.88f, 0.93f);
    private readonly Material dark = Matte("Dark", 0.24f, 0.27f, 0.36f);
    private readonly Material blue = Matte("Blue", 0.56f, 0.83f, 1);
    private readonly Material rose = Matte("Rose", 1, 0.62f, 0.66f);
    private readonly Material gold = Matte("Gold", 1, 0.78f, 0.36f);
    private readonly Material leaf = Matte("Leaf", 0.45f, 0.72f, 0.62f);
    private readonly Material moss = Matte("Moss", 0.33f, 0.5f, 0.5f);
    /// <summary>
    /// The additive shader adds this colour to what is behind it, so the low values give a soft
    /// glow; brighter ones would soon turn white.
    /// </summary>
    private readonly Material light = new(Shaders.ParticleAdditive, "Light") { Color = new(0.5f, 0.36f, 0.16f) };

    private void ShowStones()
    {
        // Sizes repeat as 1, 2.2 and 3.4, and the smallest pillar of each three gets the blue
        // material.
        Row(6, 2.5f, 0.4, (t, i) => Stones.Pillar(t, 1 + i % 3 * 1.2f, stone, i % 3 == 0 ? blue : pale));
        Along(true, t => Stones.Tiles(t, 8, pale));
        Along(false, t => Stones.Tiles(t, 8, blue));
        course.Put(Stones.Gate(time + 0.9, 2.6f, stone, rose), course.On(time + Lead));
        // course.Put gets the time only as a value and can't advance it. Without this step, the
        // bridge and the arch would stand among the tiles and the gate.
        time += 2;
        Along(true, t => Stones.Bridge(t, 7, pale));
        course.Put(Stones.Arch(time, 9, stone, blue), course.On(time + Lead));
        time += 2;
        Row(4, 3, 0.6, (t, _) => Stones.Tower(t, 4, stone, pale));
        // The wheel starts three seconds before its cue, so it is already turning then.
        Add(false, 4, t => Stones.Wheel(t - 3, beat, 20, 3, blue, stone));
    }

    private void ShowGarden()
    {
        // The firs differ in their third argument, which runs through 4, 5 and 6.
        Row(4, 3, 0.4, (t, i) => OnIsland(2.2f, Garden.Fir(t, beat / 2, 4 + i % 3, dark, leaf)));
        Row(4, 3, 0.4, (t, _) => OnIsland(2, Garden.Blossom(t, beat / 2, 4.5f, dark, rose)));
        Row(4, 1.6f, 0.4, (t, i) => Garden.Flower(t, 1.1f + i % 3 * 0.3f, i % 2 == 0 ? rose : pale, dark));
        Along(true, t => Garden.Reeds(t - 2, beat, 16, 24, leaf));
        // The birds start a second early and are placed by the straight version of the course
        // position. As Put leaves `time` alone, the next line makes room for them.
        course.Put(Garden.Birds(time - 1, 5, pale), course.On(time).Straight);
        time += 2;
    }

    private void ShowFlora()
    {
        var flora = new Flora(beat, leaf, rose, pale, gold, dark);
        // Row hands out an index, so the builders are kept in a list and picked by it. Taking the
        // count from the list means that a new plant needs nothing more than a new entry.
        Func<double, SceneObject>[] plants =
        [
            t => flora.Flower(t, 2, 1.6f, rose), t => flora.Daisy(t, 1.6f, pale),
            t => flora.Mushroom(t - 1, 12, 2.6f, 1.6f, rose, pale), t => flora.Fern(t, 3), t => flora.Sunflower(t - 1, 12, 3, 2, gold),
            t => flora.Lotus(t, 2.6f, pale), t => flora.Tree(t, 6, rose), t => flora.Bush(t - 1, 8, 3, leaf),
            t => flora.Mill(t - 2, 16, 3.4f), t => flora.Trampoline(t + 1, 2.6f, 1.4f), t => flora.Stones(t - 1, 10, 4, 0.9f),
        ];
        Row(plants.Length, 3.2f, 0.5, (t, i) => OnIsland(2.4f, plants[i](t)));
        // The three start times are 0.2 seconds apart, so the bands of the rainbow follow one
        // another.
        Along(true, t => Flora.Rainbow([t, t + 0.2, t + 0.4], t + 3, 8), away: 12);
        Add(false, 8, t => flora.Giant(t - 0.6, t, t + 0.6, 12, 2));
    }

    private void ShowFauna()
    {
        var fauna = new Fauna(leaf, gold, pale, dark);
        // The frog's jumps are pairs of time and place, 0.6 seconds apart. The farthest places are
        // about 1.41 from the centre, which keeps it well within the island's radius of 2.6.
        Add(true, 3,
            t => OnIsland(2.6f, fauna.Frog([(t - 1, new(-1, 0, -1)), (t - 0.4, new(1, 0, 0)), (t + 0.2, new(-1, 0, 1)), (t + 0.8, new(1, 0, -1))], 1.5f)), 1);
        Add(false, 3, t => fauna.Fish(t, 1.4f, blue), 1);
        Add(true, 3, t => fauna.Bee(t - 1, 6, 1.6f, 2, 1.2f), 1);
        Add(false, 3, t => fauna.Butterfly(t - 1, 4, 1.6f, 2, 1.6f, rose), 1);
        Add(true, 2, _ => fauna.Firefly(1.4f, 1.5f), 1);
    }

    private void ShowLights()
    {
        Row(6, 1.5f, 0.4, (t, _) => Lights.Lantern(t, dark, stone, Warm));
        Row(4, 3, 0.5, (t, _) => Lights.Ripple(t, 2.5f, blue));
        Along(true, t => Lights.Meter(t - 2, beat, 16, 12, stone, blue));
        // The keys get 24 times, half a beat apart. With a beat of 0.5 seconds they run from t - 1
        // to t + 4.75.
        Along(false, t => Lights.Keys(Enumerable.Range(0, 24).Select(i => t - 1 + i * beat / 2), 14, pale, dark, Warm));
        Row(4, 2.5f, 0.5, (t, _) => Lights.Crystals(t, 1.8f, stone, blue));
    }

    private void ShowConcert()
    {
        Add(true, 4, t => Concert.Metronome(t, beat, 16, false, rose, gold, pale), 1);
        Row(4, 3, 0.4, (t, i) => Concert.Note(t, i % 2 == 0, gold));
        Add(true, 3, t => Concert.Candles([t, t + 0.3, t + 0.6], gold, pale, gold, light), 1);
        Add(false, 3, t => Concert.Sweep(t, beat * 2, 8, isRight: false, gold, light), 1);
        Along(false, t => Concert.Audience([.. course.Beats(t - 2, t + 4)], 14, rose, [blue, gold, stone], pale, [dark, rose]));
        // The notes are added before the keyboard is built from them.
        var notes = new KeyboardNotes(course.Song);
        notes.Add("piano", 0.75, 1);
        var keyboard = new Keyboard(course.Song, notes, new(pale, dark, gold, blue, gold, rose, stone, blue));
        // Picks the bar after the current one: at 13 seconds and with bars of 2 seconds, 6 bars
        // are complete, and the result is 7.
        var bar = (int)(time / course.Song.BarLength) + 1;
        // The keyboard's depth comes from the bar number times the octave length and not from the
        // course, which supplies only the sideways position.
        course.Put(keyboard.Keys(bar), new(time, new(course.On(time).Place.X, 1.2f, bar * keyboard.Octave), 0));
        time += 3;
    }

    /// <summary>
    /// Rocks have no animation, so the builders ignore the time. The first argument varies the
    /// shape: the two boulders, stacks and dunes use 1 and 2 so that they don't look alike.
    /// </summary>
    private void ShowRocks() => Stand(4,
        _ => Rocks.Boulder(1, 3, stone), _ => Rocks.Boulder(2, 2, stone), _ => Rocks.Stack(1, 4, 5, rose, gold), _ => Rocks.Stack(2, 3, 3, stone, moss),
        _ => Rocks.Peak(1, 6, 6, stone, pale), _ => Rocks.Dune(1, 9, 1.6f, gold), _ => Rocks.Dune(2, 7, 1.2f, gold));

    private void ShowWoods() => Stand(3,
        t => Woods.Palm(t, beat, 6, dark, leaf), t => Woods.Bare(1, t, 6, dark), t => Woods.Bare(2, t, 6, dark, rose),
        _ => Woods.Bamboo(1, beat, 7, leaf, moss), t => Woods.Cactus(t, 4, leaf, rose),
        _ => Woods.Grass(1, beat, 1.6f, leaf));

    private void ShowWaters()
    {
        var sea = new Material(Shaders.Water, "Sea") { Color = new(0.2f, 0.5f, 0.62f, 0.8f) };
        // One sheet of 90 by 40 units serves the whole group. It is centred further along the
        // course than the group's start, and it is raised by 0.1 so that it doesn't coincide with
        // the ground.
        course.Solid("Plane", course.OnGround(time + 2.5 + Lead, true, 0).Up(0.1f), new(90, 0.001f, 40), sea);
        Stand(3, _ => Waters.Boat(beat, 2, rose, pale, pale), _ => Waters.Crests(1, beat, 3, pale),
            t => Waters.Buoy(t, beat, 1.4f, rose, pale, Warm), _ => Waters.Boat(beat, 1.6f, dark, gold), _ => Waters.Pier(9, gold, dark));
    }

    private void ShowBeach()
    {
        // The beach tower takes its colours as one set, so their order here decides which part
        // gets which.
        HutPaints hut = new(rose, blue, pale, rose, dark);
        Stand(3,
            t => Beach.Tower(course.Beats(t - 2, t + 5), 3, 2.6f, hut),
            _ => Beach.Parasol(3, pale, rose, pale),
            t => Beach.Crab(t - 2, t + 4, beat, 1.6f, rose, pale),
            t => Beach.Note(t, 2, stone, gold, Color.White, Warm),
            _ => Beach.Shoal(5, 2.2f, 1, 70, gold),
            _ => Beach.Eagle(1.4f, dark, pale, [], 9));
    }

    /// <summary>
    /// The sign's outline lists x,y corners of an arrow that points towards positive X. Pieces that
    /// ignore `t` have no cue of their own.
    /// </summary>
    private void ShowTown() => Stand(3,
        t => Town.House(t, 3.6f, 4.6f, pale, rose, gold),
        _ => Town.Tower(beat, 2.4f, 7, stone, blue, rose),
        t => Town.Block(1, t - 2, beat, 4, 9, dark, gold),
        _ => Town.Pagoda(4, 7, pale, rose, gold),
        t => Town.Lamp(t, 4, dark, pale, light, Warm),
        t => Town.Sign(t, "-0.5,-0.2 0.1,-0.2 0.1,-0.5 0.5,0 0.1,0.5 0.1,0.2 -0.5,0.2", 1.8f, dark, gold, dark),
        t => Town.Fence(t, 7, pale),
        t => Town.Stairs(t, 6, stone));

    private void ShowFair()
    {
        // The portal is placed before Stand is called, while `time` still marks the beginning of
        // the group, so it forms the entrance.
        course.Put(Town.Portal(6, 5, rose, dark), course.On(time + Lead));
        Stand(3.6f,
            _ => Fair.Flag(beat, 5, dark, rose),
            _ => Fair.Bunting(beat, 8, 4, dark, rose, gold, blue),
            _ => Fair.Tent(beat, 5, 5, pale, rose, gold),
            t => Fair.BigWheel(t - 3, beat, 16, 3.4f, pale, rose, gold, blue),
            t => Fair.GateWheel(t - 3, beat, 16, 3.6f, 2.4f, pale, gold, rose, gold, blue),
            _ => Fair.Stall(4, dark, gold, pale, rose, blue), _ => Fair.Parasol(4, dark, pale, rose),
            _ => Fair.Festoon(8, 4, 12, dark, (rope, place, _) => rope.Solid("Sphere 6", place, new(0.3f), gold)),
            t => Fair.Crowd([.. course.Beats(t - 2, t + 5, every: 0.5)], 12, 5, pale, rose, blue, gold));
    }

    private void ShowRides() => Stand(3.6f,
        t => Rides.Carousel(t - 3, beat, 6, 3, gold, pale, rose, blue, gold),
        t => Rides.Ducks(t, beat / 2, 4, 1.2f, dark, gold, rose),
        _ => Rides.Balloons(beat, 4, dark, rose, gold, blue),
        t => Rides.Stage(t, beat / 2, 5, 4, dark, rose, pale, Fair.Crowd([.. course.Beats(t, t + 5)], 5, 3, pale, blue, gold)),
        t => Rides.Train(t, beat, 4, 1, 1, stone, pale, rose, gold, blue),
        t => Rides.Lamp(t, 4, dark, stone, gold));

    /// <summary>
    /// The moving parts start three seconds before their cue, while the speaker gets a list of
    /// beats from t - 2 to t + 5.
    /// </summary>
    private void ShowWorks() => Stand(3,
        t => Works.Cog(t - 3, beat, 16, 2, gold, dark),
        t => Works.Cog(t - 3, beat, 16, 1.4f, stone, gold, isBack: true),
        t => Works.Reel(t - 3, 3, 4, 2, dark, pale),
        t => Works.Speaker(course.Beats(t - 2, t + 5), 2.4f, dark, stone, gold));

    private void ShowAmplifier()
    {
        // The glass and heat materials use the unlit shader, so they look bright whatever the
        // lighting is. The colours are passed by position, and swapping two of them would compile
        // without complaint.
        AmplifierPaints paints = new(dark, gold, stone, Bright("Warm glass", "#FF9A2E"), Bright("White heat", "#FFF2C0"), pale, dark, rose, light);
        Stand(3,
            t => Amplifier.Valve(1.6f, paints).Tapped(t),
            t => Amplifier.Switch(1.4f, paints).Tapped(t),
            t => Amplifier.Fader(1.2f, paints).Tapped(t),
            t => Amplifier.Gauge(1.3f, paints).Tapped(t),
            t => Amplifier.Reel(1.6f, paints).Tapped(t),
            _ => Amplifier.Transformer(1.4f, paints),
            _ => Amplifier.Condenser(1.4f, stone, gold),
            t =>
            {
                // The arms are discarded because the tap at the end is given to the robot as a
                // whole.
                var robot = Robot.Build(1.2f, paints, out _, out _);
                var control = robot.Get<RoboController>()!;
                // The robot moves, cheers and falls one second apart: with `t` at 20, at 18.5,
                // 19.5 and 20.5 seconds. Each cue has a part and a TimeAnimator of its own, since
                // one animator holds a single trigger time.
                foreach (var (i, figure) in new[] { RoboAnimation.move, RoboAnimation.cheer, RoboAnimation.death }.Index())
                    robot.Part("Moment", default)
                        .Add<TimeAnimator>(moment => moment.TriggerTime = (float)t - 1.5f + i)
                        .OnTriggered.Wire(control, nameof(control.SwitchAnimation), (int)figure);
                var figures = robot.Get<Animator>()!;
                // Robot.Build already plays two animations on a reset. This further animator has
                // no trigger time set and serves to rebind the figure on the same kind of event.
                robot.Part("Moment", default).Add<TimeAnimator>().OnReseted.Wire(figures, nameof(figures.Rebind));
                return robot.Tapped(t);
            });

        static Material Bright(string name, string color) => new(Shaders.Unlit, name) { Color = Palette.Read(color) };
    }

    /// <summary>
    /// The two gates differ in nothing but colour and cue, and the pieces without a cue ignore `t`.
    /// </summary>
    private void ShowWinter()
    {
        Stand(3,
            _ => Winter.Fir(1, 7, dark, leaf, pale),
            t => Winter.Hut(t, 3, dark, pale, gold, pale),
            _ => Winter.Snowman(1, 2, pale, dark, rose),
            t => Winter.SlalomGate(t, 2, rose),
            t => Winter.SlalomGate(t, 2, blue),
            _ => Winter.Sledge(1.6f, rose, dark),
            _ => Winter.Lantern(2.6f, dark, gold, light));
    }

    private void ShowFestival()
    {
        // `Guide` is passed by name, because its signature is that of the other builders. The
        // rocket gets a time two seconds after its cue, while the drum gets a list of beats.
        Stand(4,
            _ => Festival.Lantern(1.2f, dark, gold, pale, light, Warm),
            _ => Festival.Festoon(7, 4, dark, rose, gold),
            _ => Festival.House(4, 5, dark, moss, gold, pale, light, Warm, floors: 2),
            t => Festival.Drum(course.Beats(t, t + 4), 1.4f, rose, pale, gold),
            _ => Festival.Lotus(1, 1.4f, moss, rose, gold),
            t => Festival.Rocket(t + 2, new(0, 9, 4), gold, pale),
            t => Festival.SpiritLantern(t, 4, dark, gold, pale, light, Warm),
            t => Festival.Bats(t, 7, new(-16, 12, 24), 12, dark),
            t => Festival.Crackers(1, 3.4f, dark, rose, gold),
            t => Festival.Signs(t, beat, 4, dark, stone, dark, ("-0.5,-0.5 0.5,-0.5 0,0.5", gold), ("-0.5,0 0,-0.5 0.5,0 0,0.5", rose)),
            _ => Festival.Wheel([], 1.2f, dark, gold, rose, pale),
            Guide);

        // Builds a star that moves ahead with the camera for four seconds.
        SceneObject Guide(double time)
        {
            // The root carries the two timed calls, and the flare hangs on a child 9 units up and
            // 30 ahead. The calls name the methods of FlareMovement through nameof, so renaming
            // one of them is noticed when compiling.
            var star = new SceneObject("Guide star");
            var glare = star.Part("Glare", new(0, 9, 30));
            glare.Add<LensFlare>(static flare =>
            {
                flare.Picture = Resources.Load<Sprite>("pictures/glow")!;
                flare.Color = Warm;
                flare.Size = 0.16f;
            });
            var flight = glare.Add<FlareMovement>();
            star.CallsOnce(time, flight, nameof(flight.StartFollow));
            star.CallsOnce(time + 4, flight, nameof(flight.TurnOff));
            return star;
        }
    }

    private void ShowFarm()
    {
        // Gust is applied to the finished plant or washing line and passes the piece on, so it can
        // end a builder. The aspen gets the time itself instead.
        Stand(3,
            t => WindyWoods.Poplar(1, 8, dark, gold).Gust(t),
            t => WindyWoods.Birch(1, 7, pale, dark, gold).Gust(t),
            t => WindyWoods.Maple(1, 6, dark, rose, gold).Gust(t),
            t => WindyWoods.Aspen(1, t, 6, dark, leaf, pale),
            t => WindyWoods.Wheat(1, 6, 2.2f, gold, pale).Gust(t),
            _ => Farm.Windmill(8, pale, rose, dark),
            t => Farm.Cottage(t, 3.6f, 4.6f, pale, rose, gold, dark),
            t => Farm.Fence(t, 8, pale),
            _ => Farm.Haystack(0.8f, gold),
            t => Farm.Scarecrow(t, true, 4, dark, stone, rose),
            t => Farm.Washing(1, 3, 3, dark, pale, rose, blue).Gust(t),
            t => Farm.Cart(t, 2, 8, 1.6f, dark, gold),
            _ => Farm.Pumpkin(1, 1.6f, gold, dark),
            t => Farm.Seed(t + 1, 1.4f, pale, rose));
        // The snow has a Stand of its own and so comes after the farm pieces; it gets the span
        // from `t` to t + 2.
        Stand(4, t => Weather.Snowfall(t, t + 2, new(16, 9, 12), pale));
    }

    // Shows drawings that become real one after another.
    private void ShowSketch()
    {
        // The four drawings share this material, so its line width is set once, before any of them
        // is built.
        var chalk = new Material(Shaders.Wire, "Chalk");
        chalk.SetFloat("_Width", 0.08f);
        Stand(4, t => Farm.Windmill(7, pale, rose, gold).Drafted(t, chalk), t => Fair.AirBalloon(beat, 1.7f, 2, rose, gold, dark).Drafted(t, chalk),
            t => Town.House(t, 3.6f, 4.6f, pale, rose, gold).Drafted(t, chalk), t => Town.Castle(beat, 7, pale, blue, gold).Drafted(t, chalk));
    }

    /// <summary>
    /// The mobile starts a second before its cue and the cups 0.8 seconds after theirs.
    /// </summary>
    private void ShowToys() =>
        Stand(3, t => Toys.Mobile(t - 1, 5, 2.2f, dark, pale, rose), t => Toys.Die(t, 1.6f, pale, rose), t => Toys.Cups(t + 0.8, 1.3f, blue, gold));

    /// <summary>
    /// The last builder puts a lamp inside a stack and returns the stack, so both are placed as one
    /// piece. The two clocks differ in start time, flag and colour.
    /// </summary>
    private void ShowBlocks() => Stand(3,
        t => Blocks.Stack(1.3f, gold, blue, t - 1, t + 1.4),
        t => Blocks.Clock(t, 1.8f, 3, false, pale, rose),
        t => Blocks.Clock(t - 1, 1.8f, 3, true, pale, gold),
        t => Blocks.Stack(1.6f, pale, rose).Take(Blocks.Lamp(t, new(0, 4, -2), 9, Warm)));

    // Shows scenery from the kit `Wayside`. Evening comes while the head passes these pieces.
    private void ShowWayside()
    {
        // The bounds are kept in locals, because the evening and the balloons below must refer to
        // the group's start even after `time` has moved on.
        var (from, to) = (time, time + 6);
        // The beacons are built in advance, since the evening needs the renderers of two of them.
        // Their builders return these prepared objects, so each may be called just once: a second
        // call would place the same beacon again.
        SceneObject[] beacons = [.. Enumerable.Range(0, 4).Select(_ => Wayside.Beacon(to + 1, 2.6f, dark, light, Warm))];
        Stand(3, _ => beacons[0], _ => Wayside.Barrier(5, stone, pale, rose), _ => Wayside.Geyser(3.4f, stone, pale),
            _ => beacons[1], t => Wayside.Semaphore(course.Beats(t - 3, t + 4, every: 2), 5, dark, rose),
            _ => Wayside.Chute(5, blue, pale), _ => beacons[2], _ => Wayside.Barrier(4, stone, pale, blue), _ => beacons[3]);
        // The small balloons accompany the runner from the group's start plus the lead until `to`,
        // six seconds after the start.
        Add(true, 3, t => Rides.Balloons(beat, 1.2f, dark, rose, gold, blue).Escorts(Runner, 1.4f, from + Lead, to));
        course.Put(Wayside.Evening(from + Lead, to + Lead, new(16, -60, 0), beacons[1].Find<RendererData>()!, beacons[3].Find<RendererData>()!),
            course.On(from));
        // These hills appear only if the window is wider than high at the start.
        foreach (var isLeft in new[] { true, false })
        {
            // The numbers 5 and 7 make the two ranges differ. With length 30 and height 7, each
            // has five peaks.
            var hills = Rocks.Range(isLeft ? 5 : 7, 30, 7, stone, pale);
            // The renderers are switched off before the component is added, so the hills stay
            // hidden unless it enables them.
            foreach (var hill in hills.FindAll<MeshRenderer>()) hill.IsEnabled = false;
            hills.Add<WidescreenCheckEnabler>();
            course.Put(hills, course.OnGround(from + 3, isLeft, 30));
        }
    }

    // Shows the directions of a model's surface as coloured lines.
    private void ShowFacings() => Stand(3, _ =>
    {
        var thing = new SceneObject("Facings");
        var model = thing.Solid("Cylinder 12", new(0, 1.2f, 0), new(2, 2.4f, 2), pale);
        // Length and limit are set while the component is added, before the loop below reads its
        // lines.
        var facings = model.Add<ModelTBNShow>(static facings => (facings.tbnLen, facings.maxShowNum) = (0.5f, 200));
        // A material has one colour, so the lines are grouped by colour and each group gets its
        // own mesh. Each line contributes two points, start and end, in this order.
        foreach (var lines in facings.Lines.GroupBy(static line => line.Color))
            thing.Part("Lines", default).Add<MeshRenderer>(drawn =>
                (drawn.Mesh, drawn.SharedMaterial) = (Mesh.Lines([.. lines.SelectMany(static line => new[] { line.From, line.To })]),
                    new(Shaders.Wire, "Facings") { Color = lines.Key }));
        return thing;
    });

    // Shows the sun rising behind the mountains while the camera looks up.
    private void ShowSky()
    {
        // Records the start of the camera's upward tilt. It must be read before `time` is raised
        // at the end of the method.
        skyFrom = (float)time;
        // The lower colour becomes the material's main colour and the upper one its "_TopColor";
        // the two numbers are passed on as the limits of the melting.
        Material Melting(string name, string low, string high, float from, float to)
        {
            var material = Daybreak.Melting(name, from, to);
            material.Color = Palette.Read(low);
            material.SetColor("_TopColor", Palette.Read(high));
            return material;
        }

        // This is the fog colour that SceneryClock sets: 107, 140 and 168 out of 255 are about
        // 0.42, 0.55 and 0.66. Sky, sun, rays and mountains fade into it at the bottom, so if one
        // of the two values changes, a seam appears at the horizon.
        const string mist = "#6B8CA8";
        Daybreak.Build(
            Melting("Sky", mist, "#2C4A7A", -0.3f, 0.06f),
            Melting("Sun", mist, "#FFD9A0", -0.26f, -0.08f),
            Melting("Ray", mist, "#4A6A96", -0.26f, 0.1f),
            Melting("Mountain", mist, "#3E5E86", -0.33f, -0.16f),
            [(time + 1, 4, 20)],
            [.. course.Beats(time + 1, time + 5, every: 0.5)],
            time + 3).SetParent(course.Root);
        // Both ranges are 60 long and 12 high, which gives six peaks each. The different numbers
        // keep the sides from mirroring each other.
        foreach (var isLeft in new[] { true, false }) course.Put(Rocks.Range(isLeft ? 3 : 9, 60, 12, stone, pale), course.OnGround(time + 7, isLeft, 34));
        // Five clouds alternate between left and right, 0.8 seconds apart. They move outwards from
        // 9 to 25 units, and their sizes run 2, 3, 4, 2, 3.
        for (var i = 0; i < 5; i++) course.Put(Weather.Cloud(0, beat, 20, 2 + i % 3, pale), course.OnGround(time + 4 + i * 0.8, i % 2 == 0, 9 + i * 4).Up(3));
        // The pieces above are placed relative to the old `time`. Raising it by the length of the
        // tilt makes the next group begin after the camera has come back down.
        time += SkyFor;
    }

    /// <summary>
    /// The thing becomes a child of the island and the island is returned, so callers place both
    /// with one position. Anything built around its own origin ends up in the middle of the island.
    /// </summary>
    private SceneObject OnIsland(float radius, SceneObject thing)
    {
        var island = Garden.Island(radius, moss, dark);
        thing.SetParent(island);
        return island;
    }
}
