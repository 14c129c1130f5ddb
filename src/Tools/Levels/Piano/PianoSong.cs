namespace Segno.Tools;

/// <summary>A dark waltz of falling fifths that grows from one piano to a whole orchestra and ends in the light.</summary>
public static class PianoSong
{
    private const string Fifths = "Cm | Fm7 | Bb7 | Ebmaj7 | Ab | Dm7b5 | G7 | Cm";

    private const string Tune =
        "g5/4. f/8 eb d | c5/4. ab4/8 c5 eb | f5/4. eb/8 d c | bb4/4. g/8 bb eb5 |" +
        "eb5/8 ab bb c6/4. | c6/8 bb5 ab f/4. | d5/8 f ab g/4 f/8 | eb5/4. c";

    private const string Turned =
        "g5/4 ab/16 g f/8 eb d | c5/4. ab4/8 c5 eb | f5/4 g/16 f eb/8 d c | bb4/4. g/8 bb eb5 |" +
        "eb5/8 ab bb c6/4 bb5/16 c6 | c6/8 bb5 ab f/4. | d5/8 f ab g/4 f/8 | eb5/4. c";

    private const string Hope =
        "bb4/4. eb5 | f5/4 eb/8 d/4. | eb5/4. g | d5/2. |" +
        "c5/4. eb | g5/4 f/8 eb/4. | ab5/4. c6 | bb5/4 ab/8 f/4.";

    public static Song Write()
    {
        var song = new Song("Piano", 96, "c d eb f g ab bb", beatsPerBar: 3, pulse: 1.5) { Hall = 3, EchoBeats = 1, Ring = 5 };
        song.Harmony.Write(song.Bar(1), "Cm | Cm/Bb | Abmaj7 | G7");
        song.Harmony.Write(song.Bar(5), Fifths);
        song.Harmony.Write(song.Bar(13), Fifths);
        song.Harmony.Write(song.Bar(21), "Eb | Bb/D | Cm7 | Gm/Bb | Abmaj7 | Eb/G | Fm7 | Bb7");
        song.Harmony.Write(song.Bar(29), "Ab | Bb | G/B | G7");
        song.Harmony.Write(song.Bar(33), "Cm | Fm7 | Bb7 | Eb | Ab | Dm7b5 | G7 | Ab");
        song.Harmony.Write(song.Bar(41), "Fm7 | Dm7b5 | Cm/G | G7");
        song.Harmony.Write(song.Bar(45), "Cm | Fm | G7 | C | C");
        song.Dynamics((1, 0.88), (5, 0.88), (13, 0.9), (20, 0.93), (21, 0.85), (28, 0.89), (29, 0.86), (32.9, 1), (33, 1), (44.9, 1), (45, 0.86), (49, 0.74));

        Pianist(song);
        Strings(song);
        Bass(song);
        Drums(song);
        Form(song);
        return song;
    }

    private static void Pianist(Song song)
    {
        var right = song.Add(new Voice(song, "piano", FontInstrument.Piano) { Room = 0.28, Echo = 0.05, Air = 2.5 });
        right.Play(1, "r/2. | r/4. g5/4. | eb5/2. | d5/4. b4", 0.76);
        right.Play(5, Tune, 0.8);
        right.Play(13, Turned, 0.82, under: Under.ChordTone);
        right.Play(21, Hope, 0.78);
        right.Play(29, "c5/4. eb/8 f ab | d5/4. f/8 g bb | g5/4. b4/8 d5 g | g4/16 a b c5 d eb f g a b c6 d", 0.84);
        right.Play(33, Tune, 0.88, shift: 12, under: Under.Octave);
        right.Play(41, "c6/4. eb/8 d c | ab5/8 c6 d f/4 d/8 | eb6/4 d/8 c/4 g5/8 | b5/4. d6/8 f b5", 0.9, under: Under.Octave);
        right.Play(45, "c5&g/4. f/8 eb d | c5/4. ab4 | g4&d5/4. f4&b | e4&c5/4. g4/8 c5 e | g5/4. c6", 0.8);

        var left = song.Add(new Voice(song, "left hand", FontInstrument.Piano) { Level = -5, Pan = -0.12, Room = 0.22, HasPedal = true, LowCut = 45 });
        left.Broken(1, 12, "023432", 0.62, "c2", fromBass: true);
        left.Broken(13, 8, "023454 | 025434", 0.64, "c2", fromBass: true);
        left.Broken(21, 4, "0--2-4", 0.6, "c2", fromBass: true);
        left.Broken(25, 4, "0-2432", 0.62, "c2", fromBass: true);
        left.Broken(29, 3, "023432", 0.66, "c2", fromBass: true);
        left.Broken(32, 1, "0-0-0-", 0.8, "c2", fromBass: true);
        left.Broken(33, 12, "023456543432", 0.7, "c2", fromBass: true);
        left.Broken(45, 3, "023432", 0.6, "c2", fromBass: true);
        left.Broken(48, 1, "023456", 0.6, "c2", fromBass: true);

        // The hope is sung twice as high, far away.
        var celesta = song.Add(new Voice(song, "celesta", FontInstrument.Celesta) { Level = -9, Pan = 0.35, Room = 0.5, Echo = 0.3, LowCut = 300 });
        celesta.Play(21, Hope, 0.7, shift: 12);
        celesta.Broken(13, 8, "..4..5 | ..5..4", 0.55, "g4");
        celesta.Play(48, "r/4. g5/8 c6 e | g6/2.", 0.6);
    }

