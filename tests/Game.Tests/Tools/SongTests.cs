/*
 * Builds short songs from Groove, Harmony, Voice and Phrase and checks the notes that come out.
 * The chords are written before the basses and grooves that follow them. Expected pitches are
 * given as note names and read by Notation.Pitch, and times are counted in ticks.
 */
using Segno.Tools;

namespace Segno.Game.Tests;

/// <summary>Tests the building blocks of song scripts.</summary>
public class SongTests
{
    [Fact]
    public void EveryGrooveFitsItsBarAndGrowsWithTheForm()
    {
        (Groove Groove, int Beats)[] grooves =
        [
            (Groove.Waltz, 3), (Groove.Jig, 3), (Groove.Dub, 4), (Groove.Rag, 4), (Groove.Five, 5), (Groove.Seven, 7), (Groove.Gallop, 4), (Groove.March, 6),
            (Groove.Funk, 4), (Groove.Night, 4), (Groove.Breaks, 4), (Groove.Festival, 4), (Groove.Duel, 4), (Groove.Pop, 4),
        ];
        foreach (var (groove, beats) in grooves)
        {
            var song = new Song("groove", 120, "c d e f g a b", beats);
            song.Harmony.Write(0, "C | F | G | C");
            // The four phrases begin at bars 1, 5, 9 and 13, so the song ends at bar 17.
            foreach (var (i, kind) in new[] { PhraseKind.Intro, PhraseKind.Theme, PhraseKind.Climax, PhraseKind.Ending }.Index()) song.Phrase(1 + 4 * i, kind);
            song.Finish(17);
            groove.Play(song);
            // Counts the notes of all voices that start within the four bars of each phrase.
            var strokes = song.Phrases.Select(phrase =>
                song.Voices.Sum(voice => voice.Notes.Count(note => note.Start >= phrase.Tick && note.Start < phrase.Tick + 4 * song.BarLength)))
                .ToArray();
            // The strokes must grow from intro to theme to climax, and the ending must have more
            // than the intro.
            Assert.True(strokes[0] < strokes[1] && strokes[1] < strokes[2] && strokes[0] < strokes[3], string.Join(" ", strokes));
        }
    }

    [Fact]
    public void BassesBeginEachChordWithItsBassNoteAndUpbeatsComeBeforeTheirBar()
    {
        var song = new Song("bass", 120, "c d e f g a b");
        song.Harmony.Write(song.Bar(1), "C | C | G7 | C/E");
        // The two-bar pattern is played twice. Bar 2 still has the chord C, so its 5 gives g2. Bar
        // 4 begins the new chord C/E, so its bass note e1 replaces the 5.
        var bass = song.Add(new Voice(song, "bass", FontInstrument.FingerBass)).Bass(1, 4, "1-8- | 5---", 0.8, "e1");
        Assert.Equal(new[] { "c2", "c3", "g2", "g1", "g2", "e1" }.Select(Notation.Pitch), bass.Notes.Select(static note => note.Pitch));

        // What stands before "^" is an upbeat: its two eighths take up the last beat before bar 2,
        // and c5 falls on the bar.
        var tune = song.Add(new Voice(song, "tune", FontInstrument.Flute)).Play(2, "g4/8 a ^ c5/1");
        Assert.Equal([song.Bar(2) - Notation.Beat, song.Bar(2) - Notation.Beat / 2, song.Bar(2)], tune.Notes.Select(static note => note.Start));
    }

    // The key has an e flat and an a. Neither fits a chord with an e natural or an a flat.
    [Theory]
    [InlineData("C7 | F7", "e2")]
    [InlineData("Ab | G7", "ab1")]
    [InlineData("Bb | Eb", "d2")]
    public void NotesThatLeadToTheNextChordFitTheSoundingOne(string chords, string expected)
    {
        // The order of the scale begins with b flat, and the chords of the cases use notes outside
        // it.
        var song = new Song("lead", 120, "bb c d eb f g a");
        song.Harmony.Write(song.Bar(1), chords);
        var bass = song.Add(new Voice(song, "bass", FontInstrument.FingerBass)).Bass(1, 2, "1--a | 1---", 0.8, "f1");
        // The second note is the "a" of the pattern, which leads to the next chord. In C7 before
        // F7 it is e2, since the e flat of the key would clash with the chord.
        Assert.Equal(Notation.Pitch(expected), bass.Notes[1].Pitch);
    }

    [Fact]
    public void WhatComesAgainIsTheSameWithItsChordsInItsNewKey()
    {
        var song = new Song("again", 120, "c d e f g a b");
        song.Harmony.Write(song.Bar(1), "C | G/B");
        var tune = song.Add(new Voice(song, "tune", FontInstrument.Flute)).Play(1, "c5/4 e g/2 | b4/1");
        var drums = song.Add(new Voice(song, "drums", FontInstrument.Drums)).Hits(1, 2, Drum.Snare, "..x.");
        var bells = song.Add(new Voice(song, "bells", FontInstrument.Celesta)).Play(1, "g6/1 | r");
        // Bars 1 and 2 come again from bar 3, two semitones higher and without the bells.
        song.Again(1, 2, at: 3, shift: 2, without: "bells");

        // The first four notes are the original. Each later one must equal its partner, moved by
        // two bars and two semitones.
        Assert.Equal(tune.Notes.Take(4).Select(note => note with { Start = note.Start + 2 * song.BarLength, Pitch = note.Pitch + 2 }), tune.Notes.Skip(4));
        // The shift must leave the drums alone, because their pitch selects the drum.
        Assert.Equal([Drum.Snare, Drum.Snare, Drum.Snare, Drum.Snare], drums.Notes.Select(note => note.Pitch));
        Assert.Single(bells.Notes);
        // G/B moved up by two semitones is A/C#. Only the bass and the tones are compared, as the
        // name of the chord does not matter here.
        Assert.Equal(Chord.Read("A/C#") with { Name = "" }, song.Harmony.At(song.Bar(4)) with { Name = "" },
            (a, b) => a.Bass == b.Bass && a.Tones.SequenceEqual(b.Tones));
    }
}
