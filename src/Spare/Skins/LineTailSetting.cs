namespace Segno.Game;

/// <summary>Shows or hides the tail of the line when an object, such as the line's head, enters this volume.</summary>
[ForLevels]
public sealed class LineTailSetting : Component, IVolumeListener
{
    [Authored] public int index;
    [Authored] public bool NextHaveTail = true;

    /// <summary>What happens to the existing tail: -1 hides it, 1 shows it, any other value leaves it unchanged.</summary>
    [Authored] public int PreHaveTail;

    void IVolumeListener.VolumeEntered(Collider other)
    {
        if (GameCharacter.Instance is not { } line) return;
        line.HaveTail = NextHaveTail;
        if (PreHaveTail is not (-1 or 1)) return;
        foreach (var piece in line.LiveLines.Children) piece.IsActive = PreHaveTail == 1;
    }
}
