namespace Segno.Tools;

/// <summary>The desert level's song: a dance with seven beats in each bar, grouped 2 + 2 + 3.</summary>
public sealed class DesertSong
{
    private const string March = "E | F | E | E | E | Am | Dm | E";
    private const string Star = "Am | F | E | E | Am | F | Dm | E";

    private const string Sand = "b5/2 c6/2 b5/4 a g# | a5/2 c6/2 a5/4 g# f | g#5/2 a/2 g#/4 f e | e5/2 g#/2 b/2.";
    private const string Dune = "b5/2 c6/2 b5/4 a g# | a5/2 c6/2 e/4 d c | d6/2 a5/2 f/4 a d | e5/2 g#/2 e/2.";
    private const string Night = "e6/2 c/2 a5/2. | c6/2 a5/2 f/2. | b5/2 g#/2 e/4 f g# | b5/1+2.";
    private const string Morning = "e6/2 c/2 a5/2. | c6/2 a5/2 f/2. | a5/2 f/2 d/4 f a | g#5/1+2.";

    private readonly Song song = new("Desert", 232, "e f g# a b c d", beatsPerBar: 7) { Hall = 1.8, Ring = 5, EchoBeats = 2 };
    private readonly Voice guitar, shanai, kalimba;

    private DesertSong()
    {
        guitar = song.Add(new Voice(song, "guitar", FontInstrument.NylonGuitar) { Level = 1, Pan = 0.05, Room = 0.16, LowCut = 110 });
        shanai = song.Add(new Voice(song, "shanai", FontInstrument.Shanai) { Level = -9, Pan = -0.2, Room = 0.3, Echo = 0.12, LowCut = 220 });
        kalimba = song.Add(new Voice(song, "kalimba", FontInstrument.Kalimba) { Level = -5, Pan = 0.3, Room = 0.2, LowCut = 160, Dip = 2 });
    }

    public static Song Write()
    {
        var script = new DesertSong();
        script.Play();
        script.Form();
        Groove.Seven.Play(script.song);
        return script.song;
    }

    private void Play()
    {
        song.Harmony.Write(song.Bar(1), "E | E | F | E");
        guitar.Play(1, "e4/2 b/2 e5/2. | e4/2 b/2 g#5/2. | f4/2 c5/2 a/2. | e4/2 b/2 e5/2.", 0.8);

        song.Harmony.Write(song.Bar(5), March);
        guitar.Play(5, Sand, 0.86, under: Under.ChordTone).Play(9, Dune, 0.86, under: Under.ChordTone);
        kalimba.Broken(5, 8, "0.2.1.2", 0.62, "e4");
        song.Again(5, 8, at: 13);
        shanai.Play(13, "r/2 r/2 e5/2. | r/2 r/2 f5/2. | r/2 r/2 e5/2. | b5/1+2.", 0.7)
            .Play(17, "r/2 r/2 e5/2. | r/2 r/2 e5/2. | r/2 r/2 f5/2. | g#5/1+2.", 0.7);

        song.Harmony.Write(song.Bar(21), Star);
        shanai.Play(21, Night, 0.82).Play(25, Morning, 0.82);
        guitar.Chords(21, 8, "x.x.x..", 0.7, "e3");
        kalimba.Broken(21, 8, "0.2.1.2", 0.6, "e4");

        song.Harmony.Write(song.Bar(29), "E | E | E | E");
        kalimba.Play(29, "e4/2 e/2 b/2. | e4/2 e/2 b/2. | e4/2 e/2 b/2. | e4/2 g#/2 b/2.", 0.7);

        song.Again(13, 8, at: 33);
        song.Again(21, 8, at: 41);
        guitar.Play(41, Night, 0.76, shift: -12).Play(45, Morning, 0.76, shift: -12);

        song.Harmony.Write(song.Bar(49), "F | Dm | E | E | E");
        guitar.Play(49, "a5/2 c6/2 a5/4 g# f | f5/2 a/2 d/4 e f | e5/2 g#/2 b/2. | e4&b&e5&g#/1+2.", 0.86);
        shanai.Play(49, "c6/2 a5/2 f/2. | a5/2 f/2 d/2. | g#5/1+2. | r/1+2.", 0.74);
        kalimba.Broken(49, 3, "0.2.1.2", 0.6, "e4");
    }

    private void Form()
    {
        song.Dynamics((1, 0.8), (5, 0.82), (13, 0.84), (21, 0.85), (28.9, 0.85), (29, 0.76), (33, 0.85), (41, 0.88), (52, 0.8));
        song.Phrase(1, PhraseKind.Intro);
        song.Phrase(5, PhraseKind.Theme);
        song.Phrase(13, PhraseKind.Variation);
        song.Phrase(21, PhraseKind.Variation, crown: true);
        song.Phrase(29, PhraseKind.Bridge);
        song.Phrase(33, PhraseKind.Variation, crown: true);
        song.Phrase(41, PhraseKind.Climax);
        song.Phrase(49, PhraseKind.Ending);

        song.Tap(2, "x...... | x...... | x.o....");
        song.Tap(5, "x...... | x...x.. | x...... | x...x.. | x.x.... | x...x.. | x.x.... | x.o.x..");
        song.Tap(13, "x.x.x.. | x...x.. | x.x.x.. | x...... | x.x.x.. | x...x.. | x.x.x.. | x.g.x..");
        song.Tap(21, "....... | x...x.. | x.x.x.. | x.o.x.. | x.x.x.. | x...x.. | x.g.x.. | x...x..");
        song.Tap(29, "....x.. | x...x.. | x...x.. | x.g.x..");
        song.Tap(33, "....... | x...x.. | x.x.x.. | x.o.x.. | x.x.x.. | x.x.x.. | x.x.x.. | x.g.x..");
        song.Tap(41, "x.x.x.. | x.x.x.. | x.x.x.. | x.g.x.. | x.x.x.. | x.x.x.. | x.x.x.. | x.g.x..");
        song.Tap(49, "x.x.x.. | x...x.. | x......");
        song.Finish(52);
    }
}
