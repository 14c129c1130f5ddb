namespace Segno.Game;

/// <summary>The ways to continue: the offer of the revive screen, or the player's choice.</summary>
public enum RescueType { HEART = 0, VIDEO = 1, COINS = 2, HEART_INFINITE = 3, GETENERY = 4, NONE = 5 }
