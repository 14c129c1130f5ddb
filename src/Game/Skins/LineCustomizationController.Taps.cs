namespace Segno.Game;

// The times of the taps in a perfect run. Preview lines and decorations of the menu turn at them.
public sealed partial class LineCustomizationController
{
    /// <summary>
    /// Returns the tap times in seconds, from the start of the song or of the part that the menu plays. Null for a level without a score.
    /// </summary>
    public static float[]? LevelClickTimes(LevelInAppName level, bool removeMenuStartTime)
    {
        var known = TapTimes.Instance.Known;
        if (!known.TryGetValue(level, out var times)) known[level] = times = ReadTaps(level);
        var start = removeMenuStartTime ? LevelsController.INSTANCE.Level(level).OrNull()?.LevelSoundtrackObject.OrNull()?.MenuStartTime ?? 0 : 0;
        return times is not null && start > 0 ? [.. times.Select(time => time - start)] : times;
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
