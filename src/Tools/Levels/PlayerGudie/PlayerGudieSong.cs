namespace Segno.Tools;

/// <summary>The drawing level's song, a waltz with two verses and a refrain. It begins with the last line of the refrain, without accompaniment.</summary>
public sealed class PlayerGudieSong
{
    private const string LastLine = "e5/4 d b4 | g5/2 a4/4";
    private const string Rise = "r/4 e5/2 | e5/4. d/8 c#/4 | r/4 f#5/2 | f#5/8 e d# e f#/4";

    private readonly Song song = new("PlayerGudie", 86, "g a b c d e f#", beatsPerBar: 3) { Hall = 2, Ring = 5, Ceiling = -2.6 };
    private readonly Voice box, clarinet, harp, pizzicato, strings;

    private PlayerGudieSong()
    {
        box = song.Add(new Voice(song, "box", FontInstrument.MusicBox) { Pan = 0.05, Room = 0.3, Echo = 0.1, LowCut = 200 });
        clarinet = song.Add(new Voice(song, "clarinet", FontInstrument.Clarinet) { Level = -5, Pan = -0.2, Room = 0.3, LowCut = 130 });
        harp = song.Add(new Voice(song, "harp", FontInstrument.Harp) { Level = -9, Pan = -0.3, Room = 0.25, LowCut = 150, Dip = 2 });
        pizzicato = song.Add(new Voice(song, "pizzicato", FontInstrument.Pizzicato) { Level = -8, Pan = 0.3, Room = 0.2, LowCut = 110, Dip = 2 });
        strings = song.Add(new Voice(song, "strings", FontInstrument.Strings) { Level = -13, Room = 0.4, LowCut = 160, Dip = 2 });
    }

    public static Song Write()
    {
        var script = new PlayerGudieSong();
        script.Verses();
        script.Refrains();
        script.Form();
        (Groove.Waltz with { Bass = [], DrumsLevel = -5 }).Play(script.song);
        script.PlayBass();
        return script.song;
    }

    private void Verses()
    {
        song.Harmony.Write(song.Bar(5), "G | Am7 | G/B G/B D7 | Em | Em7 | D7/F# | Am7 | F");
        box.Play(5, "d5/4. b4/8 g/4 | c5/2 a4/4 | g4/8 a b d5 c a4 | b4/2.", 0.8);
        pizzicato.Chords(5, 6, "..x.x.", 0.62, "g3").Chords(11, 2, "..x...", 0.66, "g3");
        clarinet.Play(9, "d5/4. b4/8 g/4 | c5/2 a4/4 | a4/8 b c5 e d b4 | c5/2.", 0.84);
        box.Play(12, "c5/2.", 0.6);
        harp.Broken(9, 3, "012321", 0.62, "g3").Play(12, "f3&a&c4/8 f a c5 a4 f", 0.7);

        // The second verse has one line, on a falling bass.
        song.Harmony.Write(song.Bar(21), "G/D | Am7/C | G7/B | Bb");
        box.Play(21, "d5/4. b4/8 g/4 | e5/2 a4/4 | b4/8 c5 d f e c | d5/2 f/4", 0.82);
        clarinet.Play(21, "b3/2. | e4/4 c/2 | d4/2 g/4 | f4/2.", 0.68);
        pizzicato.Chords(21, 2, "x...x.", 0.62, "g3").Chords(23, 2, "..x.x.", 0.62, "g3");
        strings.Hold(21, 2, 0.6, "g3", 3);
    }

    private void Refrains()
    {
        song.Harmony.Write(song.Bar(1), "Cmaj7 | Am7 | Em7 | D7");
        box.Play(1, $"{LastLine} | b4/8 c5 d/4 b4 | a4/2.", 0.82);
        harp.Play(4, "r/4 d4/8 f# a c5", 0.6);

        // The bass rises in semitones until the last line begins. The last note is at home, but its chord is not.
        song.Harmony.Write(song.Bar(13), "C | A7/C# | D | B7/D# | Em | Am7 | G/B G/B D7 | Eb");
        box.Play(13, Rise, 0.84).Play(17, "e5/4 d b4 | g5/2 c/4 | b4/8 c5 d/4 a4 | g4/2.", 0.84);
        clarinet.Play(13, "g4/2 a/4 | a4/4 g/2 | a4/2. | b4/4 a/2 | g4/2. | e4/4 g a | g4/2 f#/4 | bb3/2.", 0.7);
        pizzicato.Chords(13, 2, "..x...", 0.64, "g3").Chords(15, 6, "x...x.", 0.62, "g3");
        strings.Hold(15, 6, 0.64, "g3", 3);

        song.Harmony.Write(song.Bar(25), "C | D | B7/D# | Em | Am7 | G/D G/D D7 | G");
        box.Play(25, "r/4 e5/2 | d5/4 f#/2 | f#5/8 e d# e f# a", 0.86).Play(28, $"{LastLine} | b4/8 c5 d/4 a4 | g4&g5/2.", 0.86);
        clarinet.Play(25, "g4/2. | a4/2. | a4/4 b/2 | g4/2. | e4/2 c/4 | b3/2 c4/4 | b3/2.", 0.72);
        pizzicato.Chords(25, 6, "..x.x.", 0.64, "g3").Chords(31, 1, "x.....", 0.6, "g3");
        harp.Broken(27, 3, "012321", 0.62, "g3");
    }

    private void PlayBass() => song.Voices.Single(static voice => voice.Name == "bass")
        .Bass(4, 1, "1-----", 0.7, "g1").Bass(5, 8, "1---..", 0.74, "g1").Bass(13, 4, "1-----", 0.76, "g1").Bass(17, 3, "1---5-", 0.76, "g1")
        .Bass(20, 1, "1-----", 0.76, "g1").Bass(21, 4, "1---..", 0.76, "g1").Bass(25, 6, "1---5-", 0.8, "g1");

    private void Form()
    {
        song.Dynamics((1, 0.8), (5, 0.8), (13, 0.84), (20, 0.82), (21, 0.81), (25, 0.87), (31, 0.8));
        song.Phrase(1, PhraseKind.Intro);
        song.Phrase(5, PhraseKind.Theme);
        song.Phrase(13, PhraseKind.Bridge, crown: true);
        song.Phrase(21, PhraseKind.Theme, crown: true);
        song.Phrase(25, PhraseKind.Variation);
        song.Phrase(29, PhraseKind.Ending);

        song.Tap(2, "x..... | x...o. | x.....");
        song.Tap(5, "x..... | x..... | x.o.x. | x.....");
        song.Tap(9, "x...x. | x..gx. | x...g. | x.....");
        song.Tap(13, "..o.x. | x...x. | ..x... | x..gx.");
        song.Tap(17, "x...x. | x.g.x. | x.x... | x.....");
        song.Tap(21, "....x. | x..o.. | x.x.x. | x.g.x.");
        song.Tap(25, "..x... | x.x... | x..gx. | x...x.");
        song.Tap(29, "x...x. | x.x.x.");
        song.Finish(31);
    }
}
