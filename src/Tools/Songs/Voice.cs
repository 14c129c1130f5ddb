namespace Segno.Tools;

/// <summary>One player of the song: what it plays, and how it stands in the mix.</summary>
public sealed class Voice(Song song, string name, Instrument instrument)
{
    private readonly List<Note> notes = [];

    public string Name => name;
    public Instrument Instrument => instrument;
    public IReadOnlyList<Note> Notes => notes;

    /// <summary>Drums and hiss have none.</summary>
    public bool HasPitch => instrument is FontInstrument { IsDrumKit: false } or SynthInstrument { Patch: { Fixed: 0, Tone: > 0 } };

    /// <summary>Loudness in the mix, in dB against a lead voice at 0, whatever the instrument's own.</summary>
    public double Level { get; init; }

    /// <summary>-1 left, 1 right.</summary>
    public double Pan { get; init; }

    /// <summary>Shares that go to the hall and to the echo.</summary>
    public double Room { get; init; } = 0.2;
    public double Echo { get; init; }

    /// <summary>Hertz below which nothing of this voice is wanted.</summary>
    public double LowCut { get; init; } = 90;

    /// <summary>dB above 4 kHz.</summary>
    public double Air { get; init; }

    /// <summary>dB that the voice gives up around 800 Hz, where the tune is.</summary>
    public double Dip { get; init; }

    /// <summary>How far the voice makes way for each beat of the bass drum, 0 to 1.</summary>
    public double Duck { get; init; }

    /// <summary>Milliseconds by which a player strays from the beat; never on a tap.</summary>
    public double Looseness { get; init; } = 4;

    /// <summary>Sounds as from a tape that runs backwards: each note swells and breaks off where it ends.</summary>
    public bool IsBackwards { get; init; }

    /// <summary>Holds the notes until the chord changes, as a pianist's foot does.</summary>
    public bool HasPedal { get; init; }

    /// <summary>A phrase, with a shift in semitones; <paramref name="under"/> adds the octave or the next chord tone below each note.</summary>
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
                // A tune swells as it rises.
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

    /// <summary>Block chords at each <c>x</c>, led so that every finger moves little.</summary>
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

    /// <summary>Every chord as long as it lasts, led in the same way.</summary>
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

    /// <summary>Broken chords: each digit is a step up the chord, 0 its lowest tone from a pitch on, or the bass note.</summary>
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

    /// <summary>A bass line: <c>1</c> the bass note, <c>3 5 8</c> tones above it, <c>a</c> a step that leads to the next chord.</summary>
    public Voice Bass(double bar, int bars, string pattern, double loudness, string low, double hold = 0.92)
    {
        foreach (var (start, length, sign) in Steps(bar, bars, pattern))
        {
            var chord = song.Harmony.At(start);
            var note = chord.BassFrom(Notation.Pitch(low));
            var pitch = sign switch
            {
                '1' => note,
                '3' => chord.Upwards(note + 3).First(),
                '5' => chord.Upwards(note + 6).First(),
                '8' => note + 12,
                'a' => Lead(note, song.Harmony.After(start).BassFrom(Notation.Pitch(low))),
                _ => throw new FormatException($"'{sign}' is no bass step."),
            };
            Add(start, (int)(length * hold), pitch, loudness * song.Accent(start));
        }

        return this;
    }

    /// <summary>Beats of a drum: <c>X</c> strong, <c>x</c> normal, <c>o</c> soft.</summary>
    public Voice Hits(double bar, int bars, int drum, string pattern, double loudness = 0.8)
    {
        foreach (var (start, length, sign) in Steps(bar, bars, pattern))
            Add(start, length, drum, loudness * Strength(sign));
        return this;
    }

    /// <summary>Plays again what it plays within so many ticks.</summary>
    internal void Copy(int from, int length, int to, int shift) =>
        notes.AddRange([.. notes.Where(note => note.Start >= from && note.Start < from + length)
            .Select(note => note with { Start = note.Start + to - from, Pitch = note.Pitch + shift })]);

    /// <summary>Plays backwards, from a bar on, all that a voice has played up to there.</summary>
    public Voice Return(double bar, Voice from)
    {
        const int step = Notation.Beat / 4;
        var turn = song.Bar(bar);
        notes.AddRange([.. from.notes.Where(note => note.End <= turn).Select(note => note with { Start = 2 * turn - EndOf(note) })]);
        return this;

        // Players let go a little before the next note, and yet begin on the beat when they play it the other way round. A tape does not.
        int EndOf(Note note) => IsBackwards ? note.End : (note.End + step - 1) / step * step;
    }

    public void Add(int start, int length, int pitch, double loudness) => notes.Add(new Note(start, length, pitch, loudness));

    private static double Strength(char sign) => sign switch { 'X' => 1.2, 'o' => 0.6, _ => 1 };

    // From the side on which the present note lies, by a semitone or a whole tone of the key.
    private int Lead(int from, int to) => from > to ? song.InKey(to + 1) ? to + 1 : to + 2 : song.InKey(to - 1) ? to - 1 : to - 2;

    private IEnumerable<Notation.Step> Steps(double bar, int bars, string pattern)
    {
        var start = song.Bar(bar);
        return Notation.Steps(pattern, bars, song.BarLength).Select(step => step with { Start = start + step.Start });
    }
}

/// <summary>Notes that a melody carries below it.</summary>
public enum Under { Nothing, Octave, ChordTone }
