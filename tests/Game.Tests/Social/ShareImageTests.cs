/*
 * Drives the downloader of share pictures against a simulated server and counts the requests.
 * Begin writes the settings, builds the Piano level and starts the downloader; Fetch then asks for
 * the picture and gives the answer time to arrive. The tests prepare what the server answers
 * before they fetch, and compare AskedCount to see whether a further request went out.
 */
using static Segno.Game.LevelInAppName;

namespace Segno.Game.Tests;

/// <summary>Tests the images of levels that the game downloads from a server.</summary>
public class ShareImageTests : SettingsTest
{
    private static ShareImageDownloader Downloader => ShareImageDownloader.Instance;

    private static LevelBase Level => LevelsController.INSTANCE.Levels[0];

    [Fact]
    public void APictureIsFetchedOnceAndStandsInForTheScene()
    {
        Files["piano/red_512.jpg"] = new Texture(8, 8).ToJpeg();
        Begin("VZ_ShareScreenshotFiles", "Piano:red-2");
        Assert.Null(Downloader.GetSharePicture(Level));
        Fetch();
        Assert.Equal(8, Downloader.GetSharePicture(Level)!.Width);
        // The picture is there by now, so the second Fetch must leave this count as it is.
        var asked = AskedCount;
        Fetch();
        Assert.Equal(asked, AskedCount);
    }

    /// <summary>
    /// Each case fetches twice, so an expected 1 means that the second try sends nothing. A path
    /// with "../" leads to no request at all, and a second entry for the same level does not add
    /// one.
    /// </summary>
    [Theory]
    [InlineData("Piano:red", "", 1)]
    [InlineData("Piano:red", "no picture", 1)]
    [InlineData("Piano:../../red", null, 0)]
    [InlineData("Piano:red;Piano:blue", "", 1)]
    public void WhatIsMissingOrNoPictureIsNotAskedForAgain(string files, string? answer, int expected)
    {
        if (answer is { Length: > 0 }) Pages["piano/red_512.jpg"] = answer;
        Begin("VZ_ShareScreenshotFiles", files);
        Fetch();
        Fetch();
        Assert.Equal(expected, AskedCount);
        Assert.Null(Downloader.GetSharePicture(Level));
    }

    [Fact]
    public void ARunEndsADownloadAndAServerThatKeepsSilentIsLeftAlone()
    {
        HoldAnswers();
        Begin("VZ_ShareScreenshotFiles", "Piano:red", "VZ_ShareScreenshotTimeout", "0.5");
        Downloader.TryDownload(Level, 1);
        Host.Step(2);
        GameController.Instance.StateChanged.Raise(GameState.GAMEPLAY, []);
        Downloader.TryDownload(Level, 1);
        // One second exceeds the timeout of 0.5, so the server counts as silent when the requests
        // are counted, and the next try sends nothing. OnPauseCall(false) below lets the
        // downloader ask again.
        Host.RunFor(1);
        var asked = AskedCount;
        Downloader.TryDownload(Level, 1);
        Host.RunFor(0.1f);
        Assert.Equal(asked, AskedCount);
        Downloader.OnPauseCall(false);
        Downloader.TryDownload(Level, 1);
        ReleaseAnswers();
        Host.RunFor(0.2f);
        Assert.True(AskedCount > asked);
    }

    private void Begin(params ReadOnlySpan<string> settings)
    {
        Configure(["VZ_ShareScreenshotServer", "~", .. settings]);
        var root = new SceneObject("Main");
        RunObjects.BuildLevels(root, Piano);
        World.Add(root);
        Preferences.SetInt("ShareDefaultQuality", 3);
        Downloader.Initialize();
        Downloader.OnStart();
        Host.Step(3);
    }

    private void Fetch()
    {
        Downloader.TryDownload(Level, 1);
        Host.RunFor(0.2f);
    }
}
