namespace Segno.Game;

/// <summary>Loads the achievements and keeps their progress; there are none yet.</summary>
public sealed class AchievementManager : Singleton<AchievementManager>
{
    public void Setup() { }
}
