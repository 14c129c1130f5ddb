using static SDL.SDL3;

namespace Segno.Desktop;

/// <summary>Hides the mouse pointer while it does not move, so that it does not cover the course.</summary>
internal sealed class RestingPointer
{
    private const ulong Rest = 2000;

    // The movement in pixels that does not show a hidden pointer again, because pressing a button can shake the mouse.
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

    /// <summary>Called once a frame. The pointer is visible while the window is in the background.</summary>
    public void Refresh(bool isFocused)
    {
        var isResting = isFocused && SDL_GetTicks() - movedAt > Rest;
        if (isResting == isHidden) return;
        isHidden = isResting;
        if (isHidden) SDL_HideCursor();
        else SDL_ShowCursor();
    }
}
