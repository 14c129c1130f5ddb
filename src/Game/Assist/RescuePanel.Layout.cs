namespace Segno.Game;

public sealed partial class RescuePanel
{
    private const float TimerSize = 300;
    private const float MainWidth = 640;
    private const float MainHeight = -550;

    [Template("Panel/RescuePanel")]
    public static SceneObject Build()
    {
        var panel = UiKit.MakePanel<RescuePanel>("RescuePanel", GameState.RESCUE);
        panel.SceneObject.Add<RestAfterRun>();
        PanelShade.VeilUpright(panel.SceneObject);
        var body = panel.Group = panel.SceneObject.AddBody();
        body.AddWideSheet(2480, 1200);
        // In a wide window, the summary of the run stands beside the buttons.
        var run = body.AddBody().Aside(-600, -560, 1.25f);
        panel.levelNameHolder = run.AddLabel("", Style.Heading, bold: true).At(UiKit.Middle, 0, 660).SceneObject.Add<LevelNameHolder>();
        panel.percentProgress = RunSummary.Add(run, 280);
        panel.passItem = AddPassItem(panel.percentProgress.SceneObject);
        panel.AddScore(run);
        var ways = body.AddBody().Aside(600, 290, 1.15f);
        panel.AddMessage(ways);
        panel.AddTimer(ways);
        panel.AddButtons(ways);
        body.AddPlace("InfiniteRevive", InfiniteResurreTime.Make());
        panel.leaveReviveWindow = panel.BuildLeaveWindow();
        return panel.SceneObject;
    }

    // Adds the rewards along the progress bar. Each one is placed where the run would have reached it.
    private static PassItem AddPassItem(SceneObject progress)
    {
        var strip = progress.AddNode("PassItem").Add<PassItem>();
        strip.Sized(RunSummary.BarWidth, 80);
        var places = Enumerable.Range(0, 3).Select(_ => strip.SceneObject.AddPill("Reward", 76, 76, Style.Ink).SceneObject).ToArray();
        strip.itemRects = [.. places.Select(place => place.RectTransform)];
        strip.Loader = [.. places.Select(place => RewardSlot.Add(place, 0.6f))];
        strip.AmountText = [.. places.Select(place => place.AddLabel(""))];
        return strip;
    }

    private void AddMessage(SceneObject body)
    {
        continueText = body.AddLabel("So close!", Style.Heading, bold: true, Style.Accent).At(UiKit.Middle, 0, 100);
        messageText1 = body.AddLabel("", Style.Heading).At(UiKit.Middle, 0, 20);
        messageText2 = body.AddLabel("", Style.Heading).At(UiKit.Middle, 0, -60);
        messageText3 = body.AddLabel("", Style.Heading).Sized(960, 180).At(UiKit.Middle, 0, -20);
    }

    private void AddScore(SceneObject body)
    {
        scoreBlock = body.AddNode("Score");
        scoreValueText = scoreBlock.AddLabel("", bold: true).At(UiKit.Middle, 0, 600);
        bestScoreText = scoreBlock.AddLabel("", Style.Small, color: Style.QuietText).At(UiKit.Middle, 0, 550);
        scoreBlock.IsActive = false;
    }

    private void AddTimer(SceneObject body)
    {
        Timer = body.AddPicture("ring", TimerSize, TimerSize, Style.Surface).At(UiKit.Middle, 0, -290).SceneObject;
        timerCircle = Timer.AddPicture("ring", TimerSize, TimerSize, Style.Accent);
        timerCircle.Kind = ImageKind.FilledCircle;
        timerText = Timer.AddLabel("", Style.Title, bold: true);
    }

