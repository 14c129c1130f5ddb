using Segno.Tools;

namespace Segno.Game.Tests;

/// <summary>Somebody who presses anything at any time, leaves, comes back, and pulls the plug. For hours of it there is the tools' "random".</summary>
public class AnyoneTests
{
    [Theory]
    [InlineData("1")]
    [InlineData("2")]
    public void WhateverIsPressedTheGameGoesOn(string seed)
    {
        var (console, report) = (Console.Out, new StringWriter());
        Console.SetOut(report);
        try { Assert.True(RandomCommand.Run(["--minutes", "3", seed]) == 0, report.ToString()); }
        finally { Console.SetOut(console); }
    }
}
