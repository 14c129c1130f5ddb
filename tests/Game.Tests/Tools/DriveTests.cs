using Segno.Tools;

namespace Segno.Game.Tests;

/// <summary>Scripts in the sample scene, which thereby shows that every service of the engine runs without a fault.</summary>
public class DriveTests
{
    [Theory]
    [InlineData("wait 9; tap Greetings; drag List 0 -900; tap \"Latviešu\" # only there after the drag\n"
        + " tap GreetingsPanel/Close; until !GreetingsPanel; resize 1280x720; away 1; tap 540 1656; until GreetingsPanel", 0)]
    [InlineData("tap Latviešu", 1)]
    [InlineData("until Nobody 1", 1)]
    [InlineData("until !Runner 1", 1)]
    [InlineData("jump", 1)]
    [InlineData("", 2)]
    public void AScriptEndsWithWhatCameOfIt(string script, int expected) =>
        Assert.Equal(expected, DriveCommand.Run(["--headless", "--scene", "Sample", script]));

    /// <summary>The line makes its way past all that acts on it, comes to the end, and sets out again.</summary>
    [Fact]
    public void TheCourseOfTheShowIsPlayedToItsEnd() =>
        Assert.Equal(0, DriveCommand.Run(["--headless", "--scene", "Course", "until GAMEPLAY; wait 60; until Home 40; until GAME_OVER; until GAMEPLAY; wait 3"]));
}
