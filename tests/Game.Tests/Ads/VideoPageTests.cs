/*
 * Plays the reward video of the coin store from start to finish and checks coins, music, focus and
 * the wait before the next video. The constructor brings a returning player into the store, and
 * each test then presses the video button or calls WatchVideo directly. A video takes between 4.5
 * and 6 seconds here, pays 100 coins at its end and is followed by a wait of about three minutes.
 * The waiting times in the tests are chosen around these limits.
 */
namespace Segno.Game.Tests;

/// <summary>Tests the page that plays a video over the coin store, from the press on the button to the reward.</summary>
public class VideoPageTests : StoryTest
{
    private readonly SceneObject store;

    public VideoPageTests()
    {
        Start();
        Await(GameState.TUTORIAL, 20);
        // The first start ends in the tutorial. Only after a restart does the game open in the
        // menu.
        Restart();
        Start();
        Await(GameState.MENU);
        Host.RunFor(3);
        Game.ChangeState(GameState.COINS_STORE);
        store = Game.GetPanel(GameState.COINS_STORE)!;
        Host.RunFor(0.5);
    }

    private static int Coins => CoinsController.Instance.Coins;
    private static int Song => LevelsButtonsController.FocusedLevel!.LevelSoundtrackObject!.MusicID;
    private static bool IsPageOpen => World.Find<VideoPage>() is not null;

    [Theory]
    [InlineData(1)]
    [InlineData(0)]
    public void WhoWatchesIsPaidOnceAndFindsTheScreenAsItWas(float timeScale)
    {
        // With a scale of 0 the game's time stands still, but the video, its reward and the wait
        // must go on.
        Clock.TimeScale = timeScale;
        Assert.Equal("+100", Video.RewardTexts[0].Content);
        var place = MusicPlayer.Position(Song);
        Host.Click(Video.SceneObject);
        // A second request while the page opens must not lead to a second payment.
        Video.WatchVideo();
        Host.RunFor(4.5);
        Assert.Equal((true, 0, false), (IsPageOpen, Coins, MusicPlayer.IsPlaying(Song)));
        Assert.True(World.Find<VideoPage>()!.SceneObject.Get<SoundSource>() is { IsPlaying: true, Volume: 1 });

        Host.RunFor(1.5);
        Assert.Equal((false, 100, true), (IsPageOpen, Coins, MusicPlayer.IsPlaying(Song)));
        // The song continues close to where it was paused and does not start from the beginning.
        Assert.InRange(MusicPlayer.Position(Song), place, place + 2000);
        // The same panel object is still there, so the store was covered and not rebuilt.
        Assert.Same(store, Game.GetPanel(GameState.COINS_STORE));

        // The next video is available after a delay. The button shows the remaining time.
        Host.Click(Video.SceneObject);
        // The click during the wait opens nothing. After about ten of 180 seconds the label shows
        // between 2:50 and 2:59, which the prefix below accepts.
        Host.RunFor(10);
        Assert.Equal((false, 100), (IsPageOpen, Coins));
        Assert.StartsWith("Next preview in 2:5", Video.NextVideo!.Label.Content);
        Host.RunFor(171);
        Assert.True(Video.VideoButtonIsAvailable);
    }

    [Theory]
    [InlineData(Key.Escape)]
    [InlineData(null)]
    public void WhoLeavesEarlyGetsNothingAndMayTryAgain(Key? key)
    {
        Host.PressKey(Key.Enter);
        Host.RunFor(1);
        // Presses do not reach the screen below, and the Enter key does not close the page.
        var isPressed = false;
        foreach (var button in store.FindAll<Button>()) button.Clicked += () => isPressed = true;
        Host.PressKey(Key.Enter);
        Host.Step(2);
        Assert.Equal((true, false), (IsPageOpen, isPressed));
        // Without a key, the page is closed by the last of its buttons.
        if (key is { } pressed) Host.PressKey(pressed);
        else Host.Click(World.Find<VideoPage>()!.SceneObject.FindAll<Button>()[^1].SceneObject);
        // Longer than a whole video, so a reward that was still on its way would show up.
        Host.RunFor(6);
        Assert.Equal((false, 0, GameState.COINS_STORE), (IsPageOpen, Coins, State));

        // Leaving early starts no wait, so the next video opens at once and is paid.
        Host.PressKey(Key.Enter);
        Host.RunFor(6);
        Assert.Equal(100, Coins);
    }

    [Fact]
    public void AVideoWaitsForItsPlayerAndEndsWithTheGame()
    {
        Host.Click(Video.SceneObject);
        Host.RunFor(2);
        Host.SetPaused(true);
        // The pause is much longer than the video. The page stays open, and the video needs its
        // remaining seconds after the pause.
        Host.RunFor(20);
        Assert.Equal((true, 0), (IsPageOpen, Coins));
        Host.SetPaused(false);
        Host.RunFor(4);
        Assert.Equal(100, Coins);

        Host.RunFor(181);
        Host.Click(Video.SceneObject);
        Host.RunFor(4);
        // The restart interrupts the second video, so its reward is lost while the first 100 coins
        // are kept.
        Restart();
        Start();
        Await(GameState.MENU);
        Assert.Equal(100, Coins);
    }

    [Fact]
    public void WithoutAVideoThePlayerMayAskAgainUntilThereIsOne()
    {
        Host.Click(Video.SceneObject);
        Host.RunFor(10);
        // Called directly during the wait, because a click on the button would do nothing now.
        Video.WatchVideo();
        for (var tries = 0; tries < 2; tries++)
        {
            Await(GameState.QUESTION_POP_UP);
            var question = Game.GetPanel(GameState.QUESTION_POP_UP)!;
            Assert.Contains(question.FindAll<Text>(), static text => text.Content == Translator.GetString("Video not available"));
            // The first retry comes at once and fails again. The second comes after 180 seconds,
            // when a video is available, and brings the coins to 200.
            Host.RunFor(tries * 180);
            Click("Retry");
        }

        Host.RunFor(8);
        Assert.Equal((200, GameState.COINS_STORE), (Coins, State));
    }

    [Fact]
    public void AScreenThatClosesWhileItWaitsForAVideoLeavesNothingCovered()
    {
        Host.Click(Video.SceneObject);
        Host.RunFor(10);
        Video.WatchVideo();
        Host.RunFor(0.5);
        Assert.True(LoadingPage.Instance!.isLoadingOpening);
        // Leaving the store must also end the search for a video, or the loading page would stay
        // over the menu.
        Game.ChangeState(GameState.MENU);
        Host.RunFor(5);
        Assert.False(LoadingPage.Instance!.isLoadingOpening);
    }

    private WatchVideoBtn Video => store.Find<WatchVideoBtn>()!;
}
