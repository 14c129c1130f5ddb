namespace Segno.Tools;

/// <summary>
/// The fair level's song. The tuba has the tune, and the band always interrupts just before its last note, the keynote e flat. The tuba plays this note
/// in the last bar, two beats late and without the band.
/// </summary>
public sealed class ParkSong
{
    // The first three bars of the tune and the half bar that leads to its last note. The tune itself never contains the keynote.
    private const string Tune = "bb2/8.' g3/4+16> f3/4 g3 | bb2/8.' g3/4+16> f3/4. r/8 | bb2/8.' bb3/4+16> ab3/4 g3 | " + Lead;
    private const string Lead = "f3/4 d3 r/2";

    // The end of the band's own tune. Its second bar imitates the rhythm of the tuba.
    private const string Answer = "c6/8 c/16 ab5/8. f/8 ab/4 c6 | bb5/8.' f6/4+16> d/4";

    // The chords of the piano on the second and the fourth beat.
    private const string Backbeat = "..x...x.";

    private readonly Song song = new("Park", 92, "eb f g ab bb c d") { Hall = 1.4, Ring = 5 };
    private readonly Voice tuba, clarinet, xylophone, piano, drums;

    private ParkSong()
    {
        // Without other voices, the attack of a tuba is heard a little earlier.
        tuba = song.Add(new Voice(song, "tuba", FontInstrument.Tuba with { Lag = 0.016 }) { Level = 1, Room = 0.12, Air = 3, LowCut = 35, Looseness = 2 });
        clarinet = song.Add(new Voice(song, "clarinet", FontInstrument.Clarinet) { Level = -1, Pan = -0.25, Room = 0.22, Air = 2, LowCut = 150 });
        xylophone = song.Add(new Voice(song, "xylophone", FontInstrument.Xylophone) { Level = -3, Pan = 0.3, Room = 0.2, LowCut = 250 });
        piano = song.Add(new Voice(song, "piano", FontInstrument.HonkyTonk) { Level = -6, Pan = 0.1, Room = 0.14, LowCut = 50, Dip = 3 });
        drums = song.Add(new Voice(song, "drums", FontInstrument.Brushes) { Level = -8, Pan = 0.15, Room = 0.12, Looseness = 3, LowCut = 80 });
    }

    public static Song Write()
    {
        var script = new ParkSong();
        script.FirstTries();
        script.Chatter();
        script.SadTry();
        script.Trio();
        script.Revenge();
        script.LastTry();
        script.Form();
        return script.song;
    }

    // The tuba begins alone. The second time, the band accompanies the tune.
    private void FirstTries()
    {
        song.Harmony.Write(song.Bar(1), "Eb/Bb | Bb7 | Eb/Bb Ab | Bb7 | Eb/Bb | Bb7 | Eb/Bb Ab | Bb7 G7");
        Sing(1, 0.9);
        Interrupt(4, "bb5", "d6", "bb2&ab3&d4");

        Sing(5, 0.9);
        Accompany(5, "bb1/2 bb1 | bb1 f1 | bb1 c2 | bb1 r");
        Interrupt(8, "b5", "d6", "g2&b3&f4");
    }

    // The band has its own tune, which falls where that of the tuba rises. The tuba plays the bass.
    private void Chatter()
    {
        song.Harmony.Write(song.Bar(9), "Cm/Eb | G7/D | Fm/C | Bb7/D");
        clarinet.Play(9, "c6/8 c/16 g5/8. eb/8 g/4 c6 | b5/8 b/16 f/8. d/8 g/2 | " + Answer + " bb5", 0.88);
        tuba.Play(9, "eb2/4. r/8 c2/4. r/8 | d2/4. r/8 f2/4. r/8 | c2/4. r/8 f2/4. r/8 | d2/4. r/8 f2/4. r/8", 0.85);
        piano.Chords(9, 4, Backbeat, 0.62, "bb3");
        drums.Hits(9, 4, Drum.Snare, "..x...x. ..x...xo", 0.5);
    }

    // The tune above a bass that sinks from c to g.
    private void SadTry()
    {
        song.Harmony.Write(song.Bar(13), "Cm7 | Gm7/Bb | Abmaj9 | G7 Eb7/G");
        Sing(13, 0.9);
        Accompany(13, "c2/1 | bb1 | ab1 | g1/2 r");
        Interrupt(16, "bb5", "db6", "g2&bb3&eb4");
    }

    // The trio ends with the same steps as the tuba's tune, a fourth higher and also without the last note. The band interrupts itself in the middle, and the
    // tuba takes the tune.
    private void Trio()
    {
        song.Harmony.Write(song.Bar(17), "Ab | Db | Bbm | Eb7 | Ab | Db | Bb7/Ab | Eb7/G");
        clarinet.Play(17, "c6/4 ab5/2 ab/4 | g/4 f/2 f/4' | f/4 db6/2 c/4 | bb5/2 r", 0.85, hold: 0.9).Play(21, "eb5/1 | ab/1 | bb/1 | bb/2 db6", 0.6);
        tuba.Play(17, "ab1/2. eb2/4 | db2/2. ab1/4 | bb1/2. db2/4 | eb2/2. bb1/4", 0.8);
        const string low = "c4/4 ab3/2 ab/4 | g/4 f/4. eb/8 f/4 | f/4 d4 f3/2 | db/4. c/8 bb2/4 g";
        tuba.Play(21, low, 0.96, hold: 0.86);
        xylophone.Play(21, low, 0.55, shift: 24);
        Interrupt(20, "g5", "db6", "g3&bb3&db4");
        piano.Broken(17, 8, "01213121", 0.5, "ab3", hold: 2.5).Play(21, "ab1/1 | db2/1 | ab1/1 | g1/1", 0.7);
    }

