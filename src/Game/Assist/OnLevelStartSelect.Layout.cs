namespace Segno.Game;

public sealed partial class OnLevelStartSelect
{
    internal SceneObject[] Buttons => [OpenHintImage, GetRescueCountImage];

    // Two buttons in the row above the foot, and the cards that open from them.
    [Template("BeforeRun/LevelStart")]
    internal static SceneObject Build()
    {
        var root = SceneObject.Rect("LevelStart");
        root.RectTransform.Stretch();
        root.IsActive = false;
        root.Add<OnLevelStartSelect>(select =>
        {
            (select.AddSprite, select.OpenSprite) = (UiKit.Picture("plus"), UiKit.Picture("check"));
            select.AddHintButton(root);
            select.AddRescueButton(root);
            select.hintPathWindow = AddOffer<HintPathWindow>(root, "Show the way?", Icon.Path, Style.Accent, out var card);
            card.AddText("Marks on the path show where to tap, until you leave this level.");
            Sell(card, select.hintPathWindow.Get<HintPathWindow>()!);
            select.getRescueWindow = AddOffer<GetRescueWindow>(root, "", Icon.Heart, Style.Heart, out card);
            select.OpenGetRescueCount = card.Heading!;
            card.AddText("For this level, until you leave it.");
            Sell(card, select.getRescueWindow.Get<GetRescueWindow>()!);
        });
        return root;
    }

    private void AddHintButton(SceneObject root)
    {
        HintPathsToggle? toggle = null;
        var button = root.AddHelp(Icon.Path, () => toggle.OrNone()?.ButtonClicked());
        OpenHintImage = button.SceneObject;
        var face = OpenHintImage.AddNode("Switch");
        face.Add<UiAnimation>(static animation => (animation.fadeInOut, animation.ShowHideDuration) = (true, Style.Quick));
        var content = face.AddNode("Content");
        toggle = OpenHintImage.Add<HintPathsToggle>(made =>
        {
            (made.content, made.onLevelStartSelect) = (content, this);
            made.panelOFF = content.AddNode("Off").Add<CanvasGroup>();
            made.panelON = content.AddRing().SceneObject.Add<CanvasGroup>();
        });
        OpenHintImageState = OpenHintImage.AddSign();
        OpenHintImageAds = OpenHintImage.AddSign(Icon.Video).SceneObject.Parent!;
        watchVideoOpenHint = AddVideo(root, WatchVideoRewardType.LEVELSTART_OPENHINT);
    }

    private void AddRescueButton(SceneObject root)
    {
        GetRescueButton = root.AddHelp(Icon.Heart, OnClickGetRescue);
        GetRescueCountImage = GetRescueButton.SceneObject;
        GetRescueCountImageState = GetRescueCountImage.AddSign();
        GetRescueCountImageAds = GetRescueCountImage.AddSign(Icon.Video).SceneObject.Parent!;
        watchVideoGetRescue = AddVideo(root, WatchVideoRewardType.LEVELSTART_GETRESCUECOUNT);
    }

    // Apart from the buttons, which it would switch.
    private static WatchVideoBtn AddVideo(SceneObject root, WatchVideoRewardType reward) => root.AddNode("Video").Add<WatchVideoBtn>(video => video.RewardType = reward);

    internal static SceneObject AddOffer<T>(SceneObject root, string heading, Icon icon, Color color, out Card card) where T : CoinOffer, new()
    {
        var window = root.AddNode(typeof(T).Name);
        window.RectTransform.Stretch();
        window.AddBox("Shade", Style.Ink.WithAlpha(0.8f)).SceneObject.RectTransform.Stretch();
        card = new(window.Add<T>(), heading);
        card.AddPicture(icon, color);
        window.IsActive = false;
        return window;
    }

    internal static void Sell(Card card, CoinOffer offer)
    {
        offer.price = card.AddPrice("Buy", Icon.Coin, offer.Price, offer.OnClickBuy).PriceText;
        card.AddClose(offer.OnClickNo);
    }
}
