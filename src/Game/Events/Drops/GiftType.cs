namespace Segno.Game;

/// <summary>Possible rewards at the end of a stage of the drops, as its table names them.</summary>
public enum GiftType { NONE = 0, LEVEL = 1, SKIN = 2, GEMS = 3, CUBES = 4, HEARTS = 5, InfiniteCUBES = 6 }
