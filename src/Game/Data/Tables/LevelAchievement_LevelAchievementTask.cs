/*
 * Reads medal conditions as rows of three numbers and a closing text, keyed by the first number.
 */
namespace Segno.Game;

/// <summary>The condition of a medal.</summary>
public sealed class LevelAchievement_LevelAchievementTask : LocalBean
{
    public int Id { get; private set; }
    public int Levels { get; private set; }
    public int LevelsState { get; private set; }
    public string TaskDescribeKey { get; private set; } = "";

    /// <summary>
    /// The row is filled in the order of the columns, and true is returned without checking them; a
    /// level or state outside the expected range passes through to the reader of the table.
    /// </summary>
    protected override bool ReadImpl()
    {
        Id = readInt();
        Levels = readInt();
        LevelsState = readInt();
        TaskDescribeKey = readLocalString();
        return true;
    }
}

/// <summary>The table of <see cref="LevelAchievement_LevelAchievementTask"/>.</summary>
public sealed class LevelAchievement_LevelAchievementTaskModel : LocalModel<LevelAchievement_LevelAchievementTask, int>
{
    public override string Filename => nameof(LevelAchievement_LevelAchievementTask);

    public override int GetBeanKey(LevelAchievement_LevelAchievementTask row) => row.Id;
}
