using static Segno.Game.EventsDataNames;

namespace Segno.Game;

/// <summary>The button in the menu that opens the World Cup page.</summary>
public sealed class WorldCupButton : Component
{
    private static FootballActivityController Cup => ActivityController.Instance.getFootballActivity();

    protected override void OnEnable()
    {
        if (Cup.IsActive()) Report(Actions.UIShow, Scenes.WorldCupMainUIActivityIcon);
    }

    /// <summary>Opens the page if the event is still active.</summary>
    /// <param name="scene">The screen from which the player comes, for the statistics.</param>
    internal static void Open(string scene)
    {
        if (!Cup.IsActive()) return;
        Report(Actions.ButtonClicked, scene);
        GameController.Instance.ChangeState(GameState.WORLDCUP);
    }

    private static void Report(string action, string scene) => EventsSender.EventNewActivityReport(action, scene);

    internal static SceneObject MakeIcon() => EdgeIcon.Make("WorldCup", Icon.Ball, static () => Open(Scenes.WorldCupMainUIActivityIcon), static icon =>
    {
        icon.IsDue = static () => Cup.IsActive();
        icon.HasNews = static () => Cup.HasRedDot();
        icon.SceneObject.Add<WorldCupButton>();
    });
}
