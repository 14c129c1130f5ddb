namespace Segno.Game;

/// <summary>The kinds of items that fill the chest.</summary>
public enum ChestCollectType
{
    NONE = 0,
    CROWN = 1,
}
