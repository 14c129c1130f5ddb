namespace Segno.Game;

public sealed partial class QuestionPopUp
{
    [Template("Panel/QuestionPopUpPanel")]
    private static SceneObject Make()
    {
        var panel = UiKit.MakePanel<QuestionPopUp>("QuestionPopUpPanel", GameState.QUESTION_POP_UP);
        var card = new Card(panel);
        panel.questionText = card.AddText("", color: Style.Text);
        panel.buttonYes = card.AddMain("", panel.YesClicked).SceneObject;
        panel.buttonNo = card.AddQuiet("", panel.NoClicked).SceneObject;
        (panel.buttonYes.Name, panel.buttonNo.Name) = ("Yes", "No");
        // Esc presses the last active button with a `BackButton`: the close button, "No" or "Yes".
        panel.buttonYes.Add<BackButton>();
        panel.buttonNo.Add<BackButton>();
        panel.buttonClose = (Image)card.AddClose(panel.CloseButton).TargetGraphic!;
        return panel.SceneObject;
    }
}
