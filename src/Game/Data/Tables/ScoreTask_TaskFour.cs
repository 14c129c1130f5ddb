namespace Segno.Game;

/// <summary>A task of the fourth list: what to reach how often.</summary>
public sealed class ScoreTask_TaskFour : LocalBean
{
    public int Id { get; private set; }
    public int Type { get; private set; }
    public int Value { get; private set; }
    public int Score { get; private set; }

    protected override bool ReadImpl()
    {
        Id = readInt();
        Type = readInt();
        Value = readInt();
        Score = readInt();
        return true;
    }
}

/// <summary>The table of <see cref="ScoreTask_TaskFour"/>.</summary>
public sealed class ScoreTask_TaskFourModel : LocalModel<ScoreTask_TaskFour, int>
{
    public override string Filename => nameof(ScoreTask_TaskFour);

    public override int GetBeanKey(ScoreTask_TaskFour row) => row.Id;
}
