/*
 * Returns to the menu until the prompt for the newest level opens, then accepts the video and
 * checks that the level starts without being unlocked permanently. It runs with and without that
 * level being the song of the day.
 */
using static Segno.Game.GameState;

namespace Segno.Game.Tests;

public class NewLevelPromptTests : StoryTest
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void TheNewestLevelIsTriedForAVideo(bool isSongOfTheDay)
    {
        // Seven days later, the song of the day is the newest level, as the check below confirms.
        if (isSongOfTheDay) Restart(daysLater: 7);
        Start(isSongOfTheDay);
        Click("OK");
        Click("Back");
        Await(MENU);
        ActivityController.Instance.AddPlateNumber(1);
        Assert.Equal(isSongOfTheDay, LevelsButtonsController.FreeSongLevel == Controller.Instance!.NewLevelName);
        // The popup opens at the third arrival in the menu or soon afterwards.
        for (var i = 0; i < 3 || i < 6 && State != NEWLEVELPROMPT_PANEL; i++)
        {
            Game.ChangeState(SETTINGS);
            Host.Step();
            Game.ChangeState(MENU);
            Host.RunFor(1);
        }

        Assert.Equal(NEWLEVELPROMPT_PANEL, State);
        Click("Try it once");
        Await(LEVEL_PICK, 20);
        Assert.Equal(Controller.Instance!.NewLevelName, Level.LevelInAppName);
        Assert.False(LevelUnlockController.Instance.IsUnlockedPermanently(Level.LevelInAppName));
    }
}
