namespace Segno.Game;

/// <summary>
/// Base of everything in a level that acts at a moment of the song. Its level hands it the time each frame; after a start in the middle of
/// the song those whose moment has passed catch up at once.
/// </summary>
[ForLevels]
public class TimeAnimator : Component
{
    private const float LateTime = 0.25f;

    private List<Renderer> allRenderers = [];
    private List<Animator> animators = [];

    /// <summary>Writes into the log what it does.</summary>
    [Authored] public bool DEBUG;

    /// <summary>Level time in seconds; below 0 it never acts by itself.</summary>
    [Authored] public float TriggerTime = -1;

    /// <summary>The moment is that of the end, not of the beginning.</summary>
    [Authored] public bool OffsetDuration;

    /// <summary>Not drawn before, or after, the animation.</summary>
    [Authored] public bool DisableRendB4Anim;
    [Authored] public bool DisableRendAftAnim;

    /// <summary>Acts also when its moment has long passed.</summary>
    [Authored] public bool RetriggerOnCheckpoints = true;

    /// <summary>The animators below run only once it has acted.</summary>
    [Authored] public bool onOffAnimators;

    /// <summary>Acted while catching up; what follows waits for the start of the run.</summary>
    [Authored] public Signal OnInitTriggered { get; set; } = new();
    [Authored] public Signal OnTriggered { get; set; } = new();
    [Authored] public Signal OnReseted { get; set; } = new();
    [Authored] public Signal OnEnabled { get; set; } = new();
    [Authored] public Signal OnDisabled { get; set; } = new();

    public LevelBase? Level { get; set; }
    public float EffectiveTriggerTime => OffsetDuration ? TriggerTime - delayDuration : TriggerTime;
    public bool WasTriggered { get; private set; }
    public bool TriggerState => WasTriggered;

    /// <summary>How late it acted.</summary>
    public float TriggeredTimeDelay { get; private protected set; }

    /// <summary>
    /// Seconds by which the call under way comes late, 0 in the usual frame. After a start in the middle of the song the component that is called
    /// goes on from there.
    /// </summary>
    public static float Lateness { get; private set; }

    /// <summary>Length of the animation.</summary>
    protected float delayDuration { get; set; }

    public void UpdateTime(float time, bool initTrigger)
    {
        if (WasTriggered) return;
        if (TriggerTime < 0)
        {
            WasTriggered = true;
            return;
        }

        // Also false for a time that is no number.
        var late = time - EffectiveTriggerTime;
        if (!(late >= 0)) return;
        TriggeredTimeDelay = late;
        if (late <= LateTime || RetriggerOnCheckpoints) TimeTriggered(initTrigger);
        else WasTriggered = true;
    }

    /// <summary>Acts now, again if need be.</summary>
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
        Level.OrNone()?.OnStart.Remove(FireOnTriggered);
        Lateness = TriggeredTimeDelay > LateTime ? TriggeredTimeDelay : 0;
        OnTriggered.Raise();
        Lateness = 0;
    }

    public void EnableRenderers() => SwitchRenderers(true);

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

    /// <summary>Waits for its moment again.</summary>
    private protected void Rearm() => (TriggeredTimeDelay, WasTriggered) = (0, false);

    /// <summary>
    /// Moves a waiting tween to its present position, or shortens its delay by the time that has passed. A completed tween begins anew. Returns the
    /// seconds since the end of the delay, below 0 while the tween still waits.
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
