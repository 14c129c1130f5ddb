namespace Segno.Tools;

/// <summary>The piano level's song, a dark waltz for few players. Its theme returns three times between other tunes, at last in a major key.</summary>
public sealed class PianoSong
{
    private const string Question = "eb5/4. d/8 eb f | g5/4. c | ab5/4. g/8 f eb | d5/4. g4", Answer = "eb5/4. d/8 eb f | g5/2 c6/4 | ab5/4. g/8 f d | c5/2.";

    private const string Skipping = "eb5/8 ab c6 bb5/4. | db5/8 g bb ab/4. | c5/4. ab/8 g f | e5/4. c6 | f5/8 ab c6 eb/4. | db6/4 c/8 bb5 f/4 | b5/4. ab/8 f d | g5/4. g4";
    private const string Hope = "bb4/4. g5 | f5/4. d/8 eb f | ", Sinking = Hope + "eb5/4. c | bb4/2.", Rising = Hope + "ab5/4. c6 | bb5/4. f";
    private const string Bright = "g5/4. e6/4 e/8 | d6/4. b5/8 c6 d | f6/4. a6/8 g f | g6/4. d";

    private readonly Song song = new("Piano", 96, "c d eb f g ab bb", beatsPerBar: 3, pulse: 1.5) { Hall = 3, EchoBeats = 1, Ring = 5 };
    private readonly Voice right, left, violins, cello, bass, kick, drums;

    private PianoSong()
    {
        right = song.Add(new Voice(song, "piano", FontInstrument.Piano) { Room = 0.28, Echo = 0.05, Air = 7, Dip = 1 });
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
        violins = song.Add(new Voice(song, "violins", FontInstrument.Strings) { Level = -7.5, Pan = -0.3, Room = 0.4, LowCut = 180, Dip = 6 });
        cello = song.Add(new Voice(song, "cello", FontInstrument.Cello) { Level = -8, Pan = 0.2, Room = 0.35, LowCut = 70, Dip = 2 });
        bass = song.Add(new Voice(song, "double bass", FontInstrument.DoubleBass) { Level = 2.3, Room = 0.08, LowCut = 32, Duck = 0.25 });
        kick = song.Add(new Voice(song, "kick", new SynthInstrument(Patch.Kick)) { Level = 3.5, Room = 0.04, LowCut = 28, Looseness = 0 });
        drums = song.Add(new Voice(song, "drums", FontInstrument.RoomDrums) { Level = -4, Room = 0.2, Looseness = 2, LowCut = 70 });
    }

    public static Song Write()
    {
        var script = new PianoSong();
        script.Theme();
        script.Skip();
        script.Deep();
        script.Sing();
        script.Rise();
        script.Climax();
        script.End();
        script.Form();
        return script.song;
    }

    // The piano plays the theme alone.
    private void Theme()
    {
        song.Harmony.Write(song.Bar(1), "Cm | Abmaj7 | Fm7 | G7 | Cm | Abmaj7 | Fm7 G7 | Cm");
        right.Play(1, Question, 0.8).Play(5, "eb5/4. d/8 eb f | g5/2 c6/4 | ab5/4. g/8 f d | c5/4. g4", 0.82);
        left.Broken(1, 8, "023432", 0.62, "c2", fromBass: true);
    }

    // A skipping tune in A flat major, over plucked notes that descend step by step.
    private void Skip()
    {
        song.Harmony.Write(song.Bar(9), "Ab | Eb7/G | Fm | C7/E | Fm | Bbm | G7/B | G7");
        right.Play(9, Skipping, 0.82);
        left.Chords(9, 8, "..x..x", 0.5, "g3", 2);
        bass.Bass(9, 8, "1..5..", 0.76, "c2");
        cello.Play(13, "ab3/2. | bb | b | b3/4. g", 0.7);
        kick.Hits(9, 8, Drum.Kick, "x.....", 0.66);
        drums.Hits(13, 4, Drum.Rim, "..x..x", 0.5);
    }

    // The theme lies below its accompaniment.
    private void Deep()
    {
        song.Harmony.Write(song.Bar(17), "Cm | Abmaj7 | Fm7 G7 | Cm Bb7");
        right.Play(17, "eb4/4. d/8 eb f | g4/2 c5/4 | ab4/4. g/8 f d | c4/4. d", 0.86);
        cello.Play(17, "eb3/4. d/8 eb f | g3/2 c4/4 | ab3/4. g/8 f d | c3/4. d", 0.74);
        left.Broken(17, 4, ".02.02", 0.56, "g5");
        bass.Bass(17, 4, "1-----", 0.72, "c2");
    }

