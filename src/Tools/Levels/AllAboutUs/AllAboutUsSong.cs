namespace Segno.Tools;

/// <summary>
/// The amplifier level's song: four choruses of a twelve-bar blues, with swung eighths. Each line of the blues ends with four notes for the words of the
/// title, and another player echoes them an octave lower. The tune doesn't change with the chords: its a flat is a blue note over F7 and belongs to Bb7.
/// In the third chorus, each player says the title alone. Then the call climbs by semitones, until the first chorus returns with new chords.
/// </summary>
public sealed class AllAboutUsSong
{
    private const string Knock = "f4/6' f/12' f5/4>";
    private const string Title = "f5/6> eb/12 c/4 f/4> r/4";

    // The first three bars of a line. The echo follows in the fourth bar.
    private const string Line = $"{Knock} r/6 eb5/12+4 | c5/6 eb/12 c/4 ab4/4 r | {Title}";
    private const string Punch = "g4/6' g/12' g5/2> e/4";

    // The piano's own call. Its echo comes on the beat, and the last line begins on the beat, too.
    private const string Second = "c6/6' c/12' ab5/4> r/6 g/12+4", Steady = "c6/6' c/12' ab5/2> g/4";

    private readonly Song song = new("AllAboutUs", 118, "f g a bb c d eb") { Hall = 1.3, Ring = 4.5 };
    private readonly Voice clavinet, brass, organ, piano, bass, kick, drums;

    private AllAboutUsSong()
    {
        clavinet = song.Add(new Voice(song, "clavinet", FontInstrument.Clavinet) { Level = -1, Pan = 0.08, Room = 0.1, LowCut = 130 });
        brass = song.Add(new Voice(song, "brass", FontInstrument.Brass) { Level = 1, Pan = -0.12, Room = 0.2, LowCut = 180 });
        organ = song.Add(new Voice(song, "organ", FontInstrument.Organ) { Level = -10, Pan = 0.3, Room = 0.15, LowCut = 180, Dip = 3 });
        piano = song.Add(new Voice(song, "piano", FontInstrument.ElectricPiano) { Level = 0, Pan = -0.2, Room = 0.18, LowCut = 140 });
        bass = song.Add(new Voice(song, "bass", FontInstrument.SlapBass) { Level = -0.5, Room = 0.03, LowCut = 35, Duck = 0.3 });
        kick = song.Add(new Voice(song, "kick", new SynthInstrument(Patch.Kick)) { Level = 0, Room = 0.03, LowCut = 30, Looseness = 0 });
        drums = song.Add(new Voice(song, "drums", FontInstrument.Drums) { Level = -3, Room = 0.12, Looseness = 2 });
    }

    public static Song Write()
    {
        var script = new AllAboutUsSong();
        script.Head();
        script.Solo();
        script.StopTime();
        script.LastHead();
        script.Form();
        return script.song;
    }

    private void Head()
    {
        song.Harmony.Write(song.Bar(1), "F7 | F7 | F7 | F7 F7 F7 B7 | Bb7sus4 | Bb7 Bdim7 | F7/C | F7 F7 F7 G7/B | C7 | Db7 | F7 | F7 F7 F7 C7");
        brass.Play(1, Line, 0.86).Play(5, Line, 0.86).Play(9, $"{Punch} | f5/2.> r/4 | {Title}", 0.86);
        clavinet.Play(1, $"{Knock} r/2", 0.84).Play(5, $"{Knock} r/2", 0.84).Play(10, "r/4 ab3/6 b/12 db4/4 f", 0.84);
        foreach (var bar in new[] { 4, 8, 12 }) Echo(clavinet, bar, 0.7);
        piano.Play(1, $"{Knock} r/2", 0.8).Play(9, "r/2 bb4&e5/4' r", 0.8).Play(12, "r/2. e5/6 g/12", 0.84);
        bass.Play(1, "f1/6' f/12' f2/4> eb/4 c | f1/4 a c2 d | eb2/4 d c a1 | f1/4 c2 a1 b | bb1/4 f2 ab f | d2/4 bb1 b d2 | c2/4 f eb c | "
            + "f1/4 a/6 a/12 c2/4 b1 | c2/4 e g bb | db3/4 db b2 ab | f2/4 eb c a1 | f1/4 a c2 e", 0.8);
        Shells(1, 12);
        Shuffle(1, 12);
    }

