/*
 * Builds fair attractions as trees of scene objects and returns the root; most sizes are multiples
 * of the given radius, height or size. Motion is left to components that are added while building.
 * Ducks, Stage, Train and Lamp put a TimeAnimator on the root and wire its OnTriggered event, by
 * method name, to the component that acts at `time`. Carousel and Train build their passengers
 * outside the moving part and hand them over through ParentChanger. Colour lists are read by index
 * modulo their length, except in Train, where the list also sets the number of wagons.
 */
using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>Rides, shooting targets and attractions of a fair. Most face the player, with their origin on the ground.</summary>
public static class Rides
{
    /// <summary>
    /// Corners of the outline as x,y pairs. X runs from -0.5 to 0.5 and y from 0 to 1, so the
    /// origin is in the middle of the foot, and a turn about X tips the duck over its lower edge.
    /// </summary>
    private const string Duck = "-0.5,0.1 -0.3,0 0.3,0 0.5,0.25 0.4,0.45 0.2,0.5 0.28,0.62 0.5,0.64 "
        + "0.34,0.76 0.26,0.96 0.04,1 -0.1,0.84 -0.06,0.56 -0.3,0.5 -0.5,0.6";

    /// <summary>Builds a carousel whose horses go up and down alternately, each with a rider.</summary>
    public static SceneObject Carousel(double time, float beat, int times, float radius,
        Material frame, Material light, Material dark, params ReadOnlySpan<Material> riders)
    {
        const int horses = 8;
        var piece = new SceneObject("Carousel");
        piece.Solid("Cylinder 16", new(0, 0.1f * radius, 0), new(2 * radius, 0.2f * radius, 2 * radius), dark);
        // A step of four beats turns the round by 90 degrees, `times` times. The horses get steps
        // of one beat, times * 4 of them, so both movements cover the same span: 24 beats if
        // `times` is 6.
        var round = piece.Part("Round", new(0, 0.2f * radius, 0)).Ticks(time, beat * 4, times, new(0, 90, 0), Ease.Linear);
        round.Solid("Prism 8", new(0, 0.5f * radius, 0), new(0.5f * radius, radius, 0.5f * radius), light);
        round.Part("Roof", new(0, radius, 0)).Canopy(0.74f * radius, 0.42f * radius, light, dark);
        round.Solid("Sphere 8", new(0, 1.46f * radius, 0), new(0.18f * radius), frame);
        for (var i = 0; i < horses; i++)
        {
            // The seat stays on the axis and is only turned, by 45 degrees per horse, so pole and
            // horse can both use the plain local offset of 0.82 radius.
            var seat = round.Part("Seat", default, new(0, 360f * i / horses, 0));
            seat.Solid("Prism 5", new(0.82f * radius, 0.5f * radius, 0), new(0.05f * radius, radius, 0.05f * radius), frame);
            // Horses with an odd index start one beat later, which puts neighbours in opposite
            // phases. This works all the way round because the number of horses is even.
            var horse = seat.Part("Horse", new(0.82f * radius, 0.3f * radius, 0)).Floats(time + i % 2 * beat, beat, times * 4, new(0, 0.22f * radius, 0));
            horse.Solid("Cube", default, new Vector3(0.14f, 0.16f, 0.36f) * radius, light);
            horse.Solid("Cube", new Vector3(0, 0.14f, 0.2f) * radius, new Vector3(0.1f, 0.26f, 0.12f) * radius, light, new(28, 0, 0));
            // At the start, a component attaches each rider to its horse.
            var rider = piece.Part("Rider", default, new(0, 360f * i / horses, 0)).Part("Folk", new Vector3(0.82f, 0.6f, 0) * radius);
            // With fewer colours than horses the list repeats. It must not be empty, because the
            // remainder would then divide by zero.
            rider.Solid("Cone 6", default, new Vector3(0.2f, 0.3f, 0.2f) * radius, riders[i % riders.Length]);
            rider.Solid("Sphere 6", new(0, 0.16f * radius, 0), new(0.13f * radius), frame);
            // Until it is attached, the rider belongs to the standing piece, so its height counts
            // from the ground: 0.6 radius, against 0.2 + 0.3 = 0.5 radius for the horse. Angle and
            // distance from the axis are the same, so a change to the horse's place must be made
            // for the rider too.
            rider.Add<ParentChanger>(ride => ride.OnStartTransformParent = horse.Transform);
        }

        return piece;
    }

