/*
 * Clicks a banner in the skin shop and checks that both of its buttons lead to the tower, what
 * they report, and that its red dot is back at the next visit.
 */
using static Segno.Game.GameState;

namespace Segno.Game.Tests;

public class EventBannerTests : StoryTest
{
    /// <summary>
    /// Looks at the last panel found and throws if there is none.
    /// </summary>
    private static bool HasDot => World.FindAll<NewDespacitoContentPanel>()[^1].SceneObject.Find<RedDot>() != null;

    [Theory]
    [InlineData("Tower of songs", "action=1&scene=6")]
    [InlineData("Next", "action=2&scene=17, action=1&scene=6")]
    public void ABannerAmongTheSkinsLeadsToTheTowerAndCallsAgainInTheNextShop(string button, string reported)
    {
        StartWithEvents();
        Game.ChangeState(HEAD_STORE);
        Host.RunFor(1);
        Assert.True(HasDot);
        var reports = new List<string>();
        AnalyticsReporter.Instance.Initialize();
        AnalyticsReporter.Instance.Taker = (table, data) =>
        {
            // Keeps the second and third fields of a report, here the action and the scene.
            if (table == "vermaze_games_newactivityc") reports.Add(string.Join('&', data.Split('&')[1..3]));
        };
        Click(button);
        Assert.Equal((TOWER_PANEL1, reported), (State, string.Join(", ", reports)));

        Game.ChangeState(MENU);
        Host.RunFor(1);
        Game.ChangeState(HEAD_STORE);
        Host.RunFor(1);
        Assert.True(HasDot);
    }
}
