namespace Segno.Tools;

/// <summary>One voice of a song: its notes, its instrument and its settings in the mix.</summary>
public sealed class Voice(Song song, string name, Instrument instrument)
{
    private readonly List<Note> notes = [];

    public string Name => name;
    public Instrument Instrument => instrument;
    public IReadOnlyList<Note> Notes => notes;

    /// <summary>Whether the voice can play different pitches; false for drum kits and noise.</summary>
    public bool HasPitch => instrument is FontInstrument { IsDrumKit: false } or SynthInstrument { Patch: { Fixed: 0, Tone: > 0 } };

    /// <summary>The loudness in the mix, in dB; 0 is meant for a lead voice. The loudness of the instrument itself does not matter.</summary>
    public double Level { get; init; }

    /// <summary>The position in the stereo image, from -1 (left) to 1 (right).</summary>
    public double Pan { get; init; }

    /// <summary>The share of the sound that goes to the reverb (`Room`), and to the echo (`Echo`).</summary>
    public double Room { get; init; } = 0.2;
    public double Echo { get; init; }

    /// <summary>The frequency in hertz below which this voice becomes quieter.</summary>
    public double LowCut { get; init; } = 90;

    /// <summary>How much louder the voice is above 4 kHz, in dB.</summary>
    public double Air { get; init; }

    /// <summary>How much quieter the voice is around 800 Hz, in dB. This makes the tune easier to hear.</summary>
    public double Dip { get; init; }

    /// <summary>How much the voice gets quieter on each beat of the bass drum, 0 to 1.</summary>
    public double Duck { get; init; }

    /// <summary>Half the maximum deviation of a note from its written time, in milliseconds. Notes with a tap or a diamond are exact.</summary>
    public double Looseness { get; init; } = 4;

    /// <summary>Whether notes are held until the chord changes, as with a piano's pedal. Only works with sound fonts.</summary>
    public bool HasPedal { get; init; }

    /// <summary>Plays a phrase, transposed by `shift` semitones. <paramref name="under"/> adds the octave or a chord tone below each note.</summary>
    public Voice Play(double bar, string phrase, double loudness = 0.75, int shift = 0, Under under = Under.Nothing, double hold = 0.96)
    {
        var start = song.Bar(bar);
        var line = Notation.Phrase(phrase, song.BarLength);
        var middle = line.Select(sound => sound.Pitches[^1]).DefaultIfEmpty().Average();
        foreach (var sound in line)
        {
            var length = (int)(sound.Length * (sound.IsShort ? 0.45 : hold));
            foreach (var written in sound.Pitches)
            {
                var pitch = written + shift;
                // A tune gets louder as it rises.
                var swell = 1 + (written - middle) * 0.006;
                var loud = loudness * swell * song.Accent(start + sound.Start) * (sound.IsAccented ? 1.15 : 1);
                Add(start + sound.Start, length, pitch, loud);
                if (under == Under.Octave)
                    Add(start + sound.Start, length, pitch - 12, loud * 0.85);
                else if (under == Under.ChordTone)
                    Add(start + sound.Start, length, song.Harmony.At(start + sound.Start).Below(pitch), loud * 0.7);
            }
        }

        return this;
    }

    /// <summary>Plays the song's chords in the rhythm of the pattern, with `count` notes each and little movement from chord to chord.</summary>
    public Voice Chords(double bar, int bars, string pattern, double loudness, string low, int count = 3)
    {
        int[] before = [];
        foreach (var (start, length, sign) in Steps(bar, bars, pattern))
        {
            before = song.Harmony.At(start).Voicing(before, Notation.Pitch(low), count);
            foreach (var pitch in before)
                Add(start, length, pitch, loudness * song.Accent(start) * Strength(sign));
        }

        return this;
    }

    /// <summary>Holds each of the song's chords until the next one, with little movement from chord to chord.</summary>
    public Voice Hold(double bar, int bars, double loudness, string low, int count = 4)
    {
        int[] before = [];
        for (int start = song.Bar(bar), end = song.Bar(bar + bars); start < end;)
        {
            var next = Math.Min(end, song.Harmony.ChangeAfter(start));
            before = song.Harmony.At(start).Voicing(before, Notation.Pitch(low), count);
            foreach (var pitch in before)
                Add(start, next - start, pitch, loudness);
            start = next;
        }

        return this;
    }

