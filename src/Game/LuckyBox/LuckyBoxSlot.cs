using static Segno.Game.LuckyBoxController;

namespace Segno.Game;

/// <summary>
/// A slot for a reward of the lucky box. Around the box, it lights up when the draw passes it and blinks when it is drawn. In the list of several
/// rewards, it pops up.
/// </summary>
public sealed class LuckyBoxSlot : Component
{
    public const float blinkTime = 0.15f;
    public const int blinkCount = 5;

    private const float fadeTime = 0.5f;
    private const float SoundDelay = 0.35f;

    // The opacity of the light. It is below 1, so that texts stay readable.
    private const float Lit = 0.6f;

    private SceneObject picture = null!;
    private Text title = null!;
    private Image fadeImage = null!;
    private Tween? fadeTween;
    private Tween? showAnim;

    public RewardParams? RewardParams { get; private set; }

    /// <summary>The position from which the reward flies to its counter.</summary>
    public Vector3 coinsAnimPos => picture.Transform.Position;

    internal static LuckyBoxSlot Add(SceneObject parent, float width, float height)
    {
        var face = parent.AddSheet("Slot", width, height).SceneObject;
        return face.Add<LuckyBoxSlot>(slot =>
        {
            slot.fadeImage = face.AddSheet("Light", width, height, Style.Accent.WithAlpha(0));
            slot.fadeImage.TakesTouches = false;
            slot.picture = RewardSlot.Add(face, height / 196);
            slot.picture.RectTransform.AnchoredPosition = new(0, height / 8);
            slot.title = face.AddLabel("", Style.Small, bold: true).Within(width - 36).At(UiKit.Bottom, 0, height / 9);
        });
    }

    /// <param name="animate">Whether the reward was won. A level or skin is then shown with its name, and a skin with its own image.</param>
    public void InitSlot(RewardParams reward, bool animate)
    {
        RewardParams = reward;
        title.Content = reward.reward switch
        {
            Reward.NEW_LEVEL when !animate => Translator.GetString("New level"),
            Reward.LINE_SKIN when !animate => Translator.GetString("New look"),
            Reward.COINS or Reward.CUBES or Reward.HEART_CUBES => $"X {reward.currentRewardValue}",
            Reward.LINE_SKIN when reward.currentLineParams is { isTemporary: true } => $"{reward.title} {RewardParams.MinutesOf(reward.currentRewardValue)}",
            Reward.NEW_LEVEL or Reward.LINE_SKIN => reward.title,
            _ => reward.introduce,
        };
        // Level models are too large for a slot, so levels use the general image.
        RewardSlot.Load(picture, animate && reward.currentLevel is null ? reward.pathToAsset : Rewards.PictureOf(reward.reward));
    }

    public void ShowAnim(RewardParams reward, float delay, bool playSound)
    {
        SceneObject.IsActive = true;
        InitSlot(reward, animate: true);
        Transform.LocalScale = Vector3.Zero;
        showAnim = Tween.Scale(this, Transform, 1, Style.Normal).SetEase(Ease.OutBack).SetDelay(delay).SetRealTime();
        if (playSound) After(delay + SoundDelay, PlaySound);
    }

    /// <summary>Finishes the pop-up animation. Returns false if it was not running.</summary>
    public bool ShowAnimNow()
    {
        if (showAnim is not { IsAlive: true, IsComplete: false }) return false;
        showAnim.Complete();
        return true;
    }

    /// <summary>Hides the slot.</summary>
    public void HideAnim()
    {
        showAnim?.Kill();
        SceneObject.IsActive = false;
    }

    public void PlaySound() => GuiSoundManager.Instance?.PlaySound(GuiSoundType.LuckyBoxShowPrice);

    public void FadeAnim()
    {
        HideFade();
        fadeImage.Color = fadeImage.Color.WithAlpha(Lit);
        fadeTween = Tween.Alpha(this, fadeImage, 0, fadeTime).SetRealTime();
    }

    /// <summary>Blinks and then stays lit.</summary>
    public void BlinkAnim()
    {
        HideFade();
        fadeTween = Tween.Alpha(this, fadeImage, Lit, blinkTime).SetLoops(blinkCount, LoopKind.Restart).SetRealTime();
    }

    public void HideFade()
    {
        fadeTween?.Kill();
        fadeImage.Color = fadeImage.Color.WithAlpha(0);
    }
}
