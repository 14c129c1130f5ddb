namespace Segno.Tools;

/// <summary>
/// A song under construction: voices, harmony and form, and the marks from which its level is built. Repeat good bars with
/// <see cref="Again"/> and add one voice:
/// <code>
/// song.Harmony.Write(song.Bar(5), "C | Am | F | G");
/// piano.Play(5, Tune);
/// guitar.Broken(5, 4, "02132132", 0.6, "c3");
/// song.Again(5, 4, at: 9);             // copies the four bars with their chords
/// flute.Play(9, Answer);               // adds another voice
/// Groove.Pop.Play(song);               // adds drums and bass that fit each phrase
/// </code>
/// <c>songs NAME --review</c> prints statistics of the song and marks unusual values.
/// </summary>
public sealed class Song
{
    private const double Nearby = 6;

    private readonly List<Voice> voices = [];
    private readonly SortedList<int, double> dynamics = new() { [0] = 1 };
    private readonly HashSet<int> key;

    /// <param name="scale">The notes of the song's key.</param>
    /// <param name="beatsPerBar">Quarter notes in a bar.</param>
    /// <param name="pulse">Quarter notes between two strong beats: 1.5 if the bar is counted in groups of three eighths.</param>
    public Song(string name, int tempo, string scale, int beatsPerBar = 4, double pulse = 1)
    {
        Name = name;
        Tempo = tempo;
        BarLength = beatsPerBar * Notation.Beat;
        Pulse = (int)(pulse * Notation.Beat);
        Harmony = new Harmony(BarLength);
        key = [.. scale.Split(' ').Select(note => Notation.PitchClass(note).Class)];
    }

    public string Name { get; }

    /// <summary>Quarter notes a minute.</summary>
    public int Tempo { get; }
    public int BarLength { get; }
    public int Pulse { get; }
    public Harmony Harmony { get; }
    public IReadOnlyList<Voice> Voices => voices;

    /// <summary>Seconds of reverb.</summary>
    public double Hall { get; init; } = 2.2;

    /// <summary>Quarter notes between the repeats of the echo.</summary>
    public double EchoBeats { get; init; } = 0.75;

    /// <summary>Seconds for which the sound continues after the level's end.</summary>
    public double Ring { get; init; } = 4;

    /// <summary>
    /// Loudness of the finished sound in LUFS, a unit for perceived loudness. Songs that follow each other in the menu need the same value.
    /// </summary>
    public double Loudness { get; init; } = -14;

    /// <summary>Maximum peak in dB. Lossy compression can raise the peaks a little.</summary>
    public double Ceiling { get; init; } = -2;

    public List<int> Taps { get; } = [];

    /// <summary>Ticks of the taps on the way to diamonds beside the path.</summary>
    internal HashSet<int> DetourTaps { get; } = [];

    /// <summary>Ticks of the diamonds beside the path, which need a detour.</summary>
    public List<int> Gems { get; } = [];

    /// <summary>Ticks of the diamonds on the path itself.</summary>
    public List<int> PathGems { get; } = [];
    public List<int> Crowns { get; } = [];
    public List<(int Tick, PhraseKind Kind)> Phrases { get; } = [];
    public int End { get; private set; }

    public double Length => Seconds(End) + Ring;

    /// <summary>The tick at which the sound has ended, including its fade.</summary>
    public int LastTick => (int)Math.Ceiling(Length * Tempo / 60 * Notation.Beat);

    /// <summary>Returns the tick of a bar, counted from 1; 2.5 is the middle of the second bar.</summary>
    public int Bar(double bar) => (int)Math.Round((bar - 1) * BarLength);

    /// <summary>Returns the bar of a tick, counted from 1.</summary>
    public double BarAt(int tick) => 1 + (double)tick / BarLength;

    public double Seconds(double tick) => tick * 60 / Tempo / Notation.Beat;

    public bool InKey(int pitch) => key.Contains(pitch % 12);

    public Voice Add(Voice voice)
    {
        voices.Add(voice);
        return voice;
    }

    /// <summary>Begins a phrase. If `crown` is true, the level has a crown there, from which runs can continue.</summary>
    public void Phrase(double bar, PhraseKind kind, bool crown = false)
    {
        Phrases.Add((Bar(bar), kind));
        if (crown)
            Crowns.Add(Bar(bar));
    }

