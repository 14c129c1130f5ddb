namespace Segno.Game;

/// <summary>Stores a number for its object.</summary>
[ForLevels]
public sealed class BoxItem : Component
{
    [Authored] public int location;
}
