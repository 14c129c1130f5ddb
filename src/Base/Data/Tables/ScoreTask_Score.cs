namespace Segno.Game;

/// <summary>A score that the player can reach, and its rewards.</summary>
public sealed class ScoreTask_Score : KeyedBean
{
    public int Score { get; private set; }

    /// <summary>
    /// The types of the rewards: values of <see cref="TaskReward"/>. `RewardValue` contains the amount for each type, or the level or skin.
    /// </summary>
    public string RewardType { get; private set; } = "";
    public string RewardValue { get; private set; } = "";
    public string BackupType { get; private set; } = "";
    public string BackupValue { get; private set; } = "";

    protected override void ReadColumns()
    {
        Score = readInt();
        RewardType = readLocalString();
        RewardValue = readLocalString();
        BackupType = readLocalString();
        BackupValue = readLocalString();
    }
}

public sealed class ScoreTask_ScoreModel : KeyedModel<ScoreTask_Score>;
