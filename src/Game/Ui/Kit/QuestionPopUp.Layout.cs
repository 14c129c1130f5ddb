namespace Segno.Game;

public sealed partial class QuestionPopUp
{
    internal const float MarkSize = 190;

    private const float ViewHeight = 250;

    private ItemModel questionMark = null!;
    private ItemModel noticeMark = null!;

    [Template("Panel/QuestionPopUpPanel")]
    private static SceneObject Make()
    {
        var panel = UiKit.MakePanel<QuestionPopUp>("QuestionPopUpPanel", GameState.QUESTION_POP_UP);
        var card = new Card(panel);
        var view = AddView(card);
        (panel.questionMark, panel.noticeMark) = (ItemModel.AddMark(view, true, MarkSize), ItemModel.AddMark(view, false, MarkSize));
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

    /// <summary>Adds a glowing area for the model of a question mark or an exclamation mark.</summary>
    internal static SceneObject AddView(Card card)
    {
        var view = card.AddSubject(ViewHeight);
        view.AddPicture("glow", 420, 420, Style.Crown.WithAlpha(0.35f)).SceneObject.Add<Breathing>(static light => light.Growth = 0.2f);
        return view;
    }
}
