namespace Segno.Game;

/// <summary>The screens that show texts and images of an activity.</summary>
public enum UIState
{
    MAIN = 1,
    SHOP = 2,
    TRYPLAY = 3,
    ENDING = 4,
}