    // The piano leads, and begins each line with a call of its own. The title and its echo stay in their places.
    private void Solo()
    {
        song.Harmony.Write(song.Bar(13), "F7 | Bb7 | F7 | F7 | Bb7 | Bb7 Bdim7 | F7/C | F7 F7 F7 D7/F# | Gm7 | C7 | F7 | F7 F7 F7 C7");
        foreach (var (bar, call, shift) in new[] { (13, Second, 0), (17, Second, 0), (21, Steady, 2) })
        {
            piano.Play(bar, call, 0.88, shift);
            brass.Play(bar + 2, Title, 0.8);
            piano.Play(bar + 2, Title, 0.84);
            foreach (var voice in new[] { piano, clavinet })
            {
                voice.Play(bar + 1, Steady, 0.82, shift - 12);
                Echo(voice, bar + 3);
            }
        }

        bass.Play(13, "f2/4 eb d c | bb1/4 d2 f e | f2/4 d/6 d/12 c/4 a1 | f1/4 a c2 a1 | bb1/4 d2 f ab | bb2/4 f b1 d2 | c2/4 f a c3 | "
            + "c3/4 a2 f f# | g2/4 f d g1 | c2/4 e g e | f2/4 a c3 a2 | f2/4 eb c/4' r", 0.8);
        Shells(13, 12);
        Shuffle(13, 12);
    }

    // Each player says the title alone, and the band echoes it. Then the first three notes of the call climb by semitones, and the drums answer.
    private void StopTime()
    {
        song.Harmony.Write(song.Bar(25), "F7 | F7 | F7 | F7 | Bb7 | Bb7 | F7 | F7 | C7 | Db7 | D7 Eb7 | E7");
        bass.Play(25, Title, 0.9, shift: -36);
        clavinet.Play(27, Title, 0.9, shift: -12);
        piano.Play(29, Title, 0.9);
        brass.Play(31, Title, 0.9);
        foreach (var bar in new[] { 26, 28, 30, 32 })
        {
            foreach (var voice in new[] { clavinet, piano }) Echo(voice, bar, 0.84);
            if (bar >= 30) Echo(brass, bar, 0.84);
            bass.Play(bar, Title, 0.84, shift: -36);
            kick.Hits(bar - 1, 2, Drum.Kick, "X........... | X.XX..X.....", 0.8);
            drums.Hits(bar, 1, Drum.Snare, "...X..X.....", 0.66);
        }

        foreach (var (bar, shift) in new[] { (33, -5), (34, -4), (35, -3), (35.5, -2), (36, -1) })
        {
            foreach (var voice in new[] { clavinet, brass, piano }) PlayKnock(voice, bar, shift);
            PlayKnock(bass, bar, shift - 24);
            kick.Hits(bar, 1, Drum.Kick, "X.XX........", 0.8);
            drums.Hits(bar, 1, Drum.Snare, "...X........", 0.66);
        }

        // The band strikes one chord at the start of each solo.
        organ.Chords(25, 7, "x........... | ............", 0.8, "g3", 2);
        drums.Hits(30, 1, Drum.Snare, ".........X..", 0.6);
        drums.Hits(33, 2, Drum.Snare, "......X.XX..", 0.7).Hits(33, 2, Drum.LowTom, "......X.XX..", 0.7);
        // The second half of bar 36 is silent.
        drums.Hits(25, 11, Drum.ClosedHat, "x..x.xx..x.x", 0.5).Hits(36, 1, Drum.ClosedHat, "x..x........", 0.5);
    }

    // The first chorus returns. The brass plays full chords for the first time, and the bass walks down below the first line. The punch line climbs once more.
    private void LastHead()
    {
        song.Harmony.Write(song.Bar(37), "F7 | F7/Eb | Dm7 | F7/C | Bb7sus4 | Bb7 Bdim7 | F7/C | F7 F7 F7 G7/B | C7 | Db7 | F7 | F7");
        PlayFull(37, Line);
        PlayFull(41, Line);
        PlayFull(45, $"{Punch} | ab4/6' ab/12' ab5/2> r/4");
        clavinet.Play(37, $"{Knock} r/2", 0.84).Play(41, $"{Knock} r/2", 0.84);
        foreach (var bar in new[] { 40, 44 })
        {
            Echo(clavinet, bar, 0.66);
            piano.Play(bar, Title, 0.56);
        }

        piano.Play(37, $"{Knock} r/2", 0.76).Play(45, "r/2 bb4&e5/4' r | r/4 f5/6 ab/12 b/4 f", 0.8);
        bass.Play(37, "f1/6' f/12' f2/4> c/4 f | eb2/4 a/6 a/12 f/4 eb | d2/4 f a/6 a/12 f/4 | c2/4 f/6 f/12 a/4 c | bb1/4 f2/6 f/12 ab/4 f | "
            + "d2/4 bb1 b/6 b/12 d2/4 | c2/4 f eb c | f1/4 a/6 a/12 c2/4 b1 | c2/4 e/6 e/12 g/4 bb | db3/4 ab2 f ab", 0.84);
        Shells(37, 10);
        Shuffle(37, 10);

        // The song ends with the title and the three notes that began it.
        const string end = "f5/6> eb/12 c/4 f/4> f4/6' f/12' | f5/4'> r/2.";
        foreach (var voice in new[] { clavinet, brass }) voice.Play(47, end, 0.88);
        piano.Play(47, end, 0.88, shift: 12);
        bass.Play(47, end, 0.86, shift: -36);
        kick.Hits(47, 2, Drum.Kick, "X.XX..X..X.X | X...........", 0.8);
        drums.Hits(47, 2, Drum.Snare, "...X..X..X.X | X...........", 0.66);
    }

