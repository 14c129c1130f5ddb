namespace Segno.Game;

/// <summary>
/// Asks whether the player enjoys the game. The answer "Yes" opens the page of the game in its store, if the settings contain its address.
/// </summary>
public sealed class RateMePoUpPanel : UiAnimation
{
    [SceneCallable]
    public void YesClicked()
    {
        App.OpenAddress(LikeUsButton.StoreGameLink);
        Close();
    }

    [SceneCallable] public void NoClicked() => Close();

    [Template("Panel/RateMePopUpPanel")]
    private static SceneObject Make()
    {
        var panel = UiKit.MakePanel<RateMePoUpPanel>("RateMePopUpPanel", GameState.RATEMEPOUP_PANEL);
        var card = new Card(panel, "Do you enjoy Segno?");
        card.AddModel(Icon.Star, isHeap: true);
        card.AddText("Tell your friends.");
        card.AddMain("Yes", panel.YesClicked);
        card.AddClose(panel.NoClicked);
        return panel.SceneObject;
    }

    private static void Close() => GameController.Instance.CloseState(GameState.RATEMEPOUP_PANEL, true);
}
