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

    // The height of a slot for which the sizes in `InitSlot` are chosen. Other slots scale them.
    private const float PictureHeight = 226;

    // How far the picture stands above the middle of the slot, as a share of the slot's height.
    private const float PictureRise = 0.15f;

    private const float MinutesWidth = 120;
    private const float SoundDelay = 0.35f;

    // The opacity of the light. It is below 1, so that texts stay readable.
    private const float Lit = 0.6f;

    private SceneObject content = null!;
    private SceneObject picture = null!;
    private Text title = null!;
    private Image minutes = null!;
    private Text valueMinutesText = null!;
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
            slot.content = face.AddNode("Content");
            slot.picture = RewardSlot.Add(slot.content);
            slot.title = slot.content.AddLabel("", Style.Small, bold: true).Sized(width - 48, height * 0.36f).At(UiKit.Middle, 0, height * -0.27f);
            slot.minutes = slot.content.AddPill("Minutes", MinutesWidth, 44, Style.Ink);
            slot.minutes.TakesTouches = false;
            slot.valueMinutesText = slot.minutes.SceneObject.AddLabel("", 28, bold: true).Within(MinutesWidth - 24);
        });
    }

    /// <param name="animate">Whether the reward was won. A level or skin is then shown with its name, and a skin with its own image.</param>
    public void InitSlot(RewardParams reward, bool animate)
    {
        RewardParams = reward;
        title.Content = reward.reward switch
        {
            Reward.NEW_LEVEL when !animate => Translator.GetValidatedString("Level"),
            Reward.LINE_SKIN when !animate => Translator.GetValidatedString("Line"),
            _ => reward.title,
        };
        var hasMinutes = reward.reward is Reward.InfiniteCUBES or Reward.InfiniteHeart or Reward.ADRemoved
            || animate && reward.currentLineParams is { unlockLineType: UnlockLineType.Temporarily };
        valueMinutesText.Content = hasMinutes ? RewardParams.MinutesOf(reward.currentRewardValue) : "";
        // The minutes stand in an upper corner of the slot, and the picture makes room for them.
        var (width, height) = (SceneObject.RectTransform.Size.X, SceneObject.RectTransform.Size.Y);
        var (size, side) = (height / PictureHeight, Translator.rightToLeft ? -1 : 1);
        picture.RectTransform.AnchoredPosition = new(hasMinutes ? -32 * side * size : 0, height * PictureRise);
        minutes.SceneObject.IsActive = hasMinutes;
        minutes.Transform.LocalScale = new(size);
        minutes.SceneObject.RectTransform.AnchoredPosition = new(side * (width / 2 - (24 + MinutesWidth / 2) * size), height / 2 - 46 * size);
        picture.Transform.LocalScale = new(size * (hasMinutes ? 0.95f : 1.15f));
        // Level models are too large for a slot, so levels use the general image.
        RewardSlot.Load(picture, RewardIcons.ModelFor(animate && reward.currentLevel is null ? reward.pathToAsset : Rewards.PictureOf(reward.reward)));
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

    /// <summary>Makes the light blink and then stay on.</summary>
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
