namespace Segno.Game;

/// <summary>A skin as a reward, with the source that grants it and whether it is granted permanently.</summary>
public sealed class LineUnlockParams(LineCustomizationNames type, UnlockLineSource source)
{
    public LineCustomizationNames type { get; } = type;
    public UnlockLineSource unlockLineSource { get; } = source;
    public UnlockLineType unlockLineType { get; } = LineCustomizationController.Instance?.UnlockType(type, source) ?? UnlockLineType.Permanently;
    public bool isTemporary => unlockLineType == UnlockLineType.Temporarily;
}
