namespace Segno.Tools;

/// <summary>
/// The fair level's song. A tuba wants to reach the last note of its tune, the keynote e flat. It tries one plan after the other, and the band interrupts
/// it just before this note. When the whole tune returns, the band leads its second half to B major. There, the tuba may finish, but on a different
/// note. It plays its e flat when the band has left.
/// </summary>
public sealed class ParkSong
{
    // The two halves of the tune, the first one without its last note. Neither contains the keynote. The second half stops before it.
    private const string Question = "bb2/8.' g3/4+16> f3/4 g3 | ab3/4. g3/8 f3/2 | c3/8.' ab3/4+16> g3/4 ab3 | bb3/4. ab3/8";
    private const string Reply = "bb2/8.' g3/4+16> f3/4 g3 | ab3/4. bb3/8 c4/2 | bb2/8.' bb3/4+16> ab3/4 g3 | " + Lead;
    private const string Lead = "f3/4 d3 r/2";

    // The end of the band's polka. Both bars have the rhythm of the tuba's tune: a short note, and a leap to a long one.
    private const string Answer = "c6/8.' f5/4+16> ab/16 ab ab/8 c6/4 | bb5/8.' f6/4+16> d/4";

    // The chords of the piano on the second and the fourth beat.
    private const string Backbeat = "..x...x.";

    private readonly Song song = new("Park", 92, "eb f g ab bb c d") { Hall = 1.4, Ring = 5 };
    private readonly Voice tuba, clarinet, xylophone, piano, bass, drums;

    private ParkSong()
    {
        // Without other voices, the attacks of tuba and clarinet are heard a little earlier.
        tuba = song.Add(new Voice(song, "tuba", FontInstrument.Tuba with { Lag = 0.016 }) { Level = 1, Room = 0.12, Air = 3, LowCut = 35, Looseness = 2 });
        clarinet = song.Add(new Voice(song, "clarinet", FontInstrument.Clarinet with { Lag = 0.017 })
        {
            Level = -1, Pan = -0.25, Room = 0.22, Air = 2, LowCut = 150,
        });
        xylophone = song.Add(new Voice(song, "xylophone", FontInstrument.Xylophone) { Level = -3, Pan = 0.3, Room = 0.2, LowCut = 250 });
        piano = song.Add(new Voice(song, "piano", FontInstrument.HonkyTonk) { Level = -6, Pan = 0.1, Room = 0.14, LowCut = 50, Dip = 3 });
        bass = song.Add(new Voice(song, "bass", FontInstrument.DoubleBass) { Level = -3, Room = 0.05, LowCut = 35 });
        drums = song.Add(new Voice(song, "drums", FontInstrument.Brushes) { Level = -6, Pan = 0.15, Room = 0.12, Looseness = 3, LowCut = 50 });
    }

    public static Song Write()
    {
        var script = new ParkSong();
        script.SingTheTune();
        script.HideInTheBass();
        script.SingTheBandToSleep();
        script.SingASerenade();
        script.UseForce();
        script.FinishInTheWrongKey();
        script.StayBehind();
        script.Form();
        return script.song;
    }

    private void SingTheTune()
    {
        song.Harmony.Write(song.Bar(1), "Eb | Bb7/F | Fm Bb7 | Eb/G | Eb Eb7/Bb | Ab F7/A | Eb/Bb | Bb7");
        tuba.Play(1, $"{Question} g3/2 | {Reply}", 0.92, hold: 0.86);
        Accompany(1, "eb2/2 bb1 | f2 bb1 | f2 bb1 | g1 bb | eb2 bb1 | ab a | bb bb | bb r");
        drums.Hits(1, 7, Drum.Kick, "x...x...", 0.6).Hits(8, 1, Drum.Kick, "x...", 0.6).Hits(5, 3, Drum.ClosedHat, ".x.x.x.x", 0.4)
            .Hits(5, 3, Drum.HighBlock, "...x............ | ................ | ...x......x...x.", 0.4);
        clarinet.Play(5, "eb5/2 db | c f | eb bb4/8 c5> d eb> | d/2 r", 0.6);
        Interrupt(8, "bb5", "d6", "bb2&ab3&d4");
    }

