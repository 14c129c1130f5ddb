namespace Segno.Game;

/// <summary>The possible rewards of the drops event. The table of stages contains their names.</summary>
public enum GiftType { NONE = 0, LEVEL = 1, SKIN = 2, GEMS = 3, CUBES = 4, HEARTS = 5, InfiniteCUBES = 6 }
