namespace Segno.Game.Tests;

/// <summary>Tests the countdown before a paused run continues.</summary>
public class PausePanelTests : GameTest
{
    [Fact]
    public void CountsOnTheRealClockUntilThePlayerLeaves()
    {
        var canvas = World.Add(MakeCanvas());
        Game.ChangeState(GameState.PAUSE);
        var panel = World.Create("Panel/PausePanel", canvas)!.Get<PausePanel>()!;
        Host.Step();
        Clock.TimeScale = 0;
        panel.LaunchTimer(3);
        Host.RunFor(1.5);
        Assert.Equal(0.5f, panel.Clock!.FillAmount, 0.02f);
        Assert.Equal((0f, 1f, false), (panel.PopUp.Alpha, panel.Timer!.Alpha, panel.BackButton!.IsEnabled));

        Host.SetPaused(true);
        Host.SetPaused(false);
        Assert.Equal((1f, 0f, true), (panel.PopUp.Alpha, panel.Timer!.Alpha, panel.BackButton!.IsEnabled));
    }
}
