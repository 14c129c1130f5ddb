using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>Rides, shooting targets and attractions of a fair. Most face the player, with their origin on the ground.</summary>
public static class Rides
{
    private const string Duck = "-0.5,0.1 -0.3,0 0.3,0 0.5,0.25 0.4,0.45 0.2,0.5 0.28,0.62 0.5,0.64 "
        + "0.34,0.76 0.26,0.96 0.04,1 -0.1,0.84 -0.06,0.56 -0.3,0.5 -0.5,0.6";

    /// <summary>Builds wooden ducks that lie flat until `time` and then spring up one after another.</summary>
    public static SceneObject Ducks(double time, float every, int count, float size, Material wood, params ReadOnlySpan<Material> colors)
    {
        const float spring = 0.4f;
        var piece = new SceneObject("Ducks");
        piece.Solid("Cube", new(0, 0.3f * size, 0.1f * size), new(count * 1.15f * size, 0.6f * size, 0.5f * size), wood);
        var row = piece.Part("Row", new(0, 0.6f * size, 0));
        var (lies, rises) = (new AnimationClip { Name = "Lie", Length = spring }, new AnimationClip { Name = "Rise", Length = (count - 1) * every + spring });
        for (var i = 0; i < count; i++)
        {
            var duck = row.Part($"Duck {i + 1}", new((i - (count - 1) / 2f) * 1.15f * size, 0, 0));
            duck.Board(Duck, default, size, 1.2f * size, 0.12f * size, colors[i % colors.Length]);
            lies.Tracks.Add(new(duck.Name, "LocalEulerAngles.X", new(new Curve.Key(0, 84, 0, 0))));
            var start = i * every;
            rises.Tracks.Add(new(duck.Name, "LocalEulerAngles.X",
                new(new(start, 84, 0, 0), new(start + spring / 2, -22, 0, 0), new(start + spring * 0.75f, 9, 0, 0), new(start + spring, 0, 0, 0))));
        }

        var states = new AnimatorStates { Default = "Idle" };
        states.States.AddRange([new("Idle", lies), new("Take 001", rises)]);
        row.Add<Animator>(animator => animator.States = states);
        var frames = piece.Add<ControllAnimationsFrames>();
        piece.Add<TimeAnimator>(start => start.TriggerTime = (float)time).OnTriggered.Wire(frames, nameof(ControllAnimationsFrames.SetFramesToLast));
        return piece;
    }

    /// <summary>Builds a little train that starts to run to and fro at `time` and rings its bell. Each wagon carries a person.</summary>
    /// <param name="line">Identifies this train, so that only its own passengers board it.</param>
    public static SceneObject Train(double time, float beat, int times, int line,
        float size, Material metal, Material folk, params ReadOnlySpan<Material> wagons)
    {
        var piece = new SceneObject("Train");
        foreach (var side in new[] { -1, 1 }) piece.Solid("Cube", new(0, 0.05f, side * 0.3f * size), new(8 * size, 0.1f, 0.1f * size), metal);
        var train = piece.Part("Run", new(-1.5f * size, 0, 0)).Floats(time, beat * 4, times, new(3 * size, 0, 0));
        for (var i = 0; i < wagons.Length; i++)
        {
            var (color, place) = (wagons[i], new Vector3(-1.3f * i * size, 0.5f * size, 0));
            var wagon = train.Part("Wagon", place);
            wagon.Solid("Cube", default, new Vector3(1.1f, 0.6f, 0.8f) * size, metal);
            wagon.Add<ChangeDefMat>(paint => (paint.name, paint.TempMat) = (metal.Name, color));
            wagon.Add<RegisterParentChanger>(carrier => carrier.ID = line * 100 + i);
            var rider = piece.Part("Rider", place + new Vector3(-1.5f, 0.5f, 0) * size);
            rider.Solid("Cone 6", default, new Vector3(0.5f, 0.7f, 0.5f) * size, folk);
            rider.Add<ParentChanger>(ride => (ride.useRegisteredParentChanger, ride.parentChangerID) = (true, line * 100 + i));
        }

        var bell = train.Part("Bell", new Vector3(0.8f, 1.2f, 0) * size);
        bell.Part("Swing", default).Solid("Cone 8", new(0, -0.2f * size, 0), new(0.4f * size), metal);
        var swing = new AnimationClip
        {
            Name = "Ring",
            Length = beat * 2,
            Tracks = { new("Swing", "LocalEulerAngles.Z",
                new(new(0, 0, 0, 0), new(beat * 0.5f, 40, 0, 0), new(beat, -40, 0, 0), new(beat * 1.5f, 25, 0, 0), new(beat * 2, 0, 0, 0))) }
        };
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
        var globe = piece.Solid("Sphere 10", new(0, 0.9f * height, 0), new(0.3f * height), dark).Add<ChangeMaterials>(change => change.toChangeMat = lit);
        piece.Add<TimeAnimator>(start => start.TriggerTime = (float)time).OnTriggered.Wire(globe, nameof(ChangeMaterials.ChangeMat));
        return piece;
    }
}
