namespace Segno.Game;

/// <summary>The columns of a task that requires progress in a level.</summary>
public abstract class LevelTaskBean : KeyedBean
{
    /// <summary>The level of the task: a value of <see cref="LevelInAppName"/>.</summary>
    public int Level { get; private set; }

    public int Progress { get; private set; }
    public int Score { get; private set; }

    protected override void ReadColumns()
    {
        Level = readInt();
        Progress = readInt();
        Score = readInt();
    }
}
