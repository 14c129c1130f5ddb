namespace Segno.Game;

/// <summary>A medal: its levels, badge and reward. Its id is a value of <see cref="MedalType"/>.</summary>
public sealed class LevelAchievement_LevelAchievement : KeyedBean
{
    public string BadgePath { get; private set; } = "";
    public int OpenMainAchievement { get; private set; }

    /// <summary>The levels that count for the medal: values of <see cref="LevelInAppName"/>.</summary>
    public string CorrespondLevels { get; private set; } = "";
    public string RewardIcon { get; private set; } = "";

    /// <summary>The reward: a value of <see cref="AchRewardType"/> and an amount.</summary>
    public string Reward { get; private set; } = "";
    public string BadgeName { get; private set; } = "";
    public string BadgeDescribe { get; private set; } = "";

    /// <summary>The number of the condition for the medal. <see cref="LevelAchievementController.IsLevelTaskDone"/> checks the condition.</summary>
    public int TaskId { get; private set; }

    protected override void ReadColumns()
    {
        BadgePath = readLocalString();
        OpenMainAchievement = readInt();
        CorrespondLevels = readLocalString();
        RewardIcon = readLocalString();
        Reward = readLocalString();
        BadgeName = readLocalString();
        BadgeDescribe = readLocalString();
        TaskId = readInt();
    }
}

public sealed class LevelAchievement_LevelAchievementModel : KeyedModel<LevelAchievement_LevelAchievement>;
