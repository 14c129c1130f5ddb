namespace Segno.Game;

/// <summary>The possible rewards of the drops event, as numbered in the table.</summary>
public enum GiftType { NONE = 0, LEVEL = 1, SKIN = 2, GEMS = 3, CUBES = 4, HEARTS = 5, InfiniteCUBES = 6 }
