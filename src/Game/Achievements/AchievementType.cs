namespace Segno.Game;

/// <summary>The kinds of conditions in achievements of levels. Their numbers are part of stored keys.</summary>
public enum AchievementType
{
    None = 0,

    /// <summary>The number of runs from the beginning of the level.</summary>
    PlayTime = 1,

    /// <summary>The number of the level.</summary>
    LevelNum = 2,
    HaveLevel = 3,

    /// <summary>The skin of the line.</summary>
    UseLine = 4,
    LevelProcess = 5,
    LevelDiamond = 6,
    LevelCrownNum = 7,
    HurtConsumption = 8,

    /// <summary>The number of starts from a checkpoint.</summary>
    LevelStartFromResurrection = 9,
}
