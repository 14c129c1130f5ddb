/*
 * Build puts both hints on the canvas through AddHint, which makes the node, its label and the
 * component; only the prompt also gets a picture as its Hand.
 */
namespace Segno.Game;

/// <summary>Creates the tutorial's hints, which are inactive at first.</summary>
internal static class TutorialObjects
{
    public static void Build(SceneObject canvas)
    {
        var info = AddHint<TutorialInfo>(canvas, "TutorialInfo", "Tap to turn");
        info.At(UiKit.Bottom, 0, 300);

        var prompt = AddHint<TutorialPrompt>(canvas, "TutorialPrompt", "Tap to turn");
        prompt.At(UiKit.Middle, 0, -240);
        prompt.Hand = prompt.SceneObject.AddPicture("ring", 220, 220).At(UiKit.Middle, 0, 200);
    }

    private static T AddHint<T>(SceneObject canvas, string name, string text) where T : TutorialHint, new()
    {
        var root = canvas.AddNode(name);
        // TutorialInfo.Show returns at once on an active object, so a hint left active here would
        // not start its pulse.
        root.IsActive = false;
        return root.Add<T>(hint => hint.TapText = root.AddLabel(text, Style.Heading, bold: true));
    }
}
