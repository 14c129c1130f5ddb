namespace Segno.Game;

/// <summary>The card on which a reward rises out of its box. Shows its image, name and description.</summary>
public sealed class RewardCard : Component
{
    public const float RiseSeconds = 0.7f;

    private const float Width = 700;
    private const float Height = 680;
    private const float AuraSize = 560;
    private const float IconScale = 2.5f;

    // The scale of the small models of skins. These are larger than icons, so they are enlarged less.
    private const float SkinScale = 1.7f;
    private const float WorldScale = 0.5f;

    private RectTransform card = null!;
    private SceneObject picture = null!;
    private Image glow = null!;
    private Text title = null!;
    private Text introduction = null!;
    private Tween? motion;
    private Tween? shine;

    /// <summary>The position from which the reward flies to its counter.</summary>
    public Vector3 PicturePlace => picture.Transform.Position;

    public static RewardCard Add(SceneObject parent, Vector2 place)
    {
        var root = parent.AddNode("RewardCard");
        root.RectTransform.AnchoredPosition = place;
        return root.Add<RewardCard>(made =>
        {
            made.glow = root.AddPicture("glow", 1500, 1500, Style.Crown.WithAlpha(0));
            var face = root.AddSheet("Card", Width, Height, Palette.Current.Card);
            // Let taps pass through the card, because they are meant for the whole window.
            face.TakesTouches = false;
            made.card = face.SceneObject.RectTransform;
            var aura = face.SceneObject.AddPicture("rays", AuraSize, AuraSize, Style.Crown.WithAlpha(0.35f)).SceneObject;
            made.picture = RewardSlot.Add(face.SceneObject);
            made.picture.RectTransform.AnchoredPosition = new(0, 110);
            aura.Add<LuckyBoxAuraEffect>(effect => effect.RewardTransform = made.picture.Transform);
            made.title = face.SceneObject.AddLabel("", Style.Heading, bold: true).Raised().Within(Width - 100).At(UiKit.Middle, 0, -120);
            made.introduction = face.SceneObject.AddLabel("", color: Style.QuietText).Sized(Width - 120, 130).At(UiKit.Middle, 0, -230);
            face.SceneObject.IsActive = false;
        });
    }

    /// <summary>Shows a reward. The card rises from a position relative to the parent and grows.</summary>
    public void Rise(RewardParams reward, Vector2 from)
    {
        RewardSlot.Load(picture, RewardIcons.ModelFor(reward.pathToAsset));
        // Level models are larger than icons, so they are scaled down.
        picture.Transform.LocalScale = new(reward.currentLevel is not null ? WorldScale : reward.currentLineParams is not null ? SkinScale : IconScale);
        (title.Content, introduction.Content) = (reward.title, reward.introduce);
        card.SceneObject.IsActive = true;
        (card.AnchoredPosition, card.LocalScale) = (from - SceneObject.RectTransform.AnchoredPosition, new(0.1f));
        Move(default, 1, RiseSeconds, Ease.OutBack);
        Shine(0.3f);
    }

    /// <summary>Finishes the movement of the card. Returns false if the card was not moving.</summary>
    public bool ShowNow()
    {
        if (motion is not { IsAlive: true, IsComplete: false }) return false;
        motion.Complete();
        return true;
    }

    /// <summary>Shrinks the card and moves it upwards.</summary>
    public void Leave()
    {
        Move(new(0, 200), 0, Style.Normal, Ease.InCubic);
        Shine(0);
    }

    public void Hide()
    {
        card.SceneObject.IsActive = false;
        Shine(0);
    }

    private void Shine(float alpha)
    {
        shine?.Kill();
        shine = Tween.Alpha(this, glow, alpha, Style.Slow).SetRealTime();
    }

    private void Move(Vector2 place, float scale, float seconds, Ease ease)
    {
        motion?.Kill();
        motion = Tween.Sequence(this)
            .Append(Tween.AnchoredPosition(this, card, place, seconds).SetEase(ease))
            .Join(Tween.Scale(this, card, scale, seconds).SetEase(ease))
            .SetRealTime();
    }
}
