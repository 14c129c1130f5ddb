namespace Segno.Tools;

/// <summary>
/// The song of the chaos level is a clockwork of three wheels, which turn once in 3, 5 and 8 beats. They start together and meet again after 30 bars. There
/// everything strikes and stands still. A single tick follows, and the song runs backwards: the run that led up leads down, and the two tunes return in
/// reverse order. Each tune is its own mirror: its second half is the first one backwards.
/// </summary>
public sealed class ChaosSong
{
    // The bar in which all wheels strike together and stand still.
    private const double Middle = 31;

    // Phrases of four bars. Each note names its octave and its length, so that a phrase can also be played backwards.
    private const string Hour = "a4/4. b4/8 c5/4 e5/2 d5/4. c5/8 a4/4 b4/4. c5/8 d5/4 g5/2 e5/2 c5/4";
    private const string Day = "a5/2 g5/8 f5/8 c6/2 g5/4. f5/8 e5/4 f5/2 e5/8 d5/8 a5/2 e5/4. d5/8 c5/4";

    // The second tune backwards, but it climbs to d and leads home.
    private const string Dusk = "c5/4 d5/8 e5/4. a5/2 d5/8 e5/8 f5/2 e5/4 f5/8 g5/4. c6/2 d6/4 b5/2";

    // The first tune backwards, but its last cadence leaps up.
    private const string Evening = "c5/4 e5/2 g5/2 d5/4 c5/8 b4/4. a4/4 c5/8 d5/4. e5/2 c6/4 b5/8 a5/4.";

    // The second half of the first tune, when it opens upwards.
    private const string Opening = "e5/4 g5/2 b5/2 g5/4 e5/8 d5/4. f5/4 a5/8 d6/4. c6/2 a5/4 g5/8 e5/4.";

    // The first tune backwards, almost note for note. It fits below and above the tune itself.
    private const string Reflection = "c5/4 e5/2 g5/2 d5/4 c5/8 a4/4. b4/4. d5/4. e5/2 c5/4 b4/8 a4/4.";

    // The beginning of the first tune winds up, each time a step higher.
    private const string Winding = "a4/8 b4/8 c5/8 e5/8 b4/8 c5/8 d5/8 g5/8 c5/8 d5/8 e5/8 a5/8 d5/8 e5/8 g#5/8 b5/8";

    // The chord whose notes the music box plays.
    private static readonly Chord Home = Chord.Read("Am");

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

