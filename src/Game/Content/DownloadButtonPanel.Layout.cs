/*
 * Builds the download panel in code and, in the setup callback of the component, fills the fields
 * that SetProgress later writes.
 */
namespace Segno.Game;

// Creates the panel.
public sealed partial class DownloadButtonPanel
{
    private const float Width = 760;
    private const float BarWidth = 480;

    [Template("Panel/DownloadPanel")]
    private static SceneObject Make()
    {
        var root = SceneObject.Rect("DownloadPanel");
        root.RectTransform.Stretch();
        var sheet = root.AddBody().AddSheet("Sheet", Width, 160, Palette.Current.Card).At(UiKit.Middle, 0, -436).SceneObject;
        sheet.Add<CarouselFollower>();
        sheet.AddLabel("The level is on its way", bold: true).Within(Width - 120).At(UiKit.Middle, 0, 38);
        root.Add<DownloadButtonPanel>(panel =>
        {
            panel.progressFill = sheet.AddBar(BarWidth);
            // The fill lies inside the image of its parent, so the parent is placed and the fill
            // moves with it.
            panel.progressFill.SceneObject.Parent!.Get<Image>()!.AtStart(56, -34);
            // The bar starts at 56 and is 480 wide, so a text at 548 leaves a gap of 12.
            panel.progressText = sheet.AddLabel("", Style.Small, color: Style.QuietText).Within(90).AtStart(BarWidth + 68, -34);
            sheet.AddIconButton(Icon.Close, panel.CancleDownload, size: 84).AtEnd(30, -34).AsFirstChoice().SceneObject.Add<BackButton>();
        });
        return root;
    }
}
