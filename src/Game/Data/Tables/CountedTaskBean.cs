namespace Segno.Game;

/// <summary>The columns of a task that asks for a number of something.</summary>
public abstract class CountedTaskBean : KeyedBean
{
    /// <summary>A value of <see cref="TaskSystem.Task"/>.</summary>
    public int Type { get; private set; }

    /// <summary>How many it asks for, or the level that is to be played perfectly.</summary>
    public int Value { get; private set; }

    public int Score { get; private set; }

    protected override void ReadColumns()
    {
        Type = readInt();
        Value = readInt();
        Score = readInt();
    }
}