    /// <summary>Sets where the player taps (<c>x</c>), and where a diamond lies on the path (<c>o</c>) or beside it (<c>g</c>).</summary>
    public void Tap(double bar, string pattern)
    {
        foreach (var step in Notation.Steps(pattern, pattern.Count(c => c == '|') + 1, BarLength))
            (step.Sign switch { 'g' => Gems, 'o' => PathGems, _ => Taps }).Add(Bar(bar) + step.Start);
    }

    public void Finish(double bar) => End = Bar(bar);

    /// <summary>Copies some bars, with the chords and notes that they have so far, to the bar `at`.</summary>
    /// <param name="shift">Semitones by which the copy is transposed. Voices without a pitch, such as drum kits, stay unchanged.</param>
    /// <param name="without">Names of voices that are not copied.</param>
    public void Again(double from, int bars, double at, int shift = 0, params ReadOnlySpan<string> without)
    {
        Harmony.Copy(Bar(from), bars * BarLength, Bar(at), shift);
        foreach (var voice in voices)
            if (!without.Contains(voice.Name)) voice.Copy(Bar(from), bars * BarLength, Bar(at), voice.HasPitch ? shift : 0);
    }

    /// <summary>Sets a loudness factor for all voices at the given bars. It changes gradually from one point to the next.</summary>
    public void Dynamics(params ReadOnlySpan<(double Bar, double Loudness)> points)
    {
        foreach (var (bar, loudness) in points)
            dynamics[Bar(bar)] = loudness;
    }

    public double DynamicsAt(double tick)
    {
        var next = 0;
        while (next < dynamics.Count && dynamics.Keys[next] <= tick)
            next++;
        if (next == dynamics.Count) return dynamics.Values[^1];
        var (from, to) = (dynamics.Keys[next - 1], dynamics.Keys[next]);
        return double.Lerp(dynamics.Values[next - 1], dynamics.Values[next], (tick - from) / (to - from));
    }

    /// <summary>Returns a factor for the loudness of a note, depending on its position in the bar.</summary>
    public double Accent(int tick)
    {
        var place = tick % BarLength;
        return place == 0 ? 1.06 : place % Pulse == 0 ? 1 : place % (Notation.Beat / 2) == 0 ? 0.93 : 0.85;
    }

    /// <summary>
    /// Returns a voice's notes as musicians would play them. They follow the loudness curve of the song. Notes with a tap or a diamond are louder, and other
    /// notes can be slightly off the beat.
    /// </summary>
    public List<Note> Perform(Voice voice)
    {
        var chance = new Random(voices.IndexOf(voice) + 1);
        var ticksPerMillisecond = Tempo * Notation.Beat / 60000.0;
        var played = new List<Note>();
        foreach (var note in voice.Notes.OrderBy(note => note.Start).ThenBy(note => note.Pitch))
        {
            // The sum of two random values is mostly close to the middle, so most notes stay close to the beat.
            var stray = (chance.NextDouble() + chance.NextDouble() - 1) * 2 * voice.Looseness * ticksPerMillisecond;
            var isTapped = Taps.Concat(Gems).Concat(PathGems).Any(tap => Math.Abs(tap - note.Start) < Nearby);
            var weight = (isTapped ? 1.08 : DetourTaps.Contains(note.Start) ? 1.2 : 1) + (chance.NextDouble() - 0.5) * 0.08;
            var start = isTapped || DetourTaps.Contains(note.Start) ? note.Start : Math.Max(0, note.Start + (int)stray);
            played.Add(note with { Start = start, Loudness = note.Loudness * DynamicsAt(note.Start) * weight });
        }

        // Sort the notes and shorten some of them, because a key must be released before it is struck again.
        played.Sort((a, b) => a.Start.CompareTo(b.Start));
        for (var i = 0; i < played.Count; i++)
        {
            var next = played.FindIndex(i + 1, note => note.Pitch == played[i].Pitch);
            if (next >= 0 && played[i].End >= played[next].Start)
                played[i] = played[i] with { Length = Math.Max(1, played[next].Start - played[i].Start - 1) };
        }

        return played;
    }
}
