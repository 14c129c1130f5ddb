using System.Numerics;

namespace Segno.Engine;

/// <summary>Gravity, ray casts and the physics steps.</summary>
public static class Physics
{
    // The largest number of physics steps in one frame.
    private const int MaxSteps = 30;
    private const float Rounding = 1e-5f;

    private static readonly List<Part> Parts = [];
    private static readonly uint[] IgnoredLayers = new uint[Layers.Count];
    private static Solver solver = new();
    private static Touches touches = new();
    private static BodySweep walker = new(touches);
    private static float waiting;

    public static Vector3 Gravity { get; set; }

    /// <summary>The number of frames so far in which at least one physics step was due.</summary>
    internal static int Round { get; private set; }

    /// <summary>Casts a ray and returns the nearest hit, or null if there is none. Triggers are ignored by default.</summary>
    public static RayHit? Cast(Vector3 origin, Vector3 direction, float length = float.PositiveInfinity, LayerMask? layers = null, bool hitTriggers = false)
    {
        const float Far = 1e5f;
        const float Straight = 1e-9f;
        if (direction == Vector3.Zero) return null;
        direction = Vector3.Normalize(direction);
        for (var i = 0; i < 3; i++)
            if (MathF.Abs(direction[i]) < Straight) direction[i] = Straight;
        return Space.Cast(origin, direction, Math.Min(length, Far), layers ?? LayerMask.All, hitTriggers, Parts);
    }

    /// <summary>Disables all collisions between two layers.</summary>
    public static void Separate(int layer, int otherLayer)
    {
        IgnoredLayers[layer] |= 1u << otherLayer;
        IgnoredLayers[otherLayer] |= 1u << layer;
    }

    private static bool IsStepDue => waiting + Rounding >= Clock.PhysicsStep;

    internal static bool AreSeparate(int layer, int otherLayer) => (IgnoredLayers[layer] >> otherLayer & 1) != 0;

    /// <summary>Runs the physics steps that are due in this frame, and moves flying bodies smoothly between two steps.</summary>
    internal static void Advance()
    {
        if (Clock.FrameTime <= 0) return;
        waiting += Clock.FrameTime;
        if (IsStepDue) Round++;
        for (var i = 0; i < MaxSteps && IsStepDue && Clock.TimeScale > 0; i++)
        {
            var step = Clock.PhysicsStep;
            waiting -= step;
            Step(step);
        }

        // Drops the steps that this frame could not run, because there were too many or because game time has stopped.
        if (IsStepDue) waiting = 0;

        // Flying bodies also move between two steps. If they moved only in steps, they would visibly jerk, because steps and frames differ in length.
        Space.Refresh();
        foreach (var body in Space.Bodies) walker.Glide(body, waiting);
    }

    internal static void Reset()
    {
        Gravity = new(0, -9.81f, 0);
        Array.Clear(IgnoredLayers);
        Space.Reset();
        solver = new();
        touches = new();
        walker = new(touches);
        (waiting, Round) = (0, 0);
    }

    private static void Step(float step)
    {
        World.RunPhysicsSteps();
        Space.Refresh();
        foreach (var body in Space.Bodies) body.Begin(step);
        foreach (var body in Space.Bodies)
            if (body.IsLoose) solver.Add(body);
        solver.Push(step);
        foreach (var body in Space.Bodies)
            if (body.IsLoose && !body.ComesToRest(step)) body.Fly(body.TakeStep(step));
        solver.Settle(step);
        Space.Refresh();
        foreach (var body in Space.Bodies) walker.Follow(body, step);
        touches.Tell();
    }
}

/// <summary>The point where a ray hits a collider.</summary>
public readonly record struct RayHit(Collider Collider, Vector3 Point, Vector3 Normal, float Distance);
