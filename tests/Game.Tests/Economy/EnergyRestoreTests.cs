/*
 * Sets the rule's amount of cubes and its waiting time through the settings, empties the energy
 * and follows the countdown. The event reports the seconds left, or -1 when no wait is running,
 * and the test collects these values in a list. Open has to run again after each restart, because
 * it builds the counters and initializes the controller.
 */
namespace Segno.Game.Tests;

/// <summary>
/// Tests an alternative rule for energy, which settings can enable: a player without energy waits once and then receives several cubes together.
/// </summary>
public class EnergyRestoreTests : SettingsTest
{
    private readonly List<double> told = [];

    private static EnergyController Energy => EnergyController.Instance!;

    private static EnergyRestoreNewController Wait => EnergyRestoreNewController.Instance;

    [Fact]
    public void WhoHasNoneLeftWaitsOnceAndGetsAWholeAmount()
    {
        // The setting holds the cubes and then the seconds: 20 cubes after 60 s. The full-width
        // comma must separate them like a plain one.
        Open("20， 60");
        Energy.Energy = 0;
        Host.RunFor(1.1);
        Assert.InRange(told[^1], 58, 60);
        Assert.Equal(GameState.ENERGYRESTORE_PANEL, Wait.OfferState);
        Host.RunFor(60);
        Assert.Equal((20, -1), (Energy.Energy, told[^1]));

        Energy.Energy = 0;
        Host.RunFor(2);
        // A single cube from elsewhere ends the wait, and so does free time below, as the player
        // can then play again.
        Energy.AddEnergy(1);
        Assert.Equal(-1, Wait.SecondsLeft);
        Energy.Energy = 0;
        Energy.AddInfiniteMinutes(5);
        Assert.Equal(-1, told[^1]);
    }

    [Fact]
    public void TheWaitGoesOnWhileTheGameIsClosed()
    {
        // An amount that is no number falls back to 15 cubes, while the 600 s remain valid. A day
        // away is far longer than that, so the cubes are there at once.
        Open("x, 600");
        Energy.Energy = 0;
        Host.RunFor(1);
        Restart(daysLater: 1);
        Open("x, 600");
        Assert.Equal(15, Energy.Energy);
    }

    /// <summary>
    /// Fractions are cut off, so 1799.5 s show 59 s and not a full 30 min. Hours are left out: 3725
    /// s are 1 h 2 min 5 s, but the text starts at the minutes.
    /// </summary>
    [Theory]
    [InlineData(1799.5, "29m 59s")]
    [InlineData(45, "45s")]
    [InlineData(3725, "02m 05s")]
    public void TimeIsToldInMinutesAndSeconds(double seconds, string text) => Assert.Equal(text, EnergyRestorePanel.Format(seconds));

    private void Open(string amounts)
    {
        // The settings come first, so that the controller finds them when it is initialized.
        Configure("CLOUD_ENERGYRESTORE_ISUSENEW", "true", "CLOUD_ENERGYRESTORE_NEWVALUE", amounts);
        var root = MakeCanvas();
        CounterObjects.Build(root);
        root.Add<Ticker>();
        World.Add(root);
        Wait.Initialize2();
        Wait.Initialize3();
        EnergyRestoreNewController.EnergyRestoreNewChanageByTime += told.Add;
        Host.Step(10);
    }

    /// <summary>
    /// The countdown moves only when Tick is called, so this component calls it once per frame.
    /// </summary>
    private sealed class Ticker : Component
    {
        protected override void Update() => Wait.Tick();
    }
}
