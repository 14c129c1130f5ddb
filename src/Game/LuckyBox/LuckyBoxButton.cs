namespace Segno.Game;

/// <summary>The button that opens the lucky box. Reports from which screen the player has opened it.</summary>
public sealed class LuckyBoxButton : Component
{
    [SceneCallable]
    public void Clicked()
    {
        GameController.Instance.ChangeState(GameState.LUCKY_BOX);
        Report();
    }

    /// <summary>Reports from which screen the player has opened the lucky box.</summary>
    internal static void Report() => EventsSender.ReportLuckyBox(SceneOf(GameController.Instance.GetPreviousState()), 3, 0, 0);

    /// <summary>
    /// Adds the button to a card about a missing resource. Does nothing between the choice of a level and the return to the menu,
    /// because the page of the lucky box has no button that leads back to the level.
    /// </summary>
    internal static void AddTo(Card card)
    {
        if (GameController.Instance.InLevelFlow) return;
        var button = card.Column.Add<LuckyBoxButton>();
        card.AddQuiet("Lucky box", button.Clicked, Icon.Box);
    }

    private static int SceneOf(GameState? state) => state switch
    {
        GameState.MENU => 1,
        GameState.GET_CUBES => 2,
        GameState.HEAD_STORE => 3,
        GameState.GAME_OVER => 4,
        GameState.GET_HEARTS => 5,
        GameState.COINS_STORE => 6,
        _ => 0,
    };
}
