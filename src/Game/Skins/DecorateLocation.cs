namespace Segno.Game;

/// <summary>Where the tile of a hat lies.</summary>
public enum DecorateLocation
{
    None = 0,

    /// <summary>Among the skins, as the way to the hats.</summary>
    Shop = 1,
    Decorate = 2,
}
