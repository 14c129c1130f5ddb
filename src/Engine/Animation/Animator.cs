namespace Segno.Engine;

/// <summary>
/// Plays named states, each with an animation clip. Disabling the animator freezes the pose. Deactivating and activating the object of an enabled
/// animator starts the default state again.
/// </summary>
[UpdateOrder(1000)]
[ForLevels]
public sealed class Animator : Component
{
    private readonly Dictionary<string, int> parameters = [];
    private readonly HashSet<string> triggers = [];
    private AnimatorRig? rig;

    private Motion? present;
    private double time;
    private long placedIn;
    private int entries;
    private int nextEvent;
    private int eventLoop;

    // The state from which a cross-fade blends. Null if there is no cross-fade, or if it interrupted another one.
    private Motion? previous;
    private double previousTime;
    private float fadeLength;
    private double fadeTime;
    private bool isSettling;

    [Authored] public AnimatorStates? States { get; set; }

    /// <summary>The speed factor of all states. 0 freezes the pose.</summary>
    [Authored, SceneCallable] public float Speed { get; set; } = 1;
    [Authored] public bool IsRealTime { get; set; }

    public string CurrentState => present?.State.Name ?? States?.Default ?? "";

    /// <summary>The time in the current state, divided by its length: 0.5 is its middle, 2.5 the middle of its third loop.</summary>
    public float NormalizedTime => present is null ? 0 : present.Length > 0 ? (float)(time / present.Length) : 1;

    /// <summary>Starts a state. `normalizedTime` is the position at which it starts, from 0 (beginning) to 1 (end).</summary>
    [SceneCallable]
    public void Play(string state, float normalizedTime = 0)
    {
        if (Find(state) is not { } motion) return;
        fadeLength = 0;
        Enter(motion, normalizedTime);
        Show();
    }

    public void CrossFade(string state, float seconds, float normalizedTime = 0)
    {
        if (seconds <= 0 || present is null)
        {
            Play(state, normalizedTime);
            return;
        }

        if (Find(state) is not { } motion) return;
        foreach (var member in rig!.Members) member.Hold();
        previous = fadeLength > 0 ? null : present;
        previousTime = time;
        fadeLength = seconds;
        fadeTime = 0;
        Enter(motion, normalizedTime);
    }

    /// <summary>Returns the length of a state in seconds at a <see cref="Speed"/> of 1, or 0 if there is no such state.</summary>
    public float LengthOf(string state) =>
        States?.States.Find(other => other.Name == state) is { } found ? found.Clip.Length / (found.Speed > 0 ? found.Speed : 1) : 0;

    /// <summary>
    /// Clears all parameters and starts the default state again. If the animator is disabled, the state starts when the animator is enabled.
    /// </summary>
    [SceneCallable]
    public void Rebind()
    {
        parameters.Clear();
        triggers.Clear();
        present = null;
        if (!IsEnabled) return;

        // Look up the animated properties again, because child objects may have changed. The lookup stores the current values as the rest values, so restore
        // the old rest values first.
        if (rig is not null)
            foreach (var member in rig.Members) member.Rest();
        rig = null;
        PlayDefault();
    }

    public void SetInt(string parameter, int value) => parameters[parameter] = value;

    public int GetInt(string parameter) => parameters.GetValueOrDefault(parameter);

    public void SetBool(string parameter, bool value) => SetInt(parameter, value ? 1 : 0);

    public bool GetBool(string parameter) => GetInt(parameter) != 0;

    /// <summary>Sets a trigger. It stays set until a transition uses it or <see cref="Rebind"/> clears it.</summary>
    [SceneCallable] public void SetTrigger(string parameter) => triggers.Add(parameter);

    protected override void OnEnable()
    {
        if (present is null) PlayDefault();
        else Show();
    }

    protected override void OnDisable()
    {
        if (!IsEnabled) return;
        present = null;
        entries++;
    }

