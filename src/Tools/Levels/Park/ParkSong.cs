namespace Segno.Tools;

/// <summary>
/// The fair level's song. A tuba wants to reach the last note of its tune, the keynote e flat. It tries one plan after the other, and the band spoils each
/// of them just before this note. Only in B major, the tuba may finish, but there, the last note is a different one. It plays its e flat when the band
/// has left.
/// </summary>
public sealed class ParkSong
{
    // The first three bars of the tune and the half bar that leads to its last note. The tune itself never contains the keynote.
    private const string Tune = "bb2/8.' g3/4+16> f3/4 g3 | bb2/8.' g3/4+16> f3/4. r/8 | bb2/8.' bb3/4+16> ab3/4 g3 | " + Lead;
    private const string Lead = "f3/4 d3 r/2";

    // The end of the band's polka. Its second bar imitates the rhythm of the tuba.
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
        script.SingTheTune();
        script.ClimbToTheNote();
        script.HideInTheBass();
        script.SingTheBandToSleep();
        script.JoinTheSerenade();
        script.UseForce();
        script.FinishInTheWrongKey();
        script.StayBehind();
        script.Form();
        return script.song;
    }

    private void SingTheTune()
    {
        song.Harmony.Write(song.Bar(1), "Eb/Bb | Bb7 | Eb/Bb Ab | Bb7");
        Sing(1, 0.9);
        Interrupt(4, "bb5", "d6", "bb2&ab3&d4");
    }

    // The first bar of the tune climbs by steps, towards the high e flat.
    private void ClimbToTheNote()
    {
        song.Harmony.Write(song.Bar(5), "Eb/Bb | Fm7/C | Bb7 | F7/A Bb7 G7 G7");
        tuba.Play(5, "bb2/8.' g3/4+16> f3/4 g3 | c3/8.' ab/4+16> g/4 ab | d/8.' bb/4+16> ab/4 bb | c4/4 d4 r/2", 0.92, hold: 0.86);
        Accompany(5, "bb1/2 bb | c2 ab1 | bb f | a/4 bb r/2");
        Interrupt(8, "b5", "d6", "g2&b3&f4");
    }

    // The tuba plays the bass of the band's polka and waits for the chord of e flat. The first time, the band lands a semitone above it, and the second time
    // a semitone below.
    private void HideInTheBass()
    {
        song.Harmony.Write(song.Bar(9), "Ab Bb7 | C7/E | Fm/C | Bb7/D");
        clarinet.Play(9, "c6/8 c/16 c/8. ab5/8 bb/4 d6 | e6/8> e/16 c/8. bb5/8 g/2 | " + Answer + " bb5", 0.88);
        xylophone.Play(10, "e6/8> e/16 c/8. bb5/8 g/2", 0.66);
        tuba.Play(9, "ab1/4 ab d2 f | e> g c bb1 | c2 f1 f c2 | d> bb1 f bb", 0.85, hold: 0.7);
        piano.Chords(9, 4, Backbeat, 0.62, "bb3");
        drums.Hits(9, 4, Drum.Snare, "..x...x. ..x...xo", 0.5);
    }

    // The tuba sings a lullaby to a ticking clock. The clarinet yawns and falls asleep. Then the clock rings.
    private void SingTheBandToSleep()
    {
        song.Harmony.Write(song.Bar(13), "Eb/Bb | Bb7 | Fm7/Bb | Eb/Bb Eb7/G");
        tuba.Play(13, "g3/4. ab/8 g/2 | f/1 | ab/4. bb/8 ab/2 | g/4 f r/2", 0.8);
        clarinet.Play(13, "bb5/1 | ab/4 d6/4. c#/16 c b5 bb a ab | ab/2 r", 0.42);
        piano.Play(13, "bb1/1 | bb | bb | bb/2 r", 0.5).Chords(13, 3, Backbeat, 0.34, "bb3");
        xylophone.Play(13, "r/4 g5 r g | r f r f | r ab r ab | r g r/2", 0.4);
        drums.Hits(13, 3, Drum.HighBlock, "x.x.", 0.4);
        Interrupt(16, "bb5", "db6", "g2&bb3&eb4");
    }

    // The clarinet sings a serenade. The band interrupts it in the middle of the phrase and pushes the second half into D major, where the last note gets lost.
    // Then the tuba sings the whole serenade at home, up to the last note.
    private void JoinTheSerenade()
    {
        song.Harmony.Write(song.Bar(17), "Ab | Bbm A7 | D A7 A7 A7 | A7 Eb7/G | Ab | Bbm/Db | Ab/C Eb7/Bb Eb7/Bb Eb7/Bb | Eb7/G Bb7");
        clarinet.Play(17, "c5/4 ab/4. g/8 ab/4 | bb/4 f r/2 | f#6/4 e/2 c#/4 | e/4 c# r/2", 0.88, hold: 0.9)
            .Play(21, "eb5/4 c/4. bb4/8 c5/4 | f/4 db/4. bb4/8 c5/4 | eb/4 db bb4/2 | db5/4. bb4/8 r/2", 0.8, hold: 0.9);
        Interrupt(18, "a5", "c#6", "a2&g3&c#4");
        Interrupt(20, "g5", "db6", "g3&bb3&db4");
        const string low = "c3/4 ab/4. g/8 ab/4 | bb/4 f/4. g/8 ab/4 | c4/4 bb3 g/2 | bb/4. g/8 r/2";
        tuba.Play(17, "ab1/2. c2/4 | bb1/2 r | d2/4 a1/2 a/4 | a/2 r", 0.8).Play(21, low, 0.96, hold: 0.86);
        xylophone.Play(21, low, 0.55, shift: 24);
        piano.Chords(17, 1, "..x.x.x.", 0.5, "ab3").Chords(18, 1, "..x.....", 0.5, "ab3")
            .Chords(19, 1, "..x.x.x.", 0.5, "a3").Chords(20, 1, "..x.....", 0.5, "a3")
            .Chords(21, 3, "..x.x.x.", 0.5, "ab3").Play(21, "ab1/1 | db2 | c2/4 bb1/2. | g1/2 r", 0.7);
        Interrupt(24, "bb5", "d6", "bb2&ab3&d4");
    }

    // The tune returns note for note. Piano and drums stamp its rhythm, but the band turns to F sharp.
    private void UseForce()
    {
        song.Harmony.Write(song.Bar(25), "Eb/Bb | Bb7 | Eb/Bb Ab | Bb7 F#7");
        Sing(25, 1);
        piano.Play(25, Tune, 0.9, shift: -12, hold: 0.86);
        drums.Hits(25, 3, Drum.Kick, "x..x....x...x... | x..x....x....... | x..x....x...x...", 0.8).Hits(25, 3, Drum.Snare, Backbeat, 0.8)
            .Hits(28, 1, Drum.Kick, "x.x.....", 0.8);
        Interrupt(28, "a#5", "c#6", "f#2&a#3&e4");
    }

    // The whole tune, with its last note. The band's call is the applause. The tune is full of the missing e flat, which is called d sharp here.
    private void FinishInTheWrongKey()
    {
        song.Harmony.Write(song.Bar(29), "B/F# | F#7/E | B/D# E | F#7 B");
        Sing(29, 1, -4);
        tuba.Play(32, "r/2 b1/4. r/8", 1);
        const string descant = "d#5/8.' f#/4+16 e/4 f# | c#/8.' f#/4+16 e/4 c# | f#/8.' d#/4+16 g#/4 f# | e/4 c# r/2";
        clarinet.Play(29, descant, 0.8);
        xylophone.Play(29, descant, 0.6, shift: 12);
        Accompany(29, "f#2/1 | e2 | d#2/2 e2 | f#2 r");
        drums.Hits(29, 3, Drum.Kick, "x...x...", 0.6).Hits(29, 3, Drum.HighBlock, "x..x....x...x...", 0.5);
        Interrupt(32, "d#6", "f#6", "b1&f#3&b3&d#4");
    }

    // The band leaves with the end of its polka.
    private void StayBehind()
    {
        song.Again(11, 1, at: 33, without: "clarinet");
        song.Harmony.Write(song.Bar(34), "Bb7/D | Bb7 | Eb");
        clarinet.Play(33, Answer + "' r", 0.9);
        xylophone.Play(33, Answer + "' r", 0.6);
        tuba.Play(34, "d2/4. r/8 bb2/4' r", 0.85);
        piano.Chords(34, 1, "..x.x...", 0.66, "bb3");
        drums.Hits(34, 1, Drum.Snare, "..x.x...", 0.6);

        tuba.Play(35, Lead + " | eb1/1", 0.98);
    }

    // The short gaps between the notes let each of them be heard.
    private void Sing(int bar, double loudness, int shift = 0) => tuba.Play(bar, Tune, loudness, shift, hold: 0.86);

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
        song.Dynamics((1, 0.84), (12.9, 0.86), (13, 0.72), (16.4, 0.72), (16.5, 0.88), (17, 0.8), (25, 0.9), (33, 0.9), (34.9, 0.74), (35, 0.88), (36, 1.2));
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
