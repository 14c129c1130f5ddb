namespace Segno.Tools;

/// <summary>
/// The song of the China level begins with its own end, as a dragon that enters tail first. The tune has sixteen bars. The first verse is only its last two
/// bars, and each verse begins further ahead: two, four, six, eight, twelve and sixteen bars long. Each part of the dragon has a rhythm and companions of its
/// own. The tail ends with a leap of an octave that breaks off, and the head begins with the same leap and holds it. In the last verse, the flute stays on the
/// highest note of the neck while the body passes below over a descending bass and new chords. Both arrive with the last leap of the tail.
/// </summary>
public sealed class ChinaSong
{
    private const string Head = "bb4/4. bb5/2+8 | c6/4. bb5/8 g/2 | g4/4. g5/2+8 | c6/4. a5/8 f/2";
    private const string Neck = "r/4 c5/8 eb f/2 | g5/1 | r/4 f5/8 ab c6/2 | d6/2. d5/4";
    private const string Back = "c5/8 g/4 c/8 g/4 eb | d5/8 bb/4 d/8 bb/4 f";
    private const string Belly = "bb5/2. g/4 | a5/2. d/4";
    private const string Legs = "g5/4 g/8 g d/4 d | f5/4 f/8 f d/4 d";
    private const string LegsInPairs = "d5&g/4 d5&g/8 d5&g bb4&d5/4 bb4&d5 | d5&f/4 d5&f/8 d5&f bb4&d5/4 bb4&d5";
    private const string Tail = "e5/4. g/8 f c/4. | bb4/4. bb5/8' r/2";

    // The first bars of the verse in which the bass begins to walk in quarter notes, and of the last verse.
    private const int Quick = 21, LastVerse = 33;

    private readonly Song song = new("China", 134, "bb c d eb f g a") { Hall = 2, Ring = 5 };
    private readonly Voice dulcimer, flute, fiddle, pizzicato, bass, taiko, blocks, cymbals;

    private ChinaSong()
    {
        dulcimer = song.Add(new Voice(song, "dulcimer", FontInstrument.Dulcimer) { Level = 1.5, Pan = 0.08, Room = 0.18, LowCut = 130 });
        flute = song.Add(new Voice(song, "flute", FontInstrument.Flute) { Level = -2.5, Pan = -0.2, Room = 0.35, LowCut = 220 });
        fiddle = song.Add(new Voice(song, "fiddle", FontInstrument.Fiddle) { Level = -4.5, Pan = 0.2, Room = 0.3, LowCut = 180 });
        pizzicato = song.Add(new Voice(song, "pizzicato", FontInstrument.Pizzicato) { Level = -7, Pan = -0.35, Room = 0.2, LowCut = 130, Dip = 3 });
        bass = song.Add(new Voice(song, "bass", FontInstrument.DoubleBass) { Level = -0.5, Room = 0.03, LowCut = 35 });
        taiko = song.Add(new Voice(song, "taiko", FontInstrument.RoomDrums) { Level = -3, Room = 0.3, LowCut = 45, Looseness = 2 });
        blocks = song.Add(new Voice(song, "blocks", FontInstrument.RoomDrums) { Level = -8, Pan = 0.3, Room = 0.15, Looseness = 2, LowCut = 200 });
        cymbals = song.Add(new Voice(song, "cymbals", FontInstrument.RoomDrums) { Level = -10, Pan = -0.3, Room = 0.2, Looseness = 2, LowCut = 300 });
    }

    public static Song Write()
    {
        var script = new ChinaSong();
        script.PlayHead(33);
        foreach (var bar in new[] { 21, 37 }) script.PlayNeck(bar);
        foreach (var bar in new[] { 13, 25, 41 }) script.PlayBack(bar);
        foreach (var bar in new[] { 7, 15, 27, 43 }) script.PlayBelly(bar);
        foreach (var bar in new[] { 3, 9, 17, 29, 45 }) script.PlayLegs(bar);
        foreach (var bar in new[] { 1, 5, 11, 19, 31, 47 }) script.PlayTail(bar);
        script.HoldHighNote();
        script.Form();
        script.Tap();
        return script.song;
    }

    // The cymbals strike on each leap.
    private void PlayHead(int bar)
    {
        song.Harmony.Write(song.Bar(bar), "Bb | Eb | Gm | F/A");
        dulcimer.Play(bar, Head, 0.94);
        flute.Play(bar, Head, 0.84);
        fiddle.Play(bar, "bb4/4. f5/2+8 | g5/4. g/8 eb/2 | g4/4. d5/2+8 | f5/4. f/8 c/2", 0.84);
        pizzicato.Chords(bar, 4, "x..xx.x.", 0.62, "bb3", 2);
        bass.Play(bar, "bb1/4. bb/8 bb/4 bb | eb2/4. eb/8 eb/4 eb | g2/4. g/8 g/4 g | a2/4. a/8 a/4 a", 0.88);
        taiko.Hits(bar, 4, Drum.LowTom, "X..xx.x. | X..xx.xx", 0.72).Hits(bar, 4, Drum.Kick, "x...", 0.74);
        cymbals.Hits(bar, 4, Drum.Crash, "...x.... | ........", 0.6);
    }

    // Only the bass lies below the neck. In the last verse, the flute leaves the fourth bar to `HoldHighNote`.
    private void PlayNeck(int bar)
    {
        song.Harmony.Write(song.Bar(bar), "Ab | Eb | Fm | G7/B");
        dulcimer.Play(bar, Neck, 0.84);
        flute.Play(bar, bar < LastVerse ? Neck : Neck[..Neck.LastIndexOf('|')], 0.88);
        bass.Play(bar, "ab2/1 | eb2/1 | f2/1 | b1/1", 0.8);
    }

