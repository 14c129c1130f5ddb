namespace Segno.Game;

/// <summary>A task of the first list: how far to come in a level.</summary>
public sealed class ScoreTask_TaskOne : LocalBean
{
    public int Id { get; private set; }
    public int Level { get; private set; }
    public int Progress { get; private set; }
    public int Score { get; private set; }

    protected override bool ReadImpl()
    {
        Id = readInt();
        Level = readInt();
        Progress = readInt();
        Score = readInt();
        return true;
    }
}

/// <summary>The table of <see cref="ScoreTask_TaskOne"/>.</summary>
public sealed class ScoreTask_TaskOneModel : LocalModel<ScoreTask_TaskOne, int>
{
    public override string Filename => nameof(ScoreTask_TaskOne);

    public override int GetBeanKey(ScoreTask_TaskOne row) => row.Id;
}
