namespace Segno.Game.Tests;

public class RunAudienceTests : RunTest
{
    // Rewards are paid before the result opens. The report about the level is sent afterwards, so that it contains the final values of the run.
    [Fact]
    public void ARunPaysBeforeItsResultAndIsReportedBehindIt()
    {
        Show(new TestCourse().AddDiamond(1.2f).AddCrown(5));
        ChestCollectController.Instance.OnStart();
        AnalyticsReporter.Instance.Initialize();
        AnalyticsReporter.Instance.Taker = (table, _) =>
        {
            if (table is "vermaze_games_fevertime" or "vermaze_games_levelnum") Tell(table);
        };
        LevelBase.LevelReached100Event += _ => Tell($"{ChestCollectController.Instance.GetCollectedItemNum()} crowns in the chest");
        Play();
        TakeEvents();
        Await(GameState.GAME_OVER, 30);
        Expect("reached 100", "2 crowns in the chest", "exit", "vermaze_games_fevertime", "GAME_OVER", "vermaze_games_levelnum");
    }
}
