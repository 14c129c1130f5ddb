/*
 * Reads older medals as rows of seven columns and keys them by the first, so that the model can
 * serve a row by its number.
 */
namespace Segno.Game;

/// <summary>A medal in its older form, for one level.</summary>
public sealed class LevelAchievement_Achievement : LocalBean
{
    public int Id { get; private set; }
    public string BadgePath { get; private set; } = "";
    public int OpenMainAchievement { get; private set; }
    public int CorrespondLevels { get; private set; }
    public string RewardIcon { get; private set; } = "";
    public string Reward { get; private set; } = "";
    public int TaskId { get; private set; }

    /// <summary>
    /// Texts and numbers alternate here: column two is a text, three and four are numbers, five and
    /// six are texts, seven is a number. A new column needs its read at the same position as in the
    /// table.
    /// </summary>
    protected override bool ReadImpl()
    {
        Id = readInt();
        BadgePath = readLocalString();
        OpenMainAchievement = readInt();
        CorrespondLevels = readInt();
        RewardIcon = readLocalString();
        Reward = readLocalString();
        TaskId = readInt();
        return true;
    }
}

/// <summary>The table of <see cref="LevelAchievement_Achievement"/>.</summary>
public sealed class LevelAchievement_AchievementModel : LocalModel<LevelAchievement_Achievement, int>
{
    public override string Filename => nameof(LevelAchievement_Achievement);

    public override int GetBeanKey(LevelAchievement_Achievement row) => row.Id;
}