    /// <summary>Builds a bunch of swaying balloons, about `height` units high. The balloons and their rope are in the part "Bunch".</summary>
    public static SceneObject Balloons(float beat, float height, Material rope, params ReadOnlySpan<Material> colors)
    {
        const int count = 7;
        var piece = new SceneObject("Balloons");
        var bunch = piece.Part("Bunch", default);
        var size = height * 0.4f;
        for (var i = 0; i < count; i++)
        {
            // The first balloon is in the middle, and the others surround it.
            var (angle, away) = (i * MathF.Tau / (count - 1), i == 0 ? 0 : 0.85f * size);
            // The middle balloon is centred at 0.8 of the height and the others at 0.68, since a
            // balloon's size is 0.4 of the height. The six outer ones stand 60 degrees apart.
            var place = new Vector3(away * MathF.Cos(angle), height - size * (i == 0 ? 0.5f : 0.8f), away * MathF.Sin(angle));
            // The part stays at the origin of the bunch and the offset goes into the sphere, so a
            // balloon swings about the foot of the rope and not about its own centre.
            bunch.Part("Balloon", default)
                .Sways(i % 3 * beat / 3, beat * 2, -1, new(4, 0, 5))
                .Solid("Sphere 10", place, new Vector3(0.9f, 1.08f, 0.9f) * size, colors[i % colors.Length]);
        }

        bunch.Solid("Prism 4", new(0, height * 0.3f, 0), new(0.07f, height * 0.6f, 0.07f), rope);
        return piece;
    }

    /// <summary>Builds wooden ducks that lie flat until `time` and then spring up one after another.</summary>
    public static SceneObject Ducks(double time, float every, int count, float size, Material wood, params ReadOnlySpan<Material> colors)
    {
        const float spring = 0.4f;
        var piece = new SceneObject("Ducks");
        piece.Solid("Cube", new(0, 0.3f * size, 0.1f * size), new(count * 1.15f * size, 0.6f * size, 0.5f * size), wood);
        var row = piece.Part("Row", new(0, 0.6f * size, 0));
        // The rise lasts until the last duck is up: four ducks at intervals of 0.25 seconds need 3
        // * 0.25 + 0.4 = 1.15 seconds.
        var (lies, rises) = (new AnimationClip { Name = "Lie", Length = spring }, new AnimationClip { Name = "Rise", Length = (count - 1) * every + spring });
        for (var i = 0; i < count; i++)
        {
            // The tracks find a duck by its name, so the names must differ within the row. The
            // offset centres the row: four ducks stand at -1.5, -0.5, 0.5 and 1.5 times the
            // spacing.
            var duck = row.Part($"Duck {i + 1}", new((i - (count - 1) / 2f) * 1.15f * size, 0, 0));
            duck.Board(Duck, default, size, 1.2f * size, 0.12f * size, colors[i % colors.Length]);
            lies.Tracks.Add(new(duck.Name, "LocalEulerAngles.X", new(new Curve.Key(0, 84, 0, 0))));
            var start = i * every;
            // The duck swings past upright to -22 degrees, back to 9, and then stands. With
            // `every` at 0.25, the third duck has its keys at 0.5, 0.7, 0.8 and 0.9 seconds.
            rises.Tracks.Add(new(duck.Name, "LocalEulerAngles.X",
                new(new(start, 84, 0, 0), new(start + spring / 2, -22, 0, 0), new(start + spring * 0.75f, 9, 0, 0), new(start + spring, 0, 0, 0))));
        }

        // The default state holds the ducks at 84 degrees, so they lie nearly flat before the
        // trigger.
        var states = new AnimatorStates { Default = "Idle" };
        states.States.AddRange([new("Idle", lies), new("Take 001", rises)]);
        row.Add<Animator>(animator => animator.States = states);
        var frames = piece.Add<ControllAnimationsFrames>();
        piece.Add<TimeAnimator>(start => start.TriggerTime = (float)time).OnTriggered.Wire(frames, nameof(ControllAnimationsFrames.SetFramesToLast));
        return piece;
    }

    /// <summary>Builds a stage whose curtain disappears strip by strip from `time` on.</summary>
    public static SceneObject Stage(double time, float every, float width, float height, Material wood, Material cloth, Material trim, SceneObject show)
    {
        const int strips = 8;
        var piece = new SceneObject("Stage");
        piece.Solid("Cube", new(0, 0.12f * height, 0), new(width, 0.24f * height, 0.5f * width), wood);
        piece.Solid("Cube", new(0, 0.56f * height, 0.22f * width), new(width, 0.7f * height, 0.06f * width), trim);
        foreach (var side in new[] { -1, 1 })
            piece.Solid("Cube", new(side * 0.5f * width, 0.5f * height, -0.2f * width), new(0.08f * width, height, 0.08f * width), wood);
        piece.Solid("Cube", new(0, height, -0.2f * width), new(1.14f * width, 0.16f * height, 0.14f * width), wood);
        // The platform is centred at 0.12 height and is 0.24 height thick, so the show stands on
        // its upper side.
        piece.Part("Show", new(0, 0.24f * height, 0)).Take(show);
        // The posts are centred at half the width and are 0.08 width thick, which leaves a gap of
        // 0.92 width for the strips to fill.
        var strip = 0.92f * width / strips;
        var curtain = piece.Part("Curtain", new(-0.46f * width + strip / 2, 0.58f * height, -0.2f * width))
            .Add<ChangeMaterials>(change => change.animTimeStep = every);
        for (var i = 0; i < strips; i++)
            curtain.renderersToChange.Add(curtain.SceneObject.Solid("Cube", new(i * strip, 0, i % 2 * 0.08f * strip),
                new(strip, 0.7f * height, 0.3f * strip), i % 2 == 0 ? cloth : trim).Get<MeshRenderer>()!);
        piece.Add<TimeAnimator>(start => start.TriggerTime = (float)time).OnTriggered.Wire(curtain, nameof(ChangeMaterials.AnimateMaterialColorsInTime));
        return piece;
    }

