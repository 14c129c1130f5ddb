namespace Segno.Game;

/// <summary>The condition of a medal in its older form.</summary>
public sealed class LevelAchievement_AchievementTask : LocalBean
{
    public int Id { get; private set; }
    public string TaskDescribe { get; private set; } = "";
    public string MoreDescribe { get; private set; } = "";

    protected override bool ReadImpl()
    {
        Id = readInt();
        TaskDescribe = readLocalString();
        MoreDescribe = readLocalString();
        return true;
    }
}

/// <summary>The table of <see cref="LevelAchievement_AchievementTask"/>.</summary>
public sealed class LevelAchievement_AchievementTaskModel : LocalModel<LevelAchievement_AchievementTask, int>
{
    public override string Filename => nameof(LevelAchievement_AchievementTask);

    public override int GetBeanKey(LevelAchievement_AchievementTask row) => row.Id;
}
