/*
 * Plays through the settings screens by clicking on visible texts, and then restarts the game to
 * see what was stored. The first test changes language, graphics and sound offset and reads them
 * again after a normal restart. The second changes one value at a time and cuts the power a few
 * steps later, so nothing can rely on an orderly end. Texts are looked up in the language in use,
 * so the expected labels change in the middle of the first test.
 */
using static Segno.Game.GameState;

namespace Segno.Game.Tests;

/// <summary>Tests that all settings can be reached from the menu, and which of them are kept after a restart.</summary>
public class SettingsTests : StoryTest
{
    [Fact]
    public void PlayersReachLanguagePicturesAndSoundFromTheMenu()
    {
        Start();
        Click("OK");
        Click("Back");
        Await(MENU);
        Click("Settings");
        Await(SETTINGS);
        Click("Language");
        Await(SET_LANGUAGE);
        Click("Deutsch");
        Await(SETTINGS);
        Click("Grafik: ultra");
        Click("Grafik: hoch");
        // The button's label is the present quality and a click moves it one step down, so ultra
        // and hoch have to be clicked in turn to reach mittel.
        AssertShows("Grafik: mittel", true);
        Assert.Equal((1, QualityType.MEDIUM), (Quality.Level, QualityManager.Instance.CurrentQuality));

        Click("Ton abstimmen");
        Await(SYNCHRO_ADJUSTMENT);
        AssertShows("0,00", true);
        // The step buttons are hidden as long as the automatic adjustment is on.
        AssertShows("+0,1", false);
        Click("Automatisch: an");
        // Eleven steps of 0.1 would make 1.10, but the offset stops at 1.00, so the ten steps back
        // below end exactly at 0.00.
        for (var i = 0; i < 11; i++) Click("+0,1");
        AssertShows("1,00", true);
        for (var i = 0; i < 10; i++) Click("–0,1");
        AssertShows("0,00", true);
        Click("–0,01");
        Translator.UseLanguage("EN");
        AssertShows("Automatic: off", true);
        AssertShows("-0.01", true);
        Click("Play");
        Await(LEVEL_PICK);

        Restart();
        Start();
        Await(MENU);
        Click("Settings");
        AssertShows("Graphics: Medium", true);
        Click("Audio sync");
        AssertShows("-0.01", true);
        Click("Automatic: off");
        AssertShows("+0.1", false);
        Host.PressKey(Key.Escape);
        Await(SETTINGS);
        // A faster second press would count as a double press, which leaves only one screen.
        Host.RunFor(0.5);
        Host.PressKey(Key.Escape);
        Await(MENU);
    }

    [Fact]
    public void WhatIsChosenOutlivesAPowerCutAtOnce()
    {
        Start();
        Click("OK");
        Click("Back");
        Await(MENU);
        Host.RunFor(2);
        Translator.UseLanguage("French");
        Host.Step(3);
        // Only three steps lie between the change and the power cut, so the choice has to be
        // stored by then.
        RestartAfterPowerCut();
        Assert.Equal("French", Translator.usedLanguage);

        Start();
        Await(MENU);
        Host.RunFor(2);
        AudioCalibration.Instance!.SetCustomOffset(0.5f);
        Host.Step(3);
        RestartAfterPowerCut();
        Start();
        Assert.Equal(0.5f, AudioCalibration.Instance!.CustomOffset);
    }

    /// <summary>
    /// Steps twice first, so that labels can take over a change, and then compares the whole
    /// content of a label rather than a part of it.
    /// </summary>
    private void AssertShows(string text, bool isShown)
    {
        Host.Step(2);
        Assert.Equal(isShown, World.FindAll<Text>().Exists(label => label.Content == text));
    }
}
