/*
 * Checks the songs of the levels: a score on disk must break none of the rules in SongRules, and
 * the songs of the levels in the game must have no tune in common.
 */
using Segno.Tools;

namespace Segno.Game.Tests;

public class ScoreTests
{
    /// <summary>
    /// A level is named after the folder that holds its score.txt, so a new folder with a score is
    /// tested without a change here.
    /// </summary>
    public static TheoryData<string> Levels =>
        [.. Directory.GetFiles(ProjectFolder.Path("content", "levels"), "score.txt", SearchOption.AllDirectories)
            .Select(file => Path.GetFileName(Path.GetDirectoryName(file)!))];

    [Theory]
    [MemberData(nameof(Levels))]
    public void ACourseCanGrowFromEveryScore(string level) => Assert.Empty(SongRules.Broken(SongMarks.Read(level)));

    [Fact]
    public void NoTwoSongsShareATune()
    {
        Song[] songs = [.. LevelSheets.InGame.Select(static name => LevelSheets.Find(name)!.Song!())];
        Assert.Empty(SongTunes.Shared(songs));

        // The tune of the piano level in another key and octave.
        var copy = new Song("copy", 100, "c d e f g a b") { Phrases = { (0, PhraseKind.Intro) } };
        copy.Add(new Voice(copy, "tune", FontInstrument.Flute)).Play(1, "d5/4 f e d | c# d a bb | a g f d", shift: 12);
        copy.Taps.AddRange([0, 480, 960, 1440]);
        copy.Finish(4);
        // The one match for the altered copy shows that the empty result above does not come from
        // a search that finds nothing.
        Assert.Single(SongTunes.Shared([.. songs, copy]));
    }
}