    // The tuba interrupts the band just before the last note of the trio.
    private void Revenge()
    {
        song.Harmony.Write(song.Bar(25), "Eb/Bb | Bb7 | Eb/Bb Ab | Bb7 F7/A");
        Sing(25, 0.98);
        Accompany(25, "bb1/2 bb1 | bb1 f1 | bb1 c2 | bb1 r");
        Interrupt(28, "a5", "c6", "a2&f3&eb4");
    }

    // The clarinet helps the tuba, and the bass rises step by step to the keynote. The band sings this note too early, above the wrong chord.
    private void LastTry()
    {
        song.Harmony.Write(song.Bar(29), "Eb/Bb | Bb7/Ab | Eb/G Ab | Bb7 B | Fm/C | Bb7/D | Bb7 | Eb");
        Sing(29, 0.98);
        clarinet.Play(29, "g5/8.' bb/4+16 ab/4 bb | f/8.' bb/4+16 ab/4 f | bb/8.' g/4+16 c6/4 bb5 | ab/4 f r/2", 0.66);
        Accompany(29, "bb1/1 | ab1 | g1/2 ab1 | bb1 r");
        drums.Hits(29, 3, Drum.Kick, "x...x...", 0.6).Hits(29, 3, Drum.HighBlock, "x..x....x...x...", 0.5);
        Interrupt(32, "b5", "eb6", "b1&gb3&b3&eb4");

        song.Again(11, 1, at: 33, without: "clarinet");
        clarinet.Play(33, Answer + "' r", 0.95);
        xylophone.Play(33, Answer + "' r", 0.7);
        tuba.Play(34, "d2/4. r/8 bb2/4' r", 0.85);
        piano.Chords(34, 1, "..x.x...", 0.66, "bb3");
        drums.Hits(34, 1, Drum.Snare, "..x.x...", 0.6);

        tuba.Play(35, Lead + " | eb1/1", 0.98);
    }

    // The short gaps between the notes let each of them be heard.
    private void Sing(int bar, double loudness) => tuba.Play(bar, Tune, loudness, hold: 0.86);

    // The piano plays the bass below the tune and a chord on each weak beat, up to the middle of the last bar, in which the band interrupts.
    private void Accompany(int bar, string bass)
    {
        var last = bar + bass.Count(static c => c == '|');
        piano.Play(bar, bass, 0.85).Chords(bar, last - bar, Backbeat, 0.62, "bb3").Chords(last, 1, "..x.....", 0.62, "bb3");
        drums.Hits(bar, last - bar, Drum.Snare, Backbeat, 0.5).Hits(last, 1, Drum.Snare, "..x.....", 0.5);
    }

    // The band interrupts the tuba in the second half of a bar, with three short notes and a higher note.
    private void Interrupt(int bar, string note, string top, string chord)
    {
        var call = $"r/2 {note}/16 {note} {note}/8 {top}/4'";
        clarinet.Play(bar, call, 0.95);
        xylophone.Play(bar, call, 0.8);
        piano.Play(bar, $"r/2 {chord}/4' {chord}'", 0.85);
        drums.Hits(bar, 1, Drum.Snare, ".... .... xxx. x...", 0.6).Hits(bar, 1, Drum.Crash, "..x.", 0.5);
    }

    private void Form()
    {
        // The last note needs more strength, because the lowest notes of a tuba are quiet.
        song.Dynamics((1, 0.84), (9, 0.84), (17, 0.8), (25, 0.85), (29, 0.88), (35, 0.88), (36, 1.2));
        song.Phrase(1, PhraseKind.Intro);
        song.Phrase(5, PhraseKind.Theme);
        song.Phrase(13, PhraseKind.Bridge);
        song.Phrase(17, PhraseKind.Variation, crown: true);
        song.Phrase(25, PhraseKind.Bridge);
        song.Phrase(29, PhraseKind.Climax, crown: true);
        song.Phrase(35, PhraseKind.Ending);

        song.Tap(2, "x...x... | x.o.x... | x.x.x...");
        song.Tap(5, "x..x....x...x... | x..x....x...o... | x..x....g...x... | x...x...x...x...");
        song.Tap(9, "x..x....x...x... | x..x....x....... | x..x....x...x... | x..x....x...g...");
        // The rhythm of the taps on the first road, where the player chooses one of four roads.
        song.Tap(13, "x...x... | x....... | x...x... | x...x...");
        song.Tap(17, "......x. | x.x...x. | x.x...o. | x.....x. | x.x...x. | x.x...g. | x.x.x... | x..x..g.");
        // The rhythm of the taps on the first road, where the player chooses one of three roads.
        song.Tap(25, "x...x... | ..x..... | x...x.x. | x...x...");
        song.Tap(29, "........x...x... | x..x....x...x... | x..x....g...x... | x...x...x...x...");
        song.Tap(33, "x..x....g...x... | x..x....x...o... | x...x...........");
        song.Finish(36);
    }
}
