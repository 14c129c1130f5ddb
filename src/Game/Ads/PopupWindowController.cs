namespace Segno.Game;

/// <summary>
/// Opens at most one popup when the player comes to the menu: the most urgent one that has something to show, as often as its row of the table
/// allows.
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

    /// <summary>Popups that have not been closed. One whose panel is gone has been, whether or not it said so.</summary>
    public int OpenPopupCount
    {
        get
        {
            openPopups.RemoveAll(static panel => panel == null);
            return openPopups.Count;
        }
    }

    /// <summary>A later handler of a type takes the place of the one before.</summary>
    public static void RegisterHandler(PopupWindowType type, PopupShowHandler? handler, object[] args)
    {
        if (handler is not null) Instance.handlers[type] = (handler, args);
    }

    public static void UnregisterHandler(PopupWindowType type) => Instance.handlers.Remove(type);

    /// <summary>For handlers: shows a popup whose end is no new arrival at the menu; false where the game does not have it.</summary>
    public static bool Open(GameState popup)
    {
        GameController.Instance.ChangeState(popup);
        if (GameController.Instance.CurrentState != popup) return false;
        SetReturnFlag();
        return true;
    }

    /// <summary>For panels that lead back to the menu: this return is no arrival.</summary>
    public static void SetReturnFlag() => Instance.skipNextMenuCheck = true;

    /// <summary>A popup closes.</summary>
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

    /// <summary>Lets a type begin anew, as if it had never been shown.</summary>
    public void AddPending(PopupWindowType type)
    {
        pendingResets.Add(type);
        if (isLoaded) ApplyPendingResets();
    }

    /// <summary>No popup until it is cleared.</summary>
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

    // Not by a player who only passes it on the way into a level, as at the very first start.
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
