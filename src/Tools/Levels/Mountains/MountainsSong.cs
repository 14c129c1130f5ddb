namespace Segno.Tools;

/// <summary>
/// The mountain level's song, a march: a fanfare, a first strain, a second strain for low brass, a soft trio in a new key, a battle of high and low
/// instruments, and the trio again with everybody. The first strain returns in the battle, and below the last trio.
/// </summary>
public sealed class MountainsSong
{
    // The first strain falls by an octave and runs up again.
    private const string Falls = "f5/2> f4 | g4/8 a bb c5 d/4 bb4 | eb5/4. d/8 c/4 g4 | c5/2 r/4 f5";
    private const string Lands = "g5/2> g4 | a4/8 bb c5 d eb/4 c | f5/4. eb/8 d/4 c | bb4/2 bb/4> r";

    // The second strain begins after the first beat.
    private const string Stamps = "r/4 d4/8 d g3/4> bb | d4/2> c/4 bb3 | r/4 d4/8 d bb3/4> d | f4/2> eb/4 d";
    private const string Climbs = "r/4 eb4/8 eb c/4> eb | g4/2> f/4 eb | d4/4.> eb/8 d/4 c | g3/2 f/4 d";

    private const string Trio = "eb5/2 eb/4 d | c5/2 g4 | ab4/2 ab/4 g | f4/2 f/4 bb | bb4/4 eb5 f g | ab5/2 g/4 f | g5/2 f/4 d";
    private const string FullTrio = "eb5/2 eb/4 d | c5/2 g4 | ab4/2 ab/4 g | f4/2 f/4 bb | bb4/4 eb5> f g> | ab5/4 ab> g f> | g5/2 f/4 d | eb5/1>";

    private readonly Song song = new("Mountains", 126, "c d eb f g ab bb") { Hall = 2.2, Ring = 5 };
    private readonly Voice trumpet, trombone, horn, horns, strings, plucked, harp, glockenspiel, kick, drums, bass;

    private MountainsSong()
    {
        trumpet = song.Add(new Voice(song, "trumpet", FontInstrument.Trumpet) { Level = 0, Pan = 0.1, Room = 0.3, LowCut = 200 });
        trombone = song.Add(new Voice(song, "trombone", FontInstrument.Trombone) { Level = -2.5, Pan = -0.15, Room = 0.28, LowCut = 90 });
        horn = song.Add(new Voice(song, "horn", FontInstrument.Horn) { Level = 0, Pan = -0.1, Room = 0.35, LowCut = 110 });
        horns = song.Add(new Voice(song, "horns", FontInstrument.Brass) { Level = -12, Pan = -0.3, Room = 0.25, LowCut = 160, Dip = 4 });
        strings = song.Add(new Voice(song, "strings", FontInstrument.Strings) { Level = -9, Room = 0.3, LowCut = 150, Dip = 3 });
        plucked = song.Add(new Voice(song, "plucked strings", FontInstrument.Pizzicato) { Level = -11, Pan = -0.25, Room = 0.25, LowCut = 120, Dip = 2 });
        harp = song.Add(new Voice(song, "harp", FontInstrument.Harp) { Level = -3, Pan = 0.25, Room = 0.25, LowCut = 120 });
        glockenspiel = song.Add(new Voice(song, "glockenspiel", FontInstrument.Glockenspiel) { Level = -5, Pan = 0.3, Room = 0.35, LowCut = 500 });
        kick = song.Add(new Voice(song, "kick", new SynthInstrument(Patch.Kick)) { Level = 0, Room = 0.03, LowCut = 30, Looseness = 0 });
        drums = song.Add(new Voice(song, "drums", FontInstrument.Drums) { Level = -5, Room = 0.14, LowCut = 90, Looseness = 2 });
        bass = song.Add(new Voice(song, "bass", FontInstrument.Tuba) { Level = -1, Room = 0.05, LowCut = 35, Duck = 0.3 });
    }

    public static Song Write()
    {
        var script = new MountainsSong();
        script.Strains();
        script.Ride();
        script.Battle();
        script.Parade();
        script.Form();
        return script.song;
    }

