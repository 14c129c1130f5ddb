/*
 * Builds the prompt as a full-screen shade with a card on it, and leaves it inactive until `Show`
 * activates it.
 */
namespace Segno.Game;

public sealed partial class QuestionPrompt
{
    [Template("Panel/QuestionPrompt")]
    private static SceneObject Make()
    {
        var root = SceneObject.Rect("QuestionPrompt");
        root.IsActive = false;
        root.RectTransform.Stretch();
        root.AddBox("Shade", Style.Ink.WithAlpha(0.88f)).SceneObject.RectTransform.Stretch();
        root.Add<QuestionPrompt>(static prompt =>
        {
            var card = new Card(prompt);
            ItemModel.AddMark(QuestionPopUp.AddView(card), true, QuestionPopUp.MarkSize);
            prompt.QuestionText = card.AddText("", color: Style.Text);
            // The actions are empty because `Start` connects `OnYes` and `OnNo` to the `Clicked`
            // signals of both buttons.
            prompt.Yes = card.AddMain("Yes", static () => { });
            prompt.No = card.AddQuiet("No", static () => { });
            prompt.No.SceneObject.Add<BackButton>();
        });
        return root;
    }
}
