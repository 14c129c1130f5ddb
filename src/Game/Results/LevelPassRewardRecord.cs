namespace Segno.Game;

/// <summary>The three rewards for the first completion of a level. The progress bar shows each reward at its percentage.</summary>
public sealed record LevelPassRewardRecord
{
    public int Id { get; init; }
    public int Level { get; init; }
    public int Percent1 { get; init; }
    public int RewardType1 { get; init; }
    public int RewardValue1 { get; init; }
    public int Percent2 { get; init; }
    public int RewardType2 { get; init; }
    public int RewardValue2 { get; init; }
    public int Percent3 { get; init; }
    public int RewardType3 { get; init; }
    public int RewardValue3 { get; init; }

    public PassReward[] Rewards =>
    [
        new(Percent1, (ItemName)RewardType1, RewardValue1),
        new(Percent2, (ItemName)RewardType2, RewardValue2),
        new(Percent3, (ItemName)RewardType3, RewardValue3),
    ];

    public static LevelPassRewardRecord Of(LevelData_PassReward row) => new()
    {
        Id = row.Id,
        Level = row.Level,
        Percent1 = row.Percent1,
        RewardType1 = row.RewardType1,
        RewardValue1 = row.RewardValue1,
        Percent2 = row.Percent2,
        RewardType2 = row.RewardType2,
        RewardValue2 = row.RewardValue2,
        Percent3 = row.Percent3,
        RewardType3 = row.RewardType3,
        RewardValue3 = row.RewardValue3,
    };
}

/// <summary>One of the three rewards of a level.</summary>
public readonly record struct PassReward(int Percent, ItemName Kind, int Amount);
