/*
 * Tests the object that plays a level's song, first as a looping preview in the menu and then as
 * the music of a run. The constructor starts the Piano preview and waits 0.6 seconds, so the tests
 * begin with music that is already playing. From there they stop, start, pause and fade the song,
 * and check that a later request wins over a fade or a load that is still going on.
 */
using static Segno.Game.LevelInAppName;

namespace Segno.Game.Tests;

public class LevelSoundtrackTests : StageTest
{
    private readonly LevelSoundtrack soundtrack;

    public LevelSoundtrackTests()
    {
        soundtrack = World.Add(new("Piano")).Add<LevelSoundtrack>();
        soundtrack.LoadAndPlayMenuMusic(Piano);
        Host.RunFor(0.6);
    }

    [Fact]
    public void ThePreviewStaysInItsStretch()
    {
        var (from, to) = (soundtrack.MenuStartTime, soundtrack.MenuEndTime);
        Assert.Equal(1, soundtrack.Volume);
        Assert.InRange(soundtrack.MenuMusicTime, from, from + 0.2f);
        // The preview is at most 0.2 s into its stretch here, so this run ends in the last 0.2 s
        // of it. Another 0.5 s crosses the end and lands 0.3 to 0.5 s after the start.
        Host.RunFor(to - from - 0.2);
        Assert.InRange(soundtrack.MenuMusicTime, to - 0.5f, to);
        Host.RunFor(0.5);
        Assert.InRange(soundtrack.MenuMusicTime, from, from + 0.5f);
    }

    [Fact]
    public void ARunTakesTheSongOver()
    {
        var song = soundtrack.MusicID;
        // With these arguments the preview stops at once, without a fade.
        soundtrack.StopMenuMusic(false, true);
        Assert.Equal((0, false), (soundtrack.Volume, MusicPlayer.IsPlaying(song)));

        soundtrack.LevelSpeed = 1.2f;
        soundtrack.PlaySoundtrack(30, 0);
        // Gameplay time is song time multiplied by the level's speed: 30 × 1.2 = 36. The player
        // itself counts in milliseconds of the song, and the music is not loaded anew.
        Assert.Equal((36, 30000, song), (soundtrack.GameplayTime, MusicPlayer.Position(song), soundtrack.MusicID));
        Host.RunFor(0.65);
        Assert.Equal(0, soundtrack.Volume);
        Host.RunFor(0.1);
        Assert.Equal(1, soundtrack.Volume);

        soundtrack.Pause();
        soundtrack.Resume(40);
        // Resuming takes a song time too, so 40 s gives a gameplay time of 40 × 1.2 = 48.
        Assert.Equal((48, 40), (soundtrack.GameplayTime, soundtrack.CurrentTime));
        soundtrack.StopSoundtrack(true);
        Host.RunFor(1);
        Assert.InRange(soundtrack.Volume, 0.01f, 0.99f);

        // Starts the menu's music while the song is still fading out.
        soundtrack.ResetMenuMusic();
        Host.RunFor(2);
        Assert.Equal((1, 0, true), (soundtrack.Volume, soundtrack.GameplayTime, soundtrack.IsPlayingMenuMusic));
    }

    [Fact]
    public void ASongThatIsWantedAgainIsNotLetGoOf()
    {
        soundtrack.StopMenuMusic(true, false);
        Host.RunFor(0.5);
        // This request comes 0.5 s after the song was told to fade and unload. The end of the test
        // shows that the unloading is done within 1.2 s if nobody asks again.
        soundtrack.PlaySoundtrack(0, 0);
        Host.RunFor(2);
        Assert.Equal((true, 1), (soundtrack.Loaded, soundtrack.Volume));
        Assert.InRange(soundtrack.GameplayTime, 1.9f, 2.1f);

        soundtrack.StopMenuMusic(true, false);
        Host.RunFor(1.2);
        Assert.False(soundtrack.Loaded);
    }

    [Fact]
    public void OnlyTheLastOfTwoWishesPlays()
    {
        soundtrack.LoadAndPlayMenuMusic(Beginning);
        // The second request comes before the first has had a frame to finish. The duration tells
        // which song was loaded.
        soundtrack.LoadAndPlayMenuMusic(Spring);
        Host.RunFor(0.6);
        Assert.Equal(MusicPlayer.Length(MusicPlayer.Load("Sounds/Spring/track.mp3")) / 1000f, soundtrack.Duration);
    }

    /// <summary>
    /// A time before the start counts as 0 percent. The extra 0.01 s at the middle keeps a float
    /// error from giving 49 instead of 50.
    /// </summary>
    [Theory]
    [InlineData(-0.1f, 0)]
    [InlineData(0, 0)]
    [InlineData(0.5f, 50)]
    [InlineData(1, 100)]
    public void PercentOfTheSong(float share, int percent) =>
        Assert.Equal(percent, soundtrack.GetPercentForTime(soundtrack.Duration * share + (share == 0.5f ? 0.01f : 0)));
}