    private static void Strings(Song song)
    {
        var violins = song.Add(new Voice(song, "violins", FontInstrument.Strings) { Level = -4, Pan = -0.3, Room = 0.4, LowCut = 180 });
        violins.Play(13, "r/2. | r | r | r | c5/4. eb | f5/4. d | b4/4. d5 | c5/2.", 0.62);
        violins.Play(25, "eb5/2. | eb | c5/4. eb | d5/2.", 0.62);
        violins.Play(29, "eb5/2. | f | g | b5", 0.74);
        violins.Play(33, "eb5/4. g | ab5/4. f | d5/4. f | g5/4. bb4 | c6/4. ab5 | f5/4. ab | b5/4. d | eb5/4. ab", 0.82, under: Under.ChordTone);
        violins.Play(41, "ab5/4. c6 | d6/4. ab5 | g5/4. eb | d5/4. g", 0.86, under: Under.ChordTone);
        violins.Play(45, "eb5/2. | c5 | b4 | g4 | g4", 0.56);

        var choir = song.Add(new Voice(song, "choir", FontInstrument.Choir) { Level = -12, Room = 0.5, LowCut = 200 });
        choir.Hold(21, 8, 0.62, "g3", 3);
        choir.Hold(33, 12, 0.75, "g3");
        choir.Hold(48, 2, 0.6, "g3");

        var pad = song.Add(new Voice(song, "pad", new SynthInstrument(Patch.WarmPad)) { Level = -13, Room = 0.4, LowCut = 150, Duck = 0.3, Looseness = 0 });
        pad.Hold(3, 47, 0.7, "eb3");

        // The cello answers each long note of the tune, and the horn takes its part when all play.
        var cello = song.Add(new Voice(song, "cello", FontInstrument.Cello) { Level = -4, Pan = 0.2, Room = 0.35, LowCut = 70 });
        cello.Play(9, "ab3/2. | f | g3/4. b | c4/2.", 0.62);
        cello.Play(13, "eb4/4. c | ab3/4. c4 | d4/4. bb3 | g3/4. bb | c4/4. ab3 | ab3/4. f | g3/4. b | c4/4 bb3/8 ab g f", 0.72);
        cello.Play(21, "g3/2. | f | g3/4. eb | bb3/2. | c4/4. ab3 | bb3/2. | c4/4. ab3 | bb3/4. d4", 0.66);
        cello.Play(29, "c4/2. | d | d | d4/4. b3", 0.74);
        var horn = song.Add(new Voice(song, "horn", FontInstrument.Horn) { Level = -7, Pan = 0.1, Room = 0.45, LowCut = 90 });
        horn.Play(33, "c4/4. eb | c4/4. ab3 | bb3/4. d4 | eb4/4. bb3 | c4/4. eb | d4/4. c | b3/4. d4 | c4/4. ab3", 0.78);
        horn.Play(41, "c4/4. ab3 | ab3/4. d4 | eb4/4. c | b3/4. d4", 0.82);
    }

    private static void Bass(Song song)
    {
        var bass = song.Add(new Voice(song, "double bass", FontInstrument.DoubleBass) { Level = -5, Room = 0.08, LowCut = 32, Duck = 0.25 });
        bass.Bass(9, 4, "1-----", 0.7, "c2");
        bass.Bass(13, 8, "1--5-- | 1--1-a", 0.76, "c2");
        bass.Bass(21, 8, "1-----", 0.68, "c2");
        bass.Bass(29, 3, "1-----", 0.74, "c2");
        bass.Bass(32, 1, "1-1-1-", 0.84, "c2");
        bass.Bass(33, 12, "1--1-5 | 1--158", 0.86, "c2");
        bass.Bass(45, 4, "1-----", 0.7, "c2");

        var sub = song.Add(new Voice(song, "sub", new SynthInstrument(Patch.Sub)) { Level = -8, Room = 0, LowCut = 28, Duck = 0.5, Looseness = 0 });
        sub.Bass(33, 12, "1--1--", 0.8, "g1");
    }

