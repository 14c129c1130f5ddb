using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>Calls components and switches objects at set times of the song.</summary>
public static class Moments
{
    /// <summary>
    /// Calls a method of a component at `time`. Runs that begin later call it at their start. `reset` names a method that is called at each reset of the
    /// level; null for none.
    /// </summary>
    public static void Calls(this SceneObject piece, double time, Component target, string call, string? reset = null, object? argument = null) =>
        piece.AddMoment(time, target, call, reset, argument, holds: true);

    /// <summary>
    /// Calls a method of a component at `time`. Runs that begin more than 0.25 seconds later do not call it. `reset` names a method that is called at each
    /// reset of the level; null for none.
    /// </summary>
    public static void CallsOnce(this SceneObject piece, double time, Component target, string call, string? reset = null, object? argument = null) =>
        piece.AddMoment(time, target, call, reset, argument, holds: false);

    /// <summary>
    /// Adds a part that is active only between two times, so that its objects cost no time before and afterwards. Its animations must begin within this time, and
    /// must set themselves up again when they start.
    /// </summary>
    public static SceneObject During(this SceneObject piece, double from, double to)
    {
        var holder = piece.Part("During", default);
        var part = holder.Part("Part", default);
        holder.Add<SongSpan>(span =>
        {
            span.part = part;
            span.from = (float)from;
            span.to = (float)to;
        });
        return part;
    }

    /// <summary>Activates an object only between two times.</summary>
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

    /// <summary>Deactivates an object between two times.</summary>
    public static void SwitchesOff(this SceneObject piece, SceneObject thing, double from, double to)
    {
        foreach (var (time, isOn) in new[] { (from, false), (to, true) })
        {
            var change = piece.Part("Switch", default).Add<TimeAnimator>(change => change.TriggerTime = (float)time);
            change.OnTriggered.Wire(thing.Transform, "IsActive", isOn);
            change.OnReseted.Wire(thing.Transform, "IsActive", true);
        }
    }

    /// <summary>Enables an animator and plays a state at `time`. The next reset disables the animator again.</summary>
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
