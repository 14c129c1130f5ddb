using System.Text.Json.Nodes;
using Segno.Tools;
using static Segno.Game.GameState;

namespace Segno.Game.Tests;

/// <summary>
/// Tests that returning players keep everything. The files in "Returning" were written by earlier builds after some or many days of play. They must
/// never change, because every future build must be able to read them.
/// </summary>
public class ReturningPlayerTests : StoryTest
{
    internal static readonly string Stored = ProjectFolder.Path("tests", "Game.Tests", "Story", "Returning", "preferences.json");

    [Fact]
    public void FindsEverythingAgain()
    {
        var file = Path.Combine(App.DataFolder, "preferences.json");
        File.Copy(Stored, file);
        RestartAfterPowerCut();
        CheckBelongings();
        Restart();
        CheckBelongings();
        Restart();
        Assert.Empty(KeysOf(Stored).Except(KeysOf(file)));
    }

    [Theory]
    [InlineData("Beginner", 4)]
    [InlineData("Collector", 8)]
    public void FindsWhatDaysOfPlayHaveBrought(string player, int days)
    {
        Restart(days + 0.28);
        File.Copy(Path.Combine(Path.GetDirectoryName(Stored)!, player + ".json"), Path.Combine(App.DataFolder, "preferences.json"), overwrite: true);
        RestartAfterPowerCut();
        Start(hasSongOfTheDay: true);
        Await(MENU);
        Host.RunFor(2);
        // New levels add lines, so only missing lines are an error.
        Assert.Empty(File.ReadAllLines(Path.Combine(Path.GetDirectoryName(Stored)!, player + ".txt")).Except(PlayerFacts.Tell()));
    }

    private void CheckBelongings()
    {
        Start();
        Await(MENU);
        Host.RunFor(3);
        Assert.Equal(MENU, State);
        Assert.All(
            ["550 coins, 5 hearts, 21 cubes", "Beginning 100% 2 crowns 8 diamonds", "Spring 100% 3 crowns 10 diamonds", "Piano 36% 0 crowns 2 diamonds"],
            static part => Assert.Contains(part, Belongings));
        LevelInAppName[] levels = [LevelInAppName.Beginning, LevelInAppName.Spring, LevelInAppName.Piano];
        Assert.All(levels, static level => Assert.True(LevelUnlockController.Instance.IsUnlockedPermanently(level)));
        Assert.Equal(
            ("French", 0.12f, false, QualityType.HIGH, LineCustomizationNames.Line),
            (Translator.usedLanguage, MathF.Round(AudioCalibration.Instance!.CustomOffset, 2), AudioCalibration.Instance.AutoAdjustment,
                QualityManager.Instance.CurrentQuality, LineCustomizationController.Instance!.CurrentSettings!.Type));
        // Missions that were paid must not be paid again.
        Assert.All(["Beginning_REWARD_2", "Spring_REWARD_5"], static goal => Assert.True(PlayerDataStore.Instance.GetBool(goal, false)));
    }

    private static IEnumerable<string> KeysOf(string file) => JsonNode.Parse(File.ReadAllText(file))!.AsObject().Select(static entry => entry.Key);
}
