/*
 * Builds the page of a tower and keeps what it shows in step with the state in TowerController.
 * Make puts the card together for one of the two towers, stores the controls that change later in
 * fields, and adds two windows that start hidden. RefreshView then derives texts, colours and
 * visible buttons from the step, the ticket count and whether a video is available. It relies on
 * fields that only Make fills, so the page must be fully built before Init or ShowTicketWindow
 * calls it. MakeIcon supplies the separate icon that leads to the page.
 */
namespace Segno.Game;

public sealed partial class TowerPanel
{
    /// <summary>
    /// Songs have the indexes 0 to Songs - 1. A step equal to Songs means that all of them are done
    /// and the song at the top can be claimed.
    /// </summary>
    private const int Songs = TowerController.Steps;
    /// <summary>
    /// Counts from zero, so 1 is the second song.
    /// </summary>
    private const int FreeTimeStep = 1;
    private const float UprightModel = 1.22f;
    /// <summary>
    /// Reaches Aside only as the ratio 1.25 / 1.22, about 1.025, so a change to UprightModel alone
    /// changes that factor too.
    /// </summary>
    private const float WideModel = 1.25f;

    // The scale of the model that replaces a missing one. At this scale, even a high model fits below the heading.
    private const float StandInModel = 0.8f;
    private const float StageHeight = 270;

    // The distance in units by which the button of the skin is below the corner of an upright card, so that it stands beside the model.
    private const float BelowHeading = 130;

    private SongSteps steps = null!;
    private RowLayout ticketRow = null!;
    private Image[] tickets = [];
    /// <summary>
    /// Has the order of `tickets`. OnStarted plays index 2 - Tickets, which fits a row of three:
    /// with 2 tickets left it plays index 0, the icon that RefreshView has just emptied.
    /// </summary>
    private TowerEndPanelAnimation[] lost = [];
    private Text time = null!;
    private Text freeTime = null!;
    private Text promise = null!;
    private Button play = null!;
    private Button claim = null!;
    private Button BtnAdd = null!;
    private SceneObject ticketWindow = null!;
    /// <summary>
    /// Must be as long as `tickets`, because RefreshView colours both arrays with one index.
    /// </summary>
    private Image[] TicketsInWindow = [];
    private Button TicketButtonAd = null!;
    private Button TicketButtonCoin = null!;
    private Button playWithTickets = null!;
    private Button trial = null!;
    private Button otherTower = null!;
    private SceneObject SkinDescWindow = null!;
    private SceneObject SkinDescRedDot = null!;

    /// <summary>
    /// Both towers share this class and differ only in the name, state and tower passed here.
    /// OnSwitchActivity relies on the same pairing of towers and states.
    /// </summary>
    [Template("Prefab/Tower/TowerPanel1")]
    private static SceneObject MakeSamurai() => Make("TowerPanel1", GameState.TOWER_PANEL1, TowerName.Samurai);

    [Template("Prefab/Tower/TowerPanel2")]
    private static SceneObject MakeVGame() => Make("TowerPanel2", GameState.TOWER_PANEL2, TowerName.VGame);

