/*
 * Shows an apology on a card with a heart and two buttons. Both buttons only hide the popup, so
 * the player's choice has no further effect.
 */
namespace Segno.Game;

/// <summary>Apologizes for problems with the hearts. Nothing in the game opens this popup.</summary>
public sealed class HeartsApologizePopup : UiAnimation
{
    [Authored] public Text QuestionText { get; set; } = null!;
    [Authored] public Button buttonYes { get; set; } = null!;
    [Authored] public Button buttonNo { get; set; } = null!;

    public static HeartsApologizePopup? Instance => SceneSingleton<HeartsApologizePopup>.InstanceOrInactive;

    public void YesClicked() => Hide();

    public void NoClicked() => Hide();

    [Template("Panel/HeartsApologizePopup")]
    private static SceneObject Build()
    {
        // No `GameState` is passed here, unlike in the energy panels, so the buttons call `Hide`
        // instead of going back to a previous state.
        var panel = UiKit.MakePanel<HeartsApologizePopup>("HeartsApologizePopup");
        var card = new Card(panel, "Hearts");
        card.AddModel(Icon.Heart);
        panel.QuestionText = card.AddText("Sorry for the trouble with your hearts.");
        panel.buttonYes = card.AddOk(panel.YesClicked);
        panel.buttonNo = card.AddClose(panel.NoClicked);
        return panel.SceneObject;
    }
}
