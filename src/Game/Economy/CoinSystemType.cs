namespace Segno.Game;

/// <summary>The missions of a level, in the order in which they are checked.</summary>
public enum CoinSystemType
{
    COLLECT_3_DIAMONTS = 0,
    COLLECT_5_DIAMONTS = 1,
    COLLECT_8_DIAMONTS = 2,
    COLLECT_10_DIAMONTS = 3,
    COLLECT_1_CROWN = 4,
    COLLECT_3_CROWNS = 5,
    LENGTH = 6,
}

/// <summary>The state of a mission: just completed, completed earlier, or not completed.</summary>
public enum MissionDoneType { ActualDone = 0, EarlierDone = 1, Undone = 2 }