    // The spines stick out between the beats. From the first back on, their rhythm goes on below the belly and the legs.
    private void PlayBack(int bar)
    {
        song.Harmony.Write(song.Bar(bar), "Cm | Bb");
        dulcimer.Play(bar, Back, 0.9);
        pizzicato.Chords(bar, 2, ".x..x...", 0.7, "bb3", 2);
        bass.Play(bar, BassLine(bar, "c2/4. c/4. g/4 | bb1/4. bb/4. f2/4", "c2/4. c/8 c/4 g | bb1/4. bb/8 bb/4 f2", "c3/4. c/8 c/4 g2 | bb2/4. bb/8 bb/4 f"), 0.84);
        blocks.Hits(bar, 6, Drum.HighBlock, ".x..x...", 0.6);
        taiko.Hits(bar, 2, Drum.LowTom, "x..x..x.", bar < Quick ? 0.5 : 0.64);
    }

    private void PlayBelly(int bar)
    {
        song.Harmony.Write(song.Bar(bar), bar < LastVerse ? "Eb | D7/F#" : "Gm | D7/F#");
        dulcimer.Play(bar, Belly, 0.88);
        fiddle.Play(bar, Belly, 0.9);
        pizzicato.Broken(bar, 2, "..0.1.2.", 0.6, "g3");
        bass.Play(bar, BassLine(bar, "eb2/2 g/2 | f#2/2. a/4", "eb2/4 bb eb g | f#2/4 a d a", "g2/4 d g g | f#2/4 a d d"), 0.84);
        if (bar > Quick) taiko.Hits(bar, 2, Drum.LowTom, "x.....x.", 0.64);
    }

    // The low drum stamps in the rhythm of the tune. After the first time, the legs come in pairs.
    private void PlayLegs(int bar)
    {
        song.Harmony.Write(song.Bar(bar), bar < LastVerse ? "Gm | Bb/D" : "Ebmaj7 | Bb/D");
        dulcimer.Play(bar, bar == 3 ? Legs : LegsInPairs, 0.9);
        pizzicato.Chords(bar, 2, "..x...x.", 0.6, "bb3", 2);
        bass.Play(bar, BassLine(bar, "g2/2 bb/2 | d2/2 bb1/2", "g2/4 d g bb | d2/4 bb1 f2 bb1", "eb2/4 bb1 eb2 eb | d2/4 bb1 f2 bb1"), 0.84);
        taiko.Hits(bar, 2, Drum.LowTom, "X.xxX.x.", bar < Quick ? 0.56 : 0.7);
        if (bar > Quick) taiko.Hits(bar, 2, Drum.Kick, "x.x.", 0.7);
    }

    // The first verse is the dulcimer alone. The bass leaps down where the tune leaps up. All players join the last leap.
    private void PlayTail(int bar)
    {
        song.Harmony.Write(song.Bar(bar), "C7 F7 | Bb");
        dulcimer.Play(bar, Tail, 0.92);
        if (bar == 1) return;

        bass.Play(bar, "c2/4. c/8 f/2 | bb2/4. bb1/8' r/2", 0.86);
        pizzicato.Chords(bar, 1, "x...x...", 0.6, "bb3", 2);
        taiko.Hits(bar + 1, 1, Drum.LowTom, "X..X....", 0.66);
        blocks.Hits(bar + 1, 1, Drum.HighBlock, "...X....", 0.66);
        if (bar < LastVerse) return;

        fiddle.Play(bar + 1, "bb4/4. bb5/8' r/2", 0.88);
        cymbals.Hits(bar + 1, 1, Drum.Crash, "...x....", 0.7);
    }

    // Returns the bass line for the verse that contains the bar.
    private static string BassLine(int bar, string first, string quick, string last) => bar < Quick ? first : bar < LastVerse ? quick : last;

    // One note lasts seven bars. The next note is held into the last bar.
    private void HoldHighNote() => flute.Play(40, "d6/1+1+1+1+1+1+1 c6/1+4. bb5/8' r/2", 0.5);

    private void Form()
    {
        song.Dynamics((1, 0.86), (13, 0.88), (21, 0.86), (25, 0.9), (33, 0.95), (36.9, 0.95), (37, 0.88), (41, 0.95));
        song.Phrase(1, PhraseKind.Intro);
        song.Phrase(5, PhraseKind.Theme);
        song.Phrase(13, PhraseKind.Variation, crown: true);
        song.Phrase(21, PhraseKind.Variation);
        song.Phrase(29, PhraseKind.Bridge);
        song.Phrase(33, PhraseKind.Variation, crown: true);
        song.Phrase(41, PhraseKind.Climax);
        song.Phrase(47, PhraseKind.Ending);
        song.Finish(48);
    }

    // Each part of the dragon keeps its taps. The first legs and tails have fewer.
    private void Tap()
    {
        const string back = "x..x..x.", belly = "x.....g. | x.....x.", legs = "x.x.x.x. | x.x.x.o.", tail = "x..x.x.. | x..x....";
        const string neck = "..x.x... | x....... | ..x.x... | x.....g.";
        song.Tap(3, "x...x... | x...x.o. | x...x... | x..x....");
        song.Tap(7, $"{belly} | x...x.x. | x...x.o. | {tail}");
        song.Tap(14, $"{back} | {belly} | {legs} | {tail}");
        song.Tap(21, $"{neck} | {back} | {back} | {belly} | {legs} | {tail}");
        song.Tap(34, "x...x... | x..x.... | x...x...");
        song.Tap(37, $"{neck} | {back} | {back} | {belly} | x.x.x.x. | x.x.x.x. | x..x.x..");
    }
}
