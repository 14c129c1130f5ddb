/*
 * Builds the offer as a tree of scene objects and hands the component the parts that its other
 * methods change later: the label for the number of hearts, the two icons and the video button.
 * The presses of the card lead to OnClick and OnClose.
 */
namespace Segno.Game;

public sealed partial class BootlinePopUpPanel
{
    private const float Width = 920;
    private const float Height = 210;

    internal static SceneObject Build()
    {
        var root = SceneObject.Rect("HintOffer");
        root.RectTransform.Size = Canvas.Reference;
        root.Add<BootlinePopUpPanel>(offer =>
        {
            offer.fadeInOut = true;
            offer.ShowHideDuration = Style.Normal;
            var card = root.AddSheet("Card", Width, Height, Palette.Current.Card).At(UiKit.Middle, 0, -330).SceneObject;
            card.AddIcon(Icon.Path, 92, Style.Accent).AtStart(48);
            card.AddLabel("See where to tap?", bold: true).Within(480).AtStart(170, 34);
            var gift = card.AddRow(12).AtStart(170, -38).SceneObject;
            gift.AddIcon(Icon.Heart, 44, Style.Heart);
            offer.txt_content_1 = gift.AddLabel("", Style.Small, bold: true, Style.QuietText);
            var show = card.AddIconButton(Icon.Video, offer.OnClick).AtEnd(116).SceneObject;
            show.Name = "ShowPath";
            // Both icons belong to the same button. OfferIfDue shows one of them: the video if an
            // advertisement is ready, otherwise the coin.
            offer.AdIcon = show.Child("video")!;
            offer.coinIcon = show.AddIcon(Icon.Coin, 64, Style.Coin).SceneObject;
            card.AddIconButton(Icon.Close, offer.OnClose, size: 96, color: Color.Clear).AtEnd(12);
            // OnEnable listens to this button, so it must be set before the panel is enabled.
            offer.WatchBtn = root.AddVideo(WatchVideoRewardType.LEVELEND_OPENHINT);
        });
        return root;
    }
}