    private void Strains()
    {
        song.Harmony.Write(song.Bar(1), "Bb | Gb | Ab | F7");
        trumpet.Play(1, "bb4/4.> f/8 bb/4 d5 | gb5/2> db | ab5/2> eb | a5/2> f", 0.86);
        trombone.Play(1, "bb3/4.> f/8 bb/4 d4 | db4/2> bb3 | c4/2> ab3 | c4/2> a3", 0.84);
        horns.Chords(2, 3, "x---x---", 0.8, "g3");
        bass.Bass(1, 4, "1---5---", 0.82, "f1");
        March(1, 4, 0.6);

        song.Harmony.Write(song.Bar(5), "Bb | Bb/D | Cm7 | F | Eb | F7 | Bb/F F7 | Bb");
        trumpet.Play(5, Falls, 0.82).Play(9, Lands, 0.84);
        horns.Chords(5, 8, "..x...x.", 0.78, "a3");
        bass.Bass(5, 8, "1-..5-..", 0.8, "f1");
        plucked.Broken(7, 10, "0.1.2.1.", 0.7, "f3");
        March(5, 8, 0.42);

        // The trumpets only strike the first beat, and the low brass answers.
        song.Harmony.Write(song.Bar(13), "Gm | Gm | Bb | Bb/F | Cm | Cm/Eb | D7 | Gm");
        trombone.Play(13, Stamps, 0.86).Play(17, Climbs, 0.88);
        foreach (var (bar, stab) in new[] { (13, "g4&bb&d5/8> r/8 r/2."), (15, "bb4&d5&f/8> r/8 r/2."), (17, "c5&eb&g/8> r/8 r/2.") }) trumpet.Play(bar, stab, 0.84);
        strings.Chords(14, 1, "..xx..xx", 0.8, "g4", 2).Chords(16, 1, "..xx..xx", 0.8, "g4", 2).Chords(18, 2, "..xx..xx", 0.8, "g4", 2);
        bass.Bass(13, 8, "1-..1-5.", 0.82, "f1");
        March(13, 8, 0.5);
    }

    private void Ride()
    {
        song.Harmony.Write(song.Bar(21), "Eb | Cm | Ab | Bb7 | Eb/G | Ab | Eb/Bb Bb7 | Eb");
        horn.Play(21, Trio + " | eb5/2. r/4", 0.8, shift: -12);
        harp.Play(21, Trio + " | eb5/2. r/4", 0.74);
        plucked.Broken(21, 7, "01232123", 0.64, "eb3");
        strings.Hold(21, 8, 0.52, "g3", 2);
        bass.Bass(21, 7, "1---5---", 0.7, "f1");
        drums.Hits(21, 8, Drum.SleighBells, "x...x...", 0.5).Hits(21, 7, Drum.Snare, "....o.....o.o...", 0.3);
        kick.Hits(21, 7, Drum.Kick, "x.......", 0.6);
        // The low brass enters too early.
        trombone.Play(28, "r/2 g3/8> g g g", 0.84);
        drums.Hits(28, 1, Drum.Snare, "....XxXx", 0.5);
    }

    private void Battle()
    {
        // Low and high instruments throw the run of the first strain at each other, until its falling octave ends the fight.
        song.Harmony.Write(song.Bar(29), "Cm | Ab/C | Fm | G7 Db7/F");
        trombone.Play(29, "c4/8> d eb f g/4> eb | r/1 | f3/8> g ab bb c4/4> f | r/1", 0.9);
        trumpet.Play(29, "r/1 | ab4/8> bb c5 d eb/4> c | r/1 | g5/4> g4 f/2", 0.88);
        horns.Chords(29, 4, "..x...x.", 0.8, "g3");
        bass.Bass(29, 4, "1-1.1-1.", 0.84, "f1");
        March(29, 4, 0.55);

        // Bells play the trio in a distant key, and the battle stops for four bars.
        song.Harmony.Write(song.Bar(33), "Gb | Ebm | Cb | Db7");
        glockenspiel.Play(33, "gb6/2 gb/4 f | eb6/2 bb5 | b5/2 b/4 bb | ab5/2 db6", 0.8);
        harp.Play(33, "gb5/2 gb/4 f | eb5/2 bb4 | b4/2 b/4 bb | ab4/2 db5", 0.84);
        strings.Hold(33, 4, 0.6, "gb3", 3);
        bass.Bass(33, 4, "1-------", 0.6, "f1");
        drums.Hits(33, 4, Drum.SleighBells, "x...x...", 0.4);

        song.Harmony.Write(song.Bar(37), "Cm | Bb/D | Edim7 | Bb7/F Bb7");
        trombone.Play(37, "c4/8> c c/4 r/2 | d4/8> d d/4 r/2 | e4/8> e e/4 r/2 | f4/8> f f/4 bb3/2", 0.88);
        trumpet.Play(37, "r/2 g4/8> g eb5/4 | r/2 bb4/8> bb f5/4 | r/2 db5/8> db g/4 | r/2 bb4/8 c5 d f", 0.88);
        glockenspiel.Play(37, "r/2. eb6/4 | r/2. f6/4 | r/2. g6/4 | r/2. f6/4", 0.74);
        bass.Bass(37, 4, "1-1-1-1-", 0.82, "f1");
        March(37, 4, 0.5);
    }

