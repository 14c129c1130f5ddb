namespace Segno.Tools;

/// <summary>
/// The beach level's song, a lazy dub for a caller and a crowd above one groove. The crowd's answer never changes: a fall from f, first to d and then to
/// d flat, with two claps after each fall. The caller's tune always returns note for note, but loses its beginning: four bars are left, then two, one, half a
/// bar and one beat. Then only the hands answer, and from bar 19 on, everybody sings everything together.
/// </summary>
public sealed class DespacitoSong
{
    private const string Answer = "f5/8 d/4. f/8 db/4.";
    private const string AnswerBass = "bb1/4. bb/8 r db2 bb1/4";

    // The last bar of the call already has the rhythm of the answer.
    private const string CallBegins = "c5/4 a4/8 c5 f/4. e/8 | d5/4. bb4/8 g5/2";
    private const string CallRises = "g5/8 a bb g e/4. c/8";
    private const string CallEnds = "a5/8 f/4. a/8 f/4.";
    private const string CallBeginsBass = "a1/4. a/8 r c2 a1/4 | g1/4. g/8 r d2 g1 b";
    private const string CallRisesBass = "c2/4. c/8 r g1 c2/4";
    private const string CallEndsBass = "f1/4. f/8 r a1 c2 eb";

    private readonly Song song = new("Despacito", 72, "f g a bb c d e") { Hall = 2.4, Ring = 5, EchoBeats = 0.75, Ceiling = -2.6 };
    private readonly Voice steel, harmonica, trombone, organ, bass, kick, drums;

    private DespacitoSong()
    {
        steel = song.Add(new Voice(song, "steel", FontInstrument.SteelDrums) { Level = 2.5, Pan = 0.08, Room = 0.22, Echo = 0.22, LowCut = 200 });
        harmonica = song.Add(new Voice(song, "harmonica", FontInstrument.Harmonica)
        {
            Level = -4,
            Pan = -0.25,
            Room = 0.3,
            Echo = 0.2,
            LowCut = 200,
            Dip = 1
        });
        trombone = song.Add(new Voice(song, "trombone", FontInstrument.Trombone) { Level = -8.5, Pan = -0.35, Room = 0.3, Echo = 0.1, LowCut = 110, Dip = 2 });
        organ = song.Add(new Voice(song, "organ", FontInstrument.Organ) { Level = -14, Pan = 0.3, Room = 0.12, Echo = 0.12, LowCut = 160, Dip = 3 });
        bass = song.Add(new Voice(song, "bass", FontInstrument.FretlessBass) { Level = -1, Room = 0.03, LowCut = 35, Duck = 0.3 });
        kick = song.Add(new Voice(song, "kick", new SynthInstrument(Patch.Kick)) { Level = 0.5, Room = 0.03, LowCut = 30, Looseness = 0 });
        drums = song.Add(new Voice(song, "drums", FontInstrument.RoomDrums) { Level = -2, Room = 0.14, Looseness = 2, LowCut = 90 });
    }

    public static Song Write()
    {
        var script = new DespacitoSong();
        script.Converse();
        script.Interrupt();
        script.SingTogether();
        script.PlayOrgan();
        script.Beat();
        script.Form();
        return script.song;
    }

    // The whole call sounds twice. The second time, the men hum a line below it that sinks to the d of their answer.
    private void Converse()
    {
        PlayAnswer(1);
        PlayCall(2);
        PlayAnswer(6);
        PlayCall(7);
        trombone.Play(7, "f4/1 | f | e | f/2 eb", 0.42);
    }

    // The crowd answers earlier each time. In bar 18, caller, crowd and hands have one beat each, and the last beat is silent.
    private void Interrupt()
    {
        PlayAnswer(11);
        PlayCallRises(12);
        PlayCallEnds(13);
        trombone.Play(12, "e4/1 | f/2 eb", 0.42);
        PlayAnswer(14);
        PlayCallEnds(15);
        trombone.Play(15, "f4/2 eb", 0.42);
        PlayAnswer(16);

        song.Harmony.Write(song.Bar(17), "F Bbm6 | F Bbm6 Bbm6 Bbm6");
        steel.Play(17, "a5/8 f/4. r/2 | a5/8 f r/2.", 0.92);
        Sing(17, "r/2 f5/8 db/4. | r/4 f5/8 db r/2", 0.84);
        bass.Play(17, "f1/4. f/8 bb/4. bb/8 | f1/4 bb r/2", 0.84);
        Clap(17, "......xx | ....xx..");
    }

    // The tune stays the same. Below it, the bass climbs from a to e flat, and then falls from d to d flat with the crowd. Above it, the caller breaks out to the
    // highest notes of the song.
    private void SingTogether()
    {
        PlayAnswer(19);
        steel.Play(19, $"{Answer} | {CallBegins} | {CallRises} | a5/8 f/4. c6/8 a5/4. | f6/8 d/4. f/8 db/4.", 0.94);
        Sing(20, $"{CallBegins} | {CallRises} | {CallEnds}", 0.76);
        song.Harmony.Write(song.Bar(20), "F/A | Bb G7/B | C7 | Dm F7/Eb");
        bass.Play(20, $"a1/4. a/8 r c2 a1/4 | bb1/4. bb/8 b/4. b/8 | {CallRisesBass} | d2/4. d/8 eb/4. eb/8", 0.86);

        Sing(24, Answer, 0.84);
        Clap(24, "..xx..xx");
        song.Harmony.Write(song.Bar(24), "Bb/D Bbm6/Db");
        bass.Play(24, "d2/4. d/8 db/4. db/8", 0.86);

        // The women sing thirds above the tune.
        PlayCallRises(25);
        PlayCallEnds(26);
        harmonica.Play(25, "bb5/8 c6 d bb5 g/4. e/8 | c6/8 a5/4. c6/8 a5/4.", 0.7);
        trombone.Play(25, $"{CallRises} | {CallEnds}", 0.66, shift: -12);

        // The answer's d flat at last falls to c. The hands have the last word.
        PlayAnswer(27);
        steel.Play(27, $"{Answer} | c5/1", 0.92);
        Sing(28, "c5/1", 0.76);
        song.Harmony.Write(song.Bar(28), "F");
        bass.Play(28, "f1/1", 0.84);
        Clap(28, "..xx....");
    }

