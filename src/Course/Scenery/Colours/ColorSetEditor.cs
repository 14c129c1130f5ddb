namespace Segno.Game;

/// <summary>Holds a colour set in a scene.</summary>
[ForLevels]
public sealed class ColorSetEditor : Component
{
    [Authored] public ColorSet colorSet = new();
}
