namespace Segno.Game;

/// <summary>The towers. Never rename a member, because the names are part of storage keys.</summary>
public enum TowerName
{
    None = 0,
    VGame = 6,
    Samurai = 7,
}