    private void PlayCall(int bar)
    {
        song.Harmony.Write(song.Bar(bar), "F/A | Gm7");
        steel.Play(bar, CallBegins, 0.88);
        bass.Play(bar, CallBeginsBass, 0.8);
        PlayCallRises(bar + 2);
        PlayCallEnds(bar + 3);
    }

    private void PlayCallRises(int bar)
    {
        song.Harmony.Write(song.Bar(bar), "C7");
        steel.Play(bar, CallRises, 0.88);
        bass.Play(bar, CallRisesBass, 0.8);
    }

    // The drums call the crowd in.
    private void PlayCallEnds(int bar)
    {
        song.Harmony.Write(song.Bar(bar), "F F7");
        steel.Play(bar, CallEnds, 0.9);
        bass.Play(bar, CallEndsBass, 0.8);
        drums.Hits(bar, 1, Drum.HighTom, "........ ..x..x.x", 0.6);
    }

    private void PlayAnswer(int bar)
    {
        song.Harmony.Write(song.Bar(bar), "Bb Bbm6");
        Sing(bar, Answer, 0.84);
        bass.Play(bar, AnswerBass, 0.8);
        Clap(bar, "..xx..xx");
    }

    // Men and women sing an octave apart.
    private void Sing(int bar, string words, double loudness)
    {
        harmonica.Play(bar, words, loudness);
        trombone.Play(bar, words, loudness - 0.1, shift: -12);
    }

    // The hands clap only after the crowd's answer.
    private void Clap(int bar, string pattern) => drums.Hits(bar, pattern.Count(static sign => sign == '|') + 1, Drum.Clap, pattern, 0.7);

    // The organ is silent while only the hands clap.
    private void PlayOrgan() =>
        organ.Chords(1, 17, ".x.x.x.x", 0.6, "a3", 2).Chords(18, 1, ".x.x....", 0.6, "a3", 2).Chords(19, 9, ".x.x.x.x", 0.62, "a3", 2).Play(28, "a3&c4/1", 0.6);

    // The kick drum and the rim sound once a bar, and twice below the crowd's answer. From bar 19 on, the kick drum sounds on each beat.
    private void Beat()
    {
        kick.Hits(1, 17, Drum.Kick, "....X...", 0.8).Hits(19, 9, Drum.Kick, "x.x.X.x.", 0.78).Hits(28, 1, Drum.Kick, "x...", 0.75);
        foreach (var bar in new[] { 1, 6, 11, 14, 16 })
        {
            kick.Hits(bar, 1, Drum.Kick, "X.......", 0.8);
            drums.Hits(bar, 1, Drum.Rim, "X.......", 0.8);
        }

        foreach (var (bar, bars) in new[] { (1, 17), (19, 9) })
            drums.Hits(bar, bars, Drum.Rim, "....x...", 0.7).Hits(bar, bars, Drum.ClosedHat, "..x...x. ..x...xo", 0.5);
        drums.Hits(6, 12, Drum.Shaker, "xoxoxoxo xoxoxoxo", 0.34).Hits(19, 9, Drum.Shaker, "xoxoxoxo xoxoxoxo", 0.38);
        drums.Hits(18, 1, Drum.ClosedHat, "..x...x. ........", 0.5).Hits(19, 1, Drum.Crash, "x...", 0.5);
    }

    private void Form()
    {
        song.Dynamics((1, 0.84), (18.9, 0.84), (19, 0.9), (28, 0.84));
        song.Phrase(1, PhraseKind.Intro);
        song.Phrase(3, PhraseKind.Theme);
        song.Phrase(7, PhraseKind.Theme);
        song.Phrase(11, PhraseKind.Variation, crown: true);
        song.Phrase(15, PhraseKind.Bridge);
        song.Phrase(19, PhraseKind.Theme, crown: true);
        song.Phrase(23, PhraseKind.Climax);
        song.Phrase(27, PhraseKind.Ending);

        // In bar 18, the player taps with the caller, the crowd and the hands.
        song.Tap(1, "....x... | x...x... | x...x... | x.xox... | xg..x... | x.xox...");
        song.Tap(7, "....x... | x...x... | x.xox... | xg..x...");
        song.Tap(11, "....x... | x.x.x... | xg..x... | ....x...");
        song.Tap(15, "....xx.. | ....x... | xx..x.g. | x.x.x...");
        song.Tap(19, "....x... | x...x..x | x..gx... | x.xox... | xg..x...");
        song.Tap(24, "xx..xx.. | x.x.x... | xx..xx.. | xx..x...");
        song.Finish(28);
    }
}
