namespace Segno.Game;

/// <summary>
/// Base of components that act at a set time of the song, the trigger time. If a run starts later, they act at once by default.
/// <see cref="RetriggerOnCheckpoints"/> can prevent this.
/// </summary>
[ForLevels]
public class TimeAnimator : Component
{
    /// <summary>Components that act later than this, in seconds, count as late.</summary>
    internal const float LateTime = 0.25f;

    private List<Renderer> allRenderers = [];
    private List<Animator> animators = [];

    /// <summary>Whether to write diagnostic messages to the log.</summary>
    [Authored] public bool DEBUG;

    /// <summary>Level time in seconds. Below 0 the component never acts automatically.</summary>
    [Authored] public float TriggerTime = -1;

    /// <summary>Whether the component acts earlier, usually so that its animation ends at <see cref="TriggerTime"/>.</summary>
    [Authored] public bool OffsetDuration;

    /// <summary>
    /// Whether the object is hidden before the animation. `DisableRendAftAnim` hides the object afterwards, but some components ignore it.
    /// </summary>
    [Authored] public bool DisableRendB4Anim;
    [Authored] public bool DisableRendAftAnim;

    /// <summary>Whether the component also acts if its trigger time passed more than 0.25 seconds ago.</summary>
    [Authored] public bool RetriggerOnCheckpoints = true;

    /// <summary>Whether each `Animator` of the object and its children stays disabled until this component acts.</summary>
    [Authored] public bool onOffAnimators;

    /// <summary>Raised before a run, for example if the run starts from a checkpoint after the trigger time.</summary>
    [Authored] public Signal OnInitTriggered { get; set; } = new();
    [Authored] public Signal OnTriggered { get; set; } = new();
    [Authored] public Signal OnReseted { get; set; } = new();
    [Authored] public Signal OnEnabled { get; set; } = new();
    [Authored] public Signal OnDisabled { get; set; } = new();

    public LevelBase? Level { get; set; }
    public float EffectiveTriggerTime => OffsetDuration ? TriggerTime - delayDuration : TriggerTime;
    public bool WasTriggered { get; private set; }
    public bool TriggerState => WasTriggered;

    /// <summary>How many seconds after <see cref="EffectiveTriggerTime"/> the component noticed that this time had passed.</summary>
    public float TriggeredTimeDelay { get; private protected set; }

    /// <summary>
    /// How many seconds too late the component acts, for listeners of <see cref="OnTriggered"/>. They can start their animations at this position. A
    /// delay of up to 0.25 seconds counts as 0.
    /// </summary>
    public static float Lateness { get; private set; }

    /// <summary>The number of seconds by which the component acts earlier if <see cref="OffsetDuration"/> is true.</summary>
    protected float delayDuration { get; set; }

    public void UpdateTime(float time, bool initTrigger)
    {
        if (WasTriggered) return;
        if (TriggerTime < 0)
        {
            WasTriggered = true;
            return;
        }

        var late = time - EffectiveTriggerTime;
        // The comparison is negated, so that it also rejects NaN.
        if (!(late >= 0)) return;
        TriggeredTimeDelay = late;
        if (late <= LateTime || RetriggerOnCheckpoints) TimeTriggered(initTrigger);
        else WasTriggered = true;
    }

    /// <summary>Triggers the component now, whatever its trigger time.</summary>
    [SceneCallable] public virtual void ForceTrigger() => TimeTriggered(false);

    public virtual void Init(LevelBase _level)
    {
        Level = _level;
        TriggeredTimeDelay = 0;
    }

    public virtual void ResetAnimation()
    {
        StopVireoAnimators();
        Rearm();
        OnReseted.Raise();
        if (DisableRendB4Anim) DisableRenderers();
    }

    public void FireOnTriggered()
    {
        StartVireoAnimators();
        Level.OrNull()?.OnStart.Remove(FireOnTriggered);
        Lateness = TriggeredTimeDelay > LateTime ? TriggeredTimeDelay : 0;
        OnTriggered.Raise();
        Lateness = 0;
    }

    [SceneCallable] public void EnableRenderers() => SwitchRenderers(true);

    public void DisableRenderers() => SwitchRenderers(false);

    public void StartVireoAnimators() => SwitchAnimators(true);

    public void StopVireoAnimators() => SwitchAnimators(false);

    protected virtual void TimeTriggered(bool initTrigger)
    {
        WasTriggered = true;
        if (initTrigger) OnInitTriggered.Raise();
        if (initTrigger && Level != null) Listen(Level.OnStart, FireOnTriggered);
        else FireOnTriggered();
        if (DisableRendB4Anim) EnableRenderers();
    }

    protected override void Start()
    {
        animators = SceneObject.FindAll<Animator>();
        StopVireoAnimators();
        if (DisableRendB4Anim || DisableRendAftAnim) allRenderers = SceneObject.FindAll<Renderer>();
        if (DisableRendB4Anim) DisableRenderers();
    }

    protected override void OnEnable() => OnEnabled.Raise();

    protected override void OnDisable() => OnDisabled.Raise();

    /// <summary>Lets the component act again at its trigger time.</summary>
    private protected void Rearm() => (TriggeredTimeDelay, WasTriggered) = (0, false);

    /// <summary>
    /// Corrects a tween that starts late: shortens its delay, or skips the part that is already over. Returns the seconds since the end of the delay;
    /// below 0 during the delay.
    /// </summary>
    private protected float CatchUp(Tween motion)
    {
        var past = TriggeredTimeDelay - motion.Delay;
        if (past > 0)
        {
            motion.GoTo(past);
            return past;
        }

        if (motion.IsComplete) motion.Rewind();
        if (motion.Delay > 0) motion.SetDelay(-past);
        return past;
    }

    private void SwitchRenderers(bool on)
    {
        if (allRenderers.Count == 0) allRenderers = SceneObject.FindAll<Renderer>();
        allRenderers.SwitchAll(on);
    }

    private void SwitchAnimators(bool on)
    {
        if (!onOffAnimators) return;
        foreach (var animator in animators) animator.IsEnabled = on;
    }
}
