namespace Segno.Game;

public sealed partial class QuestionPrompt
{
    [Template("Panel/QuestionPrompt")]
    private static SceneObject Make()
    {
        var root = SceneObject.Rect("QuestionPrompt");
        root.IsActive = false;
        root.RectTransform.Stretch();
        root.Add<KeyFence>();
        root.Add<PressGuard>();
        root.AddBox("Shade", Style.Ink.WithAlpha(0.88f)).SceneObject.RectTransform.Stretch();
        var body = root.AddBody();
        root.Add<QuestionPrompt>(prompt =>
        {
            prompt.QuestionText = body.AddLabel("", Style.Heading).Sized(860, 400).At(UiKit.Middle, 0, 220);
            prompt.Yes = body.AddButton("Yes", static () => { }, main: true, width: 400).At(UiKit.Middle, -220, -160).AsFirstChoice();
            prompt.No = body.AddButton("No", static () => { }, width: 400).At(UiKit.Middle, 220, -160);
            prompt.No.SceneObject.Add<BackButton>();
        });
        return root;
    }
}
