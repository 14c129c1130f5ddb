namespace Segno.Tools;

/// <summary>A dark waltz of falling fifths that grows from one piano to a whole orchestra and ends in the light.</summary>
public sealed class PianoSong
{
    private const string Falling = "Cm | Fm7 | Bb7 | Ebmaj7", Resting = "Ab | Dm7b5 | G7 | Cm";

    private const string Tune = "g5/4. f/8 eb d | c5/4. ab4/8 c5 eb | f5/4. eb/8 d c | bb4/4. g/8 bb eb5";
    private const string Answer = "eb5/8 ab bb c6/4. | c6/8 bb5 ab f/4. | d5/8 f ab g/4 f/8 | eb5/4. c";

    private const string Hope = "bb4/4. eb5 | f5/4 eb/8 d/4. | eb5/4. g | d5/2.", Hoping = "ab5/4. c6 | bb5/4 ab/8 f/4.";

    private readonly Song song = new("Piano", 96, "c d eb f g ab bb", beatsPerBar: 3, pulse: 1.5) { Hall = 3, EchoBeats = 1, Ring = 5 };
    private readonly Voice right, left, celesta, violins, cello, choir, bass, kick, drums, timpani;

    private PianoSong()
    {
        right = song.Add(new Voice(song, "piano", FontInstrument.Piano) { Room = 0.28, Echo = 0.05, Air = 7 });
        left = song.Add(new Voice(song, "left hand", FontInstrument.Piano)
        {
            Level = -8.5,
            Pan = -0.12,
            Room = 0.22,
            HasPedal = true,
            LowCut = 45,
            Dip = 7,
            Air = 2
        });
        celesta = song.Add(new Voice(song, "celesta", FontInstrument.Celesta) { Level = -9, Pan = 0.35, Room = 0.5, Echo = 0.3, LowCut = 300 });
        violins = song.Add(new Voice(song, "violins", FontInstrument.Strings) { Level = -6, Pan = -0.3, Room = 0.4, LowCut = 180, Dip = 6 });
        cello = song.Add(new Voice(song, "cello", FontInstrument.Cello) { Level = -8, Pan = 0.2, Room = 0.35, LowCut = 70, Dip = 2 });
        choir = song.Add(new Voice(song, "choir", FontInstrument.Choir) { Level = -13, Room = 0.5, LowCut = 200, Dip = 4 });
        bass = song.Add(new Voice(song, "double bass", FontInstrument.DoubleBass) { Level = 1.5, Room = 0.08, LowCut = 32, Duck = 0.25 });
        kick = song.Add(new Voice(song, "kick", new SynthInstrument(Patch.Kick)) { Level = 3, Room = 0.04, LowCut = 28, Looseness = 0 });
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

    private void Open()
    {
        song.Harmony.Write(song.Bar(1), "Cm | Cm/Bb | Abmaj7 | G7");
        right.Play(1, "r/2. | r/4. g5/4. | eb5/4. c | d5/4. b4", 0.76);
        left.Broken(1, 4, "023432", 0.62, "c2", fromBass: true);
    }

    // The same again, then with a cello, and with a beat when the answer comes.
    private void Theme()
    {
        song.Harmony.Write(song.Bar(5), Falling);
        song.Harmony.Write(song.Bar(17), Resting);
        right.Play(5, Tune, 0.8);
        left.Broken(5, 4, "023432", 0.62, "c2", fromBass: true);
        bass.Bass(5, 4, "1--5--", 0.74, "c2");
        song.Again(5, 4, at: 9);
        celesta.Play(10, "r/4 c6/8 eb/4 r/8", 0.7);
        song.Again(5, 4, at: 13);
        celesta.Play(16, "r/2 r/8 eb6", 0.7);
        right.Play(17, Answer, 0.8);
        left.Broken(17, 4, "023432", 0.62, "c2", fromBass: true);
        bass.Bass(17, 4, "1--5--", 0.74, "c2");
        cello.Play(13, "eb4/4. c | ab3/4. c4 | d4/4. bb3 | g3/4. bb | c4/4. ab3 | ab3/4. f | g3/4. b | c4/4 bb3/8 ab g f", 0.7);
        kick.Hits(17, 4, Drum.Kick, "x.....", 0.66);
        drums.Hits(17, 4, Drum.Rim, "...x.. | ...x.o", 0.6).Hits(20, 1, Drum.LowTom, "...xxx", 0.66);
    }

    // Sung twice as high, far away; the second time it goes on upwards.
    private void Hopeful()
    {
        song.Harmony.Write(song.Bar(21), "Eb | Bb/D | Cm7 | Gm/Bb");
        right.Play(21, Hope, 0.78);
        left.Broken(21, 4, "0--2-4", 0.6, "c2", fromBass: true);
        celesta.Play(21, Hope, 0.7, shift: 12);
        song.Again(21, 2, at: 25);
        song.Harmony.Write(song.Bar(27), "Fm7 | Bb7");
        right.Play(27, Hoping, 0.78);
        left.Broken(27, 2, "0--2-4", 0.6, "c2", fromBass: true);
        celesta.Play(27, Hoping, 0.7, shift: 12);
        bass.Bass(25, 4, "1-----", 0.68, "c2");
        violins.Play(25, "eb5/2. | d | c5/4. eb | d5/2.", 0.62);
    }

    private void Rise()
    {
        song.Harmony.Write(song.Bar(29), "Ab | Bb | G/B | G7");
        right.Play(29, "c5/4. eb/8 f ab | d5/4. f/8 g bb | g5/4. b4/8 d5 g | g4/16 a b c5 d eb f g a b c6 d", 0.84);
        left.Broken(29, 3, "023432", 0.66, "c2", fromBass: true).Broken(32, 1, "0-0-0-", 0.8, "c2", fromBass: true);
        violins.Play(29, "eb5/2. | f | g | b5", 0.74);
        bass.Bass(29, 3, "1-----", 0.74, "c2").Bass(32, 1, "1-1-1-", 0.84, "c2");
        kick.Hits(29, 3, Drum.Kick, "x..... | x..x.. | x..x.x", 0.74).Hits(32, 1, Drum.Kick, "x.x.x.", 0.8);
        drums.Hits(31, 1, Drum.Snare, "......ooooxx", 0.6).Hits(32, 1, Drum.Snare, "ooxxxxxxXXXX", 0.7);
        timpani.Bass(32, 1, "111111111111", 0.7, "f2");
        song.Add(new Voice(song, "rise", new SynthInstrument(Patch.Rise)) { Level = -14, Room = 0.3, LowCut = 300, Looseness = 0 })
            .Add(song.Bar(31), song.BarLength * 2, 60, 0.75);
    }

    // The tune with all its force, again over a run of the bells, and its answer.
    private void Climax()
    {
        song.Harmony.Write(song.Bar(33), Falling);
        right.Play(33, Tune, 0.84, shift: 12, under: Under.Octave);
        violins.Play(33, "eb5/4. g | ab5/4. f | d5/4. f | g5/4. bb4", 0.82);
        Accompany(33);
        song.Again(33, 4, at: 37, without: "choir");
        celesta.Broken(37, 4, "432104", 0.62, "c6");

        song.Harmony.Write(song.Bar(41), Resting);
        right.Play(41, Answer, 0.86, shift: 12, under: Under.Octave);
        violins.Play(41, "c6/4. ab5 | f5/4. ab | b5/4. d | eb5/4. g", 0.84);
        Accompany(41);
        drums.Hits(44, 1, Drum.LowTom, "X.xxX.xxX.xx", 0.8);
    }

    private void Accompany(int bar)
    {
        left.Broken(bar, 4, "023432", 0.66, "c2", fromBass: true);
        choir.Hold(bar, 4, 0.75, "g3", 3);
        bass.Bass(bar, 4, "1--1-5", 0.84, "c2");
        kick.Hits(bar, 4, Drum.Kick, "X..x..", 0.84);
        drums.Hits(bar, 4, Drum.Snare, "...X..", 0.8).Hits(bar, 4, Drum.Clap, "...x..", 0.6).Hits(bar, 4, Drum.Ride, "x.xxox", 0.55)
            .Hits(bar, 1, Drum.Crash, "x.....", 0.75);
        timpani.Bass(bar, 4, "1---..", 0.8, "f2");
    }

    // As it began, and into the major.
    private void End()
    {
        song.Again(5, 2, at: 45);
        song.Harmony.Write(song.Bar(47), "G7 | C | C");
        right.Play(47, "g4&d5/4. f4&b | e4&c5/4. g4/8 c5 e | g5/4. c6", 0.8);
        left.Broken(47, 2, "023432", 0.62, "c2", fromBass: true);
        celesta.Play(48, "r/4. g5/8 c6 e | g6/2.", 0.6);
        violins.Play(47, "b4/2. | g4 | g4", 0.56);
        bass.Bass(47, 2, "1-----", 0.74, "c2");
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

        // Slow beats and long notes; then the notes inside the tune, and from the first crown on also the three short ones.
        song.Tap(2, "x..x.. | x..x.. | x.....");
        song.Tap(5, "x..x.. | x...x. | x..x.. | x..x..");
        song.Tap(9, "x...x. | x.gx.. | x..x.. | x..x.x");
        song.Tap(13, "x..x.. | x..gx. | x..x.. | x..x.x");
        song.Tap(17, "...... | x..x.. | x..x.. | x..g..");
        song.Tap(21, "x..x.. | x..x.. | x..g.. | x.....");
        song.Tap(25, "x..g.. | x..x.. | x..g.. | x..x..");
        song.Tap(29, "....x. | x..x.. | x..xxx | x.x.x.");
        song.Tap(33, "x..xxx | x..g.. | x..xxx | x..x..");
        song.Tap(37, "x..xxx | x..x.. | x..xx. | x..g..");
        song.Tap(41, "x.xx.. | x..x.. | x.xx.. | x..g..");
        song.Tap(45, "x..x.. | x..g.. | x..x..");
        song.Finish(48);
    }
}
