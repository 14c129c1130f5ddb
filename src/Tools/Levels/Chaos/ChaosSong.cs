namespace Segno.Tools;

/// <summary>
/// A clockwork of three wheels, which turn once in 3, 5 and 8 beats. They start together and meet again after 30 bars. There everything strikes, and the
/// wheels run backwards to the single tick of the beginning. The first line of the tune is also sung backwards: as its own answer, and right after the middle.
/// </summary>
public sealed class ChaosSong
{
    // The bar in which all wheels strike together and turn back.
    private const double Middle = 31;

    // Phrases of four bars. Each note names its octave and its length, so that a phrase can also be played backwards.
    private const string Hour = "a4/4. b4/8 c5/4 e5/2 d5/4. c5/8 a4/4 b4/4. c5/8 d5/4 g5/2 e5/2 c5/4";
    private const string Day = "c5/4 a5/2 g5/8 f5/8 a5/8 g5/8 e5/2 c5/4 bb4/4 f5/2 d5/8 bb4/8 c5/8 d5/8 f5/2 g5/4";
    private const string Night = "a5/4. g5/8 f5/4 a5/2 g5/4. f5/8 e5/4 d5/4 f5/4 g5/4 bb5/2 a5/4. g5/8 e5/4";
    private const string Strike = "a4/4 c5/4 f5/4 a5/4 c6/4 b5/4. a5/8 g5/4 f5/4. e5/8 d5/4 f5/4 d5/4 b4/2.";

    // The beginning of the tune in G major. It climbs to d, then to c, and leads to `Dusk`.
    private const string Ascent = "g5/4. a5/8 b5/4 d6/4 d6/4. c6/8 a5/4 f5/4 g5/4. a5/8 b5/4 c6/4 c6/4 a5/8 c6/8 b5/4 g#5/4";

    // The first line backwards, but its last cadence leaps up.
    private const string Evening = "c5/4 e5/2 g5/2 d5/4 c5/8 b4/4. a4/4 c5/8 d5/4. e5/2 c6/4 b5/8 a5/4.";

    // The beginning of the tune an octave higher. It climbs once more like the tune before the middle, and leads to D minor.
    private const string Dusk = "a5/4. b5/8 c6/4 e6/2 c6/4. b5/8 g5/4 g4/8 a4/8 bb4/8 d5/8 bb4/8 c5/8 d5/8 g5/8 bb5/4 a5/4 e5/4 c#5/4";

    // The first line of the tune in D minor, which seems to return too early, and finds its way home over E.
    private const string FalseHour = "d5/4. e5/8 f5/4 a5/2 g5/4. f5/8 d5/4 f5/4 a5/4 c6/4 d6/4 d6/4 e6/4 b5/4 g#5/4";

    private readonly Song song = new("Chaos", 160, "a b c d e f g") { Hall = 1.8, Ring = 4.5, EchoBeats = 1.5 };
    private readonly Voice lead, organ, bell, third, fifth, eighth, kick, drums;

    private ChaosSong()
    {
        lead = song.Add(new Voice(song, "lead", FontInstrument.SquareLead) { Pan = 0.06, Room = 0.14, Echo = 0.16, LowCut = 180 });
        organ = song.Add(new Voice(song, "organ", FontInstrument.Organ) { Level = -8, Pan = -0.15, Room = 0.2, LowCut = 160 });
        bell = song.Add(new Voice(song, "bell", FontInstrument.TubularBells) { Level = -7, Room = 0.35, LowCut = 160 });
        third = song.Add(new Voice(song, "third", FontInstrument.MusicBox) { Level = -8, Pan = -0.25, Room = 0.25, Echo = 0.1, LowCut = 250 });
        fifth = song.Add(new Voice(song, "fifth", FontInstrument.Marimba) { Level = -8, Pan = 0.25, Room = 0.2, LowCut = 120 });
        eighth = song.Add(new Voice(song, "eighth", FontInstrument.SynthBass) { Level = -1, Room = 0.03, LowCut = 35, Duck = 0.3 });
        kick = song.Add(new Voice(song, "kick", new SynthInstrument(Patch.Kick)) { Level = 1, Room = 0.03, LowCut = 30, Looseness = 0 });
        drums = song.Add(new Voice(song, "drums", FontInstrument.Drums) { Level = -2, Room = 0.12, Looseness = 2 });
    }

    public static Song Write()
    {
        var script = new ChaosSong();
        script.Chords();
        script.Tune();
        script.Wheels();
        script.Form();
        return script.song;
    }

