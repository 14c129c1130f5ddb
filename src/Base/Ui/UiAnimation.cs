namespace Segno.Game;

/// <summary>Moves, fades and scales a panel in and out, optionally when the state of the game changes. Many screens and popups derive from this class.</summary>
public class UiAnimation : Component
{
    private readonly List<Tween> showHideTweens = [];
    private GameState lastState = GameState.LAUNCH;
    private bool? shownFlag;
    private bool isInit;

    // Whether the panel of another state covers this panel, which stays visible below it.
    private bool isCovered;
    private bool doFade;
    private float startAlpha;
    private float targetAlpha;
    private float fadeDuration;
    private double fadeStartTime;

    /// <summary>The delay in seconds before the panel moves in. Later changes do not affect a show that has begun.</summary>
    [Authored] public float Delay;
    [Authored] public float OutDelay;
    [Authored] public bool fadeInOut;
    [Authored] public float ShowHideDuration = 1;
    [Authored] public Vector2 HidePos;
    [Authored] public Vector2 ShowPos;

    /// <summary>The offset from the panel's place in the layout to its hidden position. If zero, the authored `ShowPos` and `HidePos` apply.</summary>
    [Authored] public Vector2 DeltaPos;
    [Authored] public bool PlayStopOnEnableDisable;

    /// <summary>Whether the panel keeps its own duration when a change of state asks for another.</summary>
    [Authored] public bool ignoreChangeSettings;
    [Authored] public List<PosPerState> posPerState = [];
    [Authored] public bool animScale;
    [Authored] public Vector3 showScale = Vector3.One;
    [Authored] public Vector3 hideScale = Vector3.One;
    [Authored] public Ease scaleEase;
    [Authored] public Ease scaleEaseHide;
    [Authored] public List<GameState> ShowGameStates = [];

    /// <summary>The states in which this panel, if it is shown, stays visible below another panel. It still raises <see cref="OnHide"/>.</summary>
    [Authored] public List<GameState> StayGameStates = [];
    [Authored] public bool UseGameStateToShowHide;

    /// <summary>Whether the buttons are disabled when the panel is hidden or covered, and enabled when it is shown.</summary>
    [Authored] public bool DisableButtons = true;

    /// <summary>Whether the object is activated when the panel is shown, and deactivated when the panel is hidden.</summary>
    [Authored] public bool EnableDisableObject = true;
    [Authored] public List<Button> buttons = [];
    [Authored] public CanvasGroup? canvasGroup;

    /// <summary>Whether the panel begins to fade immediately, without waiting for the delay.</summary>
    [Authored] public bool dontUseTweensForFade;

    /// <summary>Set when the player comes back to the window. The component that reads the flag has to clear it.</summary>
    public bool isReturnFromBG;

    [Authored] public Signal OnWillHide { get; set; } = new();

    /// <summary>Raised when the panel begins to move out, and when another panel covers it.</summary>
    [Authored] public Signal OnHide { get; set; } = new();
    [Authored] public Signal OnHideEnd { get; set; } = new();

    /// <summary>Raised when the panel begins to show.</summary>
    [Authored] public Signal OnShow { get; set; } = new();
    [Authored] public Signal OnShowEnd { get; set; } = new();

    /// <summary>Raised when the panel is shown with arguments, and passes these arguments on.</summary>
    public Signal<object[]> OnShowParam { get; set; } = new();

    /// <summary>Whether the panel is shown and not covered. The value changes before the delay and the movement.</summary>
    public bool IsShowed { get; private set; }
    public bool IsAnimating { get; private set; }
    public RectTransform rectTrans => SceneObject.RectTransform;

    protected virtual bool CanShow => true;

    /// <summary>Receives the arguments of the state change that has created the panel.</summary>
    public virtual void setData(object[] args) { }

    /// <summary>Makes the panel fade in and out. It moves in from the offset `from`.</summary>
    public void SetFade(Vector2 from, float duration)
    {
        fadeInOut = true;
        DeltaPos = from;
        ShowHideDuration = duration;
    }

    public void Show() => Show(1, []);

    public void Show(bool now) => Show(now ? 0 : 1, []);

