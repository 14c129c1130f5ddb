/*
 * Builds the picture, running line, flash and badges of a tile and stores them in the fields that
 * the preview and scale animations use. `AddPictures` has to run before `Init`, which reads the
 * resting scale from `selectedScaleTrans` and switches `headParent` and `fadeAnim` to their first
 * state.
 */
namespace Segno.Game;

public abstract partial class PreviewTile
{
    private const float CornerRadius = 50;
    private const float Rim = 12;
    private const float MarkSize = 60;
    private const float MarkInset = 20;

    // Adds the image of the tile. It covers everything above the text.
    private protected void AddPictures(SceneObject root, float foot, float scale)
    {
        var size = root.RectTransform.Size - new Vector2(2 * Rim, 2 * Rim + foot);
        var place = root.AddNode("Picture");
        place.RectTransform.Place(UiKit.Top, new(0, -Rim), size);
        var still = place.AddNode("Still");
        // Divided by `scale` because the parent node is scaled by it below: with a width of 400
        // and a scale of 2, the glow is 200 wide here and 400 on screen.
        still.AddPicture("glow", size.X / scale, size.Y / scale, Style.Accent.WithAlpha(0.28f));
        headParent = still.Transform;
        headParent.LocalScale = new(scale);
        selectedScaleTrans = headParent;
        selectedScale = new(scale * 1.12f);
        scaleDuration = Style.Normal;
        previewIcon = AddRunning(place, size.X, size.Y);
        // Shows the middle strip of the texture, so that a square texture is not squashed. A size
        // of 400 by 300 gives an offset of 0.125 and a height of 0.75.
        previewIcon.TextureArea = new(0, (1 - size.Y / size.X) / 2, 1, size.Y / size.X);
        // `FadeAnim` sets the colour of the light to full alpha, so this group limits the flash to
        // 0.3.
        var flash = place.AddNode("Flash");
        flash.Add<CanvasGroup>(static group => group.Alpha = 0.3f);
        fadeAnim = flash.AddSheet("Light", size.X, size.Y, Color.White);
        fadeAnim.TakesTouches = fadeAnim.IsEnabled = false;
    }

    private protected static TextureImage AddRunning(SceneObject root, float width, float height) =>
        root.AddNode("Running").Add<TextureImage>(static picture => (picture.TakesTouches, picture.CornerRadius) = (false, CornerRadius)).Sized(width, height);

    private protected void AddNewBadge(SceneObject root)
    {
        var badge = root.AddPill("New", 120, 56, Style.Heart);
        badge.TakesTouches = false;
        // The inset changes its sign with the corner, so the badge stays inside the tile in both
        // text directions.
        badge.At(Translator.rightToLeft ? UiKit.TopRight : UiKit.TopLeft, Translator.rightToLeft ? -MarkInset : MarkInset, -MarkInset);
        badge.SceneObject.AddLabel("New", 30, bold: true).Within(100);
        newBadge = badge.SceneObject;
    }

    /// <summary>
    /// Adds a tick at the corner of the tile. A strong tick marks the worn skin, and a faint tick marks another skin that the player has.
    /// </summary>
    private protected static SceneObject AddMark(SceneObject root, bool isStrong)
    {
        var mark = root.AddPill("Mark", MarkSize, MarkSize, isStrong ? Style.Accent : Style.Surface).AtCorner(MarkInset);
        mark.TakesTouches = false;
        mark.SceneObject.AddIcon(Icon.Check, 34, isStrong ? Style.Ink : Style.QuietText);
        return mark.SceneObject;
    }
}
