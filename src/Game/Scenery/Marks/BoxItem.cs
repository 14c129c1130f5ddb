namespace Segno.Game;

/// <summary>Gives its object a number.</summary>
[ForLevels]
public sealed class BoxItem : Component
{
    [Authored] public int location;
}
