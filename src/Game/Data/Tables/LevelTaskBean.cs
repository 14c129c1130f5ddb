namespace Segno.Game;

/// <summary>The columns of a task that asks how far the player has come in a level.</summary>
public abstract class LevelTaskBean : KeyedBean
{
    /// <summary>A value of <see cref="LevelInAppName"/>.</summary>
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