    private void Parade()
    {
        song.Harmony.Write(song.Bar(41), "Eb Eb Eb Bb | Cm Eb/Bb | Ab Ab Ab Eb/Bb | F7/A Bb7 | Eb/G | Db | Eb/Bb Bb7 | Eb");
        trumpet.Play(41, FullTrio, 0.88);
        strings.Play(41, FullTrio, 0.84, shift: 12);
        // The trombones play the first strain below the trio.
        trombone.Play(41, "bb4/2> bb3 | c4/8 d eb f g/4 eb | c4/4. eb/8 ab/4 g | eb4/2 d | eb4/2> eb3 | f3/8 g ab bb db4/4 f | eb4/2 ab3 | g3/1", 0.8);
        horns.Chords(41, 7, "..x...x.", 0.76, "a3");
        glockenspiel.Play(41, "eb6/2. r/4 | c6/2 g | ab6/2. r/4 | f6/2 bb | r/4 eb6 f g | ab6/2 f | g6/2 d | eb6/1", 0.76);
        bass.Bass(41, 7, "1-1-1-1-", 0.84, "f1").Bass(48, 1, "1-------", 0.84, "f1");
        March(41, 7, 0.55);
        drums.Add(song.Bar(48), Notation.Beat, Drum.Crash, 0.7);
        kick.Hits(48, 1, Drum.Kick, "x...", 0.8);
    }

    private void March(double bar, int bars, double loudness)
    {
        drums.Hits(bar, bars, Drum.Snare, "X..ox.ooX..ox.xx", loudness).Add(song.Bar(bar), Notation.Beat, Drum.Crash, loudness);
        kick.Hits(bar, bars, Drum.Kick, "X...X...", 0.75);
    }

    private void Form()
    {
        song.Dynamics((1, 0.86), (5, 0.8), (13, 0.86), (20.9, 0.86), (21, 0.74), (28.4, 0.76), (28.5, 0.86), (32.9, 0.9), (33, 0.7), (36.9, 0.72), (37, 0.82), (41, 0.92), (48, 0.92));
        song.Phrase(1, PhraseKind.Intro);
        song.Phrase(5, PhraseKind.Theme);
        song.Phrase(13, PhraseKind.Variation, crown: true);
        song.Phrase(21, PhraseKind.Bridge);
        song.Phrase(33, PhraseKind.Variation, crown: true);
        song.Phrase(41, PhraseKind.Climax);
        song.Phrase(47, PhraseKind.Ending);

        song.Tap(2, "x...x... | x...x... | x.o.x...");
        song.Tap(5, "x...g... | x...x.x. | x...x.x. | x.....x. | x...g... | x...x.x. | x...x.x. | x...x...");
        song.Tap(14, "x...x... | x...x.x. | x.o.x... | x...x.x. | x.g.x... | x...x.x. | x...x...");
        song.Tap(21, "....x... | x...x... | x...x.x. | x...x... | x...x... | x...x.x. | x...x... | x...x.x.");
        song.Tap(29, "x.x.x... | x.x.x... | x.x.x... | x.......");
        song.Tap(34, "x.o.x... | x...x.x. | x.o.x... | x...x.x. | x.g.x... | x.x.x.x. | x.x.x.x.");
        // The line skates over the lake in bars 45 and 46, and turns between the strong beats.
        song.Tap(41, "x...x.x. | x.g.x... | x...x.x. | x.g.x... | ..x...x. | ..x...x.");
        song.Finish(48);
    }
}
