/*
 * Checks how the static Preferences keep values in preferences.json, and what remains of them when
 * that file is damaged, blocked or held by another program. Most tests write the file by hand,
 * call Load as a new start of the game would, and compare the values, the state flags and the
 * files left in the folder. Names beside the main file matter: ".new" is the temporary file of a
 * write, ".damaged" keeps unreadable text, and ".ahead" belongs to SaveAtOnce. A folder named
 * ".new" serves to make a normal write fail.
 */
using System.Globalization;

namespace Segno.Engine.Tests;

public class PreferencesTests : EngineTest
{
    /// <summary>
    /// Within this class the name hides System.IO.File, which is why that type is written in full
    /// below.
    /// </summary>
    private string File => Path.Combine(Folder, "preferences.json");

    [Fact]
    public void ValuesOutliveTheHostInAnyLanguage()
    {
        var culture = CultureInfo.CurrentCulture;
        // German writes 0.1 as "0,1", so numbers that followed the current culture would not read
        // back.
        CultureInfo.CurrentCulture = new("de-DE");
        try
        {
            Preferences.SetInt("coins", -7);
            Preferences.SetFloat("volume", 0.1f);
            Preferences.SetFloat("whole", 5);
            Preferences.SetFloat("tiny", 1e-12f);
            Preferences.SetString("name \"x\"", "Zeile\nZwei 🎵 \t\\");
            Preferences.SetInt("gone", 1);
            Preferences.Delete("gone");
            // Pausing the host has to write the values, as Save is not called here.
            Host.SetPaused(true);
            Preferences.Load(Folder);
            Assert.Equal((-7, 0.1f, 5f, 1e-12f),
                (Preferences.GetInt("coins"), Preferences.GetFloat("volume"), Preferences.GetFloat("whole"), Preferences.GetFloat("tiny")));
            Assert.Equal("Zeile\nZwei 🎵 \t\\", Preferences.GetString("name \"x\""));
            Assert.False(Preferences.Has("gone"));
            // A stored 0.1 is no whole number, so GetInt returns the fallback.
            Assert.Equal(3, Preferences.GetInt("volume", 3));
        }
        finally { CultureInfo.CurrentCulture = culture; }
    }

    [Theory]
    [InlineData("{ \"coins\": 5 }")]
    [InlineData("\uFEFF{ \"coins\": 5, }")]
    [InlineData("{ \"coins\": 5.0, \"hearts\": null }")]
    [InlineData("{ \"coins\": 5, \"hearts\": 1e999 }")]
    [InlineData("{ \"coins\": 5, \"hearts\": { \"red\": [1, 2] } }")]
    public void WhatCanBeReadIsReadAndTheRestStays(string text)
    {
        System.IO.File.WriteAllText(File, text);
        Preferences.Load(Folder);
        // A null, a number too large for a float and a nested object all count as absent, so
        // GetInt returns its fallback of 1 for "hearts".
        Assert.Equal((5, 5f, 1, false),
            (Preferences.GetInt("coins"), Preferences.GetFloat("coins"), Preferences.GetInt("hearts", 1), Preferences.Has("hearts")));
        Preferences.SetInt("cubes", 2);
        Assert.True(Preferences.Save());
        var stored = System.IO.File.ReadAllText(File);
        // Entries that cannot be used must still be in the file after a save. The comparison works
        // both ways, so text that was not there before must not appear either.
        Assert.All(["null", "1e999", "{ \"red\": [1, 2] }"], part => Assert.Equal(text.Contains(part), stored.Contains(part)));
        Assert.Empty(Host.LogLines);
    }

    [Theory]
    [InlineData("{\n \"coins\": 5,\n \"na", 5)]
    [InlineData("{\n \"hearts\": 3 3,\n \"coins\": 5\n}", 5)]
    [InlineData("{\n \"name\": \"\\uD83C\",\n \"coins\": 5\n}", 5)]
    [InlineData("", 0)]
    [InlineData("\0\0\0\0", 0)]
    [InlineData("[5]", 0)]
    public void DamagedOnesAreSetAsideAndReported(string text, int coins)
    {
        // The second round finds ".damaged" already taken and must use ".damaged2" instead of
        // overwriting the first copy.
        for (var i = 0; i < 2; i++)
        {
            System.IO.File.WriteAllText(File, text);
            Preferences.Load(Folder);
            // Entries around the damage survive: with "3 3" for "hearts", the "coins" on the next
            // line are still read as 5.
            Assert.Equal((coins, true), (Preferences.GetInt("coins"), Preferences.IsDamaged));
            Preferences.SetInt("coins", 1);
            Preferences.Save();
        }

        Assert.Equal(2, Host.LogLines.Count);
        Assert.Equal(text, System.IO.File.ReadAllText(File + ".damaged"));
        Assert.Equal(text, System.IO.File.ReadAllText(File + ".damaged2"));
        // The save after the damage wrote a sound file, so loading it clears IsDamaged.
        Preferences.Load(Folder);
        Assert.Equal((1, false), (Preferences.GetInt("coins"), Preferences.IsDamaged));
    }

