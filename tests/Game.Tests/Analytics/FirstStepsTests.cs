/*
 * Starts the game twice, with a restart between, and checks that the funnel report for scene 3
 * goes out while the state is LEVEL_PICK.
 */
namespace Segno.Game.Tests;

public class FirstStepsTests : StoryTest
{
    [Fact]
    public void TheViewBeforeARunIsReportedWhenItIsFirstSeen()
    {
        var seen = new List<GameState>();
        for (var starts = 0; starts < 2; starts++)
        {
            Hear();
            StartInMenu();
            Host.RunFor(4);
            Tap();
            Await(GameState.LEVEL_PICK);
            Restart();
        }

        // One entry for two starts: a repeat would add a second.
        Assert.Equal([GameState.LEVEL_PICK], seen);

        void Hear() => AnalyticsReporter.Instance.Taker = (table, data) =>
        {
            if (table.EndsWith("dnufunnel") && data.Contains("action=1&scene=3&")) seen.Add(State);
        };
    }
}
