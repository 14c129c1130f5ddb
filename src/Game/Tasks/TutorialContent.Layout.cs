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
        AddTurn(body.AddNode("Turn"));
        body.AddLabel("Tap to turn", Style.Title, bold: true).At(UiKit.Middle, 0, 30);
        body.AddLabel("The line runs by itself. Hold it on the path with the music.", Style.Body, color: Style.QuietText).Sized(800, 160).At(UiKit.Middle, 0, -100);
        body.AddButton("OK", panel.ClickedOK, main: true).At(UiKit.Middle, 0, -330).AsFirstChoice().SceneObject.Add<BackButton>();
        return panel.SceneObject;
    }

    // A line that has turned twice, standing on a corner as in the game.
    private static void AddTurn(SceneObject picture)
    {
        picture.RectTransform.Place(UiKit.Middle, new(0, 340), new(10, 10));
        picture.Transform.LocalEulerAngles = new(0, 0, 45);
        AddPart(new(-120, -60), 40, 160, Style.Text);
        AddPart(new(-20, 0), 160, 40, Style.Text);
        AddPart(new(80, 60), 40, 160, Style.Text);
        AddPart(new(80, 160), 40, 40, Style.Accent);

        void AddPart(Vector2 place, float width, float height, Color color) => picture.AddBox("Part", color).Sized(width, height).At(UiKit.Middle, place.X, place.Y);
    }
}
