namespace Segno.Game;

/// <summary>Aims of the levels' achievements; part of stored keys.</summary>
public enum AchievementType
{
    None = 0,

    /// <summary>Tries from the beginning of the level.</summary>
    PlayTime = 1,

    /// <summary>Names the level.</summary>
    LevelNum = 2,
    HaveLevel = 3,

    /// <summary>The skin that the line wears.</summary>
    UseLine = 4,
    LevelProcess = 5,
    LevelDiamond = 6,
    LevelCrownNum = 7,
    HurtConsumption = 8,

    /// <summary>Starts from a crown.</summary>
    LevelStartFromResurrection = 9,
}
