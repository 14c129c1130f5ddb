using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>Animations that wait at their first frame until they are started.</summary>
internal static class Touches
{
    private const string State = "Play";

    /// <summary>Defines a waiting animation of children of this part. It lasts `seconds` seconds.</summary>
    public static SceneObject Waits(this SceneObject part, float seconds,
        params ReadOnlySpan<(string Part, string Member, (float Time, float Value)[] Keys)> tracks)
    {
        var clip = Clips.Of(State, seconds, tracks);
        clip.IsLooping = false;
        // Disables the animator at the end of the animation.
        clip.Events.Add(new(seconds, nameof(Animator.IsEnabled), false));
        var states = new AnimatorStates();
        states.States.Add(new(State, clip));
        foreach (var (name, member, keys) in tracks)
            if (member == "IsActive") part.Child(name)!.IsActive = keys[0].Value > 0;
        part.Add<Animator>(animator => (animator.States, animator.IsEnabled) = (states, false));
        return part;
    }

    /// <summary>Returns animation tracks that show a part `delay` seconds after the start. The part shoots up and then stays visible.</summary>
    public static (string Part, string Member, (float Time, float Value)[] Keys)[] Flash(string name, float delay = 0) =>
        [(name, "IsActive", [(delay, 0), (delay + 0.01f, 1)]), (name, "LocalScale.Y", [(delay, 0.3f), (delay + 0.1f, 1.2f), (delay + 0.3f, 1)])];

    /// <summary>Starts the waiting animations of an object at `time`.</summary>
    public static SceneObject Tapped(this SceneObject thing, double time)
    {
        foreach (var animator in Waiting(thing)) animator.Plays(time, State);
        return thing;
    }

    private static IEnumerable<Animator> Waiting(SceneObject part) =>
        part.FindAll<Animator>(includeInactive: true).Where(static animator => animator.States?.States is [{ Name: State }]);
}
