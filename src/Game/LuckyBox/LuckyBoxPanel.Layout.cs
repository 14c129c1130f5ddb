using System.Globalization;

namespace Segno.Game;

public sealed partial class LuckyBoxPanel
{
    private const float SlotWidth = 300;
    private const float SlotHeight = 236;
    private const float Gap = 24;
    private const float RingHeight = 18;
    private const float ButtonHeight = -620;
    private const float RowSlotSize = 184;

    // The slots around the box, clockwise from the upper left. Columns count to the right, rows downwards.
    private static readonly (int Column, int Row)[] Places = [(0, 0), (1, 0), (2, 0), (2, 1), (2, 2), (2, 3), (1, 3), (0, 3), (0, 2), (0, 1)];

    // The slots in a wide window. They are larger, because there is one row less.
    private static readonly (int Column, int Row)[] WidePlaces = [(0, 0), (1, 0), (2, 0), (3, 0), (3, 1), (3, 2), (2, 2), (1, 2), (0, 2), (0, 1)];
    private const float WideSize = 1.4f;

    // The position of the box, and its scale and offset in a wide window.
    private static readonly Vector2 BoxPlace = new(0, RingHeight - 70);
    private const float WideBox = 1.2f;
    private const float WideDrop = -10;

    private GiftBox box = null!;
    private RewardCard card = null!;
    private Image blockInput = null!;
    private LuckyBoxSlot[] ringSlots = [];
    private LuckBar luck = null!;
    private LuckyBoxSlot[] rowSlots = [];
    private SceneObject many = null!;
    private SceneObject? popupContent;
    private LuckyBoxSlot[] popupSlots = [];
    private SceneObject offers = null!;
    private SceneObject answers = null!;
    private PriceButton priceButton = null!;
    private Button videoButton = null!;
    private WatchVideoBtn video = null!;
    private WatchVideoBtn videoAfterReward = null!;

    [Template("Panel/LuckyBoxPanel")]
    private static SceneObject Build()
    {
        var panel = UiKit.MakePanel<LuckyBoxPanel>("LuckyBoxPanel", GameState.LUCKY_BOX);
        var page = new Page(panel, "Lucky box", isTab: true);
        var body = page.Body;
        // In a wide window, the bar and the info button stand side by side, so that the slots below are larger.
        var info = body.AddIconButton(Icon.Info, panel.ShowInfoPopup, size: 96).At(UiKit.Middle, Translator.rightToLeft ? -440 : 440, 762);
        info.SceneObject.Aside(110, -88);
        panel.luck = LuckBar.Add(body);
        panel.luck.SceneObject.RectTransform.AnchoredPosition = new(0, 640);
        panel.luck.SceneObject.Aside(0, 44);
        AddStage(body);
        var ring = body.AddNode("Ring");
        ring.RectTransform.AnchoredPosition = new(0, RingHeight);
        panel.ringSlots = [.. Places.Select(_ => LuckyBoxSlot.Add(ring, SlotWidth, SlotHeight))];
        panel.box = GiftBox.Add(body, 178);
        panel.box.SceneObject.RectTransform.AnchoredPosition = BoxPlace;
        panel.box.SceneObject.Aside(0, WideDrop, WideBox);
        ring.FollowWindow(width => panel.ArrangeRing(ring, WindowShape.HasTwoColumns(width)));

        panel.blockInput = panel.SceneObject.AddBox("Cover", Color.Clear);
        panel.blockInput.SceneObject.RectTransform.Stretch();
        // A button without an action blocks presses. It also takes the first press of the back key.
        panel.blockInput.SceneObject.Add<Button>();
        panel.blockInput.SceneObject.Add<BackButton>();
        var front = panel.SceneObject.AddBody();
        panel.card = RewardCard.Add(front, new(0, 130));
        panel.many = front.AddNode("Many").Aside(0, -20);
        panel.AddOffers(front);
        panel.AddAnswers(front);
        return panel.SceneObject;
    }

    // Adds the block below the box, and a light that fills the free area between the slots.
    private static void AddStage(SceneObject body)
    {
        var stage = body.AddNode("Stage");
        stage.RectTransform.AnchoredPosition = BoxPlace;
        var glow = stage.AddPicture("glow", 100, 100, Style.Crown.WithAlpha(0.6f)).At(UiKit.Middle, 0, 70);
        glow.SceneObject.Add<Breathing>(static light => light.Growth = 0.06f);
        stage.FollowWindow(width => glow.Sized(WindowShape.HasTwoColumns(width) ? 1300 : 600, 640));
        Pedestal.Add(stage, 156, 40);
        stage.Aside(0, WideDrop, WideBox);
    }