    /// <summary>
    /// Plays broken chords. Each digit is the number of a chord tone, counted upwards from 0. Tone 0 is the lowest one at or above the pitch `low`,
    /// or the bass note if `fromBass` is set.
    /// </summary>
    public Voice Broken(double bar, int bars, string pattern, double loudness, string low, bool fromBass = false, double hold = 0.96)
    {
        foreach (var (start, length, sign) in Steps(bar, bars, pattern))
        {
            var chord = song.Harmony.At(start);
            var lowest = Notation.Pitch(low);
            var pitch = chord.Upwards(fromBass ? chord.BassFrom(lowest) : lowest).ElementAt(sign - '0');
            Add(start, (int)(length * hold), pitch, loudness * song.Accent(start));
        }

        return this;
    }

    /// <summary>
    /// Plays a bass line. <c>1</c> is the bass note, <c>3 5</c> are tones above it, and <c>8</c> is its octave. <c>a</c> is a note that leads to the next
    /// chord. The first note of each chord is its bass note, whatever the pattern says, so that the chord keeps its ground.
    /// </summary>
    public Voice Bass(double bar, int bars, string pattern, double loudness, string low, double hold = 0.92)
    {
        var lowest = Notation.Pitch(low);
        var (chord, note) = (default(Chord), lowest);
        foreach (var (start, length, sign) in Steps(bar, bars, pattern))
        {
            var before = chord;
            chord = song.Harmony.At(start);
            var isNew = chord.Name != before?.Name;
            if (isNew) note = Near(chord.BassFrom(lowest), before is null ? lowest : note);
            var pitch = sign switch
            {
                _ when isNew => note,
                '1' => note,
                '3' => chord.Upwards(note + 3).First(),
                '5' => chord.Upwards(note + 6).First(),
                '8' => note < lowest + 12 ? note + 12 : note - 12,
                'a' => Lead(note, Near(song.Harmony.After(start).BassFrom(lowest), note), chord, song.Harmony.After(start)),
                _ => throw new FormatException($"'{sign}' is no bass step."),
            };
            Add(start, (int)(length * hold), pitch, loudness * song.Accent(start));
        }

        return this;

        // Returns the octave of a root that is nearer to the last one, but keeps the bass within a third above its lowest octave.
        int Near(int root, int last) => root + 12 <= lowest + 15 && Math.Abs(root + 12 - last) < Math.Abs(root - last) ? root + 12 : root;
    }

    /// <summary>Plays a drum: <c>X</c> is loud, <c>x</c> normal, <c>o</c> soft.</summary>
    public Voice Hits(double bar, int bars, int drum, string pattern, double loudness = 0.8)
    {
        foreach (var (start, length, sign) in Steps(bar, bars, pattern))
            Add(start, length, drum, loudness * Strength(sign));
        return this;
    }

    /// <summary>Copies the notes that begin in a section of `length` ticks to another position, transposed by `shift` semitones.</summary>
    internal void Copy(int from, int length, int to, int shift) =>
        notes.AddRange([.. notes.Where(note => note.Start >= from && note.Start < from + length)
            .Select(note => note with { Start = note.Start + to - from, Pitch = note.Pitch + shift })]);

    public void Add(int start, int length, int pitch, double loudness) => notes.Add(new Note(start, length, pitch, loudness));

    private static double Strength(char sign) => sign switch { 'X' => 1.2, 'o' => 0.6, _ => 1 };

    // Returns a note at most a whole tone from `to`: the nearest one on the side of `from` that clashes with neither chord.
    private int Lead(int from, int to, Chord now, Chord next)
    {
        var side = from > to ? 1 : -1;
        int[] notes = [to + side, to + 2 * side, to - side, to - 2 * side];
        return notes.MinBy(note => (!now.Has(note) && (!song.InKey(note) || Clashes(note, now)), Clashes(note, next)));
    }

    // A chord tone outside the key replaces its neighbours in the key: e flat clashes with the e of C7, even in B flat major.
    private bool Clashes(int note, Chord chord) =>
        !chord.Has(note) && chord.Tones.Any(tone => !song.InKey(tone) && Math.Abs(note % 12 - tone) is 1 or 11);

    private IEnumerable<Notation.Step> Steps(double bar, int bars, string pattern)
    {
        var start = song.Bar(bar);
        return Notation.Steps(pattern, bars, song.BarLength).Select(step => step with { Start = start + step.Start });
    }
}

/// <summary>The notes that are added below a melody.</summary>
public enum Under { Nothing, Octave, ChordTone }
