namespace Segno.Game;

/// <summary>
/// Switches checkpoints of a level off. With the setting "1,3", only these two are available; with "1,3:false", all others are. Checkpoints are numbered
/// along the course, from 0.
/// </summary>
public sealed class CheckpointConfig : Singleton<CheckpointConfig>
{
    private const string KeyPrefix = "VZ_CHECKPOINTS";

    private readonly Dictionary<LevelInAppName, CheckpointsParam> levelCheckpoints = [];
    private bool isInitialized;

    /// <summary>Reads the settings once, as soon as they are available.</summary>
    public void Initialize()
    {
        if (isInitialized) return;
        isInitialized = true;
        GameSettings.Instance.WhenReady(ApplyRemoteParameters);
    }

    public void ApplyRemoteParameters()
    {
        GameSettings.Instance.Ready.Remove(ApplyRemoteParameters);
        foreach (var level in Enum.GetValues<LevelInAppName>())
            if (level != LevelInAppName.LENGTH
                && GameSettings.Instance.Get($"{KeyPrefix}_{level.ToString().ToUpperInvariant()}").Trim() is { Length: > 0 } text)
                levelCheckpoints[level] = Read(text);
    }

    public bool IsCheckpointAvailable(LevelInAppName level, int id) =>
        !levelCheckpoints.TryGetValue(level, out var setting) || setting.checkpoints.Length == 0 || setting.checkpoints.Contains(id) == setting.available;

    private static CheckpointsParam Read(string text)
    {
        var pieces = text.Split(':');
        var isListed = pieces is not [_, var flag] || !bool.TryParse(flag, out var value) || value;
        return new(isListed, [.. TextList.Numbers<int>(pieces[0], ",").OfType<int>()]);
    }

    /// <summary>
    /// A setting for one level. If `available` is true, only the listed checkpoints are available; if it is false, all others are. An empty list has no
    /// effect.
    /// </summary>
    private readonly record struct CheckpointsParam(bool available, int[] checkpoints);
}
