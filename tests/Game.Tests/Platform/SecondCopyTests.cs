/*
 * The preferences file holds each value twice: as an entry of its own, and inside a JSON text
 * under the key `QVXSave`. The tests write damaged files or change values, restart as after a
 * power cut, and compare what `PlayerDataStore` and `CloudSave` then return. `Copy` reads the
 * second copy directly from the file, without the code under test.
 */
using System.Text.Json.Nodes;

namespace Segno.Game.Tests;

/// <summary>Tests the two copies of the player's data. Neither a damaged copy nor a power cut may lose progress.</summary>
public class SecondCopyTests : GameTest
{
    private static PlayerDataStore Store => PlayerDataStore.Instance;

    private string StoredFile => Path.Combine(App.DataFolder, "preferences.json");

    /// <summary>
    /// The copy is missing, cut off or of the wrong kind in the first three cases, and the only
    /// source in the fourth. In the fifth the file itself is damaged, and each side supplies one
    /// value. In the last both are whole but differ, and the copy wins with 7 and Ada.
    /// </summary>
    [Theory]
    [InlineData("{ \"coins\": 5, \"name\": \"Ada\" }", 5, "Ada")]
    [InlineData("{ \"coins\": 5, \"name\": \"Ada\", \"QVXSave\": \"{\\\"coins\\\":\" }", 5, "Ada")]
    [InlineData("{ \"coins\": 5, \"name\": \"Ada\", \"QVXSave\": \"[3]\" }", 5, "Ada")]
    [InlineData("{ \"QVXSave\": \"{\\\"coins\\\":5,\\\"name\\\":\\\"Ada\\\"}\" }", 5, "Ada")]
    [InlineData("{\n \"coins\": 5\n \"na\0\0\0\n \"QVXSave\": \"{\\\"name\\\":\\\"Ada\\\"}\",\n}", 5, "Ada")]
    [InlineData("{ \"coins\": 5, \"QVXSave\": \"{\\\"coins\\\":7,\\\"name\\\":\\\"Ada\\\"}\", \"name\": \"Bob\" }", 7, "Ada")]
    public void OneWholeCopyIsEnough(string content, int coins, string name)
    {
        File.WriteAllText(StoredFile, content);
        // Saving and starting again must neither lose a value nor bring back the damage.
        for (var starts = 0; starts < 3; starts++)
        {
            RestartAfterPowerCut();
            Assert.Equal((coins, name), (Store.GetInt("coins", 0), Store.GetString("name", "")));
            Store.Save();
        }

        // After saving, both copies are complete again, whichever one was damaged.
        Assert.Equal((coins, name), (Copy["coins"]!.GetValue<int>(), Copy["name"]!.GetValue<string>()));
        Assert.All(["coins", "name"], static key => Assert.True(Preferences.Has(key)));
    }

    [Fact]
    public void BothAreOfTheSameMomentWheneverTheyAreWritten()
    {
        Store.EnableSaving();
        Store.SetInt("coins", 100);
        Store.SetString("skin", "Line");
        Host.Step(3);
        Game.ChangeState(GameState.GAMEPLAY);
        Store.SetInt("coins", 90);
        Store.SetString("skin", "Witch");
        // The game goes to the background during the run.
        Host.SetPaused(true);
        // The pause is the last chance to write, so both changes made during the run must already
        // be in the file.
        RestartAfterPowerCut();
        Assert.Equal((90, "Witch"), (Store.GetInt("coins", 0), Store.GetString("skin", "")));
    }

    [Fact]
    public void SavingCountsAndRestsWhenNothingChanges()
    {
        Store.EnableSaving();
        Store.SetInt("coins", 1);
        Host.Step(5);
        // The earlier frames have written the changes. The file must stay the same while nothing
        // changes.
        var content = File.ReadAllText(StoredFile);
        Host.Step(20);
        Assert.Equal(content, File.ReadAllText(StoredFile));

        // From this highest version the count starts again at 1, and `versionIsCycle` records that
        // it did.
        Nativeutil.Instance.version = 99999999;
        CloudSave.Synchronize();
        Assert.Equal(("1", "True"), (CloudSave.GetString("version"), CloudSave.GetString("versionIsCycle")));
    }

    [Fact]
    public void ValuesAreReadAsWhatTheyCanBe()
    {
        CloudSave.SetFloat("half", 1.5f);
        CloudSave.SetInt("three", 3);
        CloudSave.SetString("text", "abc");
        CloudSave.SetFloat("none", float.NaN);
        // A whole number can be read as a fraction or a text. A fraction or a word is not a whole
        // number, so the given default of 7 is returned. NaN counts as no value at all.
        Assert.Equal((7, 3f, "3", 7, 2f, ""), (CloudSave.GetInt("half", 7), CloudSave.GetFloat("three"),
            CloudSave.GetString("three"), CloudSave.GetInt("text", 7), CloudSave.GetFloat("none", 2), CloudSave.GetString("none")));

        Store.SetInt("bits", 6);
        CloudSave.SetInt("bits", 9);
        // `GetInt` returns the latest value, while `GetBits` joins the bits of both: 6 is 0110 and
        // 9 is 1001, which together make 1111, or 15.
        Assert.Equal((9, 15), (Store.GetInt("bits", 0), Store.GetBits("bits")));
        CloudSave.ResetValues();
        Assert.Equal(7, CloudSave.GetInt("three", 7));
    }

    /// <summary>
    /// Two steps of parsing are needed because the copy is stored as a text inside the JSON of the
    /// file.
    /// </summary>
    private JsonObject Copy => JsonNode.Parse(JsonNode.Parse(File.ReadAllText(StoredFile))!["QVXSave"]!.GetValue<string>())!.AsObject();
}
