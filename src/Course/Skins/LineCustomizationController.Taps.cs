namespace Segno.Game;

// The times of the taps in a perfect run.
public sealed partial class LineCustomizationController
{
    /// <summary>
    /// Returns the times of a level's taps in seconds; null if they cannot be read. If the menu plays only a part of the song, returns the taps of this
    /// part and the first tap after it. `removeMenuStartTime` then makes the times count from the start of the part instead of the song.
    /// </summary>
    public static float[]? LevelClickTimes(LevelInAppName level, bool removeMenuStartTime)
    {
        var known = TapTimes.Instance.Known;
        if (!known.TryGetValue(level, out var times)) known[level] = times = ReadTaps(level);
        if (times is null || MenuPart(level) is not { } part) return times;
        var heard = times.SkipWhile(time => time < part.MenuStartTime).ToArray();
        var last = Array.FindIndex(heard, time => time >= part.MenuEndTime);
        if (last >= 0) heard = heard[..(last + 1)];
        return removeMenuStartTime ? Array.ConvertAll(heard, time => time - part.MenuStartTime) : heard;
    }

    /// <summary>Returns the settings for the part of the song that the menu plays; null for a level without such a part.</summary>
    internal static LevelConfig_level_sound? MenuPart(LevelInAppName level)
    {
        var name = level.ToString();
        return LocalModelManager.Instance.LevelConfig_level_sound.GetAllBeans()
            .FirstOrDefault(row => row.Name == name && row.MenuEndTime > row.MenuStartTime);
    }

    private static float[]? ReadTaps(LevelInAppName level)
    {
        if (Resources.Load<TextFile>($"levels/{level}/score") is not { } score || MF2TReader.ReadTempo(score) is not (> 0 and var tempo)) return null;
        var taps = MF2TReader.ReadOrNone(score, "").FirstOrDefault(static track => track.TrackName == "taps");
        return taps is null ? null : [.. taps.MidiNotes.Select(note => (float)(note.beatPosition * 60 / tempo))];
    }

    private sealed class TapTimes : Singleton<TapTimes>
    {
        public Dictionary<LevelInAppName, float[]?> Known { get; } = [];
    }
}
