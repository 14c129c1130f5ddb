namespace Segno.Game;

public sealed partial class LuckyBoxPanel
{
    private const float SlotWidth = 280;
    private const float SlotHeight = 226;
    private const float Gap = 20;
    private const float RingHeight = 28;
    private const float ButtonHeight = -620;

    // Once around, clockwise from the upper left: columns to the right, rows down.
    private static readonly (int Column, int Row)[] Places = [(0, 0), (1, 0), (2, 0), (2, 1), (2, 2), (2, 3), (1, 3), (0, 3), (0, 2), (0, 1)];

    private GiftBox box = null!;
    private RewardCard card = null!;
    private Image cover = null!;
    private ProgressBar luck = null!;
    private Text luckText = null!;
    private SceneObject offers = null!;
    private SceneObject answers = null!;
    private PriceButton priceButton = null!;
    private Button videoButton = null!;
    private WatchVideoBtn video = null!;

    [Template("Panel/LuckyBoxPanel")]
    private static SceneObject Build()
    {
        var panel = UiKit.MakePanel<LuckyBoxPanel>("LuckyBoxPanel", GameState.LUCKY_BOX);
        var body = new Page(panel, "Lucky box", isTab: true).Body;
        body.AddIconButton(Icon.Info, panel.ShowInfoPopup, size: 96).At(UiKit.Middle, 440, 776);
        panel.AddLuck(body);
        var ring = body.AddNode("Ring");
        ring.RectTransform.AnchoredPosition = new(0, RingHeight);
        panel.ringSlots = [.. Places.Select(place => AddSlot(ring, place.Column, place.Row))];
        panel.box = GiftBox.Add(body, 168);
        panel.box.SceneObject.RectTransform.AnchoredPosition = new(0, RingHeight - 60);

        panel.cover = panel.SceneObject.AddBox("Cover", Color.Clear);
        panel.cover.SceneObject.RectTransform.Stretch();
        panel.cover.SceneObject.Add<Button>(hurry => hurry.Clicked += () => panel.isHurried = true);
        panel.cover.SceneObject.Add<BackButton>();
        var front = panel.SceneObject.AddBody();
        panel.card = RewardCard.Add(front, new(0, 130));
        panel.AddOffers(front);
        panel.AddAnswers(front);
        return panel.SceneObject;
    }

    private static LuckyBoxSlot AddSlot(SceneObject ring, int column, int row)
    {
        var slot = LuckyBoxSlot.Add(ring, SlotWidth, SlotHeight);
        slot.SceneObject.RectTransform.AnchoredPosition = new((column - 1) * (SlotWidth + Gap), (1.5f - row) * (SlotHeight + Gap));
        return slot;
    }

    private void AddLuck(SceneObject body)
    {
        var place = body.AddNode("Luck");
        place.RectTransform.AnchoredPosition = new(0, 640);
        luck = place.AddProgress(720);
        var tenth = LuckyBoxController.Instance.TenthReward;
        luck.AddMark(1, tenth.RewardType == LuckyBoxController.Reward.InfiniteHeart ? Icon.Heart : Icon.Cube);
        luckText = place.AddLabel("", Style.Small, color: Style.QuietText).At(UiKit.Middle, 0, -52);
    }

    private void AddOffers(SceneObject body)
    {
        offers = body.AddNode("Offers");
        offers.RectTransform.AnchoredPosition = new(0, ButtonHeight);
        priceButton = offers.AddPriceButton("Open", Icon.Coin, LuckyBoxController.Instance.LuckyBoxOpenPrice, BuyLuckyBox, 640).AsFirstChoice();
        videoButton = offers.AddButton("Open for a video", () => video.WatchVideo(), Icon.Video, main: true, width: 640).AsFirstChoice();
        video = SceneObject.AddVideo(WatchVideoRewardType.OPEN_LUCKYBOX);
    }

    // Taking it, or taking it and going on at once.
    private void AddAnswers(SceneObject body)
    {
        answers = body.AddNode("Answers");
        answers.RectTransform.AnchoredPosition = new(0, ButtonHeight);
        var collect = answers.AddButton("Collect", CollectReward, main: true, width: 640).At(UiKit.Middle, 0, 70).AsFirstChoice();
        collect.SceneObject.Add<BackButton>();
        var again = answers.AddButton("Another one", BuyLuckyBox, width: 640).At(UiKit.Middle, 0, -94).SceneObject;
        again.Child("Row")!.AddAmount(Icon.Coin).Content = $"{LuckyBoxController.Instance.LuckyBoxOpenPrice}";
        var againForVideo = answers.AddButton("Another one", () => video.WatchVideo(), Icon.Video, width: 640).At(UiKit.Middle, 0, -94).SceneObject;
        answers.Add<UILuckyBoxGetReward>(buttons => (buttons.GetRewardOK, buttons.OpenBoxOneButton, buttons.VideoButton) = (collect.SceneObject, again, againForVideo));
        answers.IsActive = false;
    }

    private void ShowRing()
    {
        card.Hide();
        box.Drop();
        cover.SceneObject.IsActive = answers.IsActive = false;
        offers.IsActive = true;
        ShowLuck();
        CheckBottomButtonState();
        foreach (var slot in ringSlots) slot.HideFade();
    }

    private void ShowLottery()
    {
        cover.Color = Color.Clear;
        cover.SceneObject.IsActive = true;
        offers.IsActive = false;
        ShowLuck();
        box.Beckon();
    }

    // The ring sinks into the dark behind it.
    private void ShowResult(RewardParams drawn)
    {
        GuiSoundManager.Instance?.PlaySound(GuiSoundType.LuckyBoxShowPrice);
        box.Open();
        Tween.Alpha(this, cover, 0.6f, Style.Normal).SetRealTime();
        card.Rise(drawn, box.SceneObject.RectTransform.AnchoredPosition);
        answers.IsActive = true;
    }

    private void ShowLuck()
    {
        var count = LuckyBoxLotteryManager.LuckCount;
        luck.MoveTo((float)count / LuckyBoxLotteryManager.LuckCycle);
        luckText.Content = Translator.GetCounted("Free runs in {0}", LuckyBoxLotteryManager.LuckCycle - count);
    }
}