    public void ShowNow() => Show(0, []);

    /// <summary>Shows the panel. The multiplier changes the duration of the animation; if it is 0, the panel appears immediately.</summary>
    public void Show(float durationMultipler, object[] args)
    {
        Init();
        if (shownFlag == true || !CanShow || SceneObject == null) return;
        var wasCovered = isCovered;
        isCovered = false;
        IsShowed = true;
        shownFlag = true;
        if (EnableDisableObject) SceneObject.IsActive = true;
        StopShowHideTween();
        IsAnimating = true;

        var (from, to) = (HidePos, ShowPos);
        var state = GameController.Instance.CurrentState;
        if (posPerState.Find(place => place.state == state && (place.onlyFromStates.Count == 0 || place.onlyFromStates.Contains(lastState))) is { } place)
        {
            to = place.ShowPos;
            if (place.overrideHidePosFromStates.Contains(lastState)) from = place.HidePos;
        }

        var seconds = ShowHideDuration * durationMultipler;
        if (DisableButtons) SetButtons(true);
        if (animScale) AnimateScale(showScale, scaleEase, seconds);
        if (fadeInOut && !wasCovered) FedeComponents(isOut: false, seconds);
        if (durationMultipler <= 0)
        {
            rectTrans.AnchoredPosition = to;
            if (args.Length > 0) OnShowParam.Raise(args);
            OnShow.Raise();
            ShowEnd();
            return;
        }

        rectTrans.AnchoredPosition = wasCovered ? to : from;
        showHideTweens.Add(Tween.AnchoredPosition(this, rectTrans, to, seconds).OnStart(OnShow.Raise).OnComplete(ShowEnd));
        StartTweens(Delay);
        if (args.Length > 0) OnShowParam.Raise(args);
    }

    public void Hide() => Hide(1);

    public void Hide(bool now) => Hide(now ? 0 : 1);

    public void HideNow() => Hide(0);

    public void Hide(float durationMultipler)
    {
        Init();
        if (shownFlag == false && !isCovered || SceneObject == null || !SceneObject.IsActive) return;
        isCovered = false;
        IsShowed = false;
        shownFlag = false;
        StopShowHideTween();
        IsAnimating = true;
        OnWillHide.Raise();

        var to = posPerState.Find(place => place.state == lastState)?.HidePos ?? HidePos;
        var seconds = ShowHideDuration * durationMultipler;
        if (DisableButtons) SetButtons(false);
        if (animScale) AnimateScale(hideScale, scaleEaseHide, seconds);
        if (fadeInOut) FedeComponents(isOut: true, seconds);
        if (durationMultipler <= 0)
        {
            rectTrans.AnchoredPosition = to;
            OnHide.Raise();
            HideEnd();
            return;
        }

        showHideTweens.Add(Tween.AnchoredPosition(this, rectTrans, to, seconds).OnStart(OnHide.Raise).OnComplete(HideEnd));
        StartTweens(OutDelay);
    }

    protected sealed override void Awake()
    {
        Listen(App.Paused, OnPaused);
        OnCreated();
    }

    protected override void OnEnable()
    {
        if (PlayStopOnEnableDisable) Show();
    }

    protected sealed override void Start() => OnStarted();

    protected override void Update()
    {
        if (!dontUseTweensForFade || !doFade || canvasGroup == null) return;
        canvasGroup.Alpha = Maths.Lerp(startAlpha, targetAlpha, Maths.SafeRatio((float)(Clock.RealTime - fadeStartTime), fadeDuration));
        doFade = canvasGroup.Alpha != targetAlpha;
    }

    protected override void OnDisable()
    {
        if (PlayStopOnEnableDisable) Hide(1);
    }

    protected sealed override void OnDestroy() => OnDestroyed();

    /// <summary>Called when the panel's object is active for the first time. An override has to call its base.</summary>
    protected virtual void OnCreated()
    {
        if (GameController.Instance.IsInited) PreInit();
        else GameController.Inited += PreInit;
    }

    /// <summary>Called before the panel's first update. An override has to call its base.</summary>
    protected virtual void OnStarted() => Init();

