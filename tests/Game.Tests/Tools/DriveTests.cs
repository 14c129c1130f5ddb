using Segno.Tools;

namespace Segno.Game.Tests;

/// <summary>Runs scripts in the sample scene. This also tests the engine's services, because any error makes the script fail.</summary>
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

    /// <summary>Plays the sample course to its end and starts it again.</summary>
    [Fact]
    public void TheCourseOfTheShowIsPlayedToItsEnd() =>
        Assert.Equal(0, DriveCommand.Run(["--headless", "--scene", "Course", "until GAMEPLAY; wait 60; until Home 40; until GAME_OVER; until GAMEPLAY; wait 3"]));
}
