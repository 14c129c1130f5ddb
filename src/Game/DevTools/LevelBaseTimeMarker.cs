namespace Segno.Game;

/// <summary>Marks a moment of the song for level authors.</summary>
[ForLevels]
public sealed class LevelBaseTimeMarker : Component
{
    [Authored] public float ConstTime;
}
