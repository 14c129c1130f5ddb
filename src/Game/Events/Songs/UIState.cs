namespace Segno.Game;

/// <summary>The screen that asks an activity for its widgets.</summary>
public enum UIState
{
    MAIN = 1,
    SHOP = 2,
    TRYPLAY = 3,
    ENDING = 4,
}
