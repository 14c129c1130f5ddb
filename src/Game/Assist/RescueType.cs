namespace Segno.Game;

/// <summary>Ways to go on: the revive screen's offer, or the player's choice.</summary>
public enum RescueType { HEART = 0, VIDEO = 1, COINS = 2, HEART_INFINITE = 3, GETENERY = 4, NONE = 5 }
