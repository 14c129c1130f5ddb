namespace Segno.Game;

/// <summary>The page of a tower: shows the songs, the tickets and the reward at the top.</summary>
public sealed partial class TowerPanel : UiAnimation
{
    /// <summary>The skin that the page presents.</summary>
    private const LineCustomizationNames Skin = LineCustomizationNames.Jester;

    private string entrySource = "";

    [Authored] public TowerName towerName;

    private static TowerController Towers => TowerController.Instance;

    private int Tickets => Towers.GetTicketCount(towerName);

    private TowerName Other => towerName == TowerName.Samurai ? TowerName.VGame : TowerName.Samurai;

    private int Step => Towers.GetRunningLevelIndex(towerName);

    /// <summary>Stores the place from which the player has opened the page, for example "FromEndPanelBanner".</summary>
    public override void setData(object[] args)
    {
        entrySource = args.FirstOrDefault() as string ?? "";
        base.setData(args);
    }

    /// <summary>Opens a song of the tower, but only if it is the next one. The index -1 stands for the next song.</summary>
    public void OnEnterLevel(int index)
    {
        if (!Towers.IsTowerOpen(towerName))
        {
            TowerTips.LeaveTower();
            return;
        }

        if (index == -1)
        {
            index = Step;
            EventsSender.EventTowerActivityReport(2, 6, TowerController.ReportCode);
        }

        if (index != Step) return;
        if (Tickets == 0) ShowTicketWindow();
        else Towers.EnterTowerLevel(towerName, index);
    }

    /// <summary>Offers new tickets in return for watching a video, or for coins if no video is available.</summary>
    public void ShowTicketWindow()
    {
        RefreshView();
        ticketWindow.IsActive = true;
    }

    public void OnCoinBuyTicket()
    {
        if (!Towers.BuyTickets(towerName)) return;
        ticketWindow.IsActive = false;
        Init();
    }

    public void OnWatchAdGiveTicket(bool success)
    {
        if (!success) return;
        Towers.FillTickets(towerName);
        Init();
    }

    /// <summary>Opens the song at the top for a trial, if the video was watched.</summary>
    public void OnWatchAdTryLevel(bool success)
    {
        if (!success) return;
        Towers.SetTrialCount(towerName, Towers.GetTrialCount(towerName) - 1);
        Towers.EnterLevel(Towers.GetTowerFinalLevel(towerName), towerRun: false);
    }

    /// <summary>Opens the page of the other tower, unless that tower is closed.</summary>
    public void OnSwitchActivity()
    {
        if (Towers.IsTowerOpen(Other)) GameController.Instance.ChangeState(towerName == TowerName.Samurai ? GameState.TOWER_PANEL2 : GameState.TOWER_PANEL1);
    }

    /// <summary>Unlocks the song at the top and opens it, if the player has completed all other songs.</summary>
    public void OnBuyLevel()
    {
        if (Towers.TakeFinalLevel(towerName)) Towers.EnterLevel(Towers.GetTowerFinalLevel(towerName), towerRun: false);
    }

    public void OnLookSkinDesc()
    {
        SkinDescRedDot.IsActive = false;
        SkinDescWindow.IsActive = true;
        Towers.SetSkinDescSeen(towerName, true);
    }

    public void OnEnterSkinActivity()
    {
        SkinDescWindow.IsActive = false;
        GameController.Instance.ChangeState(GameState.SKIN_CLOWN_PANEL, false);
    }

    public void OnClosePanel()
    {
        PopupWindowController.SetReturnFlag();
        if (entrySource == "FromEndPanelBanner" || GameController.Instance.GetPreviousState() is GameState.MENU or GameState.HEAD_STORE)
            GameController.Instance.Back();
        else ActivityController.Instance.BackToMenu();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        TowerController.CurrentTower = towerName;
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        Init();
        if (entrySource is "FromEndPanelTicket" or "FromGameLevel" && Tickets < lost.Length) lost[2 - Tickets].Player();
        EventsSender.EventTowerActivityReport(1, 6, TowerController.ReportCode);
    }

    // Updates the page. Without tickets, the player has to start again with the first song.
    private void Init()
    {
        if (Tickets == 0) Towers.SetRunningLevelIndex(towerName, 0);
        RefreshView();
    }
}
