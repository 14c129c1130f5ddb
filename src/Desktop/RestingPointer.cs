using static SDL.SDL3;

namespace Segno.Desktop;

/// <summary>Hides the mouse pointer if it has not moved for some time, so that it does not cover the course.</summary>
internal sealed class RestingPointer
{
    private const ulong Rest = 2000;

    // Movements of a hidden pointer up to this distance, in units of the window, are ignored, because pressing a button can shake the mouse.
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

    /// <summary>Hides or shows the pointer. Called once a frame. The pointer is always visible while the window has no focus.</summary>
    public void Refresh(bool isFocused)
    {
        var isResting = isFocused && SDL_GetTicks() - movedAt > Rest;
        if (isResting == isHidden) return;
        isHidden = isResting;
        if (isHidden) SDL_HideCursor();
        else SDL_ShowCursor();
    }
}
