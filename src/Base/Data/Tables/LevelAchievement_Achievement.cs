/*
 * Decodes an older-style medal row with its own column layout, behind the usual model that finds
 * rows by id. `LocalModelManager` has no property for this model, so nothing there loads it.
 */
namespace Segno.Game;

/// <summary>A medal. This table is not used; the game reads `LevelAchievement_LevelAchievement` instead.</summary>
public sealed class LevelAchievement_Achievement : KeyedBean
{
    public string BadgePath { get; private set; } = "";
    public int OpenMainAchievement { get; private set; }
    public int CorrespondLevels { get; private set; }
    public string RewardIcon { get; private set; } = "";
    public string Reward { get; private set; } = "";
    public int TaskId { get; private set; }

    protected override void ReadColumns()
    {
        BadgePath = readLocalString();
        OpenMainAchievement = readInt();
        // A four-byte number here, but a text in `LevelAchievement_LevelAchievement`, so neither
        // class can read the other's file.
        CorrespondLevels = readInt();
        RewardIcon = readLocalString();
        Reward = readLocalString();
        TaskId = readInt();
    }
}

public sealed class LevelAchievement_AchievementModel : KeyedModel<LevelAchievement_Achievement>;
