namespace Segno.Game;

/// <summary>What a stage of the drops may give at its end, as its table names it.</summary>
public enum GiftType { NONE = 0, LEVEL = 1, SKIN = 2, GEMS = 3, CUBES = 4, HEARTS = 5, InfiniteCUBES = 6 }
