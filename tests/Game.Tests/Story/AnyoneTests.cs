using Segno.Tools;

namespace Segno.Game.Tests;

/// <summary>
/// Tests the game with simulated players that choose their own actions. The tools' commands "random" and "life" do the same for hours or weeks.
/// </summary>
public class AnyoneTests
{
    /// <summary>Simulates a player who presses anything at any time, leaves, returns, and cuts the power.</summary>
    [Theory]
    [InlineData("1")]
    [InlineData("2")]
    public void WhateverIsPressedTheGameGoesOn(string seed) => GoesWell(RandomCommand.Run, "--minutes", "3", seed);

    /// <summary>Simulates a player who plays, falls, continues, takes rewards, and returns the next day.</summary>
    [Fact]
    public void TwoEveningsHaveNothingInTheWay() => GoesWell(LifeCommand.Run, "--days", "2", "--minutes", "6");

    private static void GoesWell(Func<string[], int> command, params string[] arguments)
    {
        var (console, report) = (Console.Out, new StringWriter());
        Console.SetOut(report);
        try { Assert.True(command(arguments) == 0, report.ToString()); }
        finally { Console.SetOut(console); }
    }
}
