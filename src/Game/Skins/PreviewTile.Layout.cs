namespace Segno.Game;

public abstract partial class PreviewTile
{
    private const float MarkSize = 60;
    private const float MarkInset = 20;

    // The running line comes where the still picture was.
    private protected void AddPictures(SceneObject root, float size, float height)
    {
        var place = root.AddNode("Picture");
        place.RectTransform.AnchoredPosition = new(0, height);
        (selectedScaleTrans, selectedScale, scaleDuration) = (place.Transform, new(1.1f), Style.Normal);
        place.AddPicture("glow", size * 1.25f, size * 0.9f, Style.Accent.WithAlpha(0.28f));
        headParent = place.AddNode("Still").Transform;
        previewIcon = place.AddNode("Running").Add<TextureImage>(static picture => picture.TakesTouches = false).Sized(size, size);
    }

    private protected void AddFlash(SceneObject root, float width, float height)
    {
        fadeAnim = root.AddSheet("Flash", width, height, Color.White);
        fadeAnim.TakesTouches = fadeAnim.IsEnabled = false;
    }

    private protected void AddNewBadge(SceneObject root)
    {
        var badge = root.AddPill("New", 120, 56, Style.Heart);
        badge.TakesTouches = false;
        badge.At(Translator.rightToLeft ? UiKit.TopRight : UiKit.TopLeft, Translator.rightToLeft ? -MarkInset : MarkInset, -MarkInset);
        badge.SceneObject.AddLabel("New", 30, bold: true).Within(100);
        newBadge = badge.SceneObject;
    }

    /// <summary>A tick at the corner: strong for what is worn, quiet for what else the player has.</summary>
    private protected static SceneObject AddMark(SceneObject root, bool isStrong)
    {
        var mark = root.AddPill("Mark", MarkSize, MarkSize, isStrong ? Style.Accent : Style.Surface).AtCorner(MarkInset);
        mark.TakesTouches = false;
        mark.SceneObject.AddIcon(Icon.Check, 34, isStrong ? Style.Ink : Style.QuietText);
        return mark.SceneObject;
    }
}
