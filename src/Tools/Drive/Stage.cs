using Segno.Engine;

namespace Segno.Tools;

/// <summary>A running game that a script controls.</summary>
internal abstract class Stage : IDisposable
{
    /// <summary>The reason why screenshots are not possible; null if they are.</summary>
    public virtual string? NoPictureReason => null;

    /// <summary>Runs a frame. Returns false if the game has ended.</summary>
    public abstract bool Frame(bool isWatched = false);

    public abstract void Feed(InputEvent e);

    public abstract void Resize(int width, int height);

    /// <summary>Simulates that the window gets or loses the focus.</summary>
    public abstract void SetFocus(bool hasFocus);

    /// <summary>Returns the image of the last frame. That frame must have been run with `isWatched`.</summary>
    public Texture ReadPicture() => Screen.Read();

    public abstract void Dispose();
}
