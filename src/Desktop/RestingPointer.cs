using static SDL.SDL3;

namespace Segno.Desktop;

/// <summary>Hides the mouse pointer while nobody moves it, so that it does not stand on the course.</summary>
internal sealed class RestingPointer
{
    private const ulong Rest = 2000;

    // A press of the button moves most mice a little.
    private const float Tremor = 4;

    private (float X, float Y) place;
    private ulong movedAt;
    private bool isHidden;

    public void Move(float x, float y)
    {
        if (isHidden && Math.Abs(x - place.X) + Math.Abs(y - place.Y) <= Tremor) return;
        place = (x, y);
        movedAt = SDL_GetTicks();
    }

    /// <summary>Once a frame; in the back it is shown, since it belongs to others there.</summary>
    public void Refresh(bool isFocused)
    {
        var isResting = isFocused && SDL_GetTicks() - movedAt > Rest;
        if (isResting == isHidden) return;
        isHidden = isResting;
        if (isHidden) SDL_HideCursor();
        else SDL_ShowCursor();
    }
}