    // The piano and the violins sing in E flat major. When the tune rises, the violins move below it.
    private void Sing()
    {
        song.Harmony.Write(song.Bar(21), "Eb | Bb/D | Cm7 | Gm/Bb | Eb/G | Bb/D | Fm7 | Bb7");
        right.Play(21, Sinking, 0.76).Play(25, Rising, 0.8);
        violins.Play(21, Sinking, 0.76).Play(25, "g4/4. bb | bb4/2. | c5/4. f | d5/2.", 0.72);
        left.Broken(21, 4, "0--2-4", 0.6, "c2", fromBass: true).Broken(25, 4, "024542", 0.6, "c2", fromBass: true);
        bass.Bass(25, 4, "1-----", 0.68, "c2");
    }

    // Repeats the start of the theme higher and higher.
    private void Rise()
    {
        song.Harmony.Write(song.Bar(29), "Abmaj7 | Bb | Cm | G7");
        right.Play(29, "c5/4. bb4/8 c5 d | d5/4. c/8 d eb | eb5/4. d/8 eb f | g4/16 a b c5 d eb f g a b c6 d", 0.84);
        left.Broken(29, 4, "023432", 0.66, "c2", fromBass: true);
        violins.Play(29, "eb5/2. | f | g | b5", 0.74);
        bass.Bass(29, 4, "1--5--", 0.76, "c2");
        kick.Hits(29, 3, Drum.Kick, "x.....", 0.74).Hits(32, 1, Drum.Kick, "x.x.x.", 0.8);
        drums.Hits(31, 1, Drum.Snare, "......ooooxx", 0.6).Hits(32, 1, Drum.Snare, "ooxxxxxxXXXX", 0.7);
        song.Add(new Voice(song, "rise", new SynthInstrument(Patch.Rise)) { Level = -14, Room = 0.3, LowCut = 300, Looseness = 0 })
            .Add(song.Bar(31), song.BarLength * 2, 60, 0.75);
    }

    // The theme returns over a bass that descends. It does not close, but leads to the tune of the violins, now in C major.
    private void Climax()
    {
        song.Harmony.Write(song.Bar(33), "Cm | C7/Bb | Fm/Ab | G7 | Ab | Cm/G | Fm7 G7 | Ab | C | G/B | Dm7 | G7");
        right.Play(33, Question, 0.85, shift: 12, under: Under.ChordTone).Play(37, Answer, 0.85, shift: 12, under: Under.Octave)
            .Play(40, "r/4. c6/8 bb5 ab", 0.85, under: Under.Octave).Play(41, Bright, 0.86, under: Under.Octave);
        violins.Play(33, "eb5/2. | e | f | d5/4. f | eb5/2. | g | ab5/4. b | c6/2.", 0.78, under: Under.ChordTone).Play(41, Bright, 0.84);
        left.Broken(33, 12, "023432", 0.66, "c2", fromBass: true);
        bass.Bass(33, 8, "1--1-5", 0.84, "c2").Bass(41, 4, "1--1-1", 0.84, "c2");
        kick.Hits(33, 12, Drum.Kick, "X..x..", 0.84);
        drums.Hits(33, 12, Drum.Snare, "...X..", 0.7).Hits(33, 12, Drum.Clap, "...x..", 0.5).Hits(33, 12, Drum.Ride, "x.xxxx", 0.5);
        foreach (var bar in new[] { 33, 37, 41 }) drums.Hits(bar, 1, Drum.Crash, "x.....", 0.75);
        drums.Hits(44, 1, Drum.LowTom, "X.xxX.xxX.xx", 0.8);
    }

    // The theme closes in major.
    private void End()
    {
        song.Harmony.Write(song.Bar(45), "C | Am | F G7 | C");
        right.Play(45, "e5/4. d/8 e f | g5/2 c6/4 | a5/4. g/8 f d | e5&g&c6/2.", 0.8);
        left.Broken(45, 4, "023432", 0.62, "c2", fromBass: true);
        violins.Play(45, "g4/2. | a4 | c5/4. b4 | c5/2.", 0.6);
        bass.Bass(45, 4, "1--5--", 0.74, "c2");
        kick.Hits(45, 3, Drum.Kick, "x.....", 0.66);
    }

    private void Form()
    {
        song.Dynamics((1, 0.8), (9, 0.81), (20, 0.83), (21, 0.77), (28, 0.8), (29, 0.78), (32.9, 0.86), (33, 0.87), (44.9, 0.88), (45, 0.79), (49, 0.7));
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
