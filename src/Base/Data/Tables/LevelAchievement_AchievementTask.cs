namespace Segno.Game;

/// <summary>The condition of a medal. This table is not used.</summary>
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

public sealed class LevelAchievement_AchievementTaskModel : KeyedModel<LevelAchievement_AchievementTask>;
