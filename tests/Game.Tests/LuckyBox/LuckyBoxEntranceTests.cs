namespace Segno.Game.Tests;

/// <summary>Tests the tips at the entrance of the lucky box.</summary>
public class LuckyBoxEntranceTests : StoryTest
{
    private static LuckyBoxEntrance Entrance => World.Find<LuckyBoxEntrance>()!;

    [Fact]
    public void ATipShowsInThreeOfEightSecondsUntilThePlayerWantsNoMore()
    {
        StartInMenu();
        Assert.InRange(SecondsWithTip(), 5.5, 6.5);
        Entrance.OnCloseClicked();
        Assert.Equal(0, SecondsWithTip());
        Return();
        Assert.InRange(SecondsWithTip(), 5.5, 6.5);
        Entrance.CheckBox.SceneObject.IsActive = true;
        Entrance.OnCloseClicked();
        Return();
        Assert.Equal(0, SecondsWithTip());
    }

    // Returns for how many seconds a tip is visible during two periods of 8 s.
    private double SecondsWithTip()
    {
        var seconds = 0.0;
        for (var end = Clock.RealTime + 16; Clock.RealTime < end; Host.RunFor(0.1))
            if (Entrance.Textbg.SceneObject.IsActive) seconds += 0.1;
        return seconds;
    }

    private void Return()
    {
        Game.ChangeState(GameState.SETTINGS);
        Host.RunFor(1);
        Game.ChangeState(GameState.MENU);
        Host.RunFor(0.1);
    }
}
