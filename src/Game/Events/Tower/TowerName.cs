namespace Segno.Game;

/// <summary>The towers of levels; the names are part of stored keys.</summary>
public enum TowerName
{
    None = 0,
    VGame = 6,
    Samurai = 7,
}
