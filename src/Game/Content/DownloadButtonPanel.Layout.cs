namespace Segno.Game;

// What the panel is made of: it covers the results of the level, which has none yet, and leaves the rest of the menu alone.
public sealed partial class DownloadButtonPanel
{
    private const float Width = 760;
    private const float BarWidth = 480;

    [Template("Panel/DownloadPanel")]
    private static SceneObject Make()
    {
        var root = SceneObject.Rect("DownloadPanel");
        root.RectTransform.Stretch();
        var sheet = root.AddBody().AddSheet("Sheet", Width, 220, Palette.Current.Card).At(UiKit.Middle, 0, -505).SceneObject;
        sheet.AddLabel("The level is on its way", bold: true).Within(Width - 120).At(UiKit.Middle, 0, 46);
        root.Add<DownloadButtonPanel>(panel =>
        {
            panel.progressFill = sheet.AddBar(BarWidth);
            panel.progressFill.SceneObject.Parent!.Get<Image>()!.AtStart(56, -40);
            panel.progressText = sheet.AddLabel("", Style.Small, color: Style.QuietText).Within(90).AtStart(BarWidth + 68, -40);
            sheet.AddIconButton(Icon.Close, panel.CancleDownload, size: 96).AtEnd(30, -40).AsFirstChoice().SceneObject.Add<BackButton>();
        });
        return root;
    }
}
