namespace Segno.Game;

/// <summary>What the revive screen offers, or what the player has chosen there.</summary>
public enum RescueType { HEART = 0, VIDEO = 1, COINS = 2, HEART_INFINITE = 3, GETENERY = 4, NONE = 5 }
