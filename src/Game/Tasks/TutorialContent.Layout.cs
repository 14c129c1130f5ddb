namespace Segno.Game;

// What the tutorial is made of: one page.
public sealed partial class TutorialContent
{
    [Template("Panel/TutorialPanel")]
    private static SceneObject Make()
    {
        var panel = UiKit.MakePanel<TutorialContent>("TutorialPanel");
        panel.UseGameStateToShowHide = false;
        var body = panel.SceneObject.AddBody();
        var picture = body.AddNode("Picture");
        picture.RectTransform.Place(UiKit.Middle, new(0, 460), default);
        picture.Transform.LocalScale = new(0.85f);
        TurnDemo.Make(picture);
        body.AddLabel("Tap to turn", Style.Title, bold: true).At(UiKit.Middle, 0, -40);
        var ways = body.AddRow(72).At(UiKit.Middle, 0, -190).SceneObject;
        foreach (var way in new[] { Icon.Mouse, Icon.Space, Icon.Gamepad }) ways.AddIcon(way, 120, Style.Accent);
        body.AddLabel("The line runs by itself. Hold it on the path with the music.", Style.Body, color: Style.QuietText).Sized(800, 160).At(UiKit.Middle, 0, -340);
        body.AddButton("OK", panel.ClickedOK, main: true).At(UiKit.Middle, 0, -560).AsFirstChoice().SceneObject.Add<BackButton>();
        return panel.SceneObject;
    }
}
