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

/// <summary>Tests where the countdown appears while a run is paused.</summary>
public class PauseCountdownTests : RunTest
{
    // Tilts the camera so that the line appears in the middle of the window, or at its usual place below.
    [Theory]
    [InlineData(0)]
    [InlineData(-14)]
    public void TheCountdownLeavesTheLineAndTheNextCornerFree(float tilt)
    {
        Show(new TestCourse());
        Play();
        Host.RunFor(1.8);
        Level.PauseLevel(false);
        var camera = World.Add(new("Camera") { Tag = "MainCamera" }).Add<Camera>();
        camera.Transform.Position = Line.GetPosition + new Vector3(0, 30, -30);
        camera.Transform.LocalEulerAngles = new(45 + tilt, 0, 0);
        var canvas = World.Add(MakeCanvas());
        var panel = World.Create("Panel/PausePanel", canvas)!.Get<PausePanel>()!;
        Host.Step();
        panel.LaunchTimer(3);
        var path = RunView.FindPath(canvas.RectTransform, out var head);
        var way = path[head..(head + 2)];
        Assert.InRange(way[0].Y, -900, 900);
        Assert.True(RunView.DistanceTo(panel.Timer!.SceneObject.RectTransform.AnchoredPosition, way) > 190);
    }
}