    private void ArrangeRing(SceneObject ring, bool isWide)
    {
        ring.Transform.LocalScale = new(isWide ? WideSize : 1);
        var places = isWide ? WidePlaces : Places;
        var (lastColumn, lastRow) = (places.Max(static place => place.Column), places.Max(static place => place.Row));
        foreach (var (slot, (column, row)) in ringSlots.Zip(places))
            slot.SceneObject.RectTransform.AnchoredPosition = new((column - lastColumn / 2f) * (SlotWidth + Gap), (lastRow / 2f - row) * (SlotHeight + Gap));
    }

    // Adds the slots for several boxes: a row that fills while the boxes are opened, and a card that shows all rewards at the end. The slots are
    // created only when the player first opens several boxes.
    private void AddManyRewards()
    {
        if (popupContent != null) return;
        rowSlots = [.. Enumerable.Range(0, BigOpening)
            .Select(i => Place(LuckyBoxSlot.Add(many, RowSlotSize, RowSlotSize), (i - 2) * (RowSlotSize + Gap / 2), ButtonHeight))];
        var sheet = popupContent = many.AddSheet("Rewards", 3 * SlotWidth + 4 * Gap, 2 * SlotHeight + 3 * Gap, Palette.Current.Card)
            .At(UiKit.Middle, 0, 130).SceneObject;
        // Place three slots above two.
        popupSlots = [.. Enumerable.Range(0, BigOpening).Select(i => Place(LuckyBoxSlot.Add(sheet, SlotWidth, SlotHeight),
            (i < 3 ? i - 1 : i - 3.5f) * (SlotWidth + Gap), (i < 3 ? 0.5f : -0.5f) * (SlotHeight + Gap)))];

        static LuckyBoxSlot Place(LuckyBoxSlot slot, float x, float y)
        {
            slot.SceneObject.RectTransform.AnchoredPosition = new(x, y);
            return slot;
        }
    }

    private void AddOffers(SceneObject body)
    {
        offers = body.AddNode("Offers");
        offers.RectTransform.AnchoredPosition = new(0, ButtonHeight);
        // The buttons are lower in a wide window, because the slots reach further down there.
        offers.Aside(0, -28);
        priceButton = offers.AddPriceButton("Open", Icon.Coin, LuckyBoxController.Instance.LuckyBoxOpenPrice, BuyLuckyBox, 640).AsFirstChoice();
        videoButton = offers.AddButton("Open for a video", WatchForBox, Icon.Video, main: true, width: 640).AsFirstChoice();
        video = SceneObject.AddVideo(WatchVideoRewardType.OPEN_LUCKYBOX);
    }

    // Adds the buttons below a reward: take it, or take it and open more boxes.
    private void AddAnswers(SceneObject body)
    {
        answers = body.AddNode("Answers");
        answers.RectTransform.AnchoredPosition = new(0, ButtonHeight);
        var collect = answers.AddButton("Collect", () => CollectReward(NextBox.None), main: true, width: 640).At(UiKit.Middle, 0, 208).AsFirstChoice();
        collect.SceneObject.Add<BackButton>();
        var again = AddBuy("Another one", 1, NextBox.ForCoins).At(UiKit.Middle, 0, 16).SceneObject;
        var againForVideo = answers.AddButton("Another one", () => CollectReward(NextBox.ForVideo), Icon.Video, width: 640).At(UiKit.Middle, 0, 16).SceneObject;
        AddBuy("Five more", BigOpening, NextBox.FiveForCoins).At(UiKit.Middle, 0, -164);
        videoAfterReward = SceneObject.AddVideo(WatchVideoRewardType.LuckyBox_GetReward);
        answers.Add<UILuckyBoxGetReward>(buttons =>
        {
            buttons.GetRewardOK = collect.SceneObject;
            buttons.OpenBoxOneButton = again;
            buttons.VideoButton = againForVideo;
        });
        answers.IsActive = false;
    }

    private Button AddBuy(string text, int count, NextBox next)
    {
        var button = answers.AddButton(text, () => CollectReward(next), width: 640);
        var row = button.SceneObject.Child("Row")!;
        row.Find<Text>()!.Within(340);
        row.AddAmount(Icon.Coin).Content = (count * Box.LuckyBoxOpenPrice).ToString("N0", CultureInfo.CurrentCulture);
        return button;
    }

    private void ShowRing()
    {
        HidePopupContent();
        foreach (var hider in hiders) hider.Show();
        box.Drop();
        blockInput.SceneObject.IsActive = false;
        offers.IsActive = true;
        CheckBottomButtonState();
    }

    private void ShowLottery()
    {
        foreach (var hider in hiders) hider.Hide();
        blockInput.Color = Color.Clear;
        blockInput.SceneObject.IsActive = true;
        offers.IsActive = false;
        box.Beckon();
    }

    private void HidePopupContent()
    {
        card.Hide();
        answers.IsActive = false;
        popupContent.SetActive(false);
        foreach (var slot in rowSlots) slot.HideAnim();
    }
}
