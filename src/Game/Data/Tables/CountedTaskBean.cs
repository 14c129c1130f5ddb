namespace Segno.Game;

/// <summary>The columns of a task that asks for a number of something.</summary>
public abstract class CountedTaskBean : KeyedBean
{
    public int Type { get; private set; }
    public int Value { get; private set; }
    public int Score { get; private set; }

    protected override void ReadColumns()
    {
        Type = readInt();
        Value = readInt();
        Score = readInt();
    }
}
