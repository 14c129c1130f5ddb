namespace Segno.Game;

/// <summary>Marks a moment of the song for the author of a level.</summary>
[ForLevels]
public sealed class LevelBaseTimeMarker : Component
{
    [Authored] public float ConstTime;
}