    // The chords last 5 and 3 beats, as long as the groups of the tunes.
    private void Chords()
    {
        const string day = "F:5 C:3 Dm:5 Am:3 Am:3 Dm:5 C:3 ";
        Write(1, "Am:16 Am:5 Dm/F:3 G:5 C:3 Am:3 G/B:5 F:3 E:2 Am:3 " + day + "F:3 Esus4:2");
        Write(21, "F:5 Dm:3 G:5 C:3 C:3 G/B:5 Dm/F:3 E:2 Am:3 Am:2 G:2 F:2 E:2");
        // After the middle, the bass walks down from a to e below the first half of the tune, and up again below the second one.
        Write(Middle, "A:4 E:2 F:2 G:2 Am:2 Am:3 C/G:2 Dm/F:3 Em:3 G:2 C:3 C:3 G:2 Em:3 Dm/F:3 C/G:2 Am:3 " + day + "F:2 Dm/F:1 E:2");
        Write(50, "Am:3 C:2 Dm6/F:3 G:3 C:2 Am:3 Am:3 G/B:5 F:3 E:2 Am:12 E:3 Am:4");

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
        PlayMirrored(5, Hour, 0.9, Under.Nothing);
        PlayMirrored(13, Day, 0.86, Under.Nothing);
        PlayMirrored(21, Hour, 0.88, Under.ChordTone);
        lead.Play(29, Winding, 0.88, under: Under.Octave).Play(Middle, "e6/1", 0.96, under: Under.Octave)
            .Play(32, Backwards(Winding), 0.88, under: Under.Octave);
        lead.Play(34, Hour, 0.94, under: Under.ChordTone).Play(38, Opening, 0.94, under: Under.ChordTone);
        lead.Play(42, "c6/2 b5/8 a5/8 e6/2 c6/4. b5/8 g5/4 a5/2 g5/8 f5/8 c6/2 g5/4. f5/8 e5/4", 0.88, under: Under.ChordTone)
            .Play(46, Dusk, 0.9, under: Under.ChordTone);
        lead.Play(50, Hour, 0.94, under: Under.ChordTone).Play(54, Evening, 0.96, under: Under.Octave);
        // Here the first tune meets itself: organ and music box play it backwards at the same time.
        organ.Play(50, Reflection, 0.8, shift: -12);
        third.Play(50, Reflection, 0.76, shift: 12);
        // Above the last ticks, the first line of the tune comes home by steps, and the clock strikes one.
        lead.Play(59, "a4/4. b4/8 c5/4 e5/2 d5/4. c5/8 b4/4 a4/1", 0.92);
        // All wheels strike with the highest note of the tune.
        organ.Play(Middle, "a3&c#4&e4/2 r", 0.8);
        third.Play(Middle, "a6/2 r", 0.8);
        fifth.Play(Middle, "e3&a3/2 r", 0.8);
        bell.Play(Middle, "a4/1", 0.84).Play(34, "a4/1", 0.7).Play(50, "a4/1", 0.74).Play(61, "a4/1", 0.74);
        eighth.Play(Middle, "a1/2 r", 0.86).Play(59, "a1/2.+2 e1/2. a1/1", 0.72);
        // Below the first tune, the organ holds chords. Below the second one, it sings a line of its own.
        organ.Hold(9, 4, 0.54, "e3", 2).Hold(21, 8, 0.58, "e3", 2).Hold(34, 8, 0.58, "e3", 2).Hold(54, 4, 0.58, "e3", 2);
        const string below = "f4/2. a4/2 c4/2 g4/4 d4/2. f4/2 c4/2 e4/4 e4/4 c4/2 f4/2. d4/2 g4/4 c4/2 a4/2. ";
        organ.Play(13, below + "e4/2", 0.7).Play(42, below + "g#4/2", 0.74);
    }

    // Plays a phrase forwards and then backwards.
    private void PlayMirrored(double bar, string phrase, double loudness, Under under) =>
        lead.Play(bar, phrase, loudness, under: under).Play(bar + 4, Backwards(phrase), loudness, under: under);

    // Music box and marimba take turns below and above the tunes. They turn together only where no tune sounds, and around the middle. Each wheel joins when
    // its own first tooth strikes.
    private void Wheels()
    {
        const string box = "3.12..", marimba = "0.21.2.12.";
        Turn(drums, 1, Middle, "x.....", 0.6, Drum.HighBlock);
        Turn(third, 1.75, 5, box, 0.72, "e5");
        Turn(third, 13, 21, box, 0.64, "e6");
        Turn(third, 21, Middle, box, 0.7, "e5");
        Turn(fifth, 3.5, 13, marimba, 0.72, "e3");
        Turn(fifth, 29.75, Middle, marimba, 0.76, "e3");
        Turn(eighth, 5, 25, "0..3..0...0..3..", 0.8, "e1");
        Turn(eighth, 25, Middle, "0.03..0.3.0.33..", 0.82, "e1");
        Turn(kick, 7, 25, "x.........x.....", 0.8, Drum.Kick);
        Turn(kick, 25, Middle, "x..x..x...x..x..", 0.8, Drum.Kick);
        Turn(drums, 9, Middle, "......x.......x.", 0.7, Drum.Snare);
        Turn(drums, 12.25, Middle, "..x.x...x.", 0.45, Drum.ClosedHat);
        // The last return of the tune gets a fuller beat.
        kick.Hits(Middle, 1, Drum.Kick, "x...", 0.9).Hits(50, 8, Drum.Kick, "...x.... | ..x..x..", 0.8);
        drums.Hits(50, 7, Drum.ClosedHat, "..x...x.", 0.5).Hits(54, 4, Drum.Snare, ".x..", 0.7);
        // Everything strikes. Then a single tick sounds in the silence.
        drums.Hits(Middle, 1, Drum.Crash, "x...", 0.9).Hits(Middle, 1, Drum.HighBlock, "..x.", 1)
            .Hits(34, 1, Drum.Crash, "x...", 0.55).Hits(50, 1, Drum.Crash, "x...", 0.75);
    }