    // The band's call runs on into the note that the tuba wanted. The tuba plays the bass of the band's polka and waits. Twice, the clarinet turns the leap of
    // the tuba's tune upside down.
    private void HideInTheBass()
    {
        song.Harmony.Write(song.Bar(9), "Ab | Bb7 Cm | Fm | Bb7/D");
        clarinet.Play(9, "eb6/8. ab5/4+16> c6/16 c c/8 eb/4 | d/8.' f5/4+16> eb6/2 | " + Answer + " bb5", 0.88);
        xylophone.Play(9, "r/2 c6/16 c c/8 eb/4 | r/2 eb | r ab5/16 ab ab/8 c6/4", 0.66);
        tuba.Play(9, "ab1/4 c2 ab1 c2 | bb1 f c2> g1 | f c2 ab1 c2 | d> bb1 f bb", 0.85, hold: 0.7);
        piano.Chords(9, 4, Backbeat, 0.62, "bb3");
        drums.Hits(9, 4, Drum.Kick, "x...x...", 0.6).Hits(9, 4, Drum.Snare, "..x...x. ..x...xo", 0.5).Hits(9, 4, Drum.HighBlock, "...x............", 0.5);
    }

    // The tuba sings the second half of its tune as a lullaby to a ticking clock, and the bass sinks by semitones. The clarinet yawns and falls asleep. Then
    // the clock rings.
    private void SingTheBandToSleep()
    {
        song.Harmony.Write(song.Bar(13), "Eb Gm7/D | Db6 Ab/C | Cbmaj7 Eb/Bb | F7/A Bb7/Ab Eb7/G Eb7/G");
        tuba.Play(13, Reply.Replace("'", "").Replace(">", ""), 0.92);
        clarinet.Play(13, "bb5/1 | f6/2 eb/4 d/16 db c b5 | bb/2 r", 0.42);
        bass.Play(13, "eb2/2 d | db c | r/4 b1 bb/2 | a/4 ab r/2", 0.6);
        piano.Chords(13, 3, Backbeat, 0.34, "bb3");
        xylophone.Play(13, "r/4 g5 r g | r ab r ab | r bb r g | r f r/2", 0.4);
        drums.Hits(13, 3, Drum.HighBlock, "x.x.", 0.4).Hits(16, 1, Drum.HighBlock, "x...", 0.4);
        Interrupt(16, "bb5", "db6", "g2&bb3&eb4");
    }

    // The tuba repeats each bar of the clarinet's serenade one bar later, two octaves lower. The clarinet reaches e flat. Before the tuba can follow, the band
    // interrupts it.
    private void SingASerenade()
    {
        const string serenade = "c5/2. ab/4 | g f/4. e/8 f/4 | f/2 ab/4 db6 | c bb5/4. a/8 bb/4 | bb/2. gb/4 | f gb/4. ab/8 gb ab | bb bb d6/4";
        song.Harmony.Write(song.Bar(17), "Ab | Fm | Db | Bbm | Gb | Ebm | Cb | Bb7");
        clarinet.Play(17, serenade + " eb/2", 1, hold: 0.86);
        tuba.Play(18, serenade + " r/2", 0.62, shift: -24);
        xylophone.Play(21, "c5/4 bb4/4. a/8 bb/4 | bb/2. gb5/8> ab> | bb> bb d6/4> eb/2> | bb4/8 bb d5/4 r/2", 0.5);
        piano.Chords(17, 6, "..x.x...", 0.42, "ab3").Chords(23, 1, "....x.x.", 0.42, "ab3").Chords(24, 1, "..x.....", 0.42, "ab3");
        bass.Play(17, "ab1/1 | f | db2 | bb1 | gb | eb2 | b1 | bb/2 r", 0.7);
        Interrupt(24, "bb5", "d6", "bb2&ab3&d4");
    }

    // The whole tune returns with the full band. The last note of its first half slips from g to g flat, and the band follows into B major.
    private void UseForce()
    {
        song.Harmony.Write(song.Bar(25), "Eb | Bb7/F | Fm Bb7 | Eb/G F#7");
        tuba.Play(25, Question + " gb3/2", 0.95, hold: 0.86);
        clarinet.Play(25, "eb6/1 | d/4. c/8 d/2 | c d | eb/4. d/8 r/2", 0.6);
        xylophone.Play(25, Question + " r/2", 0.6, shift: 24);
        Accompany(25, "eb2/4 g bb g | f ab bb1 d2 | f c bb1 d2 | g1/2 r");
        drums.Hits(25, 3, Drum.Kick, "x...x...", 0.8).Hits(25, 3, Drum.Tambourine, ".x.x.x.x", 0.4).Hits(25, 3, Drum.HighBlock, "..x...x.", 0.5)
            .Hits(25, 1, Drum.Crash, "x...", 0.5);
        Interrupt(28, "bb5", "db6", "gb2&bb3&e4");
    }

