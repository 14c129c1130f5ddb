namespace Segno.Game;

// The layout of the tutorial: how to turn, how to stay on the path, and what to collect.
public sealed partial class TutorialContent
{
    private const float WindowWidth = 860;
    private const float WindowHeight = 640;
    private const float PicturePlace = 360;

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
        panel.AddTurning(strip);
        AddDemo(panel.AddPage(strip, "Stay on the path", "The line runs by itself. Hold it on the path with the music.").SceneObject);
        panel.AddFinds(strip);

        var ways = AddWords(body);
        var dots = ways.AddRow(44).At(UiKit.Middle, 0, -440);
        // The dots run from left to right in every language, like the pages.
        dots.FollowsReading = false;
        panel.dotIndicator = AddDot(dots.SceneObject);
        ways.AddButton("OK", panel.ClickedOK, main: true).At(UiKit.Middle, 0, -590).AsFirstChoice();
        return panel.SceneObject;
    }

    private TutorialFrameInfo AddPage(SceneObject strip, string title, string text)
    {
        var page = strip.AddNode("Page");
        page.RectTransform.Size = Canvas.Reference;
        page.Add<CanvasGroup>();
        var words = AddWords(page);
        words.AddLabel(title, Style.Title, bold: true).Raised().Within(920).At(UiKit.Middle, 0, -130);
        words.AddLabel(text, Style.Body, color: Style.QuietText).Sized(840, 170).At(UiKit.Middle, 0, -290);
        return page.Add<TutorialFrameInfo>(frame => frame.tutorialContent = this);
    }

    // In a wide window, the scene and the texts stand side by side.
    private static SceneObject AddScene(SceneObject page) => page.AddBody().Aside(-560, -720, 1.85f);

    private static SceneObject AddWords(SceneObject page) => page.AddBody().Aside(860, 430, 1.3f);

    // The page shows icons of the mouse, the Space key and the gamepad, which are pressed whenever the line turns.
    private void AddTurning(SceneObject strip)
    {
        var page = AddPage(strip, "Tap to turn", "guide tips2");
        var scene = AddScene(page.SceneObject);
        var window = scene.AddSheet("Window", WindowWidth, WindowHeight, Color.Lerp(Palette.Current.Ground, Palette.Current.Sky, 0.8f)).At(UiKit.Middle, 0, 420);
        page.linePreviewTexture = window.SceneObject.AddNode("Line").Add<TextureImage>(static picture =>
        {
            picture.TakesTouches = false;
            picture.CornerRadius = 60;
            picture.TextureArea = new(0, (1 - WindowHeight / WindowWidth) / 2, 1, WindowHeight / WindowWidth);
        }).Sized(WindowWidth, WindowHeight);
        var ways = scene.AddRow(72).At(UiKit.Middle, 0, 4).SceneObject;
        foreach (var way in new[] { Icon.Mouse, Icon.Space, Icon.Gamepad }) ways.AddIcon(way, 110, Style.Accent);
        page.handAnim = ways.Add<AnimContainer>(static press => press.anims = [AnimContainer.AnimParameters.Scaling(0.8f, 1, Style.Normal, Ease.OutBack)]);
    }

    private static void AddDemo(SceneObject page)
    {
        var picture = AddScene(page).AddNode("Picture");
        picture.RectTransform.Place(UiKit.Middle, new(0, PicturePlace), default);
        picture.Transform.LocalScale = new(0.85f);
        TurnDemo.Make(picture);
    }

    private void AddFinds(SceneObject strip)
    {
        var page = AddPage(strip, "Collect on the way", "Each level pays coins for the diamonds and crowns that you bring home.");
        var row = AddScene(page.SceneObject).AddRow(90).At(UiKit.Middle, 0, PicturePlace).SceneObject;
        page.anims = [.. new[] { Icon.Diamond, Icon.Crown }.Select((find, i) => AddFind(row, find, i * Style.Quick))];
    }

    private static AnimContainer AddFind(SceneObject row, Icon find, float delay)
    {
        var place = row.AddNode("Find").RectTransform.Sized(330, 330).SceneObject;
        place.AddPicture("glow", 560, 560, Style.Of(find).WithAlpha(0.3f));
        return place.AddIcon(find, 300, Style.Of(find)).SceneObject.Add<AnimContainer>(spring =>
            spring.anims = [AnimContainer.AnimParameters.Scaling(0, 1, Style.Slow, Ease.OutBack, delay + Style.Normal)]);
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
