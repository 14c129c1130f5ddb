namespace Segno.Tools;

/// <summary>The piano level's song: a dark waltz that grows from one piano to a whole orchestra.</summary>
public sealed class PianoSong
{
    private const string Leaving = "Cm | Abmaj7 | Fm7 | G7", Returning = "Cm | Abmaj7 | Fm7 G7 | Cm", NotYet = "Cm | Abmaj7 | Fm7 G7 | Ab";

    private const string Question = "eb5/4. d/8 eb f | g5/2 c5/4 | ab5/4. g/8 f eb | d5/4. g4";
    private const string Answer = "eb5/4. d/8 eb f | g5/2 c6/4 | ab5/4. g/8 f d | c5/2.";

    private const string Hope = "bb4/4. g5 | f5/4. d/8 eb f | ", Sinking = Hope + "eb5/4. c | bb4/2.", Rising = Hope + "ab5/4. c6 | bb5/4. f";

    private readonly Song song = new("Piano", 96, "c d eb f g ab bb", beatsPerBar: 3, pulse: 1.5) { Hall = 3, EchoBeats = 1, Ring = 5 };
    private readonly Voice right, left, celesta, violins, cello, choir, bass, kick, drums, timpani;

    private PianoSong()
    {
        right = song.Add(new Voice(song, "piano", FontInstrument.Piano) { Room = 0.28, Echo = 0.05, Air = 7 });
        left = song.Add(new Voice(song, "left hand", FontInstrument.Piano)
        {
            Level = -9.5,
            Pan = -0.12,
            Room = 0.22,
            HasPedal = true,
            LowCut = 45,
            Dip = 7,
            Air = 2
        });
        celesta = song.Add(new Voice(song, "celesta", FontInstrument.Celesta) { Level = -10, Pan = 0.35, Room = 0.5, Echo = 0.3, LowCut = 300 });
        violins = song.Add(new Voice(song, "violins", FontInstrument.Strings) { Level = -7.5, Pan = -0.3, Room = 0.4, LowCut = 180, Dip = 6 });
        cello = song.Add(new Voice(song, "cello", FontInstrument.Cello) { Level = -8, Pan = 0.2, Room = 0.35, LowCut = 70, Dip = 2 });
        choir = song.Add(new Voice(song, "choir", FontInstrument.Choir) { Level = -13, Room = 0.5, LowCut = 200, Dip = 4 });
        bass = song.Add(new Voice(song, "double bass", FontInstrument.DoubleBass) { Level = 2.3, Room = 0.08, LowCut = 32, Duck = 0.25 });
        kick = song.Add(new Voice(song, "kick", new SynthInstrument(Patch.Kick)) { Level = 3.5, Room = 0.04, LowCut = 28, Looseness = 0 });
        drums = song.Add(new Voice(song, "drums", FontInstrument.RoomDrums) { Level = -4, Room = 0.2, Looseness = 2, LowCut = 70 });
        timpani = song.Add(new Voice(song, "timpani", FontInstrument.Timpani) { Level = -7, Room = 0.35, LowCut = 40 });
    }

    public static Song Write()
    {
        var script = new PianoSong();
        script.Open();
        script.Theme();
        script.Hopeful();
        script.Rise();
        script.Climax();
        script.End();
        script.Form();
        return script.song;
    }

    // Plays the main notes of the tune over broken chords, as an introduction.
    private void Open()
    {
        song.Harmony.Write(song.Bar(1), Leaving);
        right.Play(1, "r/2. | g5/4. c | ab5/4. f | d5/2.", 0.76);
        left.Broken(1, 4, "023432", 0.62, "c2", fromBass: true);
    }

    // Plays the theme twice, the second time with a cello and a beat.
    private void Theme()
    {
        song.Harmony.Write(song.Bar(5), Leaving);
        song.Harmony.Write(song.Bar(9), Returning);
        right.Play(5, Question, 0.8).Play(9, Answer, 0.8);
        left.Broken(5, 8, "023432", 0.62, "c2", fromBass: true);
        bass.Bass(5, 8, "1--5--", 0.74, "c2");
        celesta.Play(12, "r/4. g6/8 eb c", 0.66);
        song.Again(5, 8, at: 13);
        cello.Play(13, "eb4/2. | c | ab3/4. c4 | b3/4. d | eb4/2. | c | ab3/4. b | c4/2.", 0.7);
        kick.Hits(13, 8, Drum.Kick, "x.....", 0.66);
        drums.Hits(17, 4, Drum.Rim, "...x.o", 0.6);
    }

    // The piano and the violins play a new tune, the second time with a celesta.
    private void Hopeful()
    {
        song.Harmony.Write(song.Bar(21), "Eb | Bb/D | Cm7 | Gm/Bb | Eb | Bb/D | Fm7 | Bb7");
        foreach (var voice in new[] { right, violins }) voice.Play(21, Sinking, 0.76).Play(25, Rising, 0.76);
        left.Broken(21, 8, "0--2-4", 0.6, "c2", fromBass: true);
        celesta.Play(25, Rising, 0.7, shift: 12);
        bass.Bass(25, 4, "1-----", 0.68, "c2");
    }

