using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>Lets the player's taps animate scenery. Each part waits at the first frame of its animation until a tap starts it.</summary>
internal static class Touches
{
    private const string State = "Play";

    // Seconds after a start or a crown at which the parts begin to wait for taps. The next tap of the song always comes later.
    private const double Start = 0.3;

    /// <summary>Defines the animation that a tap starts on children of this part. It lasts `seconds` seconds.</summary>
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

    /// <summary>Returns animation tracks that show a part `delay` seconds after the tap. The part shoots up and then stays visible.</summary>
    public static (string Part, string Member, (float Time, float Value)[] Keys)[] Flash(string name, float delay = 0) =>
        [(name, "IsActive", [(delay, 0), (delay + 0.01f, 1)]), (name, "LocalScale.Y", [(delay, 0.3f), (delay + 0.1f, 1.2f), (delay + 0.3f, 1)])];

    /// <summary>
    /// Lets each tap of the song animate its own parts. The taps are counted anew after each crown, because a run can start there, and after each detour
    /// to a diamond, because a detour needs extra taps.
    /// </summary>
    public static void Play(CourseBuilder course, IReadOnlyList<IReadOnlyList<SceneObject>> parts)
    {
        var taps = course.Song.Taps;
        var (first, from) = (0, Start);
        for (var i = 0; i < taps.Length; i++)
        {
            if (i == taps.Length - 1)
            {
                Add(first, i, from);
                break;
            }

            var crown = course.Song.Crowns.FirstOrDefault(crown => crown > taps[i] && crown <= taps[i + 1]);
            var detour = course.Detours.FirstOrDefault(detour => detour.Turn == taps[i]);
            if (crown == 0 && detour is null) continue;
            Add(first, i, from);
            (first, from) = (i + 1, crown > 0 ? crown + Start : (detour!.Join + taps[i + 1]) / 2);
        }

        void Add(int first, int last, double from) =>
            AddPlayer(course, [from], isPayingOne.PlayInOrder, [.. parts.Skip(first).Take(last + 1 - first).Select(Group)]);
    }

    /// <summary>Lets the taps animate these groups in turn, endlessly.</summary>
    public static void PlayInTurn(CourseBuilder course, params IReadOnlyList<SceneObject[]> groups) =>
        AddPlayer(course, [Start, .. course.Song.Crowns.Select(static crown => crown + Start)], isPayingOne.PlayCycle, [.. groups.Select(Group)]);

    /// <summary>Starts the tap animation of a single object at `time`, without a tap.</summary>
    public static SceneObject Tapped(this SceneObject thing, double time)
    {
        foreach (var animator in Waiting(thing)) animator.Plays(time, State);
        return thing;
    }

    private static PlayAnimationGroup Group(IEnumerable<SceneObject> parts) =>
        new() { animation = [.. parts.SelectMany(Waiting).Select(static animator => new AnimatorInfo { animator = animator, needPlayName = State })] };

    private static IEnumerable<Animator> Waiting(SceneObject part) =>
        part.FindAll<Animator>(includeInactive: true).Where(static animator => animator.States?.States is [{ Name: State }]);

    private static void AddPlayer(CourseBuilder course, double[] starts, isPayingOne order, List<PlayAnimationGroup> groups)
    {
        var piece = new SceneObject("Taps", course.Root);
        var player = piece.Add<LevelPlayActionByInput>(player => (player.playOrder, player.animationGroup) = (order, groups));
        foreach (var start in starts) piece.CallsOnce(start, player, nameof(player.Activate));
        // From each crown on, the first group begins again, as in a run that starts there.
        foreach (var crown in starts.Skip(1)) piece.CallsOnce(crown - 0.1, player, nameof(player.DisActivate));
    }
}
