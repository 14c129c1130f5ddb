namespace Segno.Game;

/// <summary>The screen that contains the tile of a hat.</summary>
public enum DecorateLocation
{
    None = 0,

    /// <summary>The tile is among the skins and opens the hats.</summary>
    Shop = 1,
    Decorate = 2,
}
