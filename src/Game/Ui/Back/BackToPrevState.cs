namespace Segno.Game;

/// <summary>Closes a panel. If this leads back to a shop, closes the shop too.</summary>
public sealed class BackToPrevState : Component
{
    public void Clicked()
    {
        Report();
        var game = GameController.Instance;
        GameState before;
        do
        {
            before = game.CurrentState;
            // Popups must not treat a return from one of these screens as a new visit of the menu.
            if ((IsShop(before) || before is GameState.SETTINGS or GameState.LEVEL_UNLOCK) && game.GetPreviousState() == GameState.MENU)
                PopupWindowController.SetReturnFlag();
            game.Back();
        }
        while (game.CurrentState != before && IsShop(game.CurrentState));
    }

    private static bool IsShop(GameState state) => state is GameState.COINS_STORE or GameState.GET_CUBES or GameState.GET_HEARTS;

    private static void Report()
    {
        const string Closed = EventsDataNames.Actions.CloseClicked;
        var level = LevelsButtonsController.FocusedLevel;
        switch (GameController.Instance.CurrentState)
        {
            case GameState.GET_CUBES: EventsSender.GetHPInterfaceReport(level, Closed); break;
            case GameState.GET_HEARTS: EventsSender.GetHeartsInterfaceReport(level, Closed); break;
            case GameState.LUCKY_BOX: EventsSender.Report(ReportedMoment.BoxLeft); break;
        }
    }
}
