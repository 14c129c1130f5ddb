namespace Segno.Game;

/// <summary>The screens for which a song event has texts and images.</summary>
public enum UIState
{
    MAIN = 1,
    SHOP = 2,
    TRYPLAY = 3,
    ENDING = 4,
}
