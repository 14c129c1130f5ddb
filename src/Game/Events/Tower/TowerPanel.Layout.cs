namespace Segno.Game;

public sealed partial class TowerPanel
{
    private const float RowHeight = 120;
    private const int FreeTimeStep = 1;

    private readonly List<(Image Row, Image Icon, Text Title)> rows = [];
    private Image[] tickets = [];
    private TowerEndPanelAnimation[] lost = [];
    private Text time = null!;
    private Text freeTime = null!;
    private Text promise = null!;
    private Button play = null!;
    private Button claim = null!;
    private Button newTickets = null!;
    private Button boughtTickets = null!;
    private Button trial = null!;

    [Template("Prefab/Tower/TowerPanel1")]
    private static SceneObject MakeSamurai() => Make("TowerPanel1", GameState.TOWER_PANEL1, TowerName.Samurai);

    [Template("Prefab/Tower/TowerPanel2")]
    private static SceneObject MakeVGame() => Make("TowerPanel2", GameState.TOWER_PANEL2, TowerName.VGame);

    private static SceneObject Make(string name, GameState state, TowerName tower)
    {
        var panel = UiKit.MakePanel<TowerPanel>(name, state);
        panel.towerName = tower;
        var card = new Card(panel, "Tower of songs");
        panel.promise = card.AddText("");
        // The first song is the lowest.
        for (var index = 3; index >= 0; index--) panel.AddStep(card.Column, index);
        panel.AddTickets(card.AddSpace(110));
        panel.play = card.AddMain("Play", () => panel.OnEnterLevel(-1), Icon.Play);
        panel.claim = card.AddMain("Claim", panel.OnBuyLevel, Icon.Trophy);
        var video = panel.SceneObject.AddVideo(WatchVideoRewardType.AD_Tower_Ticket);
        video.OnVideoWatchSucces += () => panel.OnWatchAdGiveTicket(true);
        panel.newTickets = card.AddMain("New tickets", video.WatchVideo, Icon.Video);
        panel.boughtTickets = card.AddQuiet("New tickets for 300 coins", panel.OnCoinBuyTicket, Icon.Coin);
        var lending = panel.SceneObject.AddVideo(WatchVideoRewardType.AD_Tower_TryLevel);
        lending.OnVideoWatchSucces += () => panel.OnWatchAdTryLevel(true);
        panel.trial = card.AddQuiet("Try the last one once", lending.WatchVideo, Icon.Video);
        card.AddClose(panel.OnClosePanel);
        return panel.SceneObject;
    }

    private static string TitleOf(LevelInAppName name) => LevelsController.INSTANCE?.Level(name).OrNone()?.Title ?? "";

    private void AddStep(SceneObject column, int index)
    {
        var row = column.AddPill("Step", Card.Inner, RowHeight);
        var icon = row.SceneObject.AddIcon(Icon.Lock, 52).AtStart(40);
        var title = row.SceneObject.AddLabel("", bold: true).Within(530).AtStart(130, index == FreeTimeStep ? 22 : 0);
        if (index == FreeTimeStep) AddFreeTime(row.SceneObject.AddRow(12).AtStart(130, -30).SceneObject);
        row.MakeButton(() => OnEnterLevel(index));
        rows.Insert(0, (row, icon, title));
    }

    // Whoever gets past this song revives without a price for a while.
    private void AddFreeTime(SceneObject row)
    {
        var icon = HeartsController.Instance.IsHeartsMode ? Icon.Heart : Icon.Cube;
        row.AddIcon(icon, 36, Style.Of(icon));
        freeTime = row.AddLabel("", Style.Small, color: Style.QuietText);
    }

    private void AddTickets(SceneObject space)
    {
        var row = space.AddRow(20).At(UiKit.Left).SceneObject;
        tickets = [.. Enumerable.Range(0, 3).Select(_ => row.AddIcon(Icon.Ticket, 84, Style.Crown))];
        lost = [.. tickets.Select(static ticket => TowerEndPanelAnimation.Add(ticket.SceneObject))];
        time = space.AddLabel("", Style.Small, color: Style.QuietText).At(UiKit.Right);
    }

    private void RefreshView()
    {
        var (step, count) = (Step, Tickets);
        promise.Content = Translator.GetString("Tower promise", ["{0}"], [TitleOf(Towers.GetTowerFinalLevel(towerName))]);
        for (var i = 0; i < rows.Count; i++)
        {
            var (row, icon, title) = rows[i];
            title.Content = TitleOf(Towers.GetTowerLevel(towerName, i));
            icon.Sprite = UiKit.Picture(i < step ? "check" : i == step ? "play" : "lock");
            icon.Color = i == step ? Style.Accent : i < step ? Style.Text : Style.QuietText;
            title.Color = i > step ? Style.QuietText : Style.Text;
        }

        freeTime.Content = RewardParams.MinutesOf(Towers.GetHeartTimeReward());
        for (var i = 0; i < tickets.Length; i++) tickets[i].Color = i < 3 - count ? Style.Surface : Style.Crown;
        Towers.GetTowerDates(towerName, out var begin, out var end);
        time.Content = $"{Day(begin)}–{Day(end)}";
        play.SceneObject.IsActive = count > 0 && step < 4;
        claim.SceneObject.IsActive = step >= 4;
        newTickets.SceneObject.IsActive = count == 0 && step < 4 && VideoAdManager.Instance.RewardVideoReadyAtStart;
        boughtTickets.SceneObject.IsActive = count == 0 && step < 4;
        trial.SceneObject.IsActive = step < 4 && count > 0 && Towers.GetTrialCount(towerName) > 0 && VideoAdManager.Instance.RewardVideoReadyAtStart;

        static string Day(string date) => DateTime.TryParse(date, System.Globalization.CultureInfo.InvariantCulture, out var day) ? $"{day.Year}.{day.Month}.{day.Day}" : "";
    }

    [Template("Menu/Tower")]
    private static SceneObject MakeIcon() => EdgeIcon.Make("Tower", Icon.Tower, GameState.TOWER_PANEL1, static icon =>
    {
        icon.IsDue = static () => Towers.IsTowerOpen(TowerName.Samurai);
        icon.IsRewardWaiting = static () => Towers.GetRunningLevelIndex(TowerName.Samurai) >= 4;
    });
}
