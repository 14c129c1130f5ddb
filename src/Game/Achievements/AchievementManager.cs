namespace Segno.Game;

/// <summary>Loads the achievements and keeps their progress; there are none yet.</summary>
public sealed class AchievementManager : Singleton<AchievementManager>
{
    public static Signal OnFinishLoad = new();

    public bool isLoaded => false;

    /// <summary>-1 until the player has seen the achievements.</summary>
    public int redDotState => 0;

    public bool HasRewardToClaim => false;

    public void Setup() { }
}
