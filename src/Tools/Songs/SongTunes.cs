namespace Segno.Tools;

/// <summary>
/// Finds notes that the tunes of two songs share. Keys and octaves do not matter, and neither do rhythms: a tune is compared by its intervals.
/// </summary>
public static class SongTunes
{
    // Nobody notices a shorter run, because scales and broken chords occur in many tunes.
    private const int MaxShared = 8;

    private static readonly int BassBelow = Notation.Pitch("c3");

    /// <summary>Returns a message for each pair of songs that share too many notes in a row.</summary>
    public static IEnumerable<string> Shared(IReadOnlyList<Song> songs)
    {
        Note[][] tunes = [.. songs.Select(Tune)];
        for (var i = 0; i < songs.Count; i++)
            for (var j = i + 1; j < songs.Count; j++)
                if (LongestRun(tunes[i], tunes[j]) is { Notes: > MaxShared } run)
                    yield return $"{songs[i].Name} and {songs[j].Name} share {run.Notes} notes of their tunes, from bar {songs[i].BarAt(tunes[i][run.First].Start):0.#} "
                        + $"and from bar {songs[j].BarAt(tunes[j][run.Second].Start):0.#} on; at most {MaxShared} are allowed";
    }

    // The tune lies under the taps. Of the voices that play under most of them, the loudest one is heard as the tune.
    private static Note[] Tune(Song song)
    {
        int[] ticks = [.. song.Phrases.Select(static phrase => phrase.Tick), song.End + 1];
        var taps = song.Taps.ToHashSet();
        return [.. ticks.Zip(ticks.Skip(1)).SelectMany(phrase =>
        {
            var lines = song.Voices.Where(static voice => voice.HasPitch)
                .Select(voice => (voice.Level, Notes: Line(voice, phrase.First, phrase.Second)))
                .Where(static line => line.Notes.Length > 0 && line.Notes.Average(static note => note.Pitch) >= BassBelow).ToArray();
            var most = lines.Select(Tapped).DefaultIfEmpty().Max();
            return lines.Where(line => Tapped(line) >= 0.7 * most).OrderByDescending(static line => line.Level).Select(static line => line.Notes).FirstOrDefault([]);
        })];

        int Tapped((double Level, Note[] Notes) line) => line.Notes.Count(note => taps.Contains(note.Start));
    }

    // Returns the highest notes of a voice, without repeated ones.
    private static Note[] Line(Voice voice, int from, int to)
    {
        Note[] notes = [.. voice.Notes.Where(note => note.Start >= from && note.Start < to)
            .GroupBy(static note => note.Start).OrderBy(static chord => chord.Key).Select(static chord => chord.MaxBy(static note => note.Pitch))];
        return [.. notes.Where((note, i) => i == 0 || note.Pitch != notes[i - 1].Pitch)];
    }

    // Returns the length of the longest run of notes with equal intervals, and its first note in each tune.
    private static (int Notes, int First, int Second) LongestRun(Note[] one, Note[] other)
    {
        var best = (Notes: 0, First: 0, Second: 0);
        var before = new int[other.Length];
        for (var i = 1; i < one.Length; i++)
        {
            var runs = new int[other.Length];
            for (var j = 1; j < other.Length; j++)
            {
                if (Step(one, i) != Step(other, j)) continue;
                runs[j] = before[j - 1] + 1;
                if (runs[j] + 1 > best.Notes) best = (runs[j] + 1, i - runs[j], j - runs[j]);
            }

            before = runs;
        }

        return best;

        static int Step(Note[] tune, int i) => (tune[i].Pitch - tune[i - 1].Pitch + 120) % 12;
    }
}
