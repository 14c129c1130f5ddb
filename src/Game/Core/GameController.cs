namespace Segno.Game;

/// <summary>Asked before the game enters a state; a listener may prevent it.</summary>
public delegate void GameStateWillChange(GameState current, GameState next, ref bool preventChange);

/// <summary>
/// The only owner of the game's state. Every screen and popup is a state: this opens and closes their panels, keeps the way back and tells
/// everybody.
/// </summary>
public sealed class GameController : Singleton<GameController>
{
    /// <summary>The state that was entered, with what the change brought along. Popup states do not raise it.</summary>
    public Signal<GameState, object[]> StateChanged = new();

    public Signal<bool> Paused = new();

    /// <summary>The game is closing; what is written from now on is lost.</summary>
    public Signal Destroyed = new();

    private readonly List<GameState> stateHistory = [];
    private readonly Dictionary<GameState, SceneObject> panels = [];
    private readonly LaunchRecord launches = new();
    private GameStateWillChange? stateWillChange;
    private DateTime backgroundTime;
    private bool isReady;
    private bool isPaused;

    public bool IsFirstLaunch => launches.IsFirstLaunch;
    public int LaunchCount => launches.LaunchCount;
    public int SessionCount => launches.SessionCount;
    public int LoginDayCount => launches.LoginDayCount;

    /// <summary>Whether the saved data came from elsewhere, or this machine has lost its own.</summary>
    public bool IsLaunchCountMismatch => launches.IsLaunchCountMismatch;

    public GameUIState UIState { get; set; } = GameUIState.LAUNCH;

    /// <summary>Between the choice of a level and the return to the menu.</summary>
    public bool InLevelFlow { get; private set; }

    public GameState CurrentState => stateHistory.Count == 0 ? GameState.LAUNCH : stateHistory[^1];

    /// <summary>The screen under any popups that only lie over it.</summary>
    public GameState CurrentNonOverlayState
    {
        get
        {
            var index = stateHistory.FindLastIndex(state => !IsOverlay(state));
            return index < 0 ? GameState.LAUNCH : stateHistory[index];
        }
    }

    public GameState? GetPreviousState()
    {
        var current = stateHistory.FindLastIndex(state => !IsOverlay(state));
        var previous = current < 1 ? -1 : stateHistory.FindLastIndex(current - 1, state => !IsOverlay(state));
        return previous < 0 ? null : stateHistory[previous];
    }

    /// <summary>Enters a state, unless it is current or a listener prevents it; closes the present panel unless told otherwise.</summary>
    public void ChangeState(GameState state, bool closeCurrent, params object[] args)
    {
        if (IsWithoutContent(state)) return;
        if (!PopupGameStates.Instance.notifyOnlyStates.Contains(state))
        {
            if (!isReady || state == CurrentState || !IsOverlay(state) && IsPrevented(CurrentState, state)) return;
            if (state is GameState.SCORE_PANEL or GameState.MENU)
            {
                foreach (var panel in panels.Values) Remove(panel);
                panels.Clear();
                stateHistory.Clear();
            }
            else
            {
                if (closeCurrent && !IsOverlay(CurrentState)) ClosePanel(CurrentState);
                stateHistory.Remove(state);
            }

            stateHistory.Add(state);
            InLevelFlow = InLevelFlow
                ? state is not (GameState.SCORE_PANEL or GameState.MENU)
                : state is GameState.GAMEPLAY or GameState.LEVEL_PICK or GameState.TAP_TO_PLAY;
        }

        OpenStatePanel(state, args);
    }

    public void ChangeState(GameState state, params object[] args) => ChangeState(state, true, args);

    /// <summary>Returns to the screen before this one, or to the menu; nobody can prevent it.</summary>
    public void Back()
    {
        if (GetPreviousState() is not { } previous)
        {
            ChangeState(GameState.MENU);
            return;
        }

        if (!isReady) return;
        var current = CurrentNonOverlayState;
        IsPrevented(current, previous);
        if (current != GameState.LAUNCH)
        {
            ClosePanel(current);
            stateHistory.Remove(current);
        }

        OpenStatePanel(previous, []);
    }

