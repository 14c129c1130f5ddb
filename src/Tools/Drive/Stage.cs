using Segno.Engine;

namespace Segno.Tools;

/// <summary>A running program as a script sees it.</summary>
internal abstract class Stage : IDisposable
{
    /// <summary>Why there are no pictures; null when there are.</summary>
    public virtual string? Blindness => null;

    /// <summary>Runs a frame; false when the program has ended.</summary>
    public abstract bool Frame(bool isWatched = false);

    public abstract void Feed(InputEvent e);

    public abstract void Resize(int width, int height);

    /// <summary>Takes the player's attention away from the window, or gives it back.</summary>
    public abstract void SetFocus(bool hasFocus);

    /// <summary>The last watched frame.</summary>
    public Texture ReadPicture() => Screen.Read();

    public abstract void Dispose();
}
