namespace Segno.Game;

public sealed partial class RescuePanel
{
    // The height in units of the sheet's upper edge above the middle of the page; negative below the middle.
    private const float UsualTop = -60;

    // The height in units of the points below the progress bar, which make the sheet higher after a run for points.
    private const float ScoreHeight = 150;

    // The height in units of the middle of the points above the middle of the page.
    private const float ScorePlace = -316;
    private const float TimerSize = 164;
    private const int MessageSize = 46;
    private const float CrownSize = 96;

    // The height in units of the lower end of the progress bar with its rewards; negative below the middle of the page.
    private const float MessageTop = -414;
    private const float RoomForCrown = 250;

    // The distance in units from the lower edge of the page to the column of buttons.
    private const float Foot = 78;

    private SceneObject message = null!;
    private Image crown = null!;
    private RectTransform choices = null!;

    private static float SheetTop => LevelsController.IsScoreMode ? UsualTop + ScoreHeight : UsualTop;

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
        panel.Group.AddPlace("InfiniteRevive", InfiniteResurreTime.Make()).RectTransform.AnchoredPosition = new(0, SheetTop + 250);
        panel.leaveReviveWindow = panel.BuildLeaveWindow(body);
        return panel.SceneObject;
    }

    // Adds three slots for rewards along the progress bar. `PassItem.init` fills and places them.
    private static PassItem AddPassItem(SceneObject progress)
    {
        var strip = progress.AddNode("PassItem").Add<PassItem>();
        strip.Sized(RunSheet.Inner, 80);
        var places = Enumerable.Range(0, 3).Select(_ => strip.SceneObject.AddPill("Reward", 76, 76, Style.Ink).SceneObject).ToArray();
        strip.itemRects = [.. places.Select(place => place.RectTransform)];
        strip.Loader = [.. places.Select(place => RewardSlot.Add(place, 0.5f))];
        strip.AmountText = [.. places.Select(place => place.AddLabel(""))];
        return strip;
    }

    private void AddMessage(SceneObject body)
    {
        message = body.AddNode("Message");
        continueText = message.AddLabel("So close!", Style.Body, bold: true, Style.AccentText).At(UiKit.Middle, 0, 48);
        messageText1 = message.AddLabel("", MessageSize);
        messageText2 = message.AddLabel("", MessageSize).At(UiKit.Middle, 0, -46);
        messageText3 = message.AddLabel("", MessageSize).Sized(RunSheet.Inner, 120);
        crown = message.AddIcon(Icon.Crown, CrownSize, Style.Crown).At(UiKit.Middle, 0, CrownSize / 2);
    }

    // Centres the message between the progress bar and the buttons. Their number changes with the offer. The question about the last crown has a picture
    // if there is room for it.
    private void PlaceMessage()
    {
        var end = choices.Size.Y + Foot - Canvas.Reference.Y / 2;
        var isQuestion = !continueText.IsEnabled;
        crown.SceneObject.IsActive = isQuestion && MessageTop - end > RoomForCrown;
        message.RectTransform.AnchoredPosition = new(0, (MessageTop + end) / 2);
        messageText3.SceneObject.RectTransform.AnchoredPosition = new(0, !isQuestion ? -24 : crown.SceneObject.IsActive ? -CrownSize / 2 : 0);
    }

    private void AddScore(SceneObject body)
    {
        scoreBlock = body.AddNode("Score").RectTransform.Sized(RunSheet.Inner, ScoreHeight).At(UiKit.Middle, 0, ScorePlace).SceneObject;
        scoreValueText = scoreBlock.AddLabel("", bold: true).Within(600).AtStart(0, 28);
        bestScoreText = scoreBlock.AddLabel("", Style.Small, color: Style.QuietText).Within(600).AtStart(0, -32);
        scoreBlock.IsActive = false;
    }

    private void AddTimer(SceneObject body)
    {
        Timer = body.AddPicture("ring", TimerSize, TimerSize, Style.Surface).AtEnd(0, 112).SceneObject;
        timerCircle = Timer.AddPicture("ring", TimerSize, TimerSize, Style.Accent);
        timerCircle.Kind = ImageKind.FilledCircle;
        timerText = Timer.AddLabel("", Style.Title, bold: true);
    }

    private void AddButtons(SceneObject body)
    {
        // Stack the buttons upwards from the lower edge. If there is only the main button, it gets the lowest position.
        var column = body.AddColumn(36).At(UiKit.Bottom, 0, Foot).SceneObject;
        choices = column.RectTransform;
        videoButton = SceneObject.AddVideo(WatchVideoRewardType.RESCUE);
        ContinueButtonContent = AddMainButton(column, "Continue", StartFromLastCheckpoint, out var badges);
        FreeImg = AddBadge(badges, Icon.Heart, out var price);
        priceForHeartText = price;
        energyPrice = AddBadge(badges, Icon.Cube, out var cubes);
        cubes.Content = "1";
        VideoImg = AddBadge(badges, Icon.Video, out var hearts);
        heartsForVideoText = hearts;
        VideoImg.AddIcon(Icon.Heart, 44, Style.Ink);
        infiniteHeartImg = AddBadge(badges, Icon.Heart, out _);
        gemsButton = column.AddPriceButton("Continue", Icon.Coin, 0, StartFromLastCheckpointForGems, RunSheet.Inner).AsFirstChoice();
        (GemsButtonContent, priceForGemsText) = (gemsButton.SceneObject, gemsButton.PriceText);
        OldContinueButtonContent = AddMainButton(column, "Continue", StartFromLastCheckpoint, out _);
        buttonHeartBuy = AddMainButton(column, "Get hearts", OnButtonBuyHeart, out _);
        priceForHeartConsumeText = body.AddLabel("", Style.Title, bold: true, Style.Heart).At(UiKit.Middle, 0, -520);
        priceForHeartConsumeText.SceneObject.IsActive = false;
        var others = column.AddRow(24).SceneObject;
        btnBuyHeart = others.AddButton("Get hearts", BuyHeart, Icon.Heart, width: 448).SceneObject;
        var energy = others.AddButton("Get energy", BuyEnery, Icon.Cube, width: 448);
        energy.Clicked += ReportRescueBtnClick;
        btnBuyEnery = energy.SceneObject;
        CancelButton = body.AddIconButton(Icon.Close, Cancel, color: PanelShade.SheetColor).At(UiKit.Middle, Translator.rightToLeft ? -396 : 396, SheetTop + 100).SceneObject;
        CancelButton.Add<BackButton>();
        CancelButton.Add<LastChoice>();
        CancelButton.IsActive = false;
    }

    private static SceneObject AddMainButton(SceneObject body, string text, Action clicked, out SceneObject badges)
    {
        var button = body.AddButton(text, clicked, main: true, width: RunSheet.Inner).AsFirstChoice();
        badges = button.SceneObject.Child("Row")!;
        // Leave room for the cost beside the text.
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
        body.AddLabel("Leave this run?", Style.Title, bold: true).Within(RunSheet.Inner).At(UiKit.Middle, 0, -150);
        body.AddLabel("This level still has these for you:", color: Style.QuietText).Sized(RunSheet.Inner, 100).At(UiKit.Middle, 0, -240);
        var row = body.AddRow(10).At(UiKit.Middle, 0, -410).SceneObject;
        var slots = Enumerable.Range(0, 5).Select(_ => row.AddSheet("Item", 176, 220).SceneObject).ToArray();
        window.Add<LeaveReviveWindow>(content =>
        {
            content.items = slots;
            content.Loader = [.. slots.Select(slot => RewardSlot.Add(slot))];
            content.AmountText = [.. slots.Select(slot => slot.AddLabel("", bold: true).At(UiKit.Bottom, 0, 16))];
            foreach (var loader in content.Loader) loader.RectTransform.AnchoredPosition = new(0, 26);
        });
        var column = body.AddColumn(36).At(UiKit.Bottom, 0, Foot).SceneObject;
        var stay = column.AddButton("Keep trying", OnCloseLeaveReviveWindow, main: true, width: RunSheet.Inner).AsFirstChoice();
        stay.SceneObject.Add<BackButton>();
        column.AddButton("Leave", Cancel, width: RunSheet.Inner);
        window.IsActive = false;
        return window;
    }
}
