/*
 * Builds the object tree of the poster and hands its parts to the ScreenShotController on the
 * root. The picture comes first, then the shade, then the texts, bar and crowns. Labels for level,
 * percentage and diamonds start empty, because the controller refreshes them before it draws the
 * canvas into a texture.
 */
namespace Segno.Game;

// The layout of the shared image: a poster with the player's result in front of a picture.
public sealed partial class ScreenShotController
{
    private const float Margin = 110;
    private const float BarWidth = 1700;

    [Template("ScreenShot")]
    private static SceneObject Make()
    {
        var root = SceneObject.Rect("ScreenShot");
        var canvas = root.Add<Canvas>();
        canvas.IsEnabled = false;
        // Holds a texture only while the controller draws; it is set just before and cleared right
        // after.
        var scene = root.AddNode("Scene").Add<TextureImage>();
        scene.SceneObject.RectTransform.Stretch();
        // The two clear colours in the middle leave the picture visible, while the ink at both
        // ends keeps the texts readable.
        var shade = root.AddNode("Shade").Add<Gradient>(static made =>
            made.Colors = [Style.Ink.WithAlpha(0.9f), Style.Ink.WithAlpha(0.5f), Color.Clear, Color.Clear, Style.Ink.WithAlpha(0.4f)]);
        shade.SceneObject.RectTransform.Stretch();

        // Offsets count from the named corner, so their signs point inwards: (110, -110) at the
        // top left, (-110, -110) at the top right.
        var mark = root.AddRow(24).At(UiKit.TopLeft, Margin, -Margin).SceneObject;
        mark.AddPicture("segno", 120, 120);
        var name = mark.AddLabel("Segno", 110, bold: true);

        var progress = root.AddNode("Progress").Add<CurrentPercentProgress>(static made => (made.forScreenshot, made.isUseChanageTextPos) = (true, false));
        progress.At(UiKit.Bottom, 0, Margin);
        var level = root.AddLabel("", 130, bold: true).Within(1050).At(UiKit.BottomLeft, Margin, 210);
        progress.percentText = root.AddLabel("", 300, bold: true).At(UiKit.BottomRight, -Margin, 180);
        progress.progressUI = progress.SceneObject.AddBar(BarWidth, 36);
        var diamonds = root.AddRow(16).At(UiKit.BottomLeft, Margin, 400).SceneObject;
        progress.DiamontsImg = diamonds.AddIcon(Icon.Diamond, 80, Style.Diamond);
        progress.cubesCollectedText = diamonds.AddLabel("", 76, bold: true);

        var crowns = root.AddRow(28).At(UiKit.TopRight, -Margin, -Margin).SceneObject;
        // ToArray creates the three crowns once, here; enumerating the bare query again would add
        // three more.
        var earned = Enumerable.Range(0, 3).Select(_ => crowns.AddIcon(Icon.Crown, 120, Style.Crown).SceneObject).ToArray();
        var panel = crowns.Add<LevelStarsPanel>(made =>
        {
            made.Content = crowns;
            made.DisplayMode = StarPanelMode.CURRENTRUNSTARS;
            made.animateIncreasedStars = false;
            made.stars = [.. earned];
        });

        // With sizesPerQuality left empty, each quality level falls back to 1024, so the square
        // image is 1024 x 1024 and the wide one 1024 x 512.
        root.Add<ScreenShotController>(made =>
        {
            made.ScreenShotCanvas = canvas;
            made.image3dRender = scene;
            made.progressPanel = progress;
            made.starsPanel = panel;
            made.levelNameHolder = level.SceneObject.Add<LevelNameHolder>();
            made.useAlwaysWhite = true;
            // Only the texts listed here are recoloured; the bar, the diamonds and their count
            // keep the colours they were made with.
            made.shareColorComponents = new() { GameTitle = [name], LevelTitle = [level], Percents = [progress.percentText] };
        });
        return root;
    }
}
