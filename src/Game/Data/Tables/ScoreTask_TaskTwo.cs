namespace Segno.Game;

/// <summary>A task of the second list: how far to come in a level.</summary>
public sealed class ScoreTask_TaskTwo : LocalBean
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

/// <summary>The table of <see cref="ScoreTask_TaskTwo"/>.</summary>
public sealed class ScoreTask_TaskTwoModel : LocalModel<ScoreTask_TaskTwo, int>
{
    public override string Filename => nameof(ScoreTask_TaskTwo);

    public override int GetBeanKey(ScoreTask_TaskTwo row) => row.Id;
}
