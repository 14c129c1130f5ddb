namespace Segno.Game;

/// <summary>A task of the second daily list.</summary>
public sealed class ScoreTask_TodayTwo : LocalBean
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

/// <summary>The table of <see cref="ScoreTask_TodayTwo"/>.</summary>
public sealed class ScoreTask_TodayTwoModel : LocalModel<ScoreTask_TodayTwo, int>
{
    public override string Filename => nameof(ScoreTask_TodayTwo);

    public override int GetBeanKey(ScoreTask_TodayTwo row) => row.Id;
}
