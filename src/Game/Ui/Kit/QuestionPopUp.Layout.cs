namespace Segno.Game;

// What the question popup is made of.
public sealed partial class QuestionPopUp
{
    [Template("Panel/QuestionPopUpPanel")]
    private static SceneObject Make()
    {
        var panel = UiKit.MakePanel<QuestionPopUp>("QuestionPopUpPanel", GameState.QUESTION_POP_UP);
        var body = panel.SceneObject.AddBody();
        var card = body.AddCard("Card", 920, 860).SceneObject;
        panel.questionText = card.AddLabel("").Sized(780, 380).At(UiKit.Top, 0, -110);
        var answers = card.AddColumn().At(UiKit.Bottom, 0, 70).SceneObject;
        panel.buttonYes = answers.AddButton("", panel.YesClicked, main: true).AsFirstChoice().SceneObject;
        panel.buttonNo = answers.AddButton("", panel.NoClicked).SceneObject;
        panel.buttonClose = (Image)card.AddIconButton(Icon.Close, panel.CloseButton).At(UiKit.TopRight, -24, -24).TargetGraphic!;
        (panel.buttonYes.Name, panel.buttonNo.Name) = ("Yes", "No");
        // The later one answers the back key: no where there is a choice.
        panel.buttonYes.Add<BackButton>();
        panel.buttonNo.Add<BackButton>();
        return panel.SceneObject;
    }
}