    /// <summary>Builds a little train that starts to run to and fro at `time` and rings its bell. Each wagon carries a person.</summary>
    /// <param name="line">Identifies this train, so that only its own passengers board it.</param>
    public static SceneObject Train(double time, float beat, int times, int line,
        float size, Material metal, Material folk, params ReadOnlySpan<Material> wagons)
    {
        var piece = new SceneObject("Train");
        foreach (var side in new[] { -1, 1 }) piece.Solid("Cube", new(0, 0.05f, side * 0.3f * size), new(8 * size, 0.1f, 0.1f * size), metal);
        // The run starts 1.5 sizes left of the centre and moves by 3, so it ends equally far to
        // the right.
        var train = piece.Part("Run", new(-1.5f * size, 0, 0)).Floats(time, beat * 4, times, new(3 * size, 0, 0));
        for (var i = 0; i < wagons.Length; i++)
        {
            // The colour is copied to a local because a lambda can't capture a span. Wagons are
            // 1.1 sizes long and 1.3 apart, which leaves gaps of 0.2.
            var (color, place) = (wagons[i], new Vector3(-1.3f * i * size, 0.5f * size, 0));
            var wagon = train.Part("Wagon", place);
            wagon.Solid("Cube", default, new Vector3(1.1f, 0.6f, 0.8f) * size, metal);
            wagon.Add<ChangeDefMat>(paint => (paint.name, paint.TempMat) = (metal.Name, color));
            wagon.Add<RegisterParentChanger>(carrier => carrier.ID = line * 100 + i);
            // The rider isn't a child of the run yet, so the run's offset of -1.5 is added here by
            // hand.
            var rider = piece.Part("Rider", place + new Vector3(-1.5f, 0.5f, 0) * size);
            rider.Solid("Cone 6", default, new Vector3(0.5f, 0.7f, 0.5f) * size, folk);
            rider.Add<ParentChanger>(ride => (ride.useRegisteredParentChanger, ride.parentChangerID) = (true, line * 100 + i));
        }

        var bell = train.Part("Bell", new Vector3(0.8f, 1.2f, 0) * size);
        // The cone hangs below the origin of "Swing", so turning that part swings the bell from
        // its top.
        bell.Part("Swing", default).Solid("Cone 8", new(0, -0.2f * size, 0), new(0.4f * size), metal);
        var swing = new AnimationClip
        {
            Name = "Ring",
            Length = beat * 2,
            Tracks = { new("Swing", "LocalEulerAngles.Z",
                new(new(0, 0, 0, 0), new(beat * 0.5f, 40, 0, 0), new(beat, -40, 0, 0), new(beat * 1.5f, 25, 0, 0), new(beat * 2, 0, 0, 0))) }
        };
        // The wiring below passes the state's name as text, so "Ring" must be the same in both
        // places.
        bell.Add<Animator>(animator => animator.States = new() { States = { new("Ring", swing) } });
        var ringer = bell.Add<LegacyAnimController>();
        piece.Add<TimeAnimator>(start => start.TriggerTime = (float)time).OnTriggered.Wire(ringer, nameof(LegacyAnimController.StartAnim), "Ring");
        return piece;
    }

    /// <summary>Builds a lamp whose globe changes its material at `time`.</summary>
    public static SceneObject Lamp(double time, float height, Material post, Material dark, Material lit)
    {
        var piece = new SceneObject("Lamp");
        piece.Solid("Prism 6", new(0, 0.42f * height, 0), new(0.06f * height, 0.84f * height, 0.06f * height), post);
        piece.Solid("Cone 6", new(0, 0.06f * height, 0), new(0.24f * height, 0.14f * height, 0.24f * height), post);
        // `globe` is the added component and not the sphere, which is why the event can be wired
        // to it directly.
        var globe = piece.Solid("Sphere 10", new(0, 0.9f * height, 0), new(0.3f * height), dark).Add<ChangeMaterials>(change => change.toChangeMat = lit);
        piece.Add<TimeAnimator>(start => start.TriggerTime = (float)time).OnTriggered.Wire(globe, nameof(ChangeMaterials.ChangeMat));
        return piece;
    }
}
