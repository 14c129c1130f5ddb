namespace Segno.Game;

/// <summary>Stores a number for its object. The game does not read it.</summary>
[ForLevels]
public sealed class BoxItem : Component
{
    [Authored] public int location;
}