    // Repeats the start of the tune higher and higher, until the climax.
    private void Rise()
    {
        song.Harmony.Write(song.Bar(29), "Abmaj7 | Bb | Cm | G7");
        right.Play(29, "c5/4. bb4/8 c5 d | d5/4. c/8 d eb | eb5/4. d/8 eb f | g4/16 a b c5 d eb f g a b c6 d", 0.84);
        left.Broken(29, 4, "023432", 0.66, "c2", fromBass: true);
        violins.Play(29, "eb5/2. | f | g | b5", 0.74);
        bass.Bass(29, 4, "1--5--", 0.76, "c2");
        kick.Hits(29, 3, Drum.Kick, "x.....", 0.74).Hits(32, 1, Drum.Kick, "x.x.x.", 0.8);
        drums.Hits(31, 1, Drum.Snare, "......ooooxx", 0.6).Hits(32, 1, Drum.Snare, "ooxxxxxxXXXX", 0.7);
        timpani.Bass(32, 1, "111111111111", 0.7, "f2");
        song.Add(new Voice(song, "rise", new SynthInstrument(Patch.Rise)) { Level = -14, Room = 0.3, LowCut = 300, Looseness = 0 })
            .Add(song.Bar(31), song.BarLength * 2, 60, 0.75);
    }

    // Plays the tune with nearly all instruments.
    private void Climax()
    {
        PlayAll(33, Leaving, Question);
        PlayAll(37, NotYet, Answer);
        PlayAll(41, Returning, Answer);
        right.Play(40, "r/4. bb5/8 c6 d", 0.85, under: Under.Octave).Play(44, "r/4. g6/8 eb c", 0.85, under: Under.Octave);
        drums.Hits(44, 1, Drum.LowTom, "X.xxX.xxX.xx", 0.8);
    }

    private void PlayAll(int bar, string chords, string tune)
    {
        song.Harmony.Write(song.Bar(bar), chords);
        right.Play(bar, tune, 0.85, shift: 12, under: Under.Octave);
        violins.Play(bar, tune, 0.8);
        left.Broken(bar, 4, "023432", 0.66, "c2", fromBass: true);
        choir.Hold(bar, 4, 0.75, "g3", 3);
        bass.Bass(bar, 4, "1--1-5", 0.84, "c2");
        kick.Hits(bar, 4, Drum.Kick, "X..x..", 0.84);
        drums.Hits(bar, 4, Drum.Snare, "...X..", 0.8).Hits(bar, 4, Drum.Clap, "...x..", 0.6).Hits(bar, 4, Drum.Ride, "x.xxxx", 0.55)
            .Hits(bar, 1, Drum.Crash, "x.....", 0.75);
        timpani.Bass(bar, 4, "1---..", 0.8, "f2");
    }

    // Repeats the start of the theme and ends in a major key.
    private void End()
    {
        song.Again(5, 2, at: 45);
        song.Harmony.Write(song.Bar(47), "G7 | C | C");
        right.Play(47, "g4&d5/4. f4&b | e5/4. d/8 e f | e5&g/4. e&g&c6", 0.8);
        left.Broken(47, 2, "023432", 0.62, "c2", fromBass: true);
        celesta.Play(48, "r/4. g5/8 c6 e | g6/2.", 0.6);
        violins.Play(47, "r/2. | g4 | g4", 0.56);
        bass.Bass(47, 2, "1--5--", 0.74, "c2");
    }

    private void Form()
    {
        song.Dynamics((1, 0.8), (5, 0.81), (20, 0.83), (21, 0.77), (28, 0.8), (29, 0.78), (32.9, 0.86), (33, 0.87), (44.9, 0.88), (45, 0.79), (49, 0.7));
        song.Phrase(1, PhraseKind.Intro);
        song.Phrase(5, PhraseKind.Theme);
        song.Phrase(9, PhraseKind.Theme);
        song.Phrase(13, PhraseKind.Variation);
        song.Phrase(17, PhraseKind.Variation, crown: true);
        song.Phrase(21, PhraseKind.Bridge);
        song.Phrase(25, PhraseKind.Bridge);
        song.Phrase(29, PhraseKind.Bridge, crown: true);
        song.Phrase(33, PhraseKind.Climax);
        song.Phrase(37, PhraseKind.Climax);
        song.Phrase(41, PhraseKind.Climax);
        song.Phrase(45, PhraseKind.Ending);

        song.Tap(2, "x..x.. | x..x.. | x..o..");
        song.Tap(5, "x..x.. | x...x. | x..x.. | x..x..");
        song.Tap(9, "x..x.. | x...o. | x..x.. | x.....");
        song.Tap(13, "x..... | x...g. | x..x.. | x..x..");
        song.Tap(17, "...... | x...g. | x..x.. | x.....");
        song.Tap(21, "x..o.. | x..x.. | x..g.. | x.....");
        song.Tap(25, "x..... | x..x.. | x..g.. | x..x..");
        song.Tap(29, "....x. | x..x.. | x..x.. | x.x.x.");
        song.Tap(33, "x..x.. | x...o. | x..xxx | x..x..");
        song.Tap(37, "x..x.. | x...g. | x..xxx | x..xxx");
        song.Tap(41, "x..x.x | x...g. | x..xxx | x..x..");
        song.Tap(45, "x..x.. | x...x. | x..x..");
        song.Finish(48);
    }
}
