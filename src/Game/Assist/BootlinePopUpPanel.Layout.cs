namespace Segno.Game;

public sealed partial class BootlinePopUpPanel
{
    private const float Width = 920;
    private const float Height = 210;

    [Template("Result/Hint")]
    internal static SceneObject Build()
    {
        var root = SceneObject.Rect("HintOffer");
        root.RectTransform.Size = Canvas.Reference;
        root.Add<BootlinePopUpPanel>(offer =>
        {
            (offer.fadeInOut, offer.ShowHideDuration) = (true, Style.Normal);
            var card = root.AddSheet("Card", Width, Height, Palette.Current.Card).At(UiKit.Middle, 0, -330).SceneObject;
            card.AddIcon(Icon.Path, 92, Style.Accent).AtStart(48);
            card.AddLabel("See where to tap?", bold: true).Within(370).AtStart(170, 34);
            var gift = card.AddRow(12).AtStart(170, -38).SceneObject;
            gift.AddIcon(Icon.Heart, 44, Style.Heart);
            offer.txt_content_1 = gift.AddLabel("", Style.Small, bold: true, Style.QuietText);
            var show = card.AddButton("Show me", offer.OnClick, Icon.Video, width: 270).AtEnd(36, -14);
            offer.AdIcon = show.SceneObject.Child("Row/video")!;
            offer.WatchBtn = root.AddNode("Video").Add<WatchVideoBtn>(static video => video.RewardType = WatchVideoRewardType.LEVELEND_OPENHINT);
            offer.GetRescueWindow = OnLevelStartSelect.AddOffer<GetRescueWindow>(root, "Show the way?", Icon.Path, Style.Accent, out var window);
            var sale = offer.GetRescueWindow.Get<GetRescueWindow>()!;
            sale.isEndPanel = true;
            window.AddText("Marks on the path show where to tap, until you leave this level.");
            OnLevelStartSelect.Sell(window, sale);
        });
        return root;
    }
}