    // The tuba reaches the last note. The band's call is the applause. The clarinet's tune is full of the missing e flat, which belongs to B major, too.
    private void FinishInTheWrongKey()
    {
        song.Harmony.Write(song.Bar(29), "B | E C#7/F | B/F# | F#7 B");
        tuba.Play(29, Reply, 0.95, -4, hold: 0.86).Play(32, "r/2 b1/4. r/8", 1);
        const string descant = "eb5/8.' gb/4+16> e/4 gb | e6/4. eb/8 db/2 | gb5/8.' eb6/4+16> db/8 b5 b ab | bb/4 db6 r/2";
        clarinet.Play(29, descant, 0.8);
        xylophone.Play(29, descant, 0.6, shift: 12);
        Accompany(29, "b1/4 eb2 gb b1 | e2 b1 f2 db | gb eb gb b1 | gb/2 r");
        drums.Hits(29, 3, Drum.Kick, "x...x...", 0.6).Hits(29, 3, Drum.HighBlock, "x..x....x...x...", 0.5);
        Interrupt(32, "eb6", "gb6", "b1&gb3&b3&eb4");
    }

    // The band leaves with the end of its polka.
    private void StayBehind()
    {
        song.Again(11, 1, at: 33, without: ["clarinet", "xylophone"]);
        song.Harmony.Write(song.Bar(34), "Bb7/D | Bb7 | Eb");
        clarinet.Play(33, Answer + "' r", 0.9);
        xylophone.Play(33, Answer + "' r", 0.6);
        tuba.Play(34, "d2/4. r/8 bb2/4' r", 0.85);
        piano.Chords(34, 1, "..x.x...", 0.66, "bb3");
        drums.Hits(34, 1, Drum.Snare, "..x.x...", 0.6);

        tuba.Play(35, Lead + " | eb1/1", 0.98);
    }

    // The bass plays below the tune and the piano a chord on each weak beat, up to the middle of the last bar, in which the band interrupts.
    private void Accompany(int bar, string line)
    {
        var last = bar + line.Count(static c => c == '|');
        bass.Play(bar, line, 0.8);
        piano.Chords(bar, last - bar, Backbeat, 0.62, "bb3").Chords(last, 1, "..x.....", 0.62, "bb3");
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
        song.Dynamics((1, 0.8), (12.9, 0.82), (13, 0.7), (16.4, 0.7), (16.5, 0.84), (17, 0.78), (25, 0.84), (29, 0.88), (33, 0.88),
            (34.9, 0.72), (35, 0.88), (36, 1.1));
        song.Phrase(1, PhraseKind.Intro);
        song.Phrase(5, PhraseKind.Theme);
        song.Phrase(13, PhraseKind.Bridge);
        song.Phrase(17, PhraseKind.Variation, crown: true);
        song.Phrase(25, PhraseKind.Bridge);
        song.Phrase(29, PhraseKind.Climax, crown: true);
        song.Phrase(35, PhraseKind.Ending);

        song.Tap(2, "x...x... | x...x.o. | x...x...");
        song.Tap(5, "x..x....x...x... | x.....o.x....... | x..x....g...x... | x...x...x...x...");
        song.Tap(9, "x..x....x...x... | x..x....x....... | x..x....x...x... | x..x....x...g...");
        // The rhythm of the taps on the first road, where the player chooses one of four roads.
        song.Tap(13, "x...x... | x....... | x...x... | x...x...");
        // Two hills need a pause of more than four seconds between two taps, after the first beat of bar 19 and after the middle of bar 29.
        song.Tap(17, "......x. | x.x...x. | x.....o. | ......x. | x.....x. | x.x...g. | x.x.x... | x.x...g.");
        // The rhythm of the taps on the first road, where the player chooses one of three roads.
        song.Tap(25, "x...x... | x....... | x...x.x. | x...x...");
        song.Tap(29, "........x....... | ................ | ...x....g...x... | x...x...x...x...");
        song.Tap(33, "x..x....g...x... | x..x....x...o... | x...x...........");
        song.Finish(36);
    }
}