    protected override void Update()
    {
        var seconds = (IsRealTime ? Clock.RealFrameTime : Clock.FrameTime) * (double)Speed;
        if (seconds == 0 || present is null) return;

        // A state that started in this frame must not advance before the next frame.
        if (placedIn == Clock.FrameCount) seconds = 0;
        var entry = entries;
        time = Moved(present, time, seconds);
        if (previous is not null) previousTime = Moved(previous, previousTime, seconds);
        fadeTime += Math.Abs(seconds);
        Show();
        RaiseEvents(entry);
        if (entry == entries && IsEnabled) TakeTransition();
    }

    private static double Moved(Motion motion, double from, double seconds)
    {
        var to = Math.Max(from + seconds * motion.State.Speed, 0);
        return motion.IsLooping ? to : Math.Min(to, motion.Length);
    }

    private Motion? Find(string state)
    {
        if (States is null) return null;
        if (!ReferenceEquals(rig?.States, States)) rig = new(SceneObject, States);
        if (rig!.Of(state) is { } motion) return motion;
        Log.Error($"There is no animation state \"{state}\" on {SceneObject.Path}");
        return null;
    }

    private void PlayDefault()
    {
        if (States is { Default.Length: > 0 }) Play(States.Default);
    }

    private void Enter(Motion motion, float normalizedTime)
    {
        present = motion;
        time = Math.Max(normalizedTime, 0) * (double)motion.Length;
        placedIn = Clock.FrameCount;
        isSettling = true;
        entries++;
        eventLoop = motion.IsLooping ? (int)(time / motion.Length) : 0;
        nextEvent = Array.FindIndex(motion.Events, due => EventTime(motion, due) >= time);
        if (nextEvent < 0) nextEvent = motion.Events.Length;
    }

    private void Show()
    {
        if (!IsEnabled || present is null) return;
        if (fadeTime >= fadeLength) fadeLength = 0;
        var weight = fadeLength > 0 ? (float)(fadeTime / fadeLength) : 1;
        foreach (var member in rig!.Members) member.BeginPose();
        present.Pose(time);
        if (weight < 1) previous?.BlendFrom(previousTime);
        else previous = null;

        // Properties that the new state does not animate return to their rest values during the blend. Afterwards, other code can change them.
        foreach (var member in rig.Members) member.Write(weight, isSettling);
        isSettling = weight < 1;
    }

    private double EventTime(Motion motion, AnimationClip.Event due) => eventLoop * (double)motion.Length + Math.Min(due.Time, motion.Length);

    // Calls the clip events that are due. If a handler disables the animator, the remaining events wait until the animator is enabled again. If a handler
    // starts another state, the remaining events are dropped.
    private void RaiseEvents(int entry)
    {
        while (entry == entries && IsEnabled && present is { Events.Length: > 0 } motion)
        {
            if (nextEvent == motion.Events.Length)
            {
                if (!motion.IsLooping || (eventLoop + 1) * (double)motion.Length > time) return;
                eventLoop++;
                nextEvent = 0;
            }

            if (EventTime(motion, motion.Events[nextEvent]) > time) return;
            Call(motion.Events[nextEvent++]);
        }
    }

    private void Call(AnimationClip.Event due)
    {
        foreach (var component in SceneObject.Components)
        {
            if (SceneWiring.Choose(component, due.Method, due.Argument is { } argument ? [argument] : []) is not { } call) continue;
            try { call.Invoke(null); }
            catch (Exception exception) { Log.Caught(exception, $"clip event {due.Method} on {SceneObject.Path}"); }
            return;
        }

        Log.Fault($"No component on {SceneObject.Path} takes the clip event {due.Method}({due.Argument})");
    }

    private void TakeTransition()
    {
        foreach (var way in rig!.States.Transitions)
        {
            var name = present!.State.Name;
            if (way.From is not null && way.From != name) continue;
            var isTriggered = way.Parameter is not null && triggers.Contains(way.Parameter);

            // A transition from all states also applies to the state to which it leads. Without this check, it would start that state again in every frame.
            if (way.From is null && way.To == name && !isTriggered) continue;
            if (!isTriggered && !(way.Parameter is null ? time >= present.Length : GetInt(way.Parameter) == way.Value)) continue;
            if (isTriggered) triggers.Remove(way.Parameter!);
            CrossFade(way.To, way.Seconds);
            return;
        }
    }
}
