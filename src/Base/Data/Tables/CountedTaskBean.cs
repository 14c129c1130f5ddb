namespace Segno.Game;

/// <summary>The columns of a task that has a kind and a value.</summary>
public abstract class CountedTaskBean : KeyedBean
{
    /// <summary>The kind of task: a value of <see cref="TaskSystem.Task"/>.</summary>
    public int Type { get; private set; }

    /// <summary>The number that the player must reach, if the kind of task needs one. For `TaskSystem.Task.LevelPrefect`, the level that must be played perfectly.</summary>
    public int Value { get; private set; }

    public int Score { get; private set; }

    protected override void ReadColumns()
    {
        Type = readInt();
        Value = readInt();
        Score = readInt();
    }
}
