namespace Segno.Game;

/// <summary>A step of the score with its rewards.</summary>
public sealed class ScoreTask_Score : LocalBean
{
    public int Id { get; private set; }
    public int Score { get; private set; }
    public string RewardType { get; private set; } = "";
    public string RewardValue { get; private set; } = "";
    public string BackupType { get; private set; } = "";
    public string BackupValue { get; private set; } = "";

    protected override bool ReadImpl()
    {
        Id = readInt();
        Score = readInt();
        RewardType = readLocalString();
        RewardValue = readLocalString();
        BackupType = readLocalString();
        BackupValue = readLocalString();
        return true;
    }
}

/// <summary>The table of <see cref="ScoreTask_Score"/>.</summary>
public sealed class ScoreTask_ScoreModel : LocalModel<ScoreTask_Score, int>
{
    public override string Filename => nameof(ScoreTask_Score);

    public override int GetBeanKey(ScoreTask_Score row) => row.Id;
}
