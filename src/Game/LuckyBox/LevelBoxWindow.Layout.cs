namespace Segno.Game;

public sealed partial class LevelBoxWindow
{
    private const float BoxSize = 190;
    private const float WideScale = 2;
    private const float UprightScale = 1.34f;
    private const float BlockReach = 156;
    private const float BlockHeight = 104;

    // The height in units of a prize above its box.
    private const float WideRise = 376;
    private const float UprightRise = 408;

    // The positions of the boxes from left to right. In an upright window, the middle one stands in front of the others.
    private static readonly Vector2[] WidePlaces = [new(-404, -130), new(0, -130), new(404, -130)];
    private static readonly Vector2[] UprightPlaces = [new(-224, -30), new(0, -330), new(224, -30)];

    // The colours of the boxes when the player chooses. Before that, all boxes look the same.
    private static readonly (Color Paper, Color Ribbon)[] Papers =
    [
        (GiftBox.Paper, GiftBox.Gold), (Palette.Read("#22B8E6"), GiftBox.Gold), (GiftBox.Gold, GiftBox.Paper),
    ];

    // The current position of each box, as an index of `WidePlaces` or `UprightPlaces`.
    private readonly int[] places = [0, 1, 2];
    private RectTransform[] pedestals = [];
    private RectTransform[] boxes = [];
    private RectTransform[] prizes = [];
    private Text heading = null!;
    private SceneObject ways = null!;
    private SceneObject buttonAd = null!;
    private bool isWide;

    [Template("Prefab/Level/LevelBoxWindow")]
    private static SceneObject Build()
    {
        var panel = UiKit.MakePanel<LevelBoxWindow>("LevelBoxWindow", GameState.LevelBoxWindow);
        var body = panel.SceneObject.AddBody();
        panel.heading = body.AddLabel("Pick a box", Style.Title, bold: true).Raised().Within(960).At(UiKit.Middle, 0, 660);
        panel.heading.SceneObject.Aside(0, 140, 1.2f);
        var game = body.AddNode("Game");
        panel.pedestals = [.. Papers.Select(paper => AddBlock(game, paper.Paper))];
        // The pedestal in front is drawn after the others.
        panel.pedestals[1].SceneObject.MoveToLast();
        panel.boxes = [.. Enumerable.Range(0, 3).Select(slot => panel.AddBoxAt(game, slot))];
        // Of the buttons with `AsFirstChoice`, the last one is selected when the window opens. Make this the box in the middle.
        panel.boxes[1].SceneObject.MoveToLast();
        panel.prizes = [.. Enumerable.Range(0, 3).Select(_ => AddPrize(game))];
        game.FollowWindow(width => panel.Arrange(game, WindowShape.HasTwoColumns(width)));
        panel.AddWays(body);
        var isRight = Translator.rightToLeft;
        var notAgain = panel.SceneObject.AddBlock("NotAgain", 480, Style.Touch, Style.Glass)
            .At(isRight ? UiKit.TopRight : UiKit.TopLeft, (isRight ? -1 : 1) * Style.Margin / 2, -Style.Margin / 2).MakeButton(panel.DontShowThis);
        notAgain.SceneObject.AddLabel("Don't show again", color: Style.QuietText).Within(420);
        var close = panel.SceneObject.AddIconButton(Icon.Close, panel.OnButtonClose, color: Style.Glass).AtCorner(Style.Margin / 2).SceneObject;
        close.Add<BackButton>();
        close.Add<LastChoice>();
        return panel.SceneObject;
    }

    // Adds a block for a box. Light in the given colour shines behind the block and on the ground.
    private static RectTransform AddBlock(SceneObject game, Color light)
    {
        var place = game.AddNode("Place");
        place.AddPicture("glow", 620, 680, light.WithAlpha(0.5f)).At(UiKit.Middle, 0, 110)
            .SceneObject.Add<Breathing>(static glow => glow.Growth = 0.08f);
        place.AddPicture("glow", 760, 330, light.WithAlpha(0.5f)).At(UiKit.Middle, 0, -BlockHeight);
        place.AddPicture("glow", 460, 210, Color.Black.WithAlpha(0.7f)).At(UiKit.Middle, 0, -BlockHeight - 14);
        Pedestal.Add(place, BlockReach, BlockHeight, fades: false);
        return place.RectTransform;
    }

    private Vector2 PrizeRise => new(0, isWide ? WideRise : UprightRise);

    private Vector2 PlaceOf(int place) => (isWide ? WidePlaces : UprightPlaces)[place];

    private void Arrange(SceneObject game, bool isWide)
    {
        this.isWide = isWide;
        game.Transform.LocalScale = new(isWide ? WideScale : UprightScale);
        game.RectTransform.AnchoredPosition = new(0, isWide ? 64 : 0);
        for (var i = 0; i < boxes.Length; i++)
        {
            pedestals[i].AnchoredPosition = PlaceOf(i);
            boxes[i].AnchoredPosition = PlaceOf(places[i]);
            prizes[i].AnchoredPosition = boxes[i].AnchoredPosition + PrizeRise;
            // The touch areas must not overlap, so that a tap opens the box under the finger.
            boxes[i].SceneObject.Child("Touch")!.RectTransform.Size = new(isWide ? 300 : 224, 480);
        }
    }