    private static void Drums(Song song)
    {
        var kick = song.Add(new Voice(song, "kick", new SynthInstrument(Patch.Kick)) { Level = -2, Room = 0.04, LowCut = 28, Looseness = 0 });
        kick.Hits(13, 8, Drum.Kick, "x.....", 0.66);
        kick.Hits(29, 3, Drum.Kick, "x..... | x..x.. | x..x.x", 0.74);
        kick.Hits(32, 1, Drum.Kick, "x.x.x.", 0.8);
        kick.Hits(33, 4, Drum.Kick, "X....x | X..x..", 0.86);
        kick.Hits(37, 3, Drum.Kick, "X.xx..", 0.86);
        kick.Hits(40, 4, Drum.Kick, "X..x.. | X....x | X.xx..", 0.86);
        kick.Hits(44, 1, Drum.Kick, "X.x.x.", 0.86);
        kick.Hits(45, 1, Drum.Kick, "x.....", 0.7);

        var drums = song.Add(new Voice(song, "drums", FontInstrument.RoomDrums) { Level = -4, Room = 0.2, Looseness = 2, LowCut = 70 });
        drums.Hits(13, 8, Drum.Rim, "...x.. | ...x.o", 0.6);
        drums.Hits(20, 1, Drum.LowTom, "...xxx", 0.66);
        drums.Hits(31, 1, Drum.Snare, "......ooooxx", 0.6);
        drums.Hits(32, 1, Drum.Snare, "ooxxxxxxXXXX", 0.7);
        drums.Hits(33, 11, Drum.Snare, "...X.. | ...X.o", 0.8);
        drums.Hits(33, 11, Drum.Clap, "...x..", 0.6);
        drums.Hits(33, 11, Drum.Ride, "x.xxox", 0.55);
        drums.Hits(40, 1, Drum.LowTom, "......x.x.x.", 0.8);
        drums.Hits(44, 1, Drum.LowTom, "X.xxX.xxX.xx", 0.8);
        drums.Hits(33, 1, Drum.Crash, "x.....", 0.85);
        drums.Hits(37, 1, Drum.Crash, "x.....", 0.7);
        drums.Hits(41, 1, Drum.Crash, "x.....", 0.8);
        drums.Hits(45, 1, Drum.Crash, "x.....", 0.6);

        var hats = song.Add(new Voice(song, "hats", FontInstrument.Drums) { Level = -14, Pan = 0.3, Room = 0.1, Looseness = 3, LowCut = 700 });
        hats.Hits(13, 8, Drum.ClosedHat, "xooxoo", 0.5);
        hats.Hits(33, 11, Drum.ClosedHat, "xoooXoooxooo", 0.6);

        var timpani = song.Add(new Voice(song, "timpani", FontInstrument.Timpani) { Level = -8, Room = 0.35, LowCut = 40 });
        timpani.Bass(32, 1, "111111111111", 0.7, "f2");
        timpani.Bass(33, 12, "1---.. | 1--1..", 0.8, "f2");
        timpani.Bass(45, 1, "1-----", 0.7, "f2");

        var rise = song.Add(new Voice(song, "rise", new SynthInstrument(Patch.Rise)) { Level = -14, Room = 0.3, LowCut = 300, Looseness = 0 });
        rise.Add(song.Bar(31), song.BarLength * 2, 60, 0.75);
    }

    private static void Form(Song song)
    {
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

        // Two slow beats a bar, until the three short notes join in.
        song.Tap(2, "x..x.. | x..x.. | x..x..");
        song.Tap(5, "x..x.. | x..x.. | x..x.. | x..x..");
        song.Tap(9, "x..x.. | x.gx.. | x..x.. | x..x..");
        song.Tap(13, "x..x.. | x..xxx | x..x.. | x..xgx");
        song.Tap(17, "...... | x..x.. | x..x.. | x..g..");
        song.Tap(21, "x..x.. | x..x.. | x..g.. | x.....");
        song.Tap(25, "x..g.. | x..x.. | x..g.. | x..x..");
        song.Tap(29, "....x. | x..x.. | x..xxx | x.x.x.");
        song.Tap(33, "x..xxx | x..g.. | x..xxx | x..x..");
        song.Tap(37, "x.xx.. | x.xx.. | x.xx.. | x..g..");
        song.Tap(41, "x..xxx | x.xx.. | x.xx.. | x..g..");
        song.Tap(45, "x..x.. | x..g.. | x..x..");
        song.Finish(48);
    }
}