    private static void Echo(Voice voice, int bar, double loudness = 0.8) => voice.Play(bar, Title, loudness, shift: -12);

    // Plays a tune with two chord notes below each of its notes.
    private void PlayFull(int bar, string tune)
    {
        brass.Play(bar, tune, 0.88, under: Under.ChordTone);
        foreach (var note in Notation.Phrase(tune, song.BarLength))
        {
            var tick = song.Bar(bar) + note.Start;
            var chord = song.Harmony.At(tick);
            brass.Add(tick, (int)(note.Length * (note.IsShort ? 0.45 : 0.96)), chord.Below(chord.Below(note.Pitches[0])), 0.55 * song.Accent(tick));
        }
    }

    // The organ plays only the third and the seventh of each chord. They move by a semitone from chord to chord.
    private void Shells(int bar, int bars)
    {
        foreach (var (start, length, _) in Notation.Steps("x----x------ | x----x---x--", bars, song.BarLength))
        {
            var tick = song.Bar(bar) + start;
            var chord = song.Harmony.At(tick);
            foreach (var pitch in chord.Upwards(Notation.Pitch("g3")).Where(pitch => pitch % 12 == chord.Tones[1] || pitch % 12 == chord.Tones[3]).Take(2))
                organ.Add(tick, length, pitch, 0.6 * song.Accent(tick));
        }
    }

    private static void PlayKnock(Voice voice, double bar, int shift) => voice.Play(bar, Knock + " r/2", 0.84, shift);

    private void Shuffle(int bar, int bars)
    {
        kick.Hits(bar, bars, Drum.Kick, "X.....x....x | X.....x.....", 0.8);
        drums.Hits(bar, bars, Drum.Snare, "...X.....X.. | ...X.o...X.. | ...X.....X.. | ...X..o..Xoo", 0.7)
            .Hits(bar, bars, Drum.ClosedHat, "x..x.xx..x.x", 0.5);
    }

    private void Form()
    {
        song.Dynamics((1, 0.84), (25, 0.82), (37, 0.87), (48, 0.87));
        // The phrases begin where the chord changes, and so do the lights of the level.
        song.Phrase(1, PhraseKind.Climax);
        song.Phrase(5, PhraseKind.Theme);
        song.Phrase(13, PhraseKind.Variation);
        song.Phrase(21, PhraseKind.Variation, crown: true);
        song.Phrase(29, PhraseKind.Bridge);
        song.Phrase(37, PhraseKind.Climax, crown: true);
        song.Phrase(45, PhraseKind.Ending);

        song.Tap(2, "x.....x..... | x.....x..... | x.....o.....");
        song.Tap(5, "x..x....x... | x.....x..... | x..x..x..... | x.....g.....");
        song.Tap(9, "x..x..x..x.. | x........x.. | x..x..x..... | x..x.....x..");
        song.Tap(13, "x..x....x... | x.....g..x.. | x..x..x..... | x..x..o.....");
        song.Tap(17, "x..x....x... | x.....x..x.. | x..g..x..x.. | x..x..x.....");
        song.Tap(21, ".........x.. | x.....o..x.. | x..x..x..... | x...........");
        song.Tap(25, "x..x..x..... | x.....x..... | x..x..x..... | x..x..x.....");
        song.Tap(29, "x..x..x..... | x.....x..g.. | x..x..x..... | x..x..x.....");
        song.Tap(33, "x..x..x..x.. | x..x..x..x.. | x..x..x..x.. | x..x........");
        song.Tap(37, "........x... | x.....x..... | x..x..x..... | x.....g.....");
        song.Tap(41, "x..x....x... | x.....x..... | x..x..x..... | x..x..g.....");
        song.Tap(45, "x..x..x..x.. | x.....o..x.. | x..x.....x..");
        song.Finish(48);
    }
}
