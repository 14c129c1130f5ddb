namespace Segno.Game;

/// <summary>A task of the first daily list.</summary>
public sealed class ScoreTask_TodayOne : LocalBean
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

/// <summary>The table of <see cref="ScoreTask_TodayOne"/>.</summary>
public sealed class ScoreTask_TodayOneModel : LocalModel<ScoreTask_TodayOne, int>
{
    public override string Filename => nameof(ScoreTask_TodayOne);

    public override int GetBeanKey(ScoreTask_TodayOne row) => row.Id;
}
