/*
 * Builds the two buttons shown before a level, one for the hint path and one for free revives, and
 * the cards that sell either for coins. Build creates an inactive root and lets the component fill
 * its own fields while it is being added. Each button gets a state sign, a video sign and a video
 * component of its own. The open methods make a card through MakeOffer and hang it below this
 * component.
 */
namespace Segno.Game;

public sealed partial class OnLevelStartSelect
{
    internal SceneObject[] Buttons => [OpenHintImage, GetRescueCountImage];

    // Builds the buttons for the hint path and for free revives.
    internal static SceneObject Build()
    {
        var root = SceneObject.Rect("LevelStart");
        root.RectTransform.Stretch();
        root.IsActive = false;
        root.Add<OnLevelStartSelect>(select =>
        {
            select.AddSprite = UiKit.Picture("plus");
            select.OpenSprite = UiKit.Picture("check");
            select.AddHintButton(root);
            select.AddRescueButton(root);
        });
        return root;
    }

    private void OpenHintWindow() =>
        hintPathWindow = Open(MakeOffer<HintPathWindow>("Show the way?", Icon.Path, "Marks on the path show where to tap, until you leave this level."));

    /// <summary>
    /// The heading uses the same remote value that GrantLevelStartRescues stores, 3 by default, so
    /// the card names the number of revives that the purchase gives.
    /// </summary>
    private void OpenRescueWindow() =>
        getRescueWindow = Open(MakeOffer<GetRescueWindow>(Translator.GetCounted("freerevive", Model.GetLevelStartRescueCount()),
            Icon.Heart, "For this level, until you leave it."));

    private T Open<T>(T offer) where T : CoinOffer
    {
        // The card is built without a parent and stretched; dropping the world pose lets that
        // layout apply relative to this node.
        offer.SceneObject.SetParent(SceneObject, keepWorldPose: false);
        return offer;
    }

    private void AddHintButton(SceneObject root)
    {
        // Captured by the click handler before the toggle exists; clicks do nothing until it is
        // assigned below.
        HintPathsToggle? toggle = null;
        var button = root.AddHelp(Icon.Path, "Guide", () => toggle.OrNull()?.ButtonClicked(), HelpButton.RowWidth);
        OpenHintImage = button.SceneObject;
        var face = OpenHintImage.AddNode("Switch");
        face.Add<UiAnimation>(static animation => (animation.fadeInOut, animation.ShowHideDuration) = (true, Style.Quick));
        var content = face.AddNode("Content");
        toggle = OpenHintImage.Add<HintPathsToggle>(made =>
        {
            made.content = content;
            made.onLevelStartSelect = this;
            made.panelOFF = content.AddNode("Off").Add<CanvasGroup>();
            made.panelON = content.AddRing().SceneObject.Add<CanvasGroup>();
        });
        OpenHintImageState = OpenHintImage.AddSign();
        OpenHintImageAds = OpenHintImage.AddSign(Icon.Video).SceneObject.Parent!;
        watchVideoOpenHint = root.AddVideo(WatchVideoRewardType.LEVELSTART_OPENHINT);
    }

    private void AddRescueButton(SceneObject root)
    {
        GetRescueButton = root.AddHelp(Icon.Heart, "Hearts", OnClickGetRescue, HelpButton.RowWidth);
        GetRescueCountImage = GetRescueButton.SceneObject;
        GetRescueCountImageState = GetRescueCountImage.AddSign();
        GetRescueCountImageAds = GetRescueCountImage.AddSign(Icon.Video).SceneObject.Parent!;
        watchVideoGetRescue = root.AddVideo(WatchVideoRewardType.LEVELSTART_GETRESCUECOUNT);
    }

    /// <summary>Builds a card that sells something. The caller adds it to a screen.</summary>
    internal static T MakeOffer<T>(string heading, Icon icon, string text, Action<T>? fill = null) where T : CoinOffer, new()
    {
        // The dark background of the card must cover the whole window, however wide the window is.
        const float margin = 2000;
        var window = SceneObject.Rect(typeof(T).Name);
        window.RectTransform.Stretch();
        // Negative margins push each edge 2000 units beyond the window.
        window.AddBox("Shade", Style.Ink.WithAlpha(0.8f)).SceneObject.RectTransform.Stretch(-margin, -margin, -margin, -margin);
        var offer = window.Add<T>();
        // Runs before the card is built, so values that the caller sets on the offer are in place
        // when Price is read for the buy button.
        fill?.Invoke(offer);
        var card = new Card(offer, heading);
        if (icon == Icon.Heart) card.AddModel(icon);
        else card.AddPicture(icon, Style.Accent);
        card.AddText(text);
        // The offer keeps the price text, so it can still reach the label after the card is built.
        offer.price = card.AddPrice("Buy", Icon.Coin, offer.Price, offer.OnClickBuy).PriceText;
        card.AddClose(offer.OnClickNo);
        return offer;
    }
}