    /// <summary>Called when the panel is destroyed. An override has to call its base.</summary>
    protected virtual void OnDestroyed()
    {
        GameController.Inited -= PreInit;
        GameController.Instance.UnsubscribeStateChanged(OnGameStateChanged);
        StopShowHideTween();
    }

    private void OnPaused(bool isPaused)
    {
        if (!isPaused) isReturnFromBG = true;
    }

    private void OnGameStateChanged(GameState state, object[] args)
    {
        if (!UseGameStateToShowHide) return;
        var settings = ignoreChangeSettings ? null : args.OfType<UiAnimationStateChangeSettings>().FirstOrDefault();
        var multiplier = settings?.ShowHideDurationMultipler ?? 1;
        var overlays = PopupGameStates.Instance.overlayStates;
        if (StayGameStates.Contains(state) && (IsShowed || isCovered)) Cover();
        else if (ShowGameStates.Contains(state) || overlays.Contains(state)) Show(multiplier, args);
        else if (ShowGameStates.Exists(overlays.Contains)) return;
        else Hide(multiplier);
        lastState = state;
    }

    private void Cover()
    {
        if (isCovered) return;
        isCovered = true;
        IsShowed = false;
        shownFlag = false;
        StopShowHideTween();
        if (canvasGroup != null) canvasGroup.Alpha = 1;
        if (DisableButtons) SetButtons(false);
        OnWillHide.Raise();
        OnHide.Raise();
    }

    // Collects the buttons of this panel, not those of panels inside it.
    private void PreInit()
    {
        GameController.Inited -= PreInit;
        foreach (var button in SceneObject.FindAll<Button>(includeInactive: true))
            if (ReferenceEquals(button.SceneObject.FindAbove<UiAnimation>(), this) && !buttons.Contains(button)) buttons.Add(button);
    }

    private void Init()
    {
        if (isInit) return;
        isInit = true;
        if (DeltaPos != default)
        {
            ShowPos = rectTrans.AnchoredPosition;
            HidePos = ShowPos + DeltaPos;
        }

        GameController.Instance.SubscribeStateChanged(OnGameStateChanged);
        if (UseGameStateToShowHide) OnGameStateChanged(GameController.Instance.CurrentState, []);
        else Hide(0);
    }

    private void StopShowHideTween()
    {
        IsAnimating = false;
        doFade = false;
        foreach (var tween in showHideTweens) tween.OnComplete(null).Kill();
        showHideTweens.Clear();
    }

    private void StartTweens(float delay)
    {
        foreach (var tween in showHideTweens) tween.SetRealTime().SetDelay(delay);
    }

    private void SetButtons(bool isInteractable)
    {
        foreach (var button in buttons)
            if (button != null) button.IsInteractable = isInteractable;
    }

    private void AnimateScale(Vector3 scale, Ease ease, float seconds)
    {
        if (seconds <= 0) Transform.LocalScale = scale;
        else showHideTweens.Add(Tween.Scale(this, Transform, scale, seconds).SetEase(ease));
    }

    private void FedeComponents(bool isOut, float seconds)
    {
        canvasGroup = canvasGroup.OrNull() ?? SceneObject.Get<CanvasGroup>() ?? SceneObject.Add<CanvasGroup>();
        canvasGroup.Alpha = isOut ? 1 : 0;
        var end = 1 - canvasGroup.Alpha;
        if (seconds <= 0)
        {
            canvasGroup.Alpha = end;
        }
        else if (!dontUseTweensForFade)
        {
            showHideTweens.Add(Tween.Alpha(this, canvasGroup, end, seconds));
        }
        else
        {
            startAlpha = canvasGroup.Alpha;
            targetAlpha = end;
            fadeDuration = seconds;
            fadeStartTime = Clock.RealTime;
            doFade = true;
        }
    }

    private void ShowEnd()
    {
        StopShowHideTween();
        OnShowEnd.Raise();
    }

    private void HideEnd()
    {
        StopShowHideTween();
        OnHideEnd.Raise();
        // Do not deactivate the panel if a listener of `OnHideEnd` has shown it again.
        if (EnableDisableObject && !IsShowed) SceneObject.IsActive = false;
    }
}
