/*
 * Reads a medal condition as two numbers and a text key, after the id from `KeyedBean`.
 */
namespace Segno.Game;

/// <summary>The condition of a medal.</summary>
public sealed class LevelAchievement_LevelAchievementTask : KeyedBean
{
    public int Levels { get; private set; }
    public int LevelsState { get; private set; }
    public string TaskDescribeKey { get; private set; } = "";

    protected override void ReadColumns()
    {
        Levels = readInt();
        LevelsState = readInt();
        // If the file ends inside this last text, it becomes "" and the row is kept; a number cut
        // off there would drop the row.
        TaskDescribeKey = readLocalString();
    }
}

public sealed class LevelAchievement_LevelAchievementTaskModel : KeyedModel<LevelAchievement_LevelAchievementTask>;
