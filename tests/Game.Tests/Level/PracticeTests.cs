/*
 * Checks the endless practice level against the notes of its song. Begin starts the level, stores
 * its panel and collects the beat positions of the notes on channel 1. TapUntil then plays those
 * notes, and the tests read the step and the two fill bars from the panel. Another test compares
 * the song file on disk with what the writer produces now.
 */
using Segno.Tools;

namespace Segno.Game.Tests;

/// <summary>Tests the practice level with the notes of "Beginning".</summary>
public class PracticeTests : GameTest
{
    private const float BeforeTheNote = 0.05f;

    /// <summary>
    /// The name hides System.IO.File within this class, so the test below has to spell that out in
    /// full.
    /// </summary>
    private static readonly string File = Path.Combine(SongMarks.Folder(PracticeText.Song), "practice.txt");

    private readonly List<float> notes = [];
    private PractiveLevel level = null!;
    private PracticeUI panel = null!;

    private int Step => int.Parse(panel.LevelCounter.Content);

    [Fact]
    public void TheNotesAreThoseOfTheSong() =>
        Assert.True(PracticeText.Write(BeginningSong.Write()) == System.IO.File.ReadAllText(File), "Run \"songs Beginning --scores\" again.");

    [Fact]
    public void HitsLeadUpAndMissesDown()
    {
        Begin();
        Assert.Equal((1, true), (Step, panel.IsShowed));
        // The hits end at 13.2 s, when the second step has just begun and its bar is still empty.
        TapUntil(2.4f * 5.5f);
        Assert.Equal((2, 0), (Step, panel.LevelFill.FillAmount));
        Assert.True(World.FindAll<ParticleSystem>().Exists(static marks => marks.SceneObject.Name == "Marker 2" && marks.ParticleCount > 0));

        // Six misses in a row lead back to the previous step, regardless of how many notes the step has.
        Assert.True(Host.RunUntil(() => panel.LevelBadFill.FillAmount > 0.9f, 30));
        // A nearly full bar does not lower the step yet. Only the miss that fills it does, and
        // that empties the bar again.
        Assert.Equal(2, Step);
        Assert.True(Host.RunUntil(() => Step == 1, 10));
        Assert.Equal(0, panel.LevelBadFill.FillAmount);
    }

    [Fact]
    public void SongAndNotesGoOnTogetherBehindTheEndAndAfterAPause()
    {
        Begin();
        var song = level.LevelSoundtrackObject!.MusicID;
        var length = MusicPlayer.Length(song) / 1000f;
        Assert.True(Host.RunUntil(() => level.TimePosition > length + 3, length + 10));
        level.PauseLevel(false);
        Host.RunFor(2);
        level.ResumeLevel(0);
        Host.RunFor(2);
        // The level's time runs on past the end while the song starts over, so they differ by
        // exactly one song length.
        Assert.Equal(level.TimePosition - length, MusicPlayer.ExactPosition(song), 0.04);
        Assert.True(level.LiveHaracter()!.HeroObject.IsTouchingBackground);

        level.StopLevel();
        Assert.False(panel.IsShowed);
    }

    private void Begin()
    {
        level = (PractiveLevel)LevelTour.Begin("Intro", () => Host.Step(), static player => player.IsEnabled = false);
        panel = level.practiceUi;
        notes.AddRange(MF2TReader.Read("MF2TFiles/1.txt")
            .SelectMany(static track => track.MidiNotes).Where(static note => note.channel == 1).Select(static note => (float)note.beatPosition));
    }

    // Taps each note of the first step until the song reaches `end`, in seconds.
    private void TapUntil(float end)
    {
        // Taps at most once per frame. A note at 2 s is tapped in the first frame at or after 1.95
        // s. The notes must reach beyond `end`, or the index runs out of the list.
        for (var next = 0; level.TimePosition < end; Host.Step())
        {
            if (level.TimePosition < notes[next] - BeforeTheNote) continue;
            level.InvokeInput(false);
            next++;
        }
    }
}
