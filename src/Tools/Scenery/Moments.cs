using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>Lets components of the game act at moments of the song.</summary>
public static class Moments
{
    /// <summary>Calls a component at a time, after a crown behind it too, and gives it another call at each reset.</summary>
    public static void Calls(this SceneObject piece, double time, Component target, string call, string? reset = null, object? argument = null) =>
        piece.AddMoment(time, target, call, reset, argument, holds: true);

    /// <summary>The same for what has passed when a run begins behind it.</summary>
    public static void CallsOnce(this SceneObject piece, double time, Component target, string call, string? reset = null, object? argument = null) =>
        piece.AddMoment(time, target, call, reset, argument, holds: false);

    /// <summary>Something is there only from one moment to the other.</summary>
    public static void SwitchesOn(this SceneObject piece, SceneObject thing, double from, double to)
    {
        thing.IsActive = false;
        foreach (var (time, isOn) in new[] { (from, true), (to, false) })
        {
            var change = piece.Part("Switch", default).Add<TimeAnimator>(change => change.TriggerTime = (float)time);
            change.OnTriggered.Wire(thing.Transform, "IsActive", isOn);
            change.OnReseted.Wire(thing.Transform, "IsActive", false);
        }
    }

    /// <summary>A sleeping animator plays a state at that time, and sleeps again from the next reset on.</summary>
    public static void Plays(this Animator animator, double time, string state)
    {
        var moment = animator.SceneObject.Add<TimeAnimator>(moment => moment.TriggerTime = (float)time);
        moment.OnTriggered.Wire(animator, nameof(animator.IsEnabled), true);
        moment.OnTriggered.Wire(animator, nameof(animator.Play), state);
        moment.OnReseted.Wire(animator, nameof(animator.Rebind));
        moment.OnReseted.Wire(animator, nameof(animator.IsEnabled), false);
    }

    private static void AddMoment(this SceneObject piece, double time, Component target, string call, string? reset, object? argument, bool holds) =>
        new SceneObject("Moment", piece).Add<TimeAnimator>(moment =>
        {
            moment.TriggerTime = (float)time;
            moment.RetriggerOnCheckpoints = holds;
            moment.OnTriggered.Wire(target, call, argument is null ? [] : [argument]);
            if (reset is not null) moment.OnReseted.Wire(target, reset);
        });
}
