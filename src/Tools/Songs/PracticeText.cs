namespace Segno.Tools;

/// <summary>
/// The taps of a song as the notes of the practice level, with a track for each of its steps. The first track has the taps at the starts of bars. The other
/// taps follow, from simple to unusual rhythms, and then the diamonds beside the path. A beat of this text lasts a second, whatever the song's tempo.
/// </summary>
public static class PracticeText
{
    /// <summary>The name of the song that players practise.</summary>
    public const string Song = "Beginning";

    private const int Steps = 9;

    // Delay of the notes in seconds. A note accepts taps in the tenth of a second before it, so half of that time then lies after the beat.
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
        // If taps at the same position in a bar are spread over two steps, those in every other bar come first.
        var others = song.Taps.Except(starts).OrderBy(tick => Array.IndexOf(Places, tick % song.BarLength * Places.Length / song.BarLength))
            .ThenBy(tick => tick / song.BarLength % 2).Concat(song.Gems).ToArray();
        return others.Chunk((others.Length + Steps - 2) / (Steps - 1)).Prepend(starts);
    }
}
