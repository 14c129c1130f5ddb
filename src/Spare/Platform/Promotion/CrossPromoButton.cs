/*
 * Presents one promotional card at a time. RefreshView is the centre: it stores the card, stops
 * the running tweens, shows or hides Content, then fills the texts, starts the two animation loops
 * and requests the image. OnEnable calls it with the remembered card and OnDisable with null,
 * except in channel editions. Each loop restarts itself when its last tween completes, so it runs
 * until the matching stop method kills its tweens. The image arrives later through a callback,
 * which compares its card with the stored one.
 */
namespace Segno.Game;

/// <summary>
/// A card that advertises another game, with an animated image and two alternating lines. No service provides cards, so the button is always hidden.
/// </summary>
public sealed class CrossPromoButton : ButtonBase
{
    private const float FadeTime = 0.25f;
    /// <summary>
    /// One title cycle lasts 4 seconds: the lines swap from 1.75 to 2.0 seconds and swap back from
    /// 3.75 to 4.0, when DoTitleAnimation starts again.
    /// </summary>
    private const float FirstTurn = 1.75f;
    private const float SecondTurn = 3.75f;

    private PromoCardData? promoCardData;
    /// <summary>
    /// The icon's resting place, to which each jump is reset so that an interrupted jump does not
    /// shift the icon for good.
    /// </summary>
    private Vector2 startIconPos;

    [Authored] public AnimationType animationType;
    [Authored] public PromoCardType promoCardType;

    /// <summary>The red dot on a card that the player has not seen yet.</summary>
    [Authored] public SceneObject? NewIcon;
    [Authored] public SceneObject? Content;
    [Authored] public Text? PromoGameTitle;
    [Authored] public Text? PromoGameTitle1;
    [Authored] public TextureImage? PromoGameImage;

    /// <summary>The image behind the icon. It pulses if `animationType` is `PRESS_EFFECT`.</summary>
    [Authored] public Image? PromotionImageEffect;

    public enum AnimationType { PRESS_EFFECT = 0, ICON_JUMP = 1 }

    public enum PromoCardType { SETTINGS = 0, RESULT = 1 }

    /// <summary>
    /// Reports the state of Content, not of the button's own object, so it changes only when
    /// RefreshView switches Content.
    /// </summary>
    public override bool IsActive => Content != null && Content.IsActive;

    /// <summary>The card to show when the button appears again. Cleared when a run begins.</summary>
    public PromoCardData? lastPromoCardData { get; set; }

    // Whether this is an edition without cards for other games.
    private static bool IsChannel => AdsPlaybackController.Instance.IsChannelCn() || AdsPlaybackController.Instance.IsWendrupChannel();

    [SceneCallable]
    public void CrossPromoButtonClicked()
    {
        // Without a card a click does nothing. Otherwise the card's JSON goes to the handler for
        // the screen named by promoCardType.
        if (promoCardData is not { } card) return;
        if (promoCardType == PromoCardType.SETTINGS) QVXSDKBindings.QVXClickSettingCard(card.jsonValue);
        else QVXSDKBindings.QVXClickResultCard(card.jsonValue);
    }

    /// <summary>Shows a card; null hides the button. The red dot appears only the first time.</summary>
    public void RefreshView(PromoCardData? card)
    {
        // Stored first, because the image callback compares its own card with this field to detect
        // a change.
        promoCardData = card;
        if (NewIcon != null) NewIcon.IsActive = card is { ShowRedDot: true };
        ResetTitleColors();
        StopEffectAnimations();
        StopTitleAnimations();
        if (Content != null) Content.IsActive = card is not null;
        // Has to follow the change to Content, because IsActive reads it. A hidden card then takes
        // no room in the layout.
        if (SceneObject.Get<LayoutElement>() is { } place) place.IsIgnored = !IsActive;
        // Hides the previous card's picture until the new one has loaded.
        if (PromoGameImage != null) PromoGameImage.IsEnabled = false;
        if (card is null) return;
        // Changes the card object itself, after its flag was read for the dot above. Showing the
        // same object again therefore gives no dot. Without a NewIcon the flag is kept, since no
        // dot was shown.
        if (NewIcon != null) card.ResetRedDot();
        DoAnimation();
        if (PromoGameTitle != null) PromoGameTitle.Content = card.title;
        if (PromoGameTitle1 != null) PromoGameTitle1.Content = card.subtitle;
        DoTitleAnimation();
        if (SceneObject.IsActiveInTree && card.icon_image_path.Length > 0) LoadPromoGameImage(card);
    }

    protected override void Awake()
    {
        if (PromoGameImage != null) startIconPos = PromoGameImage.SceneObject.RectTransform.AnchoredPosition;
        Listen(GameController.Instance.StateChanged, GameStateChanged);
    }

    protected override void OnEnable()
    {
        // The object switches itself off whenever it is enabled, whatever card is remembered.
        SceneObject.IsActive = false;
        if (GameController.Instance.CurrentState == GameState.LAUNCH) return;
        if (!IsChannel) RefreshView(lastPromoCardData);
    }