    private static SceneObject Make(string name, GameState state, TowerName tower)
    {
        var panel = UiKit.MakePanel<TowerPanel>(name, state);
        // RefreshView and the button handlers read the tower from this field, so it must be set
        // before the page starts.
        panel.towerName = tower;
        var card = new Card(panel, "Tower of songs");
        var stage = card.AddLevelStage(StageHeight);
        // The stage stays without a model if the game has none of the tower's songs.
        if (FindHighest(tower).OrNull() is { } top)
        {
            // Only the real top song gets the full size. A lower song that FindHighest returned in
            // its place is shown smaller.
            var size = top.LevelInAppName == Towers.GetTowerFinalLevel(tower) ? UprightModel : StandInModel;
            stage.ShowModel(top, "LuckyBoxPrefabs/Levels", size).OrNull()?.Aside(0, 0, WideModel / UprightModel);
        }

        var look = card.AddAside(Icon.Brush, panel.OnLookSkinDesc).SceneObject;
        look.RectTransform.AnchoredPosition -= new Vector2(0, BelowHeading);
        look.Aside(0, BelowHeading);
        if (LineCustomizationController.Instance?.GetLineParams(Skin).OrNull() is { } head)
        {
            // The brush gives way to the picture of the skin, and stays if the skin has no
            // parameters.
            look.Child("brush").SetActive(false);
            RewardSlot.Load(RewardSlot.Add(look, 0.42f), head.ThumbnailPath);
        }

        look.AddLabel($"{Skin}", Style.Small, bold: true).Within(150).At(UiKit.Bottom, 0, -16)
            .SceneObject.Add<TextShadow>(static shadow => (shadow.shadowColor, shadow.shadowPosDiff) = (Style.Ink.WithAlpha(0.7f), new(3, -3, 0)));
        panel.SkinDescRedDot = look.AddRedDot(8);
        panel.promise = card.AddText("");
        panel.AddSteps(card.Column);
        // Needs `steps`, so AddSteps has to run first.
        card.AsDetail(panel.steps.Column);
        panel.AddTickets(card.AddSpace(84));
        panel.play = card.AddMain("Play", () => panel.OnEnterLevel(-1), Icon.Play);
        panel.claim = card.AddMain("Claim", panel.OnBuyLevel, Icon.Trophy);
        panel.BtnAdd = card.AddMain("New tickets", panel.ShowTicketWindow, Icon.Ticket);
        var lending = panel.SceneObject.AddVideo(WatchVideoRewardType.AD_Tower_TryLevel);
        // The event reports only success, so the handler gets a fixed true.
        lending.OnVideoWatchSucces += () => panel.OnWatchAdTryLevel(true);
        // The label is empty here because RefreshView writes it with the number of trials left.
        panel.trial = card.AddQuiet("", lending.WatchVideo, Icon.Video);
        panel.otherTower = card.AddAside(Icon.Tower, panel.OnSwitchActivity);
        // Moves this button down, because the button of the skin is above it.
        panel.otherTower.SceneObject.RectTransform.AnchoredPosition -= new Vector2(0, BelowHeading + 170);
        panel.otherTower.SceneObject.Aside(0, BelowHeading);
        card.AddClose(panel.OnClosePanel);
        panel.AddSkinDescription();
        // RefreshView sets the icons and buttons of this window even while it is closed, so it
        // must exist before the first refresh.
        panel.AddTicketWindow();
        return panel.SceneObject;
    }

    // Returns the song at the top of the tower. If the game does not have this song, returns the highest one below it; null for none.
    private static LevelBase? FindHighest(TowerName tower) => Enumerable.Range(0, Songs)
        .Select(step => Towers.GetTowerLevel(tower, step))
        .Append(Towers.GetTowerFinalLevel(tower))
        .Select(static name => LevelsController.INSTANCE.Level(name).OrNull())
        .LastOrDefault(static level => level != null);

    /// <summary>
    /// Returns an empty string for a song that the game does not have; RefreshView then picks a
    /// text without a title.
    /// </summary>
    private static string TitleOf(LevelInAppName name) => LevelsController.INSTANCE.Level(name).OrNull()?.Title ?? "";

    private void AddSkinDescription()
    {
        var card = Card.Over(SceneObject, "SkinDescWindow", $"{Skin}");
        SkinDescWindow = card.Layer;
        if (LineCustomizationController.Instance?.GetLineParams(Skin).OrNull() is { } skin)
            RewardSlot.Load(RewardSlot.Add(card.AddSpace(300)), skin.ThumbnailPath);
        card.AddText($"{Skin}_info");
        card.AddMain("SkinClown", OnEnterSkinActivity, Icon.Medal);
        card.AddClose(() => SkinDescWindow.IsActive = false);
        SkinDescWindow.IsActive = false;
    }

    /// <summary>
    /// RefreshView shows one of the three main buttons: the video or the coins without tickets,
    /// "Play" with tickets. After a video the window stays open and changes to "Play", while
    /// OnCoinBuyTicket closes it.
    /// </summary>
    private void AddTicketWindow()
    {
        var card = Card.Over(SceneObject, "TicketWindow", "New tickets");
        ticketWindow = card.Layer;
        var row = card.Column.AddRow(28).SceneObject;
        TicketsInWindow = [.. Enumerable.Range(0, TowerController.MaxTickets).Select(_ => row.AddIcon(Icon.Ticket, 120, Style.Crown))];
        var video = SceneObject.AddVideo(WatchVideoRewardType.AD_Tower_Ticket);
        video.OnVideoWatchSucces += () => OnWatchAdGiveTicket(true);
        TicketButtonAd = card.AddMain("Watch a video", video.WatchVideo, Icon.Video);
        TicketButtonCoin = card.AddMain("New tickets for 300 coins", OnCoinBuyTicket, Icon.Coin);
        playWithTickets = card.AddMain("Play", () => OnEnterLevel(-1), Icon.Play);
        card.AddClose(() => ticketWindow.IsActive = false);
        ticketWindow.IsActive = false;
    }

