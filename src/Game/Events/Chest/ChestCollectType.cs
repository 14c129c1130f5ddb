namespace Segno.Game;

/// <summary>What the chest event collects.</summary>
public enum ChestCollectType
{
    NONE = 0,
    CROWN = 1,
}
