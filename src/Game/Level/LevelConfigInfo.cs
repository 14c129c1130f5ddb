namespace Segno.Game;

/// <summary>A row of the level table.</summary>
public sealed class LevelConfigInfo(LevelConfig_Level row)
{
    public LevelInAppName Level { get; } = (LevelInAppName)row.Id;
    public string Name { get; } = row.Name;

    /// <summary>Whether the level table requires a video before a trial of the level. The game does not use this value.</summary>
    public bool WatchVideo { get; } = row.WatchVideo != 0;
    public bool WatchPlaque { get; } = row.WatchPlaque != 0;
    public int LevelsPrice { get; } = row.LevelsPrice;
    public int IsSpecialLevel { get; } = row.IsSpecialLevel;
    public bool IsOnlyCNIPA { get; } = row.IsOnlyCNIPA != 0;
    public int PerfectScore { get; } = row.PerfectScore;
}
