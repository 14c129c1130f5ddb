namespace Segno.Game;

/// <summary>The base of animators that play one tween at a trigger time in the song. A tween that starts late continues at the right position.</summary>
public abstract class AnimatorBase : TimeAnimator
{
    private bool playOnStart;
    private bool started;
    private bool multipleScripts;

    /// <summary>Length of one loop in seconds.</summary>
    [Authored] public float duration;
    [Authored] public float delay;

    /// <summary>Number of loops; -1 is endless, 0 counts as 1.</summary>
    [Authored] public int loops;
    [Authored] public LoopKind loopsType;
    [Authored] public UpdateKind updateType;
    [Authored] public Ease ease;

    /// <summary>Pause after each loop, in seconds.</summary>
    [Authored] public float delayOnLoop;

    /// <summary>Whether the tween is created again at each start.</summary>
    [Authored] public bool ReinitOnStart;

    [Authored] public Signal OnStart { get; set; } = new();
    [Authored] public Signal OnComplete { get; set; } = new();

    /// <summary>The animated object. Default is this object.</summary>
    public Transform animTrans { get => field != null ? field : Transform; set; } = null!;

    /// <summary>The current tween. A new value stops the old tween where it is.</summary>
    protected Tween? tween
    {
        get;
        set
        {
            field?.Kill();
            field = value;
        }
    }

    // The object's original position, rotation and scale. A reset restores the local values.
    protected Vector3 initLocalPos { get; private set; }
    protected Quaternion initRot { get; private set; }
    protected Quaternion initLocalRot { get; private set; }
    protected Vector3 initScale { get; private protected set; }

    public override void Init(LevelBase _level)
    {
        if (!WasTriggered) InitTween();
        base.Init(_level);
    }

    /// <summary>Starts the animation without waiting for its trigger time.</summary>
    [SceneCallable] public void StartAnimation() => StartAnimation(false);

    /// <summary>
    /// Starts the animation. If its trigger was late, skips the part that was missed. `startWithLevel` lets the animation wait until the run starts.
    /// </summary>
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
            Level.OrNull()?.OnStart.Remove(FireOnTriggered);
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

    /// <summary>Stores the current state of the object, so that a reset restores it.</summary>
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
        // Restore local values: the parent may not be back in its position yet.
        animTrans.LocalRotation = initLocalRot;
        animTrans.LocalScale = initScale;
        if (DisableRendAftAnim)
        {
            if (!multipleScripts) EnableRenderers();
            Listen(OnComplete, HideOnce);
        }

        base.ResetAnimation();
    }


    /// <summary>
    /// Meant to set the object to its start value. With `force`, the current state becomes the start value if none is set. The default does nothing.
    /// </summary>
    public virtual void SetToStartPos(bool force) { }

    public virtual void SetToEndPos() { }

    /// <summary>Meant to store the current state as the end value. The default does nothing.</summary>
    public virtual void SaveAsEndValue() { }

    /// <summary>Sets up the tween. Overrides must create the tween before they call this method.</summary>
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
        // A tween that was created earlier does not know the original values, so create it again.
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
        Level.OrNull()?.OnStart.Remove(StartAnimationWithLevel);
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
        Level.OrNull()?.OnStart.Remove(StartAnimationWithLevel);
        ResumeTween();
    }

    private void HideOnce()
    {
        DisableRenderers();
        OnComplete.Remove(HideOnce);
    }
}

/// <summary>`Manual` prevents a tween from playing by itself. The other values have no effect.</summary>
public enum UpdateKind { Normal = 0, Late = 1, Fixed = 2, Manual = 3 }

/// <summary>Whether an end value is relative (`ADD`) or absolute (`NEW`).</summary>
public enum AnimationEndValueType { ADD = 0, NEW = 1 }
