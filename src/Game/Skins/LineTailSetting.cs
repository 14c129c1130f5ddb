namespace Segno.Game;

/// <summary>Switches the tail of the line: the one that is laid from here on, and the one that lies already.</summary>
[ForLevels]
public sealed class LineTailSetting : Component, IVolumeListener
{
    [Authored] public int index;
    [Authored] public bool NextHaveTail = true;

    /// <summary>-1 hides what lies, 1 shows it, anything else leaves it.</summary>
    [Authored] public int PreHaveTail;

    void IVolumeListener.VolumeEntered(Collider other)
    {
        if (GameCharacter.Instance is not { } line) return;
        line.HaveTail = NextHaveTail;
        if (PreHaveTail is not (-1 or 1)) return;
        foreach (var piece in line.LiveLines.Children) piece.IsActive = PreHaveTail == 1;
    }
}