    private void AddSteps(SceneObject column)
    {
        steps = new(column, Songs, goesUp: true);
        for (var i = 0; i < Songs; i++)
        {
            // The lambda needs its own copy. All lambdas would share `i`, which equals Songs after
            // the loop, so each button would pass that index instead of its own.
            var index = i;
            steps[i].MakeButton(() => OnEnterLevel(index));
        }

        // Shows the reward for one of the songs: free revives or free runs for some minutes.
        var row = steps.AddDetail(FreeTimeStep);
        // Chosen once while building; RefreshView updates only the minutes beside it.
        var icon = HeartsController.Instance.IsHeartsMode ? Icon.Heart : Icon.Cube;
        row.AddIcon(icon, 36, Style.Of(icon));
        freeTime = row.AddLabel("", Style.Small, color: Style.QuietText);
    }

    private void AddTickets(SceneObject space)
    {
        ticketRow = space.AddRow(20);
        var row = ticketRow.SceneObject;
        // The array runs the query once. Enumerating the query again would add more icons to the
        // row.
        tickets = [.. Enumerable.Range(0, TowerController.MaxTickets).Select(_ => row.AddIcon(Icon.Ticket, 84, Style.Crown))];
        lost = [.. tickets.Select(static ticket => TowerEndPanelAnimation.Add(ticket.SceneObject))];
        time = space.AddLabel("", Style.Small, color: Style.QuietText).AtEnd(10);
    }

    /// <summary>
    /// Rewrites everything that can change, so it can be called again at any time after Make. It
    /// does not reset the step; Init does that first when there are no tickets.
    /// </summary>
    private void RefreshView()
    {
        // Read once, so that all buttons below are chosen from the same values.
        var (step, count, hasVideo) = (Step, Tickets, VideoAdManager.Instance.IsRewardVideoAvailable());
        var prize = TitleOf(Towers.GetTowerFinalLevel(towerName));
        promise.Content = prize.Length > 0 ? Translator.GetString("Tower promise", ["{0}"], [prize]) : Translator.GetString("Banner Describe");
        steps.Show(step, index => Towers.GetTowerLevel(towerName, index));
        freeTime.Content = RewardParams.MinutesOf(Towers.GetHeartTimeReward());
        // Used tickets empty from the start of the row: with 3 icons and 1 ticket left, indexes 0
        // and 1 are empty and index 2 is filled.
        for (var i = 0; i < tickets.Length; i++) tickets[i].Color = TicketsInWindow[i].Color = i < tickets.Length - count ? Style.Surface : Style.Crown;
        var hasDates = Towers.GetTowerDates(towerName, out var begin, out var end);
        Log.Info($"VideoGame tim1={begin}    time2={end}");
        time.Content = hasDates ? $"{Day(begin)}-{Day(end)}" : "";
        // Without the dates beside them, the tickets are in the middle.
        if (hasDates) ticketRow.AtStart(2);
        else ticketRow.At(UiKit.Middle);
        // Without tickets and without a video, "Play" stays visible instead. Pressing it leads
        // through OnEnterLevel to the ticket window, which then offers coins.
        BtnAdd.SceneObject.IsActive = count == 0 && hasVideo;
        play.SceneObject.IsActive = step < Songs && !BtnAdd.SceneObject.IsActive;
        claim.SceneObject.IsActive = step >= Songs;
        TicketButtonAd.SceneObject.IsActive = count == 0 && hasVideo;
        TicketButtonCoin.SceneObject.IsActive = count == 0 && !hasVideo;
        playWithTickets.SceneObject.IsActive = count > 0;
        SkinDescRedDot.IsActive = !Towers.IsSkinDescSeen(towerName);
        otherTower.SceneObject.IsActive = Towers.IsTowerOpen(Other);
        trial.SceneObject.Find<Text>()!.Content = $"{Translator.GetString("Trial")}({Towers.GetTrialCount(towerName)})";
        trial.SceneObject.IsActive = hasVideo;
        // OnWatchAdTryLevel subtracts one from this count, so the button must be disabled at 0.
        trial.IsInteractable = Towers.GetTrialCount(towerName) > 0;

        // The invariant culture makes parsing independent of the device's language. Text that is
        // not a date gives an empty string.
        static string Day(string date) =>
            DateTime.TryParse(date, System.Globalization.CultureInfo.InvariantCulture, out var day) ? $"{day.Year}.{day.Month}.{day.Day}" : "";
    }

    internal static SceneObject MakeIcon() => EdgeIcon.Make("Tower", Icon.Tower, GameState.TOWER_PANEL1, static icon =>
    {
        icon.IsDue = static () => Towers.IsTowerOpen(TowerName.Samurai);
        // True once all songs below the top are done, when the page offers "Claim".
        icon.HasNews = static () => Towers.GetRunningLevelIndex(TowerName.Samurai) >= Songs;
    });
}
