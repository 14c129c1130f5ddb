using static Segno.Game.GuideEnum;

namespace Segno.Game.Tests;

/// <summary>The guide of the first level, which only some settings switch on.</summary>
public class GuideTests : GameTest
{
    private static NewbieGuideController Guide => NewbieGuideController.Instance;

    [Fact]
    public void ItGoesStepByStepAndWaitsAtItsPoints()
    {
        SegnoGame.Start();
        Guide.SetRunning(true);
        var steps = Enumerable.Range(0, 7).Select(static _ =>
        {
            Guide.ShowStepOn(null, Guide_None);
            return Guide.currentStep;
        });
        Assert.Equal([Guide_Line_Show, Guide_Line_ClickEffect, Guide_StartBtn, Guide_PlayDes, Guide_Hand_Start, Guide_Shield_Click, Guide_Shield_Click], steps);

        Guide.PauseAtGuidePoint(2, false);
        Assert.Equal((Guide_Pause, 1, 2), (Guide.currentStep, Guide.GetPauseKind(), Guide.GetLastGuidePointCount()));
        Guide.ShowStepOn(null, Guide_None);
        Assert.Equal((Guide_Shield_Click, 0), (Guide.currentStep, Guide.GetPauseKind()));

        // The tap behind the last point ends it, also where there is nothing to show it on.
        Guide.PauseAtGuidePoint(4, true);
        Guide.ShowStepOn(null, Guide_None);
        Assert.Equal((Guide_Finish, false), (Guide.currentStep, Guide.IsRunning()));
    }

    [Fact]
    public void SwitchedOffItChangesNothing()
    {
        SegnoGame.Start();
        Guide.SetRunning(true);
        Guide.ReadRemoteConfig();
        Guide.ShowStepOn(null, Guide_None);
        Guide.PauseAtGuidePoint(1, false);
        Assert.Equal((Guide_None, false, 0), (Guide.currentStep, Guide.IsRunning(), Guide.GetPauseKind()));
    }
}
