using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>
/// The journey of the runaway wheel. Like the tuba its last note, the wheel looks for a middle: it tries one round thing of the fair after the other, and
/// each call of the band chases the wheel away. Between two places it rolls ahead of the line.
/// </summary>
internal sealed class ParkRunaway(CourseBuilder course, ParkPaints paints)
{
    // The time in seconds by which a rolling wheel is ahead of the line.
    private const float Lead = 2.3f;

    // The height from which the wheel falls and to which it flies. No view reaches that far up.
    private const float Sky = 62;

    private readonly float beat = course.Beat;

    /// <summary>Stands behind the clown's head at the gate until it flies away.</summary>
    public void Crown(double gate, double leaves)
    {
        const float radius = 19;
        var halo = new SceneObject("Halo");
        halo.Part("Leaves", new(0, 18.5f, 0)).Leaves(leaves, new(0, Sky, 0), 0.9f)
            .Part("Turns", default).Ticks(0, beat, (int)(leaves / beat) + 2, new(0, 0, 15))
            .Part("Wheel", default, new(0, 90, 0)).Take(ByDay(radius));
        Set(halo, course.On(gate).Straight.Moved(0, 3.4f).Up(-course.Depth));
    }

    /// <summary>Falls onto the path, rolls ahead of the line, and leaps away.</summary>
    /// <param name="hops">The times at which the wheel is startled.</param>
    public void Roll(BezierPath way, double falls, double leaps, float radius, bool isNight, params double[] hops)
    {
        const float fall = 0.6f;
        var roller = new SceneObject("Roller");
        roller.Add<ScissorsController>(ride =>
        {
            ride.path = way;
            ride.TriggerTime = (float)falls - fall;
            ride.timeOffset = Lead;
            ride.lookAtRotSpeed = 12;
        });
        var air = roller.Part("Leaps", default).Leaves(leaps, new(0, Sky, 0), 1).Part("Falls", default).Comes(falls - fall, new(0, Sky, 0), fall + 0.5f, Ease.OutBounce);
        foreach (var hop in hops) air = air.Part("Hops", default).Floats(hop, beat / 2, 2, new(0, 6, 0), Ease.OutQuad);
        var turn = Hero.SPEED * beat / radius * Maths.Degrees;
        air.Part("Rolls", new(0, radius, 0)).Ticks(falls - fall, beat, (int)((leaps + 1 - falls) / beat) + 2, new(turn, 0, 0), Ease.Linear)
            .Take(isNight ? ByNight(radius) : ByDay(radius));
        Set(roller, course.OnRaised(falls - fall + Lead));
    }

    /// <summary>Falls flat around a picture on the ground, turns there with the beat, and flies up past the camera.</summary>
    public void Lie(SceneObject picture, double falls, double leaves, float radius)
    {
        // The wheel is flat enough for the path to cross it.
        const float height = 0.75f, thickness = 8.8f;
        // The wheel comes and goes aside, so that it does not cover the line.
        const float aside = 36;
        picture.Part("Leaves", new(0, height, 0)).Leaves(leaves, new(-aside, Sky, 0), 1.2f)
            .Part("Falls", default).Comes(falls - 0.6, new(aside, Sky, 0), 0.6f, Ease.InQuad)
            .Part("Turns", default).Ticks(falls, beat, (int)((leaves + 1 - falls) / beat), new(0, -15, 0))
            .Part("Wheel", default, new(0, 0, 90)).Take(ByDay(radius, thickness / radius));
    }

    /// <summary>Stands across the path, so that the line runs through the wheel at `passes`.</summary>
    /// <param name="sinks">How far the middle of the wheel lies above the path, as a share of its radius.</param>
    public void Frame(double falls, double passes, double leaves, float radius, float sinks)
    {
        // The wheel is turned towards the camera, so that the player sees it round.
        const float turned = 32;
        var frame = new SceneObject("Frame");
        var spot = course.OnRaised(passes);
        frame.Part("Leaves", new(0, sinks * radius, 0)).Leaves(leaves, new(0, Sky, 0), 1.1f)
            .Part("Falls", default).Comes(falls - 0.7, new(0, Sky, 0), 1.1f, Ease.OutBounce)
            .Part("Turns", default).Ticks(falls, beat, (int)((leaves + 1 - falls) / beat), new(0, 0, 30))
            .Part("Wheel", default, new(0, 90, 0)).Take(ByNight(radius));
        Set(frame, spot.Turned(spot.Yaw > 0 ? -turned : turned));
    }

    /// <summary>Pops out of the ground like the doughnuts, in front of the line, and flies away before the line arrives.</summary>
    public void Pretend(double passes, double pops, double leaves)
    {
        const float radius = 17, height = 11;
        var frame = new SceneObject("Pretender");
        frame.Part("Leaves", new(0, height, 0)).Leaves(leaves, new(0, Sky, 0), 0.9f)
            .Part("Pops up", default).Rises(pops, new(0, -radius - height - 1, 0), 0.9f)
            .Part("Turns", default).Ticks(pops, beat, (int)((leaves + 1 - pops) / beat), new(0, 0, 15))
            .Part("Wheel", default, new(0, 90, 0)).Take(ByDay(radius));
        Set(frame, course.On(passes).Straight.Up(-course.Depth));
    }

    // The wheel is never in the way of the line, so the rules for objects beside the path do not apply.
    private void Set(SceneObject thing, Spot spot)
    {
        thing.SetParent(course.Root);
        thing.Transform.LocalPosition = spot.Place;
        thing.Transform.LocalEulerAngles = new(0, spot.Yaw, 0);
    }

    private SceneObject ByDay(float radius, float depth = 1) => ParkWheel.Build(radius, paints.Cherry, paints.Canvas, paints.Brass, paints.Roads, depth).Joined();

    private SceneObject ByNight(float radius) => ParkWheel.Build(radius, paints.Neon, paints.Glowing, paints.Lamp, paints.Fires).Joined();
}
