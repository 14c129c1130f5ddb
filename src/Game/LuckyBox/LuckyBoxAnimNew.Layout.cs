namespace Segno.Game;

public sealed partial class LuckyBoxAnimNew
{
    private const float BoxSize = 330;
    private const float CardWidth = 700;
    private const float CardHeight = 680;
    private const float IconScale = 2.6f;
    private const float WorldScale = 0.5f;
    private static readonly Vector2 CardPlace = new(0, 330);
    private static readonly Vector2 BoxPlace = new(0, -420);

    private GiftBox box = null!;
    private RectTransform card = null!;
    private SceneObject picture = null!;
    private Image glow = null!;
    private SceneObject counterContent = null!;
    private Text counterText = null!;
    private SceneObject tapHint = null!;
    private SceneObject closeButtonObject = null!;
    private Text title = null!;
    private Text valueMinutesText = null!;
    private Tween? cardMotion;

    private Transform startCoinsAnimPosition => picture.Transform;

    [Template("Panel/LuckyBoxChestAnim")]
    private static SceneObject Build()
    {
        var panel = UiKit.MakePanel<LuckyBoxAnimNew>("LuckyBoxChestAnim", GameState.LUCKY_BOX_ANIMNEW);
        var tap = panel.SceneObject.AddBox("Tap", Color.Clear);
        tap.SceneObject.RectTransform.Stretch();
        tap.SceneObject.Add<Button>(button => button.Clicked += panel.OnButtonClick);
        tap.SceneObject.Add<BackButton>();
        tap.AsFirstChoice();

        var body = panel.SceneObject.AddBody();
        panel.glow = body.AddPicture("glow", 1500, 1500, Color.Clear).At(UiKit.Middle, CardPlace.X, CardPlace.Y);
        panel.box = GiftBox.Add(body, BoxSize);
        panel.box.SceneObject.RectTransform.AnchoredPosition = BoxPlace;
        panel.AddCard(body);
        panel.AddCounter(body);
        panel.tapHint = body.AddLabel("Tap to open", Style.Heading, bold: true).At(UiKit.Middle, 0, -780).SceneObject;
        panel.tapHint.Add<Breathing>();
        var close = body.AddButton("Collect", panel.OnCloseButtonClick, main: true, width: 640).At(UiKit.Middle, 0, -780).AsFirstChoice();
        close.SceneObject.Add<BackButton>();
        panel.closeButtonObject = close.SceneObject;
        return panel.SceneObject;
    }

    private void AddCard(SceneObject body)
    {
        var face = body.AddSheet("Reward", CardWidth, CardHeight, Palette.Current.Card);
        // A tap anywhere is meant for the box.
        face.TakesTouches = false;
        var sheet = face.SceneObject;
        card = sheet.RectTransform;
        picture = RewardSlot.Add(sheet);
        picture.RectTransform.AnchoredPosition = new(0, 110);
        title = sheet.AddLabel("", Style.Heading, bold: true).Within(CardWidth - 100).At(UiKit.Middle, 0, -120);
        valueMinutesText = sheet.AddLabel("", color: Style.QuietText).Sized(CardWidth - 120, 130).At(UiKit.Middle, 0, -230);
    }

    private void AddCounter(SceneObject body)
    {
        var badge = body.AddPill("Left", 110, 110, Style.Accent).At(UiKit.Middle, 290, BoxPlace.Y + 260);
        badge.TakesTouches = false;
        counterContent = badge.SceneObject;
        counterText = counterContent.AddLabel("", bold: true, color: Style.Ink);
    }

    private void ShowBox()
    {
        card.SceneObject.IsActive = closeButtonObject.IsActive = tapHint.IsActive = counterContent.IsActive = false;
        box.Drop();
    }

    private void ShowTapHint(int left)
    {
        tapHint.IsActive = true;
        ShowLeft(left);
        box.Beckon();
    }

    private void ShowTrembling(float seconds)
    {
        tapHint.IsActive = false;
        GuiSoundManager.Instance?.PlaySound(GuiSoundType.GiftStartOpen);
        box.Tremble(seconds);
    }

    // Out of the box to its place, growing.
    private void ShowReward(RewardParams reward, int left)
    {
        GuiSoundManager.Instance?.PlaySound(GuiSoundType.GiftOpening);
        box.Open();
        ShowLeft(left);
        picture.Get<PrefabLoader>()!.Unload();
        RewardSlot.Load(picture, reward.pathToAsset);
        // Worlds are as large as they float in the menu.
        picture.Transform.LocalScale = new(reward.currentLevel is null ? IconScale : WorldScale);
        (title.Content, valueMinutesText.Content) = (reward.title, reward.introduce);
        closeButtonObject.IsActive = left == 0;
        card.SceneObject.IsActive = true;
        (card.AnchoredPosition, card.LocalScale) = (BoxPlace + new Vector2(0, 100), new(0.1f));
        Move(CardPlace, 1, 0.7f, Ease.OutBack);
        glow.Color = Style.Crown.WithAlpha(0);
        Tween.Alpha(this, glow, 0.3f, Style.Slow).SetRealTime();
    }

    private void HideReward()
    {
        Move(CardPlace + new Vector2(0, 200), 0, Style.Normal, Ease.InCubic);
        Tween.Alpha(this, glow, 0, Style.Normal).SetRealTime();
    }

    private void ShowLeft(int left)
    {
        counterText.Content = $"{left}";
        counterContent.IsActive = left > 1 || left > 0 && rewards.Count > 1;
    }

    private void Move(Vector2 place, float scale, float seconds, Ease ease)
    {
        cardMotion?.Kill();
        cardMotion = Tween.Sequence(this)
            .Append(Tween.AnchoredPosition(this, card, place, seconds).SetEase(ease))
            .Join(Tween.Scale(this, card, scale, seconds).SetEase(ease))
            .SetRealTime();
    }
}
