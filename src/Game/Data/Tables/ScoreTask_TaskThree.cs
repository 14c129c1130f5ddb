namespace Segno.Game;

/// <summary>A task of the third list: how far to come in a level.</summary>
public sealed class ScoreTask_TaskThree : LocalBean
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

/// <summary>The table of <see cref="ScoreTask_TaskThree"/>.</summary>
public sealed class ScoreTask_TaskThreeModel : LocalModel<ScoreTask_TaskThree, int>
{
    public override string Filename => nameof(ScoreTask_TaskThree);

    public override int GetBeanKey(ScoreTask_TaskThree row) => row.Id;
}
