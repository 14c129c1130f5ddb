namespace Segno.Game;

public sealed partial class SpecialGiftPanel
{
    private const float PreviewHeight = 430;

    // The width of the card in units. The preview is a strip of this width; in a wide window, it covers the side of the card.
    private const float PreviewWidth = 920;
    private const float WidePreviewWidth = 530;
    private const float PreviewFade = 90;

    // The soft edge extends beyond the preview by this length in units, so that no line remains visible. `LightOutside` does the same at the top, and
    // hides the light that belongs to the upper edge of a card.
    private const float Outside = 2;
    private const float LightOutside = 60;
    private const string Promise = "Gems from the courses open one gift after the other. Behind the last one waits a skin.";

    private CanvasGroup buttonAnims = null!;
    private ProgressBar progressBar = null!;
    private Text progressText = null!;
    private TextureImage linePreviewTexture = null!;
    private SceneObject specialGemsCountingDownContent = null!;
    private Text specialGemsCountingDown = null!;
    private ParticlesController onStepParticles = null!;
    private SceneObject videoButtonContent = null!;
    private SceneObject okButtonContent = null!;
    private WatchVideoBtn videoButton = null!;
    private GiftIndicator[] giftIndicators = [];

    // The first of two popups that explain the gifts on the player's first visit.
    private SceneObject firstPopup = null!;
    private SceneObject secondPopup = null!;

    // The card with the gifts. It is invisible behind the popups.
    private CanvasGroup gifts = null!;

    [Template("Panel/SpecialGiftPanel")]
    private static SceneObject Make()
    {
        var panel = UiKit.MakePanel<SpecialGiftPanel>("SpecialGiftPanel", GameState.SPECIAL_GIFT);
        var card = new Card(panel, "Season gifts");
        panel.gifts = card.Sheet.Add<CanvasGroup>();
        panel.linePreviewTexture = AddPreview(card.AddSubject(PreviewHeight));
        card.AddText(Promise);
        panel.AddBar(card.AddSpace(250));
        panel.videoButton = panel.SceneObject.AddVideo(WatchVideoRewardType.DOUBLE_SPECIAL_GEMS);
        panel.videoButtonContent = card.AddMain("Watch a video", panel.WatchVideo, Icon.Video).SceneObject;
        panel.okButtonContent = card.AddMain("OK", panel.HidePanel).SceneObject;
        panel.videoButtonContent.IsActive = false;
        panel.buttonAnims = panel.okButtonContent.Parent!.Add<CanvasGroup>();
        card.AddClose(panel.HidePanel);
        panel.firstPopup = panel.AddPopup(Icon.Diamond, "This season there are gems on the courses.", "Continue", panel.ShowSecondPopup);
        panel.secondPopup = panel.AddPopup(Icon.Chest, Promise, "OK", panel.HideSecondsPopup);
        return panel.SceneObject;
    }

    private static TextureImage AddPreview(SceneObject space)
    {
        var window = space.AddNode("Window");
        window.Add<Mask>();
        var strip = window.AddNode("Strip");
        strip.RectTransform.Stretch();
        strip.Add<Mask>(static mask => mask.UpperFade = mask.LowerFade = PreviewFade);
        var line = strip.AddNode("Line").Add<TextureImage>(static picture => picture.IsEnabled = picture.TakesTouches = false).Sized(PreviewWidth, PreviewWidth);
        // The side is outside of the strip, because a fading mask would hide its rotated gradient.
        var side = window.AddNode("Side");
        side.RectTransform.Stretch(-Outside, 0, -Outside, -LightOutside);
        CardSky.Soften(side);
        window.FollowWindow(width =>
        {
            side.IsActive = WindowShape.HasTwoColumns(width);
            window.RectTransform.Size = new(side.IsActive ? WidePreviewWidth : PreviewWidth, PreviewHeight);
        });
        return line;
    }

    private SceneObject AddPopup(Icon icon, string text, string wayOn, Action clicked)
    {
        var card = Card.Over(SceneObject, "Explanation", "Season gifts");
        if (icon == Icon.Chest) card.AddGift(isChest: true);
        else card.AddPicture(icon, Style.Of(icon));
        card.AddText(text);
        card.AddMain(wayOn, clicked).SceneObject.Add<BackButton>();
        card.Layer.IsActive = false;
        return card.Layer;
    }

    // Adds the progress bar. Each gift shows the total number of gems needed from the start of the bar.
    private void AddBar(SceneObject space)
    {
        progressBar = space.AddProgress(Card.Inner - 60);
        var (gifts, sum) = (SpecialGiftController.Instance, 0);
        giftIndicators = new GiftIndicator[gifts.maxGiftCount];
        for (var i = 0; i < giftIndicators.Length; i++)
        {
            sum += gifts.SpecialGiftPrices[i];
            var share = (i + 1f) / giftIndicators.Length;
            // A light behind each gift. It is visible and grows while the bar fills towards this gift.
            var light = progressBar.SceneObject.AddPicture("glow", 240, 240, Style.Accent).AtShare(share).SceneObject;
            objectsOnPercents.Add(new((float)i / giftIndicators.Length, share, light));
            giftIndicators[i] = AddGift(share, sum);
        }

        specialGemsCountingDownContent = space.AddPill("Bubble", 170, 84, Style.Ink).AtStart(0, 83).SceneObject;
        specialGemsCountingDown = AddGems(specialGemsCountingDownContent.AddRow(10));
        onStepParticles = Sparks.Add(progressBar.SceneObject, Style.Accent, 20, 2);
        progressText = space.AddRow().At(UiKit.Top, 0, 0).SceneObject.AddAmount(Icon.Diamond);
    }

    private static Text AddGems(RowLayout row)
    {
        row.SceneObject.AddIcon(Icon.Diamond, 44, Style.Diamond);
        return row.SceneObject.AddLabel("", bold: true);
    }

    private GiftIndicator AddGift(float share, int gems)
    {
        var place = progressBar.SceneObject.AddPill("Gift", 72, 72, Style.Ink).AtShare(share).SceneObject;
        return place.Add<GiftIndicator>(gift =>
        {
            gift.closedGift = place.AddIcon(Icon.Chest, 44, Style.QuietText).SceneObject;
            gift.openedGift = place.AddIcon(Icon.Check, 44, Style.Accent).SceneObject;
            gift.gemsCounter = place.AddLabel("", Style.Small, color: Style.QuietText).At(UiKit.Bottom, 0, -52);
            gift.Init(gems, false);
            gift.SetState(false);
        });
    }
}
