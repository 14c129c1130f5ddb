using static Segno.Game.GameState;

namespace Segno.Game.Tests;

public class FreeSongTests : StoryTest
{
    [Fact]
    public void TheSongOfTheDayIsPlayedThoughLockedAndKeptAfterAPerfectRun()
    {
        // On this day, the song of the day is one that costs coins.
        Restart(daysLater: 6);
        Start(hasSongOfTheDay: true);
        Click("OK");
        Click("Back");
        Await(MENU);
        Assert.False(LevelUnlockController.Instance.IsUnlocked(LevelInAppName.Autumn));

        // From the second start on, the menu focuses the song of the day.
        Restart();
        Start(hasSongOfTheDay: true);
        Await(MENU);
        Host.RunFor(2);
        Click("Badge");
        Await(FREELEVE);
        Click("Close");
        Await(MENU);
        Host.RunFor(1);
        Tap();
        Player.TakesDiamonds = true;
        StartRun();
        Assert.Equal(LevelInAppName.Autumn, Level.LevelInAppName);
        Await(GAME_OVER, 200);
        Assert.True(LevelUnlockController.Instance.IsUnlockedPermanently(LevelInAppName.Autumn));
        Host.RunFor(8);
        Game.ChangeState(MENU);
        Await(LEVELUNLOCKED_PANEL);
        Click("Close");
        Await(MENU);
        Host.RunFor(1);
        Assert.DoesNotContain(World.FindAll<EdgeIcon>(), static icon => icon.SceneObject.Name == "FreeSong");
    }
}
