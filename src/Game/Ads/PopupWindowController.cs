namespace Segno.Game;

/// <summary>
/// Opens at most one popup when the player comes to the menu: the first popup that has content and is allowed by its row in the table.
/// </summary>
public sealed partial class PopupWindowController : Singleton<PopupWindowController>
{
    private const int FramesToPass = 3;

    private readonly Dictionary<PopupWindowType, (PopupShowHandler Show, object[] Args)> handlers = [];
    private readonly List<SceneObject> openPopups = [];
    private readonly List<PopupWindowType> pendingResets = [];
    private bool isLoaded;
    private bool hasMissedChange;
    private bool firstMenuSeen;
    private bool skipNextMenuCheck;
    private bool isBlocked;

    /// <summary>The number of open popups that this class has opened. A popup whose panel is destroyed counts as closed.</summary>
    public int OpenPopupCount
    {
        get
        {
            openPopups.RemoveAll(static panel => panel == null);
            return openPopups.Count;
        }
    }

    /// <summary>Sets the function that opens a type of popup, and replaces the previous one. Null is ignored.</summary>
    public static void RegisterHandler(PopupWindowType type, PopupShowHandler? handler, object[] args)
    {
        if (handler is not null) Instance.handlers[type] = (handler, args);
    }

    public static void UnregisterHandler(PopupWindowType type) => Instance.handlers.Remove(type);

    /// <summary>For handlers: shows a popup whose end does not count as a new visit to the menu. Returns false if the popup did not open.</summary>
    public static bool Open(GameState popup)
    {
        GameController.Instance.ChangeState(popup);
        if (GameController.Instance.CurrentState != popup) return false;
        SetReturnFlag();
        return true;
    }

    /// <summary>For panels that return to the menu: the next return does not count as a visit.</summary>
    public static void SetReturnFlag() => Instance.skipNextMenuCheck = true;

    /// <summary>Removes the newest popup from the list of open popups. Call this when the popup closes.</summary>
    public static void PopOpenPopup()
    {
        var open = Instance.openPopups;
        if (Instance.OpenPopupCount > 0) open.RemoveAt(open.Count - 1);
        if (open.Count == 0) AdsIconShowController.Instance.Show(GameController.Instance.CurrentState);
    }

    public void Initialize()
    {
        Controller.loadFinishCallBack += CheckMenuReturn;
        CloudSave.LoadCompleteHandler += OnDataReady;
        PluginManager.WhenReady(OnDataReady);
    }

    public void OnStart() => GameController.Instance.StateChanged += OnGameStateChanged;

    public void Shutdown()
    {
        GameController.Instance.StateChanged -= OnGameStateChanged;
        Controller.loadFinishCallBack -= CheckMenuReturn;
    }

    /// <summary>Resets the counters of a type, as if its popup had never been shown.</summary>
    public void AddPending(PopupWindowType type)
    {
        pendingResets.Add(type);
        if (isLoaded) ApplyPendingResets();
    }

    /// <summary>Until <see cref="ClearBlocked"/> is called, returning to the menu opens no popup.</summary>
    public void SetBlocked() => isBlocked = true;

    public void ClearBlocked() => isBlocked = false;

    private void OnGameStateChanged(GameState state, object[] args)
    {
        hasMissedChange |= !isLoaded;
        CheckMenuReturn();
    }

    private void OnDataReady()
    {
        LoadRules();
        isLoaded = true;
        ApplyPendingResets();
        if (!hasMissedChange) return;
        hasMissedChange = false;
        CheckMenuReturn();
    }

    private void CheckMenuReturn()
    {
        if (!isLoaded) return;
        var carousel = LevelsButtonsController.Instance;
        var isOpenForOnce = carousel != null && carousel.isUnLockTempEnterLevel;
        var isMenu = GameController.Instance.CurrentState == GameState.MENU;
        if (isMenu && !skipNextMenuCheck && !isBlocked && !isOpenForOnce && IsMenuSeen() && !IsFirstOfNewPlayer())
            MethodInvoker.Instance.CallAfterFrames(ShowNextOnMenu, FramesToPass);
        if (isMenu) skipNextMenuCheck = false;
        if (carousel != null) carousel.isUnLockTempEnterLevel = false;
    }

    // Returns whether the player can see the menu. For example, at the very first start the game goes through the menu directly into a level.
    private static bool IsMenuSeen() =>
        Controller.Instance is { isInitTutorial: false } controller && controller.getLoadStatus() == Controller.loadStatus.loadfinish
        && !LevelsController.INSTANCE.GetJumpToLevelState();

    private bool IsFirstOfNewPlayer()
    {
        if (firstMenuSeen) return false;
        firstMenuSeen = true;
        return NewGameController.Instance.isInitNew || !NewGameController.Instance.GetDidFirstGameShown.Value;
    }

    private void ShowNextOnMenu(object[] args)
    {
        if (GameController.Instance.CurrentState != GameState.MENU || OpenPopupCount > 0) return;
        if (ShowNext()) AdsIconShowController.HideIcon();
        else AdsIconShowController.Instance.Show(GameState.MENU);
    }
}