    /// <summary>Closes one state without opening another; <see cref="GameState.NONE"/> means the current one.</summary>
    public void CloseState(GameState state, bool notify)
    {
        if (notify && GetPreviousState() is { } previous) IsPrevented(state, previous);
        if (state == GameState.NONE) state = CurrentState;
        stateHistory.Remove(state);
        ClosePanel(state);
    }

    public SceneObject? GetPanel(GameState state) => panels.GetValueOrDefault(state).OrNone();

    /// <summary>The part of a panel that acts.</summary>
    public T? GetPanel<T>(GameState state) where T : Component => GetPanel(state).OrNone()?.Get<T>();

    public bool HasPanel(GameState state) => GetPanel(state) != null;

    public void SubscribeStateWillChange(GameStateWillChange listener) => stateWillChange += listener;

    public void UnsubscribeStateWillChange(GameStateWillChange listener) => stateWillChange -= listener;

    public void SubscribeStateChanged(Action<GameState, object[]> listener) => StateChanged += listener;

    public void UnsubscribeStateChanged(Action<GameState, object[]> listener) => StateChanged -= listener;

    public void SubscribePaused(Action<bool> listener) => Paused += listener;

    public void UnsubscribePaused(Action<bool> listener) => Paused -= listener;

    public void SubscribeDestroyed(Action listener) => Destroyed += listener;

    public void SetPaused(bool paused)
    {
        if (paused == isPaused) return;
        isPaused = paused;
        Paused.Raise(paused);
        if (paused) backgroundTime = Clock.Now;
        else if ((Clock.Now - backgroundTime).TotalMinutes > 1) launches.CountSession();
    }

    public void NotifyDestroyed()
    {
        Destroyed.Raise();
        // Panels that go with it open no others.
        isReady = false;
    }

    protected override void Created()
    {
        isReady = true;
        backgroundTime = Clock.Now;
        launches.CountLaunch();
        launches.CountLoginDay();
        launches.CountSession();
        CloudSave.LoadCompleteHandler += launches.ReadAgain;
    }

    private static bool IsOverlay(GameState state) => PopupGameStates.Instance.overlayStates.Contains(state);

    // Without its panel a state would leave the player on a screen that cannot be left.
    private static bool IsWithoutContent(GameState state)
    {
        if (Controller.Instance?.panelParent == null || StatePanel.Of(state) is not { } panel || World.HasTemplate(panel.Path)) return false;
        Log.Error($"The state {state} cannot be entered: there is no {panel.Path}");
        return true;
    }

    private bool IsPrevented(GameState current, GameState next)
    {
        var preventChange = false;
        foreach (var listener in Delegate.EnumerateInvocationList(stateWillChange))
        {
            try { listener(current, next, ref preventChange); }
            catch (Exception exception) { Log.Caught(exception, $"change from {current} to {next}"); }
        }

        return preventChange;
    }

    private void OpenStatePanel(GameState state, object[] args)
    {
        if (StatePanel.Of(state) is not { } kind || kind.Parent.OrNone() is not { } parent)
        {
            StateChanged.Raise(state, args);
            return;
        }

        ClosePanel(state);
        var panel = World.Create(kind.Path, parent);
        if (panel == null) return;
        if (kind.SiblingIndex >= 0) panel.SiblingIndex = kind.SiblingIndex;
        if (!PopupGameStates.Instance.popupStates.Contains(state)) StateChanged.Raise(state, args);
        panel.Get<UiAnimation>()?.setData(args);
        panels[state] = panel;
    }

    private void ClosePanel(GameState state)
    {
        if (panels.Remove(state, out var panel)) Remove(panel);
    }

    // Off at once, so that what takes its place is there in this frame's picture.
    private static void Remove(SceneObject panel)
    {
        panel.IsActive = false;
        panel.Destroy();
    }
}
