namespace Segno.Tools;

/// <summary>The drawing level's song, a lullaby with a music box and a clarinet.</summary>
public sealed class PlayerGudieSong
{
    private const string Cradle = "G | Em | C | D7 | G | Em | Am D7 | G";
    private const string Window = "C | G/B | Am | Em | C | G/B | A7 | D7";

    // The tune moves up the chord and gently down, like a swing.
    private const string Swing = "d5/4 g b | b5/4. a/8 g/4 | e5/4 g c6 | c6/4. b5/8 a/4";
    private const string Home = "d5/4 g b | b5/4. c6/8 b5/4 | c6/4 a5 f# | g5/2 d5/4";

    private const string Question = "e5/4 g c6 | d6/2 b5/4 | c6/4 b5 a | b5/2 g/4";
    private const string Wonder = "e5/4 g c6 | d6/2 b5/4 | c#6/4 a5 e | d5/4 f# a";

    // The harp's even accompaniment in eighth notes, like a moving pencil.
    private const string Ripple = "012321";

    private readonly Song song = new("PlayerGudie", 86, "g a b c d e f#", beatsPerBar: 3) { Hall = 2, Ring = 5 };
    private readonly Voice box, clarinet, harp, pizzicato, strings;

    private PlayerGudieSong()
    {
        box = song.Add(new Voice(song, "box", FontInstrument.MusicBox) { Level = -1.5, Pan = 0.05, Room = 0.3, Echo = 0.1, LowCut = 200 });
        clarinet = song.Add(new Voice(song, "clarinet", FontInstrument.Clarinet) { Level = -5, Pan = -0.2, Room = 0.3, LowCut = 130 });
        harp = song.Add(new Voice(song, "harp", FontInstrument.Harp) { Level = -9, Pan = -0.3, Room = 0.25, LowCut = 200, Dip = 2 });
        pizzicato = song.Add(new Voice(song, "pizzicato", FontInstrument.Pizzicato) { Level = -5, Pan = 0.3, Room = 0.2, LowCut = 110, Dip = 2 });
        strings = song.Add(new Voice(song, "strings", FontInstrument.Strings) { Level = -11, Room = 0.4, LowCut = 160, Dip = 2 });
    }

    public static Song Write()
    {
        var script = new PlayerGudieSong();
        script.Open();
        script.Sing();
        script.Ask();
        script.Return();
        script.End();
        script.Form();
        Groove.Waltz.Play(script.song);
        return script.song;
    }

    private void Open()
    {
        song.Harmony.Write(song.Bar(1), "G | Em | C | D7");
        box.Play(1, Swing, 0.8);
        pizzicato.Chords(2, 3, "..x.x.", 0.6, "g3");
    }

    private void Sing()
    {
        song.Harmony.Write(song.Bar(5), Cradle);
        box.Play(5, Swing, 0.8).Play(9, Home, 0.8);
        pizzicato.Chords(5, 8, "..x.x.", 0.64, "g3");
        // The harp's run leads up to the rocket's take-off.
        harp.Play(8, "r/4 d4/16 e f# g a b c5 d", 0.52).Broken(9, 4, Ripple, 0.6, "g4");
    }

    private void Ask()
    {
        song.Harmony.Write(song.Bar(13), Window);
        clarinet.Play(13, Question, 0.78).Play(17, Wonder, 0.8);
        box.Play(13, "r/2 e6/4 | r/4 b6> g | r/2 e6/4 | r/4 g6 e", 0.66).Play(17, "r/2 e6/4 | r/4 b6> g | r/2 a6/4 | r/4 f#6 a", 0.7);
        pizzicato.Chords(13, 8, "..x.x.", 0.64, "g3");
        harp.Broken(13, 8, Ripple, 0.62, "g4");
        strings.Hold(19, 2, 0.62, "g3", 3);
    }

    // Repeats the first tune. In its second half the clarinet adds a lower part.
    private void Return()
    {
        song.Again(5, 8, at: 21, without: "clarinet");
        clarinet.Play(25, "b4/2 d5/4 | g5/2. | e5/2 c/4 | b4/2.", 0.72);
        strings.Hold(25, 4, 0.68, "g3", 3);
    }

    private void End()
    {
        song.Harmony.Write(song.Bar(29), "C | D7 | G | G");
        box.Play(29, "e5/4 g c6 | a5&d6/4 f#5&c6 d5&a", 0.84).Play(31, "g5&b&d6&g/2.", 0.76);
        clarinet.Play(29, "c5/2. | f#5/4 a d", 0.7).Play(31, "d5/2.", 0.62);
        pizzicato.Chords(29, 2, "..x.x.", 0.64, "g3").Chords(31, 1, "x.....", 0.6, "g3");
        strings.Hold(29, 3, 0.66, "g3", 3);
        harp.Broken(29, 2, Ripple, 0.62, "g4");
    }

    private void Form()
    {
        song.Dynamics((1, 0.8), (5, 0.82), (13, 0.82), (17, 0.83), (21, 0.83), (25, 0.85), (29, 0.85), (31, 0.8));
        song.Phrase(1, PhraseKind.Intro);
        song.Phrase(5, PhraseKind.Theme);
        song.Phrase(13, PhraseKind.Bridge, crown: true);
        song.Phrase(21, PhraseKind.Theme, crown: true);
        song.Phrase(25, PhraseKind.Variation);
        song.Phrase(29, PhraseKind.Ending);

        song.Tap(2, "x..... | x...o. | x.....");
        song.Tap(5, "x..... | x..... | x..... | x.o.x.");
        song.Tap(9, "x...x. | x.g.x. | x...g. | x.....");
        song.Tap(13, "....x. | x.o.x. | x..... | x.g.x.");
        song.Tap(17, "x...x. | x.g.x. | x..... | x.x...");
        song.Tap(21, "....x. | x.o... | x.x.x. | x.g.x.");
        song.Tap(25, "x.x.x. | x...x. | x.x.x. | x.g...");
        song.Tap(29, "x...x. | x.x.x.");
        song.Finish(31);
    }
}
