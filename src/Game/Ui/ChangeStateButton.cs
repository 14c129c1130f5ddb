namespace Segno.Game;

/// <summary>Makes the game enter a state, for example the state of a tab.</summary>
public class ChangeStateButton : Component
{
    [Authored] public GameState stateToChange;

    public GameState StateToChange => stateToChange;

    [SceneCallable]
    public void Clicked()
    {
        ActivityController.Instance.RefreshActivityOrder();
        SendEvent();
        GameController.Instance.ChangeState(stateToChange);
        CheckdeLevelData();
    }

    public void SendEvent()
    {
        if (stateToChange == GameState.FREELEVE) EventsSender.ReportSongDiscount(4, 2);
    }

    /// <inheritdoc cref="DespacitoActivityController.OnCloudDataLoaded"/>
    public void CheckdeLevelData() => DespacitoActivityController.OnCloudDataLoaded();
}
