namespace Segno.Game;

public sealed partial class RescuePanel
{
    // The height of the sheet's upper edge above the middle of the page.
    private const float SheetTop = 60;
    private const float TimerSize = 190;
    private const float MainHeight = -636;

    [Template("Panel/RescuePanel")]
    public static SceneObject Build()
    {
        var panel = UiKit.MakePanel<RescuePanel>("RescuePanel", GameState.RESCUE);
        panel.SceneObject.Add<RestAfterRun>();
        var body = RunSheet.AddPage(panel.SceneObject, SheetTop);
        RunSheet.Add(body, SheetTop);
        panel.Group = body.AddBody();
        panel.percentProgress = RunSheet.AddHead(panel.Group, SheetTop);
        panel.levelNameHolder = panel.percentProgress.SceneObject.Find<LevelNameHolder>()!;
        panel.passItem = AddPassItem(panel.percentProgress.SceneObject);
        panel.AddScore(panel.Group);
        panel.AddMessage(panel.Group);
        panel.AddTimer(panel.percentProgress.SceneObject);
        panel.AddButtons(panel.Group);
        panel.Group.AddPlace("InfiniteRevive", InfiniteResurreTime.Make()).RectTransform.AnchoredPosition = new(0, SheetTop + 60);
        panel.leaveReviveWindow = panel.BuildLeaveWindow(body);
        return panel.SceneObject;
    }

    // Adds the rewards along the progress bar. Each one is placed where the run would have reached it.
    private static PassItem AddPassItem(SceneObject progress)
    {
        var strip = progress.AddNode("PassItem").Add<PassItem>();
        strip.Sized(RunSheet.Inner, 80);
        var places = Enumerable.Range(0, 3).Select(_ => strip.SceneObject.AddPill("Reward", 76, 76, Style.Ink).SceneObject).ToArray();
        strip.itemRects = [.. places.Select(place => place.RectTransform)];
        strip.Loader = [.. places.Select(place => RewardSlot.Add(place, 0.6f))];
        strip.AmountText = [.. places.Select(place => place.AddLabel(""))];
        return strip;
    }

    private void AddMessage(SceneObject body)
    {
        continueText = body.AddLabel("So close!", Style.Body, bold: true, Style.Accent).At(UiKit.Middle, 0, -340);
        messageText1 = body.AddLabel("", 56).At(UiKit.Middle, 0, -410);
        messageText2 = body.AddLabel("", 56).At(UiKit.Middle, 0, -480);
        messageText3 = body.AddLabel("", 56).Sized(RunSheet.Inner, 160).At(UiKit.Middle, 0, -446);
    }

    private void AddScore(SceneObject body)
    {
        scoreBlock = body.AddNode("Score");
        scoreValueText = scoreBlock.AddLabel("", bold: true).At(UiKit.Middle, 0, SheetTop + 210);
        bestScoreText = scoreBlock.AddLabel("", Style.Small, color: Style.QuietText).At(UiKit.Middle, 0, SheetTop + 160);
        scoreBlock.IsActive = false;
    }

    private void AddTimer(SceneObject body)
    {
        Timer = body.AddPicture("ring", TimerSize, TimerSize, Style.Surface).AtEnd(0, 124).SceneObject;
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
        gemsButton = body.AddPriceButton("Continue", Icon.Coin, 0, StartFromLastCheckpointForGems, RunSheet.Inner).At(UiKit.Middle, 0, MainHeight).AsFirstChoice();
        (GemsButtonContent, priceForGemsText) = (gemsButton.SceneObject, gemsButton.PriceText);
        OldContinueButtonContent = AddMainButton(body, "Continue", StartFromLastCheckpoint, out _);
        buttonHeartBuy = AddMainButton(body, "Get hearts", OnButtonBuyHeart, out _);
        priceForHeartConsumeText = body.AddLabel("", Style.Title, bold: true, Style.Heart).At(UiKit.Middle, 0, -520);
        priceForHeartConsumeText.SceneObject.IsActive = false;
        var others = body.AddRow().At(UiKit.Middle, 0, -808).SceneObject;
        btnBuyHeart = others.AddButton("Get hearts", BuyHeart, Icon.Heart, width: 448).SceneObject;
        var energy = others.AddButton("Get energy", BuyEnery, Icon.Cube, width: 448);
        energy.Clicked += ReportRescueBtnClick;
        btnBuyEnery = energy.SceneObject;
        CancelButton = body.AddIconButton(Icon.Close, Cancel, color: PanelShade.SheetColor).At(UiKit.Middle, 396, SheetTop + 100).SceneObject;
        CancelButton.Add<BackButton>();
        CancelButton.Add<LastChoice>();
        CancelButton.IsActive = false;
    }

    private static SceneObject AddMainButton(SceneObject body, string text, Action clicked, out SceneObject badges)
    {
        var button = body.AddButton(text, clicked, main: true, width: RunSheet.Inner).At(UiKit.Middle, 0, MainHeight).AsFirstChoice();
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

    private SceneObject BuildLeaveWindow(SceneObject page)
    {
        var window = page.AddNode("LeaveReviveWindow");
        window.Add<PressGuard>();
        var body = window.AddBody();
        body.AddLabel("Leave this run?", Style.Title, bold: true).Within(RunSheet.Inner).At(UiKit.Middle, 0, -60);
        body.AddLabel("This level still has these for you:", color: Style.QuietText).Sized(RunSheet.Inner, 120).At(UiKit.Middle, 0, -180);
        var row = body.AddRow(10).At(UiKit.Middle, 0, -390).SceneObject;
        var slots = Enumerable.Range(0, 5).Select(_ => row.AddSheet("Item", 176, 220).SceneObject).ToArray();
        window.Add<LeaveReviveWindow>(content =>
        {
            content.items = slots;
            content.Loader = [.. slots.Select(slot => RewardSlot.Add(slot))];
            content.AmountText = [.. slots.Select(slot => slot.AddLabel("", bold: true).At(UiKit.Bottom, 0, 16))];
            foreach (var loader in content.Loader) loader.RectTransform.AnchoredPosition = new(0, 26);
        });
        var stay = body.AddButton("Keep trying", OnCloseLeaveReviveWindow, main: true, width: RunSheet.Inner).At(UiKit.Middle, 0, MainHeight).AsFirstChoice();
        stay.SceneObject.Add<BackButton>();
        body.AddButton("Leave", Cancel, width: RunSheet.Inner).At(UiKit.Middle, 0, MainHeight - 172);
        window.IsActive = false;
        return window;
    }
}
