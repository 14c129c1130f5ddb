namespace Segno.Game;

/// <summary>
/// Plays states of an <see cref="Animator"/> one after another, in time with the song. If a run starts after the trigger time, the object waits in
/// the correct pose and continues when the run starts.
/// </summary>
public class TimeVireoAnimator : TimeAnimator
{
    private int animIndex;
    private float remaingAnimDuration;
    private float animStartSpeed;

    /// <summary>Raised at the end of the sequence, after all repetitions.</summary>
    [Authored] public Signal OnAnimEnded { get; set; } = new();

    /// <summary>Whether to start the sequence in the next frame, for authors who test a scene.</summary>
    [Authored] public bool TEST_ANIM;
    [Authored] public List<AnimParams> animParams = [new()];

    /// <summary>Number of repetitions after the first pass.</summary>
    [Authored] public int loopCount;

    public bool isPlaying { get; private set; }

    /// <summary>Duration of all states with their repetitions, in seconds.</summary>
    public float animDuration { get; private set; }

    protected Animator? animator { get; private set; }

    private int Count => animParams.Count * (1 + Math.Max(loopCount, 0));

    [SceneCallable] public void PlayVireoAnim() => PlayVireoAnim(false);

    public override void ResetAnimation()
    {
        Stop();
        if (animator != null)
        {
            animator.Speed = animStartSpeed;
            animator.Rebind();
        }

        base.ResetAnimation();
    }

    protected override void Awake()
    {
        animator = SceneObject.Find<Animator>(includeInactive: true);
        if (animParams.Count == 0) Log.Error($"ERROR111! No animation in TimeVireoAnimator in object: {SceneObject.Name}");
        if (animator == null)
        {
            Log.Error($"ERROR222! No animation in TimeVireoAnimator in object: {SceneObject.Name}");
            return;
        }

        animStartSpeed = animator.Speed;
        var time = 0f;
        foreach (var state in animParams)
        {
            (state.playingTime, state.animDuration) = (time, LengthOf(state.animName));
            time += state.animDuration;
        }

        animDuration = time * (1 + Math.Max(loopCount, 0));
    }

    protected override void Update()
    {
        if (!TEST_ANIM) return;
        TEST_ANIM = false;
        PlayVireoAnim();
    }

    protected override void TimeTriggered(bool initTrigger)
    {
        PlayVireoAnim(initTrigger);
        base.TimeTriggered(initTrigger);
    }

    protected virtual float LengthOf(string state) => animator!.LengthOf(state);

    private void PlayVireoAnim(bool startWithLevel)
    {
        if (Count == 0 || isPlaying || animator == null) return;
        isPlaying = true;
        animator.Speed = animStartSpeed;
        if (startWithLevel && TriggeredTimeDelay > 0) WaitAt(TriggeredTimeDelay);
        else Enter(0);
    }

    // Shows the pose at `time` seconds of the sequence and holds it until the run starts.
    private void WaitAt(float time)
    {
        for (animIndex = Count - 1; animIndex > 0 && StartOf(animIndex) > time;) animIndex--;
        var state = StateAt(animIndex);
        var past = time - StartOf(animIndex);
        remaingAnimDuration = state.animDuration - past;
        if (remaingAnimDuration <= 0)
        {
            animator!.Play(state.animName, 1);
            AnimEnd();
            return;
        }

        animator!.Play(state.animName, past / state.animDuration);
        animator.Speed = 0;
        if (Level != null) Listen(Level.OnStart, StartAnimWithLevel);
    }

    private void StartAnimWithLevel()
    {
        Level.OrNull()?.OnStart.Remove(StartAnimWithLevel);
        animator!.Speed = animStartSpeed;
        After(remaingAnimDuration, PlayNextAnim);
    }

    private void PlayNextAnim()
    {
        if (animIndex + 1 < Count) Enter(animIndex + 1);
        else AnimEnd();
    }

    private void Enter(int index)
    {
        animIndex = index;
        var state = StateAt(index);
        animator!.CrossFade(state.animName, state.crossFadeTime * state.animDuration);
        After(state.animDuration, PlayNextAnim);
    }

    private void AnimEnd()
    {
        isPlaying = false;
        if (DisableRendAftAnim) DisableRenderers();
        OnAnimEnded.Raise();
    }

    private void Stop()
    {
        DelayedCall.Cancel(this, PlayNextAnim);
        Level.OrNull()?.OnStart.Remove(StartAnimWithLevel);
        isPlaying = false;
    }

    private AnimParams StateAt(int index) => animParams[index % animParams.Count];

    private float StartOf(int index) => index / animParams.Count * (animParams[^1].playingTime + animParams[^1].animDuration) + StateAt(index).playingTime;

    /// <summary>An animator state of the sequence.</summary>
    [Authored]
    public sealed record AnimParams
    {
        [Authored] public string animName = "Anim";

        /// <summary>Duration of the blend from the previous state, as a share of this state's length.</summary>
        [Authored] public float crossFadeTime;

        /// <summary>Duration of this state in seconds. <see cref="playingTime"/> is the duration of the states before it.</summary>
        public float animDuration { get; internal set; }
        public float playingTime { get; internal set; }
    }
}

/// <summary>Plays animator states in time with the song. Optionally, all states last as long as the animator's default state.</summary>
public sealed class TimeVireoAnimatorNew : TimeVireoAnimator
{
    [Authored] public bool isPlayDefultAnimator;

    protected override float LengthOf(string state) => base.LengthOf(isPlayDefultAnimator ? animator!.States?.Default ?? "" : state);
}
