/*
 * Checks the popup that announces the song event. If its song belongs to the open tower, the popup
 * speaks of the tower instead; in both cases its button starts a run of that song.
 */
namespace Segno.Game.Tests;

public class TryPlayTests : StoryTest
{
    [Theory]
    [InlineData(LevelInAppName.Race, "Try it", false)]
    [InlineData(LevelInAppName.TheWar, "Take the challenge", true)]
    public void AnEventWithASongOfTheOpenTowerIsAnnouncedAsTheTower(LevelInAppName song, string button, bool isOfTower)
    {
        StartWithEvents();
        var row = LocalModelManager.Instance.ActivityChannels_Activity.GetBeanById(1)!;
        // Puts the song's number into the first reward pair. The order and the refresh must come
        // afterwards, and the popup last, so that it shows the changed event.
        typeof(ActivityBean).GetProperty(nameof(row.Reward))!.SetValue(row, $"1,{(int)song};2,37");
        ActivityController.Instance.SetOrderActivity(1, true);
        ActivityController.Instance.Refresh();
        PopupWindowController.Open(GameState.TRYPLAY_PANEL);
        Host.RunFor(1);
        var texts = World.FindAll<Text>().Where(static text => text.SceneObject.IsActiveInTree).Select(static text => text.Content).ToArray();
        Assert.Contains(button, texts);
        // Exactly one of the two descriptions may be visible, so a popup that shows both or
        // neither fails.
        Assert.Equal((isOfTower, !isOfTower),
            (texts.Contains("Tower of songs"), texts.Contains("Collect the pieces of this song and win its rewards.")));
        Click(button);
        StartRun();
        Assert.Equal(song, Level.LevelInAppName);
    }
}
