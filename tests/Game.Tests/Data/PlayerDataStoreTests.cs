/*
 * Checks the player's data at two places: in Preferences, for the form of a value, and in the file
 * on disk, for the moment of writing. Stored reads the file by itself, because the store would
 * answer from memory. Steps of the host give the store time to write between a change and its
 * check.
 */
namespace Segno.Game.Tests;

/// <summary>Tests the format in which the player's data are stored, and when they are written.</summary>
public class PlayerDataStoreTests : GameTest
{
    private static PlayerDataStore Store => PlayerDataStore.Instance;

    [Fact]
    public void ValuesKeepTheirForms()
    {
        // The form of a date ends with the seconds, so the 750 milliseconds are lost and the date
        // read back is without them.
        Store.SetDateTime("date", new(2021, 3, 9, 14, 5, 7, 750));
        Store.SetEnum("level", LevelInAppName.Beginning);
        Store.SetBool("flag", true);

        Assert.Equal(("2021,3,9,14,5,7", "Beginning", 1), (Preferences.GetString("date"), Preferences.GetString("level"), Preferences.GetInt("flag")));
        Assert.Equal(new DateTime(2021, 3, 9, 14, 5, 7), Store.GetDateTime("date"));
        Assert.Equal(LevelInAppName.Beginning, Store.GetEnum<LevelInAppName>("level"));
    }

    [Theory]
    [InlineData("")]
    [InlineData("2020,1,1,0,0")]
    [InlineData("2020,13,1,0,0,0")]
    [InlineData("2020,1,one,0,0,0")]
    public void DamagedValuesCountAsNone(string text)
    {
        // The dates fail in different ways: no text, five parts instead of six, a thirteenth month
        // and a word for a day. None throws; the date is null and the enum takes its default.
        Store.SetString("value", text);
        Assert.Null(Store.GetDateTime("value"));
        Assert.Equal(LevelInAppName.Spring, Store.GetEnum("value", LevelInAppName.Spring));
    }

    [Fact]
    public void ARunIsWrittenWhenItIsOver()
    {
        Store.EnableSaving();
        Host.Step(3);
        Game.ChangeState(GameState.GAMEPLAY);
        Store.SetInt("taps", 5);
        Host.Step(10);
        // During GAMEPLAY the change stays in memory, even after ten frames. Leaving for GAME_OVER
        // brings it to the disk within three.
        Assert.Equal(0, Stored("taps"));

        Game.ChangeState(GameState.GAME_OVER);
        Host.Step(3);
        Assert.Equal(5, Stored("taps"));
    }

    [Fact]
    public void WhatFindsNoRoomOnTheDiskIsWrittenAsSoonAsThereIsSome()
    {
        Store.EnableSaving();
        Host.Step(3);
        var obstacle = Path.Combine(App.DataFolder, "preferences.json.new");
        // A folder with this name stands in the way of the file to be written, so saving fails.
        // The value must not be dropped, but be written once the folder is gone.
        Directory.CreateDirectory(obstacle);
        Store.SetInt("coins", 5);
        Host.RunFor(1);
        Assert.Equal(0, Stored("coins"));
        Directory.Delete(obstacle);
        Host.RunFor(10);
        Assert.Equal(5, Stored("coins"));
    }

    [Fact]
    public void NothingIsWrittenAfterTheEnd()
    {
        Store.SetInt("coins", 5);
        // Writes what is there and ends the saving, so the 0 set afterwards is lost and the next
        // run finds 5.
        Game.NotifyDestroyed();
        Store.SetInt("coins", 0);
        Restart();
        Assert.Equal(5, Store.GetInt("coins", 0));
    }

    private int Stored(string key)
    {
        var file = Path.Combine(App.DataFolder, "preferences.json");
        // A missing file or key counts as 0, so 0 means that the value has not been written yet.
        if (!File.Exists(file)) return 0;
        using var document = System.Text.Json.JsonDocument.Parse(File.ReadAllText(file));
        return document.RootElement.TryGetProperty(key, out var value) ? value.GetInt32() : 0;
    }
}
