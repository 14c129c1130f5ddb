namespace Segno.Game;

/// <summary>One of the ten rewards around the lucky box. Its light flashes as the choice runs past, and blinks where it stops.</summary>
public sealed class LuckyBoxSlot : Component
{
    private const float FadeSeconds = 0.5f;
    private const float BlinkSeconds = 0.15f;
    private const int Blinks = 5;

    // The texts stay readable.
    private const float Lit = 0.6f;

    private SceneObject picture = null!;
    private Text title = null!;
    private Image fadeImage = null!;
    private Tween? fadeTween;

    public RewardParams? RewardParams { get; private set; }

    internal static LuckyBoxSlot Add(SceneObject parent, float width, float height)
    {
        var face = parent.AddSheet("Slot", width, height).SceneObject;
        return face.Add<LuckyBoxSlot>(slot =>
        {
            slot.fadeImage = face.AddSheet("Light", width, height, Style.Accent.WithAlpha(0));
            slot.fadeImage.TakesTouches = false;
            slot.picture = RewardSlot.Add(face, 1.15f);
            slot.picture.RectTransform.AnchoredPosition = new(0, 28);
            slot.title = face.AddLabel("", Style.Small, bold: true).Within(width - 36).At(UiKit.Bottom, 0, 24);
        });
    }

    public void InitSlot(RewardParams reward)
    {
        RewardParams = reward;
        title.Content = reward.reward switch
        {
            LuckyBoxController.Reward.NEW_LEVEL => Translator.GetString("New level"),
            LuckyBoxController.Reward.LINE_SKIN => Translator.GetString("New look"),
            LuckyBoxController.Reward.COINS or LuckyBoxController.Reward.CUBES or LuckyBoxController.Reward.HEART_CUBES => $"X {reward.currentRewardValue}",
            _ => reward.introduce,
        };
        RewardSlot.Load(picture, Rewards.PictureOf(reward.reward));
    }

    public void FadeAnim()
    {
        HideFade();
        fadeImage.Color = fadeImage.Color.WithAlpha(Lit);
        fadeTween = Tween.Alpha(this, fadeImage, 0, FadeSeconds).SetRealTime();
    }

    /// <summary>It stays lit in the end.</summary>
    public void BlinkAnim()
    {
        HideFade();
        fadeTween = Tween.Alpha(this, fadeImage, Lit, BlinkSeconds).SetLoops(Blinks, LoopKind.Restart).SetRealTime();
    }

    public void HideFade()
    {
        fadeTween?.Kill();
        fadeImage.Color = fadeImage.Color.WithAlpha(0);
    }
}
