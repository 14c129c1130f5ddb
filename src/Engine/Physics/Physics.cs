using System.Numerics;

namespace Segno.Engine;

/// <summary>Gravity, ray casts and overlap queries.</summary>
public static class Physics
{
    // A frame is never longer than half a second.
    private const int MostSteps = 30;
    private const float Rounding = 1e-5f;

    private static readonly List<Part> Parts = [];
    private static readonly uint[] Strangers = new uint[Layers.Count];
    private static Solver solver = new();
    private static Touches touches = new();
    private static Walker walker = new(touches);
    private static float waiting;

    public static Vector3 Gravity { get; set; }

    /// <summary>Counts the frames in which steps were made.</summary>
    internal static int Round { get; private set; }

    /// <summary>The nearest hit, or null. Trigger volumes count only when asked for.</summary>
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

    /// <summary>Objects of the two layers go through each other from now on, and none of them hears of it.</summary>
    public static void Separate(int layer, int otherLayer)
    {
        Strangers[layer] |= 1u << otherLayer;
        Strangers[otherLayer] |= 1u << layer;
    }

    private static bool IsStepDue => waiting + Rounding >= Clock.PhysicsStep;

    internal static bool AreSeparate(int layer, int otherLayer) => (Strangers[layer] >> otherLayer & 1) != 0;

    /// <summary>Makes the steps that are due in this frame.</summary>
    internal static void Advance()
    {
        if (Clock.FrameTime <= 0) return;
        waiting += Clock.FrameTime;
        if (IsStepDue) Round++;
        for (var i = 0; i < MostSteps && IsStepDue && Clock.TimeScale > 0; i++)
        {
            var step = Clock.PhysicsStep;
            waiting -= step;
            Step(step);
        }

        // Time that found no place is dropped; the ways that bodies were led wait for the next step.
        if (IsStepDue) waiting = 0;

        // A flying body goes on through the time that is left: a screen has other steps, and the eye sees the difference.
        Space.Refresh();
        foreach (var body in Space.Bodies) walker.Glide(body, waiting);
    }

    internal static void Reset()
    {
        Gravity = new(0, -9.81f, 0);
        Array.Clear(Strangers);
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

/// <summary>Where a ray met a collider.</summary>
public readonly record struct RayHit(Collider Collider, Vector3 Point, Vector3 Normal, float Distance);