    private void Turn(Voice wheel, double from, double until, string teeth, double loudness, string low) =>
        Turn(wheel, from, until, teeth, loudness, (tick, tooth) =>
        {
            var chord = song.Harmony.At(tick);
            var lowest = Notation.Pitch(low);
            if (wheel == eighth) return chord.Upwards(chord.BassFrom(lowest)).ElementAt(tooth - '0');

            if (wheel == fifth)
            {
                // While the tune moves, only the first tooth strikes. Its sign may not appear again in `teeth`.
                if (tooth != teeth[0] && IsTuneMoving(tick)) return null;

                // A chord tone a semitone away from the tune gives way to its neighbour.
                var tones = chord.Upwards(lowest).Take(5).ToArray();
                return tones.Where(tone => !RubsAgainstTune(tone)).MinBy(tone => Math.Abs(tone - tones[tooth - '0']));
            }

            // The music box always turns with the same three notes. A note gives way only where a chord tone is a semitone away. It is silent where it
            // would rub against the tune.
            var own = Home.Upwards(lowest).ElementAt(tooth - '0');
            if (chord.Tones.Any(tone => Rubs(tone, own))) own = chord.Upwards(own - 2).Take(3).MinBy(tone => Math.Abs(tone - own));
            return RubsAgainstTune(own) ? null : own;

            bool RubsAgainstTune(int tone) => lead.Notes.Any(note => note.Start < tick + Notation.Beat && note.End > tick && Rubs(note.Pitch, tone));
        });

    // Whether the tune strikes a note at this moment, or plays one that is shorter than a beat.
    private bool IsTuneMoving(int tick) =>
        lead.Notes.Any(note => note.Start <= tick && note.End > tick && (note.Start == tick || note.Length < 0.9 * Notation.Beat));

    private static bool Rubs(int one, int other) => Math.Abs(one - other) % 12 is 1 or 11;

    private void Turn(Voice wheel, double from, double until, string teeth, double loudness, int drum) =>
        Turn(wheel, from, until, teeth, loudness, (_, _) => drum);

    // Turns a wheel between two bars, and backwards at the same distance from the end. Each sign of `teeth` is an eighth, counted from the first bar.
    // A tooth without a pitch is silent.
    private void Turn(Voice wheel, double from, double until, string teeth, double loudness, Func<int, char, int?> pitch)
    {
        const int step = Notation.Beat / 2;
        // The smallest wheels run back a beat earlier than the others, so that the last tick falls on the last note.
        var last = song.Bar(62) - (teeth.Length == 6 ? Notation.Beat : 0);
        for (var tick = song.Bar(from); tick < song.Bar(until); tick += step)
        {
            var tooth = tick / step % teeth.Length;
            if (teeth[tooth] == '.') continue;
            Sound(tick, 1);
            if (last - tick >= song.Bar(Middle + 1) && last - tick <= song.Bar(61)) Sound(last - tick, teeth.Length - 1);

            // A tooth sounds until the next one or until a chord without its pitch, but at most for a beat.
            // `way` leads to the next sign of `teeth`. Backwards, that is one sign less than a whole turn.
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
        song.Dynamics((1, 1), (5, 0.95), (5.25, 0.82), (25, 0.9), (Middle, 1), (34, 0.92), (50, 0.98), (57.75, 0.9), (58, 0.95), (61, 1));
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
        song.Tap(13, "x...x.x. | ..x...x. | x.....o. | ..g...x.");
        song.Tap(18, "..x..... | x..x..x. | ..x.x...");
        song.Tap(21, "x...x.x. | ..x...x. | x...g.x. | ..x...x. | x.x...x. | ..x..x.. | x..x..x. | ..g..x..");
        song.Tap(29, "x.......");
        song.Tap(Middle, "x....... | x....... | x...x...");
        song.Tap(34, "x...x.x. | ..x...x. | x...g.x. | ..x...x. | x.x...x. | ..x..x.. | x..x..x. | ..x..x..");
        song.Tap(42, "x....... | ..o..... | x.......");
        song.Tap(46, "..x...x. | ..x..... | x.g...x. | ..x.x...");
        song.Tap(50, "x...x.x. | ..x...x. | x...x.x. | ..x...x. | ..x...o. | ..x..x.. | x..x..x. | ..x..x..");
        song.Tap(58, "x.....x. | ....x... | ..x.....");
        song.Finish(61);
    }
}
