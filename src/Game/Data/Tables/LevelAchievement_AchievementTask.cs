namespace Segno.Game;

/// <summary>The condition of a medal in its older form.</summary>
public sealed class LevelAchievement_AchievementTask : KeyedBean
{
    public string TaskDescribe { get; private set; } = "";
    public string MoreDescribe { get; private set; } = "";

    protected override void ReadColumns()
    {
        TaskDescribe = readLocalString();
        MoreDescribe = readLocalString();
    }
}

/// <summary>The table of <see cref="LevelAchievement_AchievementTask"/>.</summary>
public sealed class LevelAchievement_AchievementTaskModel : KeyedModel<LevelAchievement_AchievementTask>;
