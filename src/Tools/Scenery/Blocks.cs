using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

/// <summary>Cubes that come apart and join again, and other small pieces such as clocks, lights and toys. Times are seconds of the song.</summary>
public static class Blocks
{
    private const int Hours = 12;

    /// <summary>Builds eight cubes in two colours. At `apart` they begin to drift and spin, and at `home` they join again; null for never.</summary>
    public static SceneObject Stack(float size, Material one, Material other, double? apart = null, double? home = null)
    {
        var stack = new SceneObject("Stack");
        var cubes = stack.Part("Cubes", default, new(0, 45, 0));
        for (var i = 0; i < 8; i++)
            cubes.Solid("Cube", new Vector3(i % 2 - 0.5f, i / 2 % 2 + 0.5f, i / 4 - 0.5f) * size,
                new(0.92f * size), (i + i / 2 + i / 4) % 2 == 0 ? one : other);
        if (apart is not { } start) return stack;
        var chaos = cubes.Add<ChaosCubesAnim>(drift =>
        {
            drift.moveDiff = new(0, 2.8f * size, 0);
            drift.moveDurationFrom = 1.2f;
            drift.moveDurationTo = 3;
            drift.rotateSpeedFrom = 0.3f;
            drift.rotateSPeedTo = 2;
        });
        stack.Calls(start, chaos, nameof(chaos.StartAnim), nameof(chaos.StopAnim));
        if (home is { } end) stack.Calls(end, chaos, nameof(chaos.StopAnim));
        return stack;
    }

    /// <summary>Builds cubes of different sizes in the air, which spin from the time `from` to the time `to`.</summary>
    public static SceneObject Swarm(int number, float reach, double from, double to, params ReadOnlySpan<Material> paints)
    {
        var swarm = new SceneObject("Swarm");
        var cubes = swarm.Part("Cubes", new(0, 0.55f * reach, 0));
        for (var i = 0; i < 5; i++)
            cubes.Solid("Cube", new Vector3(Any(number, i) - 0.5f, Any(number, i + 5) - 0.3f, Any(number, i + 10) - 0.5f) * reach,
                new(0.1f * reach * (1 + 1.6f * Any(number, i + 15))), paints[i % paints.Length]);
        var spin = cubes.Add<RotatingCubes>(static spin => spin.RotationSpeed = 1.6f);
        swarm.Calls(from, spin, nameof(spin.Play), nameof(spin.Stop));
        swarm.Calls(to, spin, nameof(spin.Stop));
        return swarm;
    }

    /// <summary>
    /// Builds a clock that lies on the ground. Its hand starts at `time` and needs `round` seconds for a turn. A clock that runs backwards is visible
    /// only while its hand moves.
    /// </summary>
    public static SceneObject Clock(double time, float size, float round, bool isBackwards, Material hours, Material hand)
    {
        var clock = new SceneObject("Clock");
        for (var i = 0; i < Hours; i++)
            clock.Part("Hour", default, new(0, i * 360f / Hours, 0))
                .Solid("Cube", new(0, 0.15f * size, size), new Vector3(0.2f, i % 3 == 0 ? 0.5f : 0.3f, 0.2f) * size, hours);
        clock.Part("Hand", new(0, 0.2f * size, 0)).Solid("Cube", new(0, 0, 0.36f * size), new Vector3(0.16f, 0.16f, 0.9f) * size, hand);
        clock.Add<Animator>(run =>
            run.States = Clips.States(Clips.Of("Run", round, ("Hand", "LocalEulerAngles.Y", [(0, 0), (round, isBackwards ? -360 : 360)]))));
        if (isBackwards) clock.Add<TimeAnimTrigger>(Start);
        else clock.Add<AnimTimeTrigg>(Start);
        return clock;

        void Start(ClipTimeAnimator start) => (start.TriggerTime, start.animDur) = ((float)time, 4 * round);
    }

    /// <summary>Builds a light that turns on at `time`, within a second.</summary>
    public static SceneObject Lamp(double time, Vector3 place, float reach, Color color)
    {
        var lamp = new SceneObject("Lamp");
        lamp.Transform.LocalPosition = place;
        lamp.Add<Light>(light =>
        {
            light.Kind = LightKind.Point;
            light.Range = reach;
            light.Color = color;
        });
        lamp.Add<Game.Moments.LightAnimator>(static swell => (swell.intensityDuration, swell.intensity) = (1, new(0, 1.6f))).TriggerTime = (float)time;
        return lamp;
    }

    /// <summary>Builds a table that shows one of several toys, chosen at random. At `time`, another toy takes its place.</summary>
    public static SceneObject Toys(double time, float size, Material table, params ReadOnlySpan<Material> paints)
    {
        string[] shapes = ["Cone 5", "Torus 20", "Sphere 14", "Crystal 6", "Star 5"];
        var piece = new SceneObject("Table");
        piece.Solid("Cube", new(0, 0.25f * size, 0), new(1.5f * size, 0.5f * size, 1.5f * size), table, new(0, 45, 0));
        var toys = piece.Part("Toys", new(0, 1.1f * size, 0));
        foreach (var (i, shape) in shapes.Index())
            toys.Solid(shape, default, new(size), paints[i % paints.Length], shape.StartsWith("Torus", StringComparison.Ordinal) ? new(60, 0, 0) : default);
        var choice = toys.Add<EnableRandomObjectScript>();
        piece.Add<TimeResetAnimator>(begin => begin.TriggerTime = (float)time).OnInitTriggered.Wire(choice, nameof(choice.EnableRandomObject));
        piece.Get<TimeResetAnimator>()!.OnTriggered.Wire(choice, nameof(choice.EnableRandomObject));
        return piece;
    }
}
