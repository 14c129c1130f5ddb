namespace Segno.Tools;

/// <summary>The chords of a song and their times.</summary>
public sealed class Harmony(int barLength)
{
    private readonly SortedList<int, Chord> chords = [];

    public IEnumerable<int> Changes => chords.Keys;

    /// <summary>
    /// Writes chords from the tick `start`, with <c>|</c> between two bars. The chords of a bar share its length evenly: <c>D | A/C# | G A</c>.
    /// </summary>
    public void Write(int start, string symbols)
    {
        foreach (var (bar, text) in symbols.Split('|').Index())
        {
            var names = text.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries);
            foreach (var (i, name) in names.Index())
                chords[start + bar * barLength + i * barLength / names.Length] = Chord.Read(name);
        }
    }

    /// <summary>Copies the chords of some bars, transposed by `shift` semitones.</summary>
    public void Copy(int from, int length, int to, int shift = 0)
    {
        var copied = chords.Where(entry => entry.Key > from && entry.Key < from + length).Prepend(new(from, At(from))).ToArray();
        foreach (var (tick, chord) in copied) chords[tick + to - from] = chord.Moved(shift);
    }

    public Chord At(int tick) =>
        chords.LastOrDefault(entry => entry.Key <= tick).Value ?? throw new InvalidOperationException($"No chord sounds in bar {tick / barLength + 1}.");

    /// <summary>Returns the next chord after a tick; the last chord if none follows.</summary>
    public Chord After(int tick) => chords.FirstOrDefault(entry => entry.Key > tick).Value ?? At(tick);

    public int ChangeAfter(int tick) => chords.Keys.FirstOrDefault(key => key > tick, int.MaxValue);
}
