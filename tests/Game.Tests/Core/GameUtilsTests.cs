/*
 * Sets parameters as text and reads them back through GameUtils, to fix what blank, damaged and
 * missing values turn into.
 */
namespace Segno.Game.Tests;

/// <summary>Tests how settings are converted from text.</summary>
public class GameUtilsTests : SettingsTest
{
    [Fact]
    public void WhatCannotBeReadIsFalseOrTheDefault()
    {
        // Blanks and case do not matter for a switch, but another word such as "yes" is false even
        // if the default is true. Only a missing switch takes its default. Numbers such as "12abc"
        // and "NaN" give way to the default as well.
        Configure("blanks", " TRUE ", "word", "yes", "number", "12abc", "share", "0.5", "endless", "NaN");
        Assert.Equal((true, false, true),
            (GameUtils.GetRemoteParameter("blanks", false), GameUtils.GetRemoteParameter("word", true), GameUtils.GetRemoteParameter("none", true)));
        Assert.Equal((3, 0.5f, 2f),
            (GameUtils.GetRemoteParameter("number", 3), GameUtils.GetRemoteParameter("share", 2f), GameUtils.GetRemoteParameter("endless", 2f)));
    }

    [Theory]
    [InlineData("friday; {0}", true)]
    [InlineData("friday;saturday", false)]
    [InlineData("", false)]
    public void EnergyIsFreeOnChosenDays(string days, bool isFree)
    {
        var today = Clock.Now.DayOfWeek;
        // The placeholder becomes today's name, as in "friday; Monday", which also shows that a
        // blank after the semicolon does no harm.
        Configure("VZ_InfinityWeekendMode", "true", "VZ_InfinityWeekendDays", string.Format(days, today));
        Assert.Equal(isFree, GameUtils.IsInfinityWeekend);
    }

    [Theory]
    [InlineData(InAppReward.SecondCoins, "100;200", 200)]
    [InlineData(InAppReward.SecondCoins, "100;many", 0)]
    [InlineData(InAppReward.ThirdCoins, "100;200", 3150)]
    public void StacksOfCoinsAreSetInAList(InAppReward kind, string list, int amount)
    {
        // SecondCoins takes the second entry. An entry that is no number gives 0, while a list too
        // short for ThirdCoins gives 3150.
        Configure("VZ_CoinsInAppAmount", list);
        Assert.Equal(amount, GameUtils.GetInAppRewardAmount(kind));
    }
}
