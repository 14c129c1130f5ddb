namespace Segno.Game;

/// <summary>A medal as its table has it.</summary>
public sealed record MedalInfo
{
    public int Id { get; init; }
    public string BadgePath { get; init; } = "";

    /// <summary>1: it has a screen of its own.</summary>
    public int OpenMainAchievement { get; init; }

    /// <summary>Numbers of its levels, as in "31|21".</summary>
    public string CorrespondLevels { get; init; } = "";
    public string RewardIcon { get; init; } = "";

    /// <summary>A kind of <see cref="AchRewardType"/> and an amount, as in "1|5".</summary>
    public string Reward { get; init; } = "";
    public string BadgeName { get; init; } = "";
    public string BadgeDescribe { get; init; } = "";

    /// <summary>The aim of each of its levels.</summary>
    public int TaskId { get; init; }
    public List<MedalTaskInfo> Tasks { get; } = [];
}

/// <summary>A kind of task of a medal.</summary>
public sealed record MedalTaskInfo(int Id, int Levels, int LevelsState, string TaskDescribeKey);
