using Segno.Tools;

namespace Segno.Game.Tests;

/// <summary>Players who are not written down step by step. For hours and weeks of them there are the tools' "random" and "life".</summary>
public class AnyoneTests
{
    /// <summary>Somebody who presses anything at any time, leaves, comes back, and pulls the plug.</summary>
    [Theory]
    [InlineData("1")]
    [InlineData("2")]
    public void WhateverIsPressedTheGameGoesOn(string seed) => GoesWell(RandomCommand.Run, "--minutes", "3", seed);

    /// <summary>Somebody who plays, falls, goes on, takes what is his, and comes back the next day.</summary>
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
