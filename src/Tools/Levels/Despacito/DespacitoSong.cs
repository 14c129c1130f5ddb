namespace Segno.Tools;

/// <summary>The beach level's song, a lazy dub. Its first tune rises step by step, and the second one sinks.</summary>
public sealed class DespacitoSong
{
    private const string Flood = "F | Gm | Am | Bb C7";
    private const string Ebb = "Bb | Am | Gm | C7";

    private const string Rising = "c5/4 a4/8 c5 f/4. e/8 | d5/4 bb4/8 d5 g/4. f/8 | e5/4 c/8 e a/4. g/8 | f5/4 d e/2";
    private const string Sinking = "bb4/4. a/8 f/4 d | a4/4. g/8 e/4 c | g4/4. f/8 d/4 bb3 | c4/4 e g/2";

    // The harmonica's short answer to the tune.
    private const string Answer = "r/2+8 a4/8 c5/4 | r/2+8 bb4/8 d5/4 | r/2+8 c5/8 e/4 | r/2+8 g4/8 c5/4";

    private readonly Song song = new("Despacito", 72, "f g a bb c d e") { Hall = 2.4, Ring = 5, EchoBeats = 0.75 };
    private readonly Voice steel, organ, harmonica, trombone;

    private DespacitoSong()
    {
        steel = song.Add(new Voice(song, "steel", FontInstrument.SteelDrums) { Level = -1, Pan = 0.08, Room = 0.22, Echo = 0.22, LowCut = 200 });
        organ = song.Add(new Voice(song, "organ", FontInstrument.Organ) { Level = -11, Pan = 0.3, Room = 0.12, Echo = 0.12, LowCut = 220, Dip = 3 });
        harmonica = song.Add(new Voice(song, "harmonica", FontInstrument.Harmonica)
        {
            Level = -7,
            Pan = -0.25,
            Room = 0.3,
            Echo = 0.35,
            LowCut = 200,
            Dip = 1
        });
        trombone = song.Add(new Voice(song, "trombone", FontInstrument.Trombone) { Level = -8, Pan = -0.35, Room = 0.3, Echo = 0.15, LowCut = 110, Dip = 2 });
    }

    public static Song Write()
    {
        var script = new DespacitoSong();
        script.Play();
        script.Form();
        Groove.Dub.Play(script.song);
        return script.song;
    }

    private void Play()
    {
        song.Harmony.Write(song.Bar(1), "F | C7");
        OffBeat(1, 2);
        steel.Play(1, "r/2 a5 | g5 e", 0.74);

        song.Harmony.Write(song.Bar(3), Flood);
        OffBeat(3, 4);
        steel.Play(3, Rising, 0.8);
        harmonica.Play(3, Answer, 0.7);
        song.Again(3, 4, at: 7);
        trombone.Play(7, "a3/1 | bb3 | c4 | d4/2 e", 0.56);

        song.Harmony.Write(song.Bar(11), Ebb);
        OffBeat(11, 4);
        steel.Play(11, Sinking, 0.82);
        trombone.Play(11, "r/2. d4/8 f | r/2. c4/8 e | r/2. bb3/8 d4 | e3/1", 0.68);

        // In this quiet part, the steel drums play only pieces of the tune.
        song.Harmony.Write(song.Bar(15), Flood);
        steel.Play(15, "r/2 c5/4 a4 | d5/4. bb4/8 d5/2 | r/2 e/4 a | f5/4 d e/2", 0.76);
        organ.Chords(15, 4, "...x....", 0.6, "f3");
        harmonica.Play(15, Answer, 0.6);

        song.Again(7, 4, at: 19);
        song.Again(11, 4, at: 23);
        harmonica.Play(23, Sinking, 0.72, shift: 12);

        song.Harmony.Write(song.Bar(27), "Bb C7 | F | F");
        steel.Play(27, "bb5/4 f g e | f5/1", 0.8);
        harmonica.Play(27, "d5/2 e | c5/1", 0.66);
        OffBeat(27, 1);
        organ.Chords(28, 1, "x-------", 0.6, "f3");
    }

    private void OffBeat(int bar, int bars) => organ.Chords(bar, bars, ".x.x.x.x", 0.62, "f3");

    private void Form()
    {
        song.Dynamics((1, 0.8), (3, 0.82), (11, 0.84), (14.9, 0.84), (15, 0.74), (19, 0.84), (23, 0.86), (28, 0.78));
        song.Phrase(1, PhraseKind.Intro);
        song.Phrase(3, PhraseKind.Theme);
        song.Phrase(7, PhraseKind.Theme);
        song.Phrase(11, PhraseKind.Variation, crown: true);
        song.Phrase(15, PhraseKind.Bridge);
        song.Phrase(19, PhraseKind.Theme, crown: true);
        song.Phrase(23, PhraseKind.Climax);
        song.Phrase(27, PhraseKind.Ending);

        song.Tap(1, "....x... | x...x...");
        song.Tap(3, "x.o.x... | x...x... | x.x.x... | x.o.x...");
        song.Tap(7, "....x... | x.g.x... | x.x.x... | x...x...");
        song.Tap(11, "....x... | x..xx... | ....x.o. | x.x.x...");
        song.Tap(15, "....x.g. | x..xx... | ....x.x. | x.g.x...");
        song.Tap(19, "....x... | x.o.x..x | x.x.x..x | x.g.x...");
        song.Tap(23, "x..xx.x. | x..xx.g. | x..xx.x. | x.g.x...");
        song.Tap(27, "x.x.x.x.");
        song.Finish(28);
    }
}