    protected override void OnDisable()
    {
        if (!IsChannel) RefreshView(null);
    }

    private void GameStateChanged(GameState state, object[] args)
    {
        // A card remembered before a run is not shown after it.
        if (state == GameState.GAMEPLAY) lastPromoCardData = null;
    }

    /// <summary>
    /// Sets the state from which a title cycle starts: first line opaque, second transparent.
    /// Needed because a killed tween can leave either line half faded.
    /// </summary>
    private void ResetTitleColors()
    {
        if (PromoGameTitle != null) PromoGameTitle.Color = PromoGameTitle.Color.WithAlpha(1);
        if (PromoGameTitle1 != null) PromoGameTitle1.Color = PromoGameTitle1.Color.WithAlpha(0);
    }

    private void StopEffectAnimations()
    {
        if (PromoGameImage != null) Tween.KillAll(PromoGameImage.Transform);
        if (PromotionImageEffect == null) return;
        // The scale tween targets the transform and the fade targets the image, so both have to be
        // killed.
        Tween.KillAll(PromotionImageEffect.Transform);
        Tween.KillAll(PromotionImageEffect);
    }

    private void StopTitleAnimations()
    {
        if (PromoGameTitle != null) Tween.KillAll(PromoGameTitle);
        if (PromoGameTitle1 != null) Tween.KillAll(PromoGameTitle1);
    }

    // Animates the icon: it jumps, or an image behind it grows and fades.
    private void DoAnimation()
    {
        StopEffectAnimations();
        if (animationType == AnimationType.ICON_JUMP && PromoGameImage != null)
        {
            var icon = PromoGameImage.Transform;
            // An X of exactly 0 counts as no stored position, and a fixed one is used instead.
            if (startIconPos.X == 0) startIconPos = new(220, -70);
            PromoGameImage.SceneObject.RectTransform.AnchoredPosition = startIconPos;
            icon.LocalScale = Vector3.One;
            // Read after the anchored position is reset, so that the jump is measured from the
            // resting place and not from the middle of an earlier jump.
            var rest = icon.LocalPosition;
            // The delays chain the steps of a 2-second cycle: the icon squashes to 0.75 of its
            // height and back from 1.0 to 1.25 seconds, rises 75 units until 1.5, and falls with a
            // bounce until 2.0, when DoAnimation runs again.
            Tween.Scale(this, icon, new Vector3(0.75f), 0.125f, Axes.Y).SetLoops(2, LoopKind.Yoyo).SetEase(Ease.OutSine).SetDelay(1);
            Tween.LocalPosition(this, icon, rest + new Vector3(0, 75, 0), 0.25f, Axes.Y).SetEase(Ease.OutSine).SetDelay(1.25f);
            Tween.LocalPosition(this, icon, rest, 0.5f, Axes.Y).SetEase(Ease.OutBounce).SetDelay(1.5f).OnComplete(DoAnimation);
        }
        else if (animationType == AnimationType.PRESS_EFFECT && PromotionImageEffect != null)
        {
            PromotionImageEffect.Transform.LocalScale = Vector3.One;
            PromotionImageEffect.Color = PromotionImageEffect.Color.WithAlpha(1);
            // Growth and fade share the same duration and easing, so they stay in step on every
            // endless 1-second loop.
            Tween.Scale(this, PromotionImageEffect.Transform, new Vector3(1.2f, 1.5f, 1), 1).SetLoops(-1).SetEase(Ease.OutSine);
            Tween.Alpha(this, PromotionImageEffect, 0, 1).SetLoops(-1).SetEase(Ease.OutSine);
        }
    }

    private void DoTitleAnimation()
    {
        StopTitleAnimations();
        ResetTitleColors();
        // With only one text there is nothing to alternate; the reset above leaves the first line
        // visible if it exists.
        if (PromoGameTitle == null || PromoGameTitle1 == null) return;
        Tween.Alpha(this, PromoGameTitle, 0, FadeTime).SetDelay(FirstTurn);
        Tween.Alpha(this, PromoGameTitle1, 1, FadeTime).SetDelay(FirstTurn);
        Tween.Alpha(this, PromoGameTitle1, 0, FadeTime).SetDelay(SecondTurn);
        Tween.Alpha(this, PromoGameTitle, 1, FadeTime).SetDelay(SecondTurn).OnComplete(DoTitleAnimation);
    }

    private void LoadPromoGameImage(PromoCardData card) => Pictures.Load(card.icon_image_path, loaded =>
    {
        // Ignore the image if the card has changed while the image was loading.
        if (promoCardData != card || PromoGameImage == null) return;
        // A failed load is logged, and a null result leaves the image disabled.
        if (loaded.Error is { } error) Log.Error("Error while loading image: " + error);
        (PromoGameImage.Texture, PromoGameImage.IsEnabled) = (loaded.Result, loaded.Result is not null);
    });
}
