namespace Segno.Game;

/// <summary>Leads to the lucky box and reports from where.</summary>
public sealed class LuckyBoxButton : Component
{
    [SceneCallable]
    public void Clicked()
    {
        GameController.Instance.ChangeState(GameState.LUCKY_BOX);
        Report();
    }

    /// <summary>Names the screen that the player came from.</summary>
    internal static void Report() => EventsSender.ReportLuckyBox(SceneOf(GameController.Instance.GetPreviousState()), 3, 0, 0);

    /// <summary>For cards about something that there is too little of. Who has a run to come back to does not leave it for a box.</summary>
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
