namespace Segno.Game;

/// <summary>
/// Plays one tween at a moment of the song. Started late, it goes on from where it would be by then; at a reset its object is back where it
/// was.
/// </summary>
public abstract class AnimatorBase : TimeAnimator
{
    private bool playOnStart;
    private bool started;
    private bool multipleScripts;

    /// <summary>Length of one loop.</summary>
    [Authored] public float duration;
    [Authored] public float delay;

    /// <summary>-1 is endless, 0 counts as 1.</summary>
    [Authored] public int loops;
    [Authored] public LoopKind loopsType;
    [Authored] public UpdateKind updateType;
    [Authored] public Ease ease;

    /// <summary>Rest after each loop.</summary>
    [Authored] public float delayOnLoop;

    /// <summary>Takes the present state for the start each time it plays.</summary>
    [Authored] public bool ReinitOnStart;

    [Authored] public Signal OnStart { get; set; } = new();
    [Authored] public Signal OnComplete { get; set; } = new();

    /// <summary>The moved object; its own, unless another is set.</summary>
    public Transform animTrans { get => field != null ? field : Transform; set; } = null!;

    /// <summary>A new one ends the old one where it is.</summary>
    protected Tween? tween
    {
        get;
        set
        {
            field?.Kill();
            field = value;
        }
    }

    // As they were before anything moved.
    protected Vector3 initLocalPos { get; private set; }
    protected Quaternion initRot { get; private set; }
    protected Quaternion initLocalRot { get; private set; }
    protected Vector3 initScale { get; private protected set; }

    public override void Init(LevelBase _level)
    {
        if (!WasTriggered) InitTween();
        base.Init(_level);
    }

    /// <summary>Plays now, not by the time of the level.</summary>
    [SceneCallable] public void StartAnimation() => StartAnimation(false);

    /// <summary>Goes on from as late as it was triggered; with the level it waits there for the start of the run.</summary>
    public void StartAnimation(bool startWithLevel)
    {
        if (ReinitOnStart) InitTween();
        if (!started)
        {
            playOnStart = true;
            return;
        }

        if (!IsEnabled || tween is not { IsPlaying: false } motion) return;
        var to = CatchUp(motion);
        if (DEBUG) Log.Info($"{SceneObject.Name}; animTime: {to} animDelay: {-to} duration: {motion.DurationWithLoops}");
        if (to > 0 && to > motion.DurationWithLoops + motion.Delay)
        {
            Level.OrNone()?.OnStart.Remove(FireOnTriggered);
            TweenCompleted();
        }
        else if (startWithLevel && Level != null)
        {
            Listen(Level.OnStart, StartAnimationWithLevel);
        }
        else
        {
            ResumeTween();
        }
    }

    [SceneCallable]
    public void StopAnimation()
    {
        if (DEBUG) Log.Info(SceneObject.Name);
        DelayedCall.Cancel(this, ResumeTween);
        tween = null;
    }

    [SceneCallable]
    public void ForceTriggerWithInit(bool reset)
    {
        if (reset) ResetAnimation();
        InitTween();
        StartAnimation(false);
    }

    /// <summary>Takes the present place for the one that a reset brings back.</summary>
    public void TriggerStart() => Start();

    public void UpdateDelay(float value)
    {
        delay = value;
        if (tween is { IsPlaying: false } motion) motion.SetDelay(delay);
    }

    public override void ResetAnimation()
    {
        if (DEBUG) Log.Info(SceneObject.Name);
        if (!started) return;
        StopAnimation();
        animTrans.LocalPosition = initLocalPos;
        // Its parent may not be back in place yet.
        animTrans.LocalRotation = initLocalRot;
        animTrans.LocalScale = initScale;
        if (DisableRendAftAnim)
        {
            if (!multipleScripts) EnableRenderers();
            Listen(OnComplete, HideOnce);
        }

        base.ResetAnimation();
    }

    // For whoever arranges a scene by hand.

    /// <summary>Puts the object to the start that was set for it; by force the present state becomes that.</summary>
    public virtual void SetToStartPos(bool force) { }

    public virtual void SetToEndPos() { }

    /// <summary>The present state becomes the end.</summary>
    public virtual void SaveAsEndValue() { }

    /// <summary>An override makes its tween first.</summary>
    protected virtual void InitTween()
    {
        if (tween is not { } motion) return;
        motion.Pause();
        motion.SetDelay(delay).SetLoops(loops, loopsType).SetEase(ease).OnComplete(TweenCompleted).OnStart(TweenStared);
        if (delayOnLoop > 0) motion.OnStep(TweenStepCompleted);
    }

    protected override void Start()
    {
        if (SceneObject.Get<Renderer>() is { IsStatic: true })
        {
            Log.Error($"Cannot animate static object.{SceneObject.Name}");
            Log.Info(SceneObject.Path);
            IsEnabled = false;
            return;
        }

        delayDuration = duration;
        initLocalPos = animTrans.LocalPosition;
        initRot = animTrans.Rotation;
        initLocalRot = animTrans.LocalRotation;
        initScale = animTrans.LocalScale;
        started = true;
        // Made for an object that was still off, it did not know where that stands.
        if (tween is not null) InitTween();
        if (playOnStart) StartAnimation(false);
        if (DisableRendAftAnim)
        {
            multipleScripts = SceneObject.FindAll<TimeAnimator>().Exists(static animator => animator.DisableRendB4Anim);
            Listen(OnComplete, HideOnce);
        }

        base.Start();
    }

    protected override void TimeTriggered(bool initTrigger)
    {
        base.TimeTriggered(initTrigger);
        StartAnimation(initTrigger);
    }

    protected override void OnDisable()
    {
        StopAnimation();
        Level.OrNone()?.OnStart.Remove(StartAnimationWithLevel);
        base.OnDisable();
    }

    private void TweenStared() => OnStart.Raise();

    private void TweenCompleted()
    {
        StopVireoAnimators();
        OnComplete.Raise();
    }

    private void TweenStepCompleted()
    {
        if (tween is not { IsPlaying: true } motion) return;
        motion.Pause();
        After(delayOnLoop, ResumeTween);
    }

    private void ResumeTween()
    {
        if (updateType != UpdateKind.Manual) tween?.Play();
    }

    private void StartAnimationWithLevel()
    {
        Level.OrNone()?.OnStart.Remove(StartAnimationWithLevel);
        ResumeTween();
    }

    private void HideOnce()
    {
        DisableRenderers();
        OnComplete.Remove(HideOnce);
    }
}

/// <summary>When a tween of a level moves; the numbers stand in level data. All but the last move with the frame.</summary>
public enum UpdateKind { Normal = 0, Late = 1, Fixed = 2, Manual = 3 }

/// <summary>Whether an end value counts from the start or by itself; the numbers stand in level data.</summary>
public enum AnimationEndValueType { ADD = 0, NEW = 1 }
