namespace Segno.Game;

/// <summary>Things that the chest event collects.</summary>
public enum ChestCollectType
{
    NONE = 0,
    CROWN = 1,
}