    private static RectTransform AddPrize(SceneObject game)
    {
        var prize = game.AddNode("Prize");
        prize.AddPicture("glow", 460, 460, Color.Clear);
        RewardSlot.Add(prize, 1.5f);
        prize.AddLabel("", bold: true).At(UiKit.Middle, 0, -114);
        return prize.RectTransform;
    }

    private RectTransform AddBoxAt(SceneObject game, int slot)
    {
        var box = GiftBox.Add(game, BoxSize).SceneObject;
        Wrap(box.RectTransform, slot);
        var touch = box.AddBox("Touch", Color.Clear).At(UiKit.Middle, 0, 116);
        // The boxes cover each other while they are shuffled. If only one box had `AsFirstChoice`, Enter would press the close button while that box
        // is covered.
        touch.SceneObject.Add<Button>(button => button.Clicked += () => OnButtonBox(slot)).AsFirstChoice();
        return box.RectTransform;
    }

    private static void Wrap(RectTransform box, int place) => box.SceneObject.Get<GiftBox>()!.Wrap(Papers[place].Paper, Papers[place].Ribbon);

    private void AddWays(SceneObject body)
    {
        ways = body.AddNode("Ways");
        ways.RectTransform.AnchoredPosition = new(0, -660);
        ways.IsActive = false;
        ways.AddButton("Continue", OnButtonClose, main: true, width: 640).AsFirstChoice();
        var video = ways.AddButton("Another one", onButtonWatchAd, Icon.Video, width: 640).At(UiKit.Middle, 0, -172)
            .MakeVideo(WatchVideoRewardType.Ad_LevelBox_Reward, Icon.Box);
        // Without a `Face`, the video button keeps its plain colour, so that the button that continues stands out.
        video.Face = null;
        // Hide the amount, because the prize has no fixed amount.
        video.RewardTexts[0].SceneObject.Parent!.IsActive = false;
        video.OnVideoWatchSucces += () => OnWatchAd(true);
        buttonAd = video.SceneObject;
    }

    private void ShowPrizes()
    {
        ways.IsActive = false;
        for (var i = 0; i < prizes.Length; i++)
        {
            var box = boxes[i].SceneObject.Get<GiftBox>()!;
            box.Wrap(GiftBox.Paper, GiftBox.Gold);
            box.Drop();
            if (Items.GetSpecialReward(boxItems[i]) is { } prize) Fill(prizes[i], prize, isGrand: i == 0);
        }
    }

    private void HidePrizes()
    {
        for (var i = 0; i < prizes.Length; i++)
        {
            if (!prizes[i].SceneObject.IsActive) continue;
            Tween.AnchoredPosition(this, prizes[i], boxes[i].AnchoredPosition, SwapSeconds).SetEase(Ease.InQuad).SetRealTime();
            Tween.Scale(this, prizes[i], 0, SwapSeconds).SetRealTime();
        }
    }

    private void Swap(int first, int second, float seconds)
    {
        (places[first], places[second]) = (places[second], places[first]);
        foreach (var box in new[] { first, second })
            Tween.AnchoredPosition(this, boxes[box], PlaceOf(places[box]), seconds).SetEase(Ease.InOutQuad).SetRealTime();
        GuiSoundManager.Instance?.PlaySound(GuiSoundType.ChestScale);
    }

    private void ShowChoice(bool mayLeave)
    {
        heading.SceneObject.Get<TextTranslator>()?.SetKey("Pick a box");
        (ways.IsActive, buttonAd.IsActive) = (mayLeave, false);
        for (var i = 0; i < boxes.Length; i++)
        {
            Wrap(boxes[i], places[i]);
            boxes[i].SceneObject.Get<GiftBox>()!.Beckon();
        }
    }

    private void RevealItem(int slot, PassRewardItem prize, bool isGrand, bool mayOpenAnother)
    {
        GuiSoundManager.Instance?.PlaySound(GuiSoundType.LuckyBoxOpenChest);
        boxes[slot].SceneObject.Get<GiftBox>()!.Open();
        var shown = prizes[slot];
        Fill(shown, prize, isGrand);
        Tween.KillAll(shown);
        (shown.AnchoredPosition, shown.LocalScale) = (boxes[slot].AnchoredPosition, Vector3.Zero);
        Tween.AnchoredPosition(this, shown, boxes[slot].AnchoredPosition + PrizeRise, Style.Slow).SetEase(Ease.OutBack).SetRealTime();
        Tween.Scale(this, shown, 1.3f, Style.Slow).SetEase(Ease.OutBack).SetRealTime();
        heading.SceneObject.Get<TextTranslator>()?.SetKey("Yours until the menu");
        (ways.IsActive, buttonAd.IsActive) = (true, mayOpenAnother && VideoAdManager.Instance.RewardVideoReadyAtStart);
    }

    // Shows a prize; the grand prize has a bright light behind it.
    private static void Fill(RectTransform place, PassRewardItem prize, bool isGrand)
    {
        place.SceneObject.Find<Image>()!.Color = isGrand ? Style.Crown.WithAlpha(0.6f) : Style.Text.WithAlpha(0.08f);
        RewardSlot.Load(place.SceneObject.Find<PrefabLoader>()!.SceneObject, RewardIcons.ModelFor($"Prefab/Level/{prize.itemName}"));
        place.SceneObject.Find<Text>()!.Content = prize.itemName is ItemName.SPEInfiCube or ItemName.SPEAd
            ? RewardParams.MinutesOf(prize.amount)
            : $"X {prize.amount}";
    }
}
