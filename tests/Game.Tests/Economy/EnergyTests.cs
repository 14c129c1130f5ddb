/*
 * Follows the energy counter through spending, recharging, free time and restarts. Most tests call
 * Open, which builds the counters and waits for the settings, and then change the balance
 * directly. Time spent in the game is simulated frame by frame, while time away is set up by
 * writing an earlier start of the recharge into the player's store. The tests of live recharging
 * first switch off the rule for new players, which would stop the clock.
 */
namespace Segno.Game.Tests;

/// <summary>Tests the energy that a run costs, and how it recharges. One cube takes 120 s.</summary>
public class EnergyTests : GameTest
{
    private static EnergyController Energy => EnergyController.Instance!;

    private static LevelPassRewardController Items => LevelPassRewardController.Instance;

    [Fact]
    public void ANewPlayerStartsFullAndPaysACubeForARun()
    {
        // Energy does not recharge during a new player's first runs, so this special rule is disabled here.
        NewGameController.Instance.UseNewGameController = false;
        Open();
        Assert.Equal(15, Energy.Energy);
        Assert.True(Energy.ConsumeEnergy(false));
        Assert.Equal("14/15", Energy.energyText.Content);

        Host.RunFor(2);
        // The clock starts when the cube is spent, so after 2 s of 120 it shows 01:59 or less,
        // rounded to whole seconds.
        Assert.Equal("01:59", Energy.EnergyRechargeCounterText.Content);
        Host.RunFor(120);
        // Full energy also hides the countdown.
        Assert.Equal((15, false), (Energy.Energy, Energy.EnergyRechargeCounter.IsActive));
    }

    /// <summary>
    /// The product of amount and seconds does not fit an int in any of these cases, and neither may
    /// a refill time computed from it throw or block the run. The run must cost exactly one cube,
    /// from 5 to 4.
    /// </summary>
    [Theory]
    [InlineData("1000", "2147483647")]
    [InlineData("2147483647", "120")]
    [InlineData("2147483647", "2147483647")]
    public void SettingsWithHugeNumbersPreventNoRun(string amount, string seconds)
    {
        PluginManager.RefreshConfig(new Dictionary<string, string> { ["VZ_EnergryRefillAmount"] = amount, ["VZ_TimeToRefillOneEnergy"] = seconds });
        NewGameController.Instance.UseNewGameController = false;
        Open();
        Energy.Energy = 5;
        Assert.True(Energy.ConsumeEnergy(false));
        Host.RunFor(2);
        Assert.Equal(4, Energy.Energy);
    }

    [Fact]
    public void WhatIsFreeIsUsedBeforeCubes()
    {
        Open();
        // All kinds of payment are available together, so each call shows which one comes first:
        // free minutes, special cubes, the free revival, then ordinary energy.
        Energy.Energy = 1;
        Energy.ResurrectionModel = true;
        Items.specialCubes = 1;
        Items.specialInfiniteCubeMinutes = 5;
        Assert.True(Energy.ConsumeEnergy(false));
        // Free minutes run out by time and not by use, so the 5 stays and nothing else is touched.
        Assert.Equal((5, 1, true, 1), (Items.specialInfiniteCubeMinutes, Items.specialCubes, Energy.ResurrectionModel, Energy.Energy));

        Items.specialInfiniteCubeMinutes = 0;
        Assert.True(Energy.ConsumeEnergy(false));
        Assert.Equal((0, true, 1), (Items.specialCubes, Energy.ResurrectionModel, Energy.Energy));

        Assert.True(Energy.ConsumeEnergy(false));
        Assert.Equal((false, 1), (Energy.ResurrectionModel, Energy.Energy));

        Assert.True(Energy.ConsumeEnergy(false));
        Assert.Equal(0, Energy.Energy);
        // With nothing left a run is refused, but a guide level is still allowed, and so is any
        // run once free minutes are added.
        Assert.False(Energy.ConsumeEnergy(false));
        Assert.True(Energy.ConsumeEnergy(isGuideLevel: true));
        Energy.AddInfiniteMinutes(1);
        Assert.True(Energy.ConsumeEnergy(false));
    }

    /// <summary>
    /// The time away is rounded to whole cubes of 120 s: 410 s are 3.4 cubes and give 3, while 430
    /// s are 3.6 and give 4. A whole day stops at the full 15. A start that lies 60 s in the future
    /// must not take cubes away.
    /// </summary>
    [Theory]
    [InlineData(170, 11)]
    [InlineData(410, 13)]
    [InlineData(430, 14)]
    [InlineData(86_400, 15)]
    [InlineData(-60, 11)]
    public void CubesComeBackWhileTheGameIsClosed(int secondsAway, int expected)
    {
        // The store is filled before the restart, so the new game reads these values as if an
        // earlier session had left them.
        PlayerDataStore.Instance.SetInt("energy", 10);
        PlayerDataStore.Instance.SetBool("firstTimeGameControllerInitialised", true);
        PlayerDataStore.Instance.SetDateTime("startCountingRechargeEnergy", Clock.Now.AddSeconds(-secondsAway));
        Restart();
        Open();
        Assert.Equal(expected, Energy.Energy);
    }

    [Fact]
    public void TheLastCubesComeOneByOne()
    {
        NewGameController.Instance.UseNewGameController = false;
        Open();
        Energy.Energy = 12;
        foreach (var expected in new[] { 13, 14, 15 })
        {
            // The checks at 118 s and 3 s later enclose the 120 s of one cube. Cubes that arrive
            // early, or several at once, would fail one of them.
            Host.RunFor(118);
            Assert.Equal(expected - 1, Energy.Energy);
            Host.RunFor(3);
            Assert.Equal(expected, Energy.Energy);
        }
    }

    [Fact]
    public void AFreeTimeAddsUpAndSurvivesARestart()
    {
        Open();
        Energy.AddInfiniteMinutes(30);
        Energy.AddInfiniteMinutes(65);
        Host.Step(2);
        // 30 and 65 minutes make 95, or 1:35. A few frames have already passed and the display
        // rounds down, hence 1:34.
        Assert.Equal("1:34", Energy.infinityModeMinutesLeftText.Content);
        Restart();
        Open();
        // More than 94 minutes must remain, so the restart may cost no more than the seconds that
        // it takes.
        Assert.True(Energy is { InfinityMode: true, InfinityModeMinutesLeft: > 94 });
    }

    private void Open()
    {
        var root = MakeCanvas();
        CounterObjects.Build(root);
        World.Add(root);
        // The settings arrive after some frames, and the two steps that follow let the counters
        // take them over.
        Assert.True(Host.RunUntil(() => PluginManager.IsPluginManagerReady, 2));
        Host.Step(2);
    }
}