    /// <summary>
    /// The value is itself JSON text, cut at some point. Only entries that surely ended are kept
    /// and the brace is closed again. A last number may have lost digits, so "hearts":12 goes, and
    /// an unfinished nested object goes as a whole. If no entry remains, or the text is no object,
    /// the result is empty.
    /// </summary>
    [Theory]
    [InlineData("{\"coins\":635,\"song\":\"Ebb 🎵\",\"skins\":{\"red\":1},\"hearts\":12", "{\"coins\":635,\"song\":\"Ebb 🎵\",\"skins\":{\"red\":1}}")]
    [InlineData("{\"coins\":635,\"song\":\"Ebb 🎵", "{\"coins\":635}")]
    [InlineData("{\"coins\":635,\"skins\":{\"red\":1,", "{\"coins\":635}")]
    [InlineData("{\"coins\":635", "")]
    [InlineData("2026,1,13", "")]
    public void ACutRecordKeepsItsCompleteEntries(string cut, string kept)
    {
        Preferences.SetString("copy", cut);
        Assert.True(Preferences.Save());
        // "copy" is the only entry, so the last quotation mark is the one that closes its value.
        var text = System.IO.File.ReadAllText(File);
        // The file ends with the last character of the value, or within it if that is written as an escape sequence.
        for (var end = text.LastIndexOf('"'); end > text.Length - 10; end--)
        {
            System.IO.File.WriteAllText(File, text[..end]);
            Preferences.Load(Folder);
            Assert.Equal((kept, true), (Preferences.GetString("copy"), Preferences.IsDamaged));
        }
    }

    [Fact]
    public void ADamagedFileThatCannotBeSetAsideYetIsKeptByTheNextWrite()
    {
        System.IO.File.WriteAllText(File, "{ \"coi");
        Directory.CreateDirectory(File + ".new");
        Preferences.Load(Folder);
        Preferences.SetInt("coins", 1);
        // While the write is blocked, Save must report failure and keep the change marked as
        // unsaved.
        Assert.Equal((false, true), (Preferences.Save(), Preferences.IsUnsaved));
        Directory.Delete(File + ".new");
        Assert.Equal((true, false), (Preferences.Save(), Preferences.IsUnsaved));
        // The later save must set the damaged text aside before it replaces the file, or that text
        // would be lost.
        Assert.Equal("{ \"coi", System.IO.File.ReadAllText(File + ".damaged"));
    }

    [Fact]
    public void APipeInItsPlaceHoldsNobodyUp()
    {
        if (OperatingSystem.IsWindows()) return;
        // Opening a pipe for reading normally blocks until somebody writes to it, so a Load that
        // simply opened the path would hang here.
        System.Diagnostics.Process.Start("mkfifo", [File]).WaitForExit();
        Preferences.Load(Folder);
        Preferences.SetInt("coins", 1);
        Assert.True(Preferences.Save());
    }

    [Fact]
    public void AFailedWriteLeavesTheOldFileAndIsMadeUpLater()
    {
        Preferences.SetInt("coins", 1);
        Preferences.Save();
        Preferences.SetInt("coins", 2);
        // A folder with the name of the temporary file makes writing fail. This works on every system and for every user.
        Directory.CreateDirectory(File + ".new");
        Assert.False(Preferences.Save());
        Assert.Contains("\"coins\": 1", System.IO.File.ReadAllText(File));
        Assert.Contains("could not be saved", Assert.Single(Host.LogLines));
        Directory.Delete(File + ".new");
        // Simulates the temporary file of an interrupted write.
        System.IO.File.WriteAllText(File + ".new", "{ \"coi");
        // The value of 2 is still waiting from the failed save, so no new SetInt is needed, and
        // the leftover temporary file must not get in the way.
        Preferences.Save();
        Preferences.Load(Folder);
        Assert.Equal(2, Preferences.GetInt("coins"));
    }

    [Fact]
    public void ValuesSavedAtOnceOutliveAnInterruptedWrite()
    {
        Preferences.SetInt("coins", 1);
        Preferences.Save();
        // This folder has the name of the temporary file, so the normal write fails.
        Directory.CreateDirectory(File + ".new");
        Preferences.SetInt("coins", 2);
        // This must reach the disk although the temporary file cannot be created.
        Preferences.SaveAtOnce();
        Preferences.Load(Folder);
        Assert.Equal(2, Preferences.GetInt("coins"));
        Directory.Delete(File + ".new");
        Assert.True(Preferences.Save());
        // After a normal save only the main file may remain, or an older ".ahead" could later
        // override newer values.
        Assert.Equal([File], Directory.GetFiles(Folder));

        // An ".ahead" file that was cut off is ignored as a whole, even its readable "coins" of 3,
        // because the main file is still complete.
        System.IO.File.WriteAllText(File + ".ahead", "{ \"coins\": 3, \"hea");
        Preferences.Load(Folder);
        Assert.Equal(2, Preferences.GetInt("coins"));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public async Task AFileThatAnotherProgramHoldsIsWaitedForAndNeverReplaced(bool isGivenBack)
    {
        const string text = "{ \"coins\": 5 }";
        System.IO.File.WriteAllText(File, text);
        await using (var other = new FileStream(File, FileMode.Open, FileAccess.ReadWrite, FileShare.None))
        {
            // Load blocks while it waits for the file, so it runs on another thread and the test
            // can release the file meanwhile.
            var loading = Task.Run(() => Preferences.Load(Folder));
            await Task.WhenAny(loading, Task.Delay(100));
            // In this case the file stays held until Load gives up by itself.
            if (!isGivenBack) await loading;
            other.Close();
            await loading;
        }

        // A file that could not be opened is withheld, not damaged. Save must then refuse, as it
        // would replace values that were never read.
        Assert.Equal((isGivenBack ? 5 : 0, !isGivenBack, false), (Preferences.GetInt("coins"), Preferences.IsWithheld, Preferences.IsDamaged));
        Preferences.SetInt("coins", 6);
        Assert.Equal(isGivenBack, Preferences.Save());
        Assert.Equal(isGivenBack, System.IO.File.ReadAllText(File) != text);
        Assert.Equal([File], Directory.GetFiles(Folder));
    }
}
