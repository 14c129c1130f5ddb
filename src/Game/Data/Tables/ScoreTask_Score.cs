namespace Segno.Game;

/// <summary>A step of the score with its rewards.</summary>
public sealed class ScoreTask_Score : KeyedBean
{
    public int Score { get; private set; }

    /// <summary>Values of <see cref="TaskReward"/>, with a list of as many amounts; the backup serves who has the first already.</summary>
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

/// <summary>The table of <see cref="ScoreTask_Score"/>.</summary>
public sealed class ScoreTask_ScoreModel : KeyedModel<ScoreTask_Score>;
