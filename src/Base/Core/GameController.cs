namespace Segno.Game;

/// <summary>
/// Called before the game enters a screen. Setting `preventChange` to true prevents this, except when the game returns to the previous screen.
/// </summary>
public delegate void GameStateWillChange(GameState current, GameState next, ref bool preventChange);

/// <summary>Keeps the current state of the game and the previous ones. Opens and closes the panels of the states.</summary>
public sealed class GameController : Singleton<GameController>
{
    /// <summary>Raised when the game is ready, shortly before the menu opens.</summary>
    public static Signal Inited = new();

    /// <summary>Raised when the game enters a state, with the state and the arguments of the change. Not raised for popups (`PopupGameStates`).</summary>
    public Signal<GameState, object[]> StateChanged = new();

    public Signal<bool> Paused = new();

    /// <summary>Raised when the game closes. Afterwards, `PlayerDataStore` accepts no more values.</summary>
    public Signal Destroyed = new();

    private readonly List<GameState> stateHistory = [];
    private readonly Dictionary<GameState, SceneObject> panels = [];
    private readonly LaunchRecord launches = new();
    private readonly List<GameStateWillChange> willChangeListeners = [];

    // Listeners that have unsubscribed. They are removed together later, because removing thousands of them one by one is slow.
    private readonly HashSet<GameStateWillChange> endedListeners = [];

    // The state of the last `StateChanged` that was no popup.
    private GameState shownState;
    private DateTime backgroundTime;
    private bool isReady;
    private bool isPaused;

    /// <summary>
    /// Returns the panel of a state; null if the state has none, or if its parent does not exist. The game sets this function at its start.
    /// </summary>
    internal static Func<GameState, PanelPlace?> PanelOf { get; set; } = static _ => null;

    /// <summary>Called before a panel is destroyed. The game sets this function at its start.</summary>
    internal static Action<SceneObject> PanelCloses { get; set; } = static _ => { };

    /// <summary>Whether the start of the game has finished, so that the menu can open.</summary>
    public bool IsInited { get; private set; }

    public bool IsFirstLaunch => launches.IsFirstLaunch;
    public int LaunchCount => launches.LaunchCount;
    public int SessionCount => launches.SessionCount;
    public int LoginDayCount => launches.LoginDayCount;

    /// <summary>
    /// Whether the stored number of starts differed from the number on this machine when the program started. This can happen if the data comes from
    /// another machine.
    /// </summary>
    public bool IsLaunchCountMismatch => launches.IsLaunchCountMismatch;

    public GameUIState UIState { get; set; } = GameUIState.LAUNCH;

    /// <summary>Whether the player has chosen a level and not returned to the menu or the tasks yet.</summary>
    public bool InLevelFlow { get; private set; }

    public GameState CurrentState => stateHistory.Count == 0 ? GameState.LAUNCH : stateHistory[^1];

    /// <summary>The state of the current screen. States that only lie over a screen, such as the tutorial, do not count.</summary>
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

    /// <summary>
    /// Enters a state and opens its panel, unless a listener prevents it. If `closeCurrent` is true, the current panel closes. Entering `MENU` or
    /// `SCORE_PANEL` closes all panels. For the exceptions, see <see cref="PopupGameStates"/>.
    /// </summary>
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

    /// <summary>Returns to the previous screen, or to the menu if there is none.</summary>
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

        if (previous is GameState.SCORE_PANEL or GameState.MENU) InLevelFlow = false;
        OpenStatePanel(previous, []);
    }

    /// <summary>
    /// Closes a state. If it was a screen of its own, the screen below appears again. <see cref="GameState.NONE"/> closes the current state.
    /// </summary>
    public void CloseState(GameState state, bool notify)
    {
        if (notify && GetPreviousState() is { } previous) IsPrevented(state, previous);
        if (state == GameState.NONE) state = CurrentState;
        stateHistory.Remove(state);
        ClosePanel(state);
        // The screen below has hidden itself when this one opened. Without this call, the player would see neither of them.
        if (state == shownState && stateHistory.Count > 0) OpenStatePanel(CurrentNonOverlayState, []);
    }

    public SceneObject? GetPanel(GameState state) => panels.GetValueOrDefault(state).OrNull();

    /// <summary>Returns a component of the state's panel, or null.</summary>
    public T? GetPanel<T>(GameState state) where T : Component => GetPanel(state).OrNull()?.Get<T>();

    public bool HasPanel(GameState state) => GetPanel(state) != null;

    public void SubscribeStateWillChange(GameStateWillChange listener)
    {
        RemoveEndedListeners();
        willChangeListeners.Add(listener);
    }

    public void UnsubscribeStateWillChange(GameStateWillChange listener) => endedListeners.Add(listener);

    public void SubscribeStateChanged(Action<GameState, object[]> listener) => StateChanged += listener;

    public void UnsubscribeStateChanged(Action<GameState, object[]> listener) => StateChanged -= listener;

    public void SubscribePaused(Action<bool> listener) => Paused += listener;

    public void UnsubscribePaused(Action<bool> listener) => Paused -= listener;

    public void SubscribeDestroyed(Action listener) => Destroyed += listener;

    public void FinishInit()
    {
        IsInited = true;
        Inited.Raise();
    }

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
        // Panels that close while the game ends must not open other screens.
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

    // Returns whether a state needs a panel that does not exist. The player could not leave a screen without its panel.
    private static bool IsWithoutContent(GameState state)
    {
        if (PanelOf(state) is not { } panel || World.HasTemplate(panel.Path)) return false;
        Log.Error($"The state {state} cannot be entered: there is no {panel.Path}");
        return true;
    }

    private void RemoveEndedListeners()
    {
        if (endedListeners.Count == 0) return;
        willChangeListeners.RemoveAll(endedListeners.Contains);
        endedListeners.Clear();
    }

    private bool IsPrevented(GameState current, GameState next)
    {
        var preventChange = false;
        RemoveEndedListeners();
        foreach (var listener in willChangeListeners.ToArray())
        {
            try { listener(current, next, ref preventChange); }
            catch (Exception exception) { Log.Caught(exception, $"change from {current} to {next}"); }
        }

        return preventChange;
    }

    private void OpenStatePanel(GameState state, object[] args)
    {
        if (PanelOf(state) is not { } place)
        {
            Show(state, args);
            return;
        }

        ClosePanel(state);
        var panel = World.Create(place.Path, place.Parent);
        if (panel == null) return;
        if (place.SiblingIndex >= 0) panel.SiblingIndex = place.SiblingIndex;
        if (!PopupGameStates.Instance.popupStates.Contains(state)) Show(state, args);
        panel.Get<UiAnimation>()?.setData(args);
        panels[state] = panel;
    }

    private void Show(GameState state, object[] args)
    {
        if (!PopupGameStates.Instance.popupStates.Contains(state)) shownState = state;
        StateChanged.Raise(state, args);
    }

    private void ClosePanel(GameState state)
    {
        if (panels.Remove(state, out var panel)) Remove(panel);
    }

    // Destroys a panel. Deactivates it first, because `Destroy` alone would call `OnDisable` only at the end of the frame.
    private static void Remove(SceneObject panel)
    {
        if (panel == null) return;
        if (panel.IsActiveInTree) PanelCloses(panel);
        panel.IsActive = false;
        panel.Destroy();
    }
}