    private void AddButtons(SceneObject body)
    {
        videoButton = SceneObject.AddVideo(WatchVideoRewardType.RESCUE);
        ContinueButtonContent = AddMainButton(body, "Continue", StartFromLastCheckpoint, out var badges);
        FreeImg = AddBadge(badges, Icon.Heart, out var price);
        priceForHeartText = price;
        energyPrice = AddBadge(badges, Icon.Cube, out var cubes);
        cubes.Content = "1";
        VideoImg = AddBadge(badges, Icon.Video, out var hearts);
        heartsForVideoText = hearts;
        VideoImg.AddIcon(Icon.Heart, 44, Style.Ink);
        infiniteHeartImg = AddBadge(badges, Icon.Heart, out _);
        gemsButton = body.AddPriceButton("Continue", Icon.Coin, 0, StartFromLastCheckpointForGems, MainWidth).At(UiKit.Middle, 0, MainHeight).AsFirstChoice();
        (GemsButtonContent, priceForGemsText) = (gemsButton.SceneObject, gemsButton.PriceText);
        OldContinueButtonContent = AddMainButton(body, "Continue", StartFromLastCheckpoint, out _);
        buttonHeartBuy = AddMainButton(body, "Get hearts", OnButtonBuyHeart, out _);
        priceForHeartConsumeText = body.AddLabel("", Style.Title, bold: true, Style.Heart).At(UiKit.Middle, 0, -470);
        priceForHeartConsumeText.SceneObject.IsActive = false;
        var others = body.AddRow().At(UiKit.Middle, 0, -715).SceneObject;
        others.Transform.LocalScale = new(0.88f);
        btnBuyHeart = others.AddButton("Get hearts", BuyHeart, Icon.Heart, width: 440).SceneObject;
        var energy = others.AddButton("Get energy", BuyEnery, Icon.Cube);
        energy.Clicked += ReportRescueBtnClick;
        btnBuyEnery = energy.SceneObject;
        CancelButton = body.AddIconButton(Icon.Close, Cancel).At(UiKit.Middle, 0, -870).SceneObject.Aside(460, 1050);
        CancelButton.Add<BackButton>();
        CancelButton.Add<LastChoice>();
        CancelButton.IsActive = false;
    }

    private static SceneObject AddMainButton(SceneObject body, string text, Action clicked, out SceneObject badges)
    {
        var button = body.AddButton(text, clicked, main: true, width: MainWidth).At(UiKit.Middle, 0, MainHeight).AsFirstChoice();
        badges = button.SceneObject.Child("Row")!;
        // Leaves room for the cost beside the text.
        badges.Find<Text>()!.Within(380);
        return button.SceneObject;
    }

    private static SceneObject AddBadge(SceneObject row, Icon icon, out Text amount, Color? color = null)
    {
        var badge = row.AddRow(8);
        badge.SceneObject.AddIcon(icon, 52, color ?? Style.Ink);
        amount = badge.SceneObject.AddLabel("", Style.Body, bold: true, Style.Ink);
        return badge.SceneObject;
    }

    private SceneObject BuildLeaveWindow()
    {
        var window = SceneObject.AddNode("LeaveReviveWindow");
        window.RectTransform.Stretch();
        window.Add<PressGuard>();
        window.AddWideSheet(1560, 1300);
        var body = window.AddBody().Aside(0, 40, 1.25f);
        body.AddLabel("Leave this run?", Style.Title, bold: true).At(UiKit.Middle, 0, 360);
        body.AddLabel("This level still has these for you:", color: Style.QuietText).Sized(860, 120).At(UiKit.Middle, 0, 220);
        var row = body.AddRow(24).At(UiKit.Middle, 0, 20).SceneObject;
        var slots = Enumerable.Range(0, 5).Select(_ => row.AddSheet("Item", 176, 220).SceneObject).ToArray();
        window.Add<LeaveReviveWindow>(content =>
        {
            content.items = slots;
            content.Loader = [.. slots.Select(slot => RewardSlot.Add(slot))];
            content.AmountText = [.. slots.Select(slot => slot.AddLabel("", bold: true).At(UiKit.Bottom, 0, 16))];
            foreach (var loader in content.Loader) loader.RectTransform.AnchoredPosition = new(0, 26);
        });
        var stay = body.AddButton("Keep trying", OnCloseLeaveReviveWindow, main: true).At(UiKit.Middle, 0, -240).AsFirstChoice();
        stay.SceneObject.Add<BackButton>();
        body.AddButton("Leave", Cancel).At(UiKit.Middle, 0, -420);
        window.IsActive = false;
        return window;
    }
}