    // The chords last 5 and 3 beats, as long as the groups of the tune.
    private void Chords()
    {
        const string hour = "Am:5 Dm/F:3 G:5 C:3 Am:3 G/B:5 F:3 E:2 Am:3";
        Write(1, "Am:16 " + hour);
        Write(13, "F:5 C:3 Bb:5 F:3 Dm:5 C:3 Gm:5 Am/C:3 F:5 G:3 Dm:5 G:3");
        // A major sounds where everything strikes, and once more where it leads to the wrong key.
        Write(25, "F:5 Dm:3 G:5 C:3 Am:2 G:2 F:2 E:2 A:4 F:2 G:2 C:3 G/B:5 Dm/F:3 E:2 Am/C:3");
        Write(37, "G:3 Dm:5 G:3 F:3 E:2 Am:5 C:3 Gm:5 A:3 Dm:5 Gm/Bb:3 Dm/F:5 E:3");
        Write(49, hour + " Am:13 E:3 Am:4");

        void Write(double bar, string chords)
        {
            foreach (var chord in chords.Split(' '))
            {
                var parts = chord.Split(':');
                song.Harmony.Write(song.Bar(bar), parts[0]);
                bar += int.Parse(parts[1]) / 4.0;
            }
        }
    }

    private void Tune()
    {
        lead.Play(5, Hour, 0.9).Play(9, Backwards(Hour), 0.88).Play(13, Day, 0.84).Play(17, Night, 0.85).Play(21, Strike, 0.86)
            .Play(25, Hour, 0.88, under: Under.ChordTone);
        organ.Play(13, "a4/2.+2 g4/2. f4/2.+2 f4/2. f4/2.+2 e4/2. d4/2.+2 e4/2.", 0.7);
        // The beginning of the tune winds up, each time a step higher.
        lead.Play(29, "a4/8 b c5 e b4 c5 d g | c5 d e a d e g# b", 0.88, under: Under.Octave)
            .Play(Middle, "e6/1 | a5/8 e d c g d c b4", 0.9, under: Under.Octave);
        lead.Play(33, Backwards(Hour), 0.88, under: Under.ChordTone).Play(37, Ascent, 0.88).Play(41, Dusk, 0.9).Play(45, FalseHour, 0.85)
            .Play(53, Evening, 0.86);
        lead.Play(49, Hour, 0.9, shift: 12, under: Under.Octave);
        // Above the last ticks, the first line of the tune comes home by steps, and the clock strikes one.
        lead.Play(59, "a4/4. b4/8 c5/4 e5/2 d5/4. c5/8 b4/4 a4/1", 0.84);
        bell.Play(61, "a4/1", 0.74);
        eighth.Play(59, "a1/2.+2 e1/2. a1/1", 0.72);
        // Below the tune, the organ holds chords or sings a line of its own. It is silent in the first and the last four bars of the tune, and around the
        // middle.
        organ.Hold(9, 4, 0.54, "e3", 2).Hold(21, 8, 0.58, "e3", 2).Hold(33, 8, 0.58, "e3", 2).Hold(49, 4, 0.54, "e3", 2);
        organ.Play(41, "c4/2.+2 e4/2. d4/2.+2 e4/2. f4/2.+2 g4/2. a4/2.+2 g#4/2.", 0.7);
    }

    // Music box and marimba turn together only where no tune sounds, and around the middle. Under the tune, one of them turns with the bass: the marimba
    // below the lead, or the music box above. Each wheel joins when its own first tooth strikes.
    private void Wheels()
    {
        Turn(drums, 1, Middle, "x.....", 0.6, Drum.HighBlock);
        Turn(third, 1.75, 5, "3.12..", 0.72, "e5");
        Turn(third, 13, 20.5, "2.0101", 0.66, "c6");
        Turn(third, 25, Middle, "2.0101", 0.72, "c6");
        Turn(fifth, 3.5, 13, "0.21.2.12.", 0.72, "e3");
        Turn(fifth, 21, 25, "0.21.2.12.", 0.72, "e3");
        Turn(fifth, 29.75, Middle, "0.21.2.12.", 0.76, "e3");
        Turn(eighth, 5, 25, "0..3..0...0..3..", 0.8, "e1");
        Turn(eighth, 25, Middle, "0.03..0.3.0.33..", 0.82, "e1");
        Turn(bell, 29, Middle, "0...............", 0.74, "c4");
        Turn(kick, 7, 25, "x.........x.....", 0.8, Drum.Kick);
        Turn(kick, 25, Middle, "x..x..x...x..x..", 0.8, Drum.Kick);
        Turn(drums, 9, Middle, "......x.......x.", 0.7, Drum.Snare);
        Turn(drums, 12.25, Middle, "..x.x...x.", 0.45, Drum.ClosedHat);
        drums.Hits(Middle, 1, Drum.Crash, "x...", 0.8);
    }

