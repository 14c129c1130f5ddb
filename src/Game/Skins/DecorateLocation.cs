namespace Segno.Game;

/// <summary>The screen that contains the tile of a hat.</summary>
public enum DecorateLocation
{
    None = 0,

    /// <summary>The tile lies in the shop of skins and opens the shop of hats.</summary>
    Shop = 1,
    Decorate = 2,
}
