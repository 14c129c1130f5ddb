namespace Segno.Game;

// The layout of the tutorial: how to turn, how to stay on the path, and what to collect.
public sealed partial class TutorialContent
{
    private const float WindowWidth = 860;
    private const float WindowHeight = 760;
    private const float WindowPlace = 360;

    [Template("Panel/TutorialPanel")]
    private static SceneObject Make()
    {
        var panel = UiKit.MakePanel<TutorialContent>("TutorialPanel");
        panel.UseGameStateToShowHide = false;
        // Receives the back key, which would otherwise act on the screen below.
        panel.SceneObject.Add<BackButtonNewEnable>(back => back.backEvent += panel.Leave);
        var body = panel.SceneObject.AddBody();
        var strip = body.AddNode("Pages");
        panel.framesParent = strip.Transform;
        panel.AddPage(strip, "Tap to turn", "guide tips2", Icon.Mouse, Icon.Space, Icon.Gamepad);
        panel.AddPage(strip, "Stay on the path", "The line runs by itself. Hold it on the path with the music.", Icon.Music);
        panel.AddPage(strip, "Collect on the way", "Each level pays coins for the diamonds and crowns that you bring home.", Icon.Diamond, Icon.Crown);

        var ways = AddWords(body);
        var dots = ways.AddRow(44).At(UiKit.Middle, 0, -530);
        // The dots run from left to right in every language, like the pages.
        dots.FollowsReading = false;
        panel.dotIndicator = AddDot(dots.SceneObject);
        ways.AddButton("OK", panel.ClickedOK, main: true).At(UiKit.Middle, 0, -676).AsFirstChoice();
        return panel.SceneObject;
    }

    // Adds a page with a window that shows the running line. The icons pulse whenever the line turns.
    private void AddPage(SceneObject strip, string title, string text, params ReadOnlySpan<Icon> icons)
    {
        var page = strip.AddNode("Page");
        page.RectTransform.Size = Canvas.Reference;
        page.Add<CanvasGroup>();
        var words = AddWords(page);
        var row = words.AddRow(72).At(UiKit.Middle, 0, -90).SceneObject;
        foreach (var icon in icons) row.AddIcon(icon, 110, icon is Icon.Diamond or Icon.Crown ? Style.Of(icon) : Style.Accent);
        words.AddLabel(title, Style.Title, bold: true).Raised().Within(920).At(UiKit.Middle, 0, -222);
        words.AddLabel(text, Style.Body, color: Style.QuietText).Sized(840, 170).At(UiKit.Middle, 0, -380);
        page.Add<TutorialFrameInfo>(frame =>
        {
            frame.tutorialContent = this;
            frame.linePreviewTexture = AddWindow(page);
            frame.handAnim = row.Add<AnimContainer>(static press =>
                press.anims = [AnimContainer.AnimParameters.Scaling(0.8f, 1, Style.Normal, Ease.OutBack)]);
        });
    }

    // In a wide window, the line and the texts stand side by side.
    private static SceneObject AddWords(SceneObject page) => page.AddBody().Aside(860, 480, 1.3f);

    private static TextureImage AddWindow(SceneObject page)
    {
        var window = page.AddBody().Aside(-560, -706, 1.85f).AddSheet("Window", WindowWidth, WindowHeight, Palette.Current.Surface);
        return window.At(UiKit.Middle, 0, WindowPlace).SceneObject.AddNode("Line").Add<TextureImage>(static picture =>
        {
            picture.TakesTouches = false;
            picture.CornerRadius = 60;
            picture.TextureArea = new(0, (1 - WindowHeight / WindowWidth) / 2, 1, WindowHeight / WindowWidth);
        }).Sized(WindowWidth, WindowHeight);
    }

    // Adds a dot for a page. The faint part of the dot remains visible while another page is current.
    private static SceneObject AddDot(SceneObject row)
    {
        var dot = row.AddPicture("round", 28, 28, Style.Accent).SceneObject;
        dot.AddPicture("round", 20, 20, Color.White.WithAlpha(0.3f));
        dot.AddBox("Touch", Color.Clear).Sized(72, 96);
        dot.Add<Button>();
        return dot;
    }
}