    private void Turn(Voice wheel, double from, double until, string teeth, double loudness, string low) =>
        Turn(wheel, from, until, teeth, loudness, (tick, tooth) =>
        {
            var chord = song.Harmony.At(tick);
            var lowest = Notation.Pitch(low);
            if (wheel == eighth) return chord.Upwards(chord.BassFrom(lowest)).ElementAt(tooth - '0');
            // While the tune moves, only the first tooth of a wheel strikes. Its sign may not appear again in `teeth`.
            if (tooth != teeth[0] && IsTuneMoving(tick)) return null;

            // A chord tone a semitone away from the tune, in any octave, gives way to its neighbour.
            var tune = lead.Notes.Where(note => note.Start < tick + Notation.Beat && note.End > tick).ToArray();
            var tones = chord.Upwards(lowest).Take(5).ToArray();
            return tones.Where(tone => !tune.Any(note => Math.Abs(note.Pitch - tone) % 12 is 1 or 11)).MinBy(tone => Math.Abs(tone - tones[tooth - '0']));
        });

    // Whether the tune strikes a note at this moment, or plays one that is shorter than a beat.
    private bool IsTuneMoving(int tick) =>
        lead.Notes.Any(note => note.Start <= tick && note.End > tick && (note.Start == tick || note.Length < 0.9 * Notation.Beat));

    private void Turn(Voice wheel, double from, double until, string teeth, double loudness, int drum) =>
        Turn(wheel, from, until, teeth, loudness, (_, _) => drum);

    // Turns a wheel between two bars, and backwards at the same distance behind the middle. Each sign of `teeth` is an eighth, counted from the first bar.
    // A tooth without a pitch is silent.
    private void Turn(Voice wheel, double from, double until, string teeth, double loudness, Func<int, char, int?> pitch)
    {
        const int step = Notation.Beat / 2;
        var middle = song.Bar(Middle);
        for (var tick = song.Bar(from); tick < song.Bar(until) || tick == middle; tick += step)
        {
            var tooth = tick / step % teeth.Length;
            if (teeth[tooth] == '.') continue;
            Sound(tick, 1);
            if (tick < middle) Sound(2 * middle - tick, teeth.Length - 1);

            // A tooth sounds until the next one or until a chord without its pitch, but at most for a beat. `way` is 1 forwards, and one tooth less than a turn backwards.
            void Sound(int at, int way)
            {
                if (pitch(at, teeth[tooth]) is not { } note) return;
                var canHold = teeth[(tooth + way) % teeth.Length] == '.' && (!wheel.HasPitch || song.Harmony.At(at + step).Has(note));
                wheel.Add(at, canHold ? 2 * step - 20 : step - 10, note, loudness * song.Accent(at));
            }
        }
    }

    private static string Backwards(string words) => string.Join(' ', words.Split(' ').Reverse());

    private void Form()
    {
        song.Dynamics((1, 1), (5, 0.95), (5.25, 0.82), (25, 0.9), (Middle, 1), (37, 0.9), (56.75, 0.82), (57, 0.95), (61, 1));
        song.Phrase(1, PhraseKind.Intro);
        song.Phrase(5, PhraseKind.Theme);
        song.Phrase(17, PhraseKind.Variation, crown: true);
        song.Phrase(29, PhraseKind.Climax);
        song.Phrase(Middle, PhraseKind.Climax);
        song.Phrase(33, PhraseKind.Climax);
        song.Phrase(45, PhraseKind.Theme, crown: true);
        song.Phrase(57, PhraseKind.Ending);

        song.Tap(2, "....x... | ..x..... | x.....x.");
        song.Tap(5, "....x.o. | ..x...x. | x...g.x. | ..x...x. | ..x...x. | ..x..x.. | x..x..x. | ..x..x..");
        song.Tap(13, "x.....x. | x.x...x. | x.....o. | ..g...x.");
        song.Tap(18, "..x...x. | ..x...x. | ..x..... | x.x.x.x. | x.g..... | x...x.x. | x.x.....");
        song.Tap(25, "x...x.x. | ..x...x. | x...g.x. | ..x...x.");
        song.Tap(29, "x.......");
        song.Tap(Middle, "x....... | x.......");
        song.Tap(33, "..x...x. | ..x..o.. | x..x..x. | ..g..x.. | x.....x. | x.x.x.x. | x.....x. | x.x.x.x. | x.....x. | ..x.....");
        song.Tap(44, "..x.....");
        song.Tap(46, "..x..... | ..x...x. | x.g.....");
        song.Tap(49, "x...x.x. | ..x...x. | x...x.x. | ..x...x. | ..x...o. | ..x..x.. | x..x..x. | ..x..x..");
        song.Tap(57, "..x..... | x.....x. | ....x... | ..x.....");
        song.Finish(61);
    }
}
