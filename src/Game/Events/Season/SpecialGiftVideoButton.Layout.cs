/*
 * Builds the video offer for more gems and, under a separate parent, the gift button to which
 * those gems fly. The returned root holds the offer sheet and the video component, while the gift
 * button is reachable through the component's field.
 */
namespace Segno.Game;

public sealed partial class SpecialGiftVideoButton
{
    private const float Width = 920;
    private const float Height = 420;

    /// <param name="gifts">The object to which the button for the gifts is added.</param>
    internal static SceneObject Make(SceneObject gifts)
    {
        var root = SceneObject.Rect("SpecialGift");
        root.Add<SpecialGiftVideoButton>(button =>
        {
            button.specialGiftButton = SpecialGiftButton.Make(gifts);
            // The offer covers the buttons below it until the player has decided.
            var offer = root.AddSheet("Offer", Width, Height, Palette.Current.Card).At(UiKit.Middle, 0, -690).SceneObject;
            // The sheet fades in from 60 units away from its place. ShowVideoContent and
            // HideVideoContent drive this animation.
            button.videoContentAnim = offer.Add<UiAnimation>(static motion => motion.SetFade(from: new(0, -60), Style.Normal));
            var row = offer.AddRow(24).At(UiKit.Top, 0, -50).SceneObject;
            row.AddLabel("The same again?", Style.Heading, bold: true).Within(440);
            row.AddIcon(Icon.Diamond, 64, Style.Diamond);
            // Empty until ShowVideoContent writes the number of offered gems.
            button.lastGemsCount = row.AddLabel("", Style.Heading, bold: true);
            button.videoGems = offer.AddIcon(Icon.Diamond, 90, Style.Diamond).Transform;
            button.videoButton = root.AddVideo(WatchVideoRewardType.DOUBLE_SPECIAL_GEMS);
            offer.AddButton("Watch a video", button.WatchVideo, Icon.Video, main: true, width: 640).At(UiKit.Bottom, 0, 60);
            offer.AddIconButton(Icon.Close, button.HideVideoContent, size: 96, color: Color.Clear).AtCorner(12);
        });
        return root;
    }
}
