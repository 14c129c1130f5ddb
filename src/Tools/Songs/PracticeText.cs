namespace Segno.Tools;

/// <summary>
/// Writes the taps of a song as notes for the practice level. Each track adds the notes of one step of the practice: first the taps at the starts of bars,
/// then the other taps from simple to unusual rhythms, then the diamonds beside the path. A beat of this text always lasts a second.
/// </summary>
public static class PracticeText
{
    /// <summary>The name of the song that players practise.</summary>
    public const string Song = "Beginning";

    private const int Steps = 9;

    // The delay of the notes in seconds. A tap may come at most 0.1 seconds before its note. With the delay, it may come slightly before or after the beat.
    private const double Lateness = 0.05;

    // Positions in a bar, in eighths, from simple to unusual rhythms.
    private static readonly int[] Places = [0, 4, 2, 6, 3, 7, 1, 5];

    public static string Write(Song song)
    {
        var ticksPerSecond = song.Tempo * Notation.Beat / 60;
        var text = new TrackText(Steps, ticksPerSecond, song.LastTick);
        foreach (var (index, taps) in Sort(song).Index())
            text.AddTrack($"tap{index + 1}", index + 1,
                taps.Order().Select(tick => new Note(tick + (int)(Lateness * ticksPerSecond), Notation.Beat / 4, 60, 0.8)));
        return text.ToString();
    }

    private static IEnumerable<int[]> Sort(Song song)
    {
        var starts = song.Taps.Where(tick => tick % song.BarLength == 0).ToArray();
        // The taps are sorted by their position in the bar. At equal positions, the taps of every other bar come first.
        var others = song.Taps.Except(starts).OrderBy(tick => Array.IndexOf(Places, tick % song.BarLength * Places.Length / song.BarLength))
            .ThenBy(tick => tick / song.BarLength % 2).Concat(song.Gems).ToArray();
        return others.Chunk((others.Length + Steps - 2) / (Steps - 1)).Prepend(starts);
    }
}
