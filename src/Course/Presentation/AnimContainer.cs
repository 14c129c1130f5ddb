namespace Segno.Game;

/// <summary>
/// Plays a list of animations on its object as one sequence. A call, a change of the game state or enabling the object can start the sequence.
/// </summary>
[ForLevels]
[IgnoredMembers("TEST_START", "TEST_STOP")]
public sealed partial class AnimContainer : Component
{
    private readonly List<Tween> tweens = [];
    private Sequence? animSequence;
    private RectTransform? rectTrans;
    private int doneLoopCount;
    private bool isInit;

    [Authored] public bool DEBUG;

    /// <summary>A new game state starts the animation only if the previous state is in this list. An empty list allows all states.</summary>
    [Authored] public List<GameState> onlyFromStates = [];

    /// <summary>Game states that can start the animation; all other states stop it. If the list is empty, game states have no effect.</summary>
    [Authored] public List<GameState> showOnStates = [];

    [Authored] public Signal OnStart { get; set; } = new();
    [Authored] public Signal OnEnd { get; set; } = new();
    [Authored] public Signal OnStop { get; set; } = new();

    /// <summary>Raised when <see cref="StopAnim"/> makes the animation play backwards.</summary>
    [Authored] public Signal OnRewind { get; set; } = new();
    [Authored] public Signal OnNewLoopStart { get; set; } = new();

    /// <summary>Whether the animation runs in real time, independent of <see cref="Clock.TimeScale"/>.</summary>
    [Authored] public bool useIndependentTime = true;

    /// <summary>Whether starting the animation activates the object, and stopping the animation deactivates the object.</summary>
    [Authored] public bool enableDisableObject;
    [Authored] public bool onStopPlayBackwards;
    [Authored] public bool starOnEnable;

    /// <summary>Number of loops; -1 is endless. 0 plays once and ignores `loopDelayFrom` and `loopDelayTo`.</summary>
    [Authored] public int loopCount;
    [Authored] public LoopKind loopType;
    [Authored] public float loopDelayFrom;
    [Authored] public float loopDelayTo;

    /// <summary>
    /// Whether the animated values return to their start when the animation stops. They also return when the animation ends, unless `onStopPlayBackwards` is
    /// true.
    /// </summary>
    [Authored] public bool onLoopStopRewind;
    [Authored] public List<AnimParameters> anims = [];

    public bool isAnim { get; set; }

    /// <summary>Duration of one loop in seconds; 0 without a sequence.</summary>
    public float AnimDuration => animSequence?.Duration ?? 0;
    public Transform Trans => Transform;

    /// <summary>Position of the object. For an object of the interface, the position is relative to its anchors.</summary>
    public Vector3 Position
    {
        get => rectTrans != null ? Anchored : Trans.Position;
        set
        {
            if (rectTrans != null) Anchored = value;
            else Trans.Position = value;
        }
    }

    /// <summary>Position relative to the parent object. For an object of the interface, the position is relative to its anchors.</summary>
    public Vector3 LocalPosition
    {
        get => rectTrans != null ? Anchored : Trans.LocalPosition;
        set
        {
            if (rectTrans != null) Anchored = value;
            else Trans.LocalPosition = value;
        }
    }

    [SceneCallable] public void StartAnim() => StartAnim(false, 0);

    [SceneCallable] public void StartAnim(float addDelay) => StartAnim(false, addDelay);

    /// <summary>Starts the animation. With `now`, it is already complete when this method returns, unless it is endless.</summary>
    [SceneCallable] public void StartAnim(bool now) => StartAnim(now, 0);

    public void StartAnim(bool now, float addDelay)
    {
        Init();
        Note("starts");
        CleanUp();
        if (enableDisableObject) SceneObject.IsActive = true;
        animSequence = MakeSequence(anims, addDelay);
        if (now) animSequence?.Complete();
    }

    /// <summary>Stops the animation. If `onStopPlayBackwards` is true, the animation first plays backwards, unless `now` is true.</summary>
    [SceneCallable]
    public void StopAnim(bool now)
    {
        Note("stops");
        if (onStopPlayBackwards && animSequence is { } sequence)
        {
            if (!now)
            {
                isAnim = true;
                sequence.PlayBackwards();
                OnRewind.Raise();
                return;
            }

            sequence.Rewind(withDelay: false);
        }

        StopAnimAction();
    }

    public void OnNewLoopStartInvoked() => OnNewLoopStart.Raise();

    protected override void Awake()
    {
        if (isInit) return;
        Init();
        var prevent = false;
        GameStateChanged(GameController.Instance.GetPreviousState() ?? GameState.LAUNCH, GameController.Instance.CurrentState, ref prevent);
    }

    protected override void OnEnable()
    {
        if (starOnEnable) StartAnim();
    }

    protected override void OnDisable()
    {
        if (starOnEnable) StopAnim(false);
    }

    protected override void OnDestroy()
    {
        GameController.Instance.UnsubscribeStateWillChange(GameStateChanged);
        CleanUp();
    }

    // Prepares the container on its first use, which can come before `Awake` if the object has never been active.
    private void Init()
    {
        if (isInit) return;
        isInit = true;
        rectTrans = Transform as RectTransform;
        StopAnim(false);
        GameController.Instance.SubscribeStateWillChange(GameStateChanged);
    }

    private void GameStateChanged(GameState current, GameState next, ref bool preventChange)
    {
        if (showOnStates.Count == 0 || SceneObject == null) return;
        if ((onlyFromStates.Count == 0 || onlyFromStates.Contains(current)) && showOnStates.Contains(next)) StartAnim();
        else StopAnim(false);
    }

    private void AnimStarted()
    {
        if (isAnim) return;
        isAnim = true;
        OnStart.Raise();
    }

    private void AnimCompleted()
    {
        if (!isAnim) return;
        isAnim = false;
        Note("ends");
        OnEnd.Raise();
        // Keep the sequence if it will play backwards later.
        if (!onStopPlayBackwards) CleanUp();
    }

    private void AnimRewinded()
    {
        if (isAnim && animSequence is { IsBackwards: true }) StopAnimAction();
    }

    private void StopAnimAction()
    {
        CleanUp();
        if (enableDisableObject) SceneObject.IsActive = false;
        OnStop.Raise();
    }

    // Ends the current sequence without calling any listener.
    private void CleanUp()
    {
        foreach (var tween in tweens) tween.OnPlay(null).OnComplete(null).OnKill(null);
        tweens.Clear();
        isAnim = false;
        if (animSequence is not { } sequence) return;
        animSequence = null;
        sequence.OnStart(null).OnUpdate(null).OnComplete(null).OnRewind(null);
        if (onLoopStopRewind) sequence.Rewind(withDelay: false);
        // `Kill` cannot complete an endless sequence, so limit the number of loops first. An incremental sequence keeps its progress.
        else if (loopCount < 0) sequence.SetLoops(loopType == LoopKind.Incremental ? sequence.LoopsDone + 1 : 1, loopType);
        sequence.Kill(complete: !onLoopStopRewind && !onStopPlayBackwards);
    }

    private void Note(string what)
    {
        if (DEBUG) Log.Info($"{SceneObject.Path} {what}");
    }
}
