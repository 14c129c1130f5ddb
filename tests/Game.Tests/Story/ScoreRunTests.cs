using System.Globalization;
using static Segno.Game.GameState;

namespace Segno.Game.Tests;

/// <summary>Tests a level that is played for points, from its button in the menu to its result.</summary>
public class ScoreRunTests : StoryTest
{
    private const double WholeLevel = 200;

    private static bool HasWayIn => World.FindAll<Button>().Exists(static button => button.SceneObject.Name == "TargetHelp");

    [Fact]
    public void WhoHasFinishedALevelPlaysItForPointsAndKeepsTheBest()
    {
        StartInMenu();
        Host.RunFor(2);
        Assert.False(HasWayIn, "A newcomer has one thing less to understand.");
        Tap();
        StartRun();
        Await(GAME_OVER, WholeLevel);
        Restart();
        StartInMenu();
        Click("TargetHelp");
        StartRun();

        var scores = ScoreModeController.Instance;
        Await(() => Level.SavePoints!.rescuePoint != null, "A crown", WholeLevel);
        var atCrown = scores.PerfectPoints;
        Await(() => scores.PerfectPoints > atCrown, "The next tap");
        Assert.Equal(Level.getActualPercent() + atCrown + 2, scores.GetLiveScore());
        Assert.Contains(World.FindAll<HintTapField>(), mark => mark.SceneObject.Get<SpriteRenderer>()!.Sprite == scores.ScoreSprite);
        Player.IsEnabled = false;
        Await(RESCUE);
        TakeFirstHearts();
        // The best score is shown, although this run has just set it.
        var told = World.Find<RescuePanel>()!.bestScoreText;
        Assert.Equal((true, $"{Translator.GetString("highest point")}{scores.Score}"), (told.SceneObject.IsActiveInTree, told.Content));
        Click("Continue");
        Await(LEVEL_PICK);
        Host.RunFor(1);
        Player.IsEnabled = true;
        StartRun();
        Assert.Equal(atCrown, scores.PerfectPoints);

        // The marks after the crown count again, so the run can still reach the highest score.
        Await(END_SCOREMODE_PANEL, WholeLevel);
        var best = scores.GetPerfectScore(LevelInAppName.LENGTH);
        Assert.Equal((best, best, true), (scores.Score, scores.GetBestScore(LevelInAppName.LENGTH), scores.IsNewBest));
        Host.RunFor(2);
        Click("Tasks");
        Await(SCORE_PANEL);
        Click("Play");
        Await(MENU);
        Host.RunFor(2);
        var shown = best.ToString(CultureInfo.CurrentCulture);
        Assert.True(HasWayIn && World.FindAll<Text>().Exists(text => text.Content == shown), "The menu does not tell the best score.");
    }
}
