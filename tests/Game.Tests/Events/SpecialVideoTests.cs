/*
 * Checks the last offer of the drops event: accepting it always adds a drop, but free runs only
 * once a day. Accept opens a fresh panel each time, while the drops and the time of free runs stay
 * in their shared controllers.
 */
using static Segno.Game.GameState;

namespace Segno.Game.Tests;

public class SpecialVideoTests : StoryTest
{
    [Fact]
    public void TheFreeRunsOfTheLastOfferComeOnceADay()
    {
        Assert.Equal((1, 1), Accept());
        Assert.Equal((2, 0), Accept());
        Restart();
        Assert.Equal((3, 0), Accept());
        Restart(daysLater: 1);
        Assert.Equal((4, 1), Accept());
        var panel = Open();
        panel.StillGiveUp();
        Assert.Equal((0, false), (DropsWaterGameController.Instance.CurrentSpecialGemsCount, panel.SceneObject.IsActive));
    }

    // Accepts the offer. Returns the number of drops, and the hours of free runs that this offer has added.
    private (int, int) Accept()
    {
        var panel = Open();
        var before = EnergyController.Instance!.InfinityModeMinutesLeft;
        panel.SceneObject.Child("SpecialGiftPop")!.IsActive = true;
        CoinsController.Instance.IncreaseCoins(15, default, false);
        panel.OnCHButtonClick();
        // The difference leaves out free time from earlier offers, and rounding to hours hides the
        // moments that passed in between.
        return (DropsWaterGameController.Instance.CurrentSpecialGemsCount, (int)Math.Round((EnergyController.Instance.InfinityModeMinutesLeft - before) / 60));
    }

    private SpecialVideoPanel Open()
    {
        // Starts the game only if none is running, so that several offers can be accepted within
        // one start.
        if (Controller.Instance == null) StartInMenu();
        Host.RunFor(1);
        return World.Create("Panel/SpecialVideoPanel", World.Add(MakeCanvas()))!.Get<SpecialVideoPanel>()!;
    }
}
