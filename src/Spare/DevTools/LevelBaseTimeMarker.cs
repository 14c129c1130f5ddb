namespace Segno.Game;

/// <summary>Marks a moment of the song for level authors.</summary>
[ForLevels]
[IgnoredMembers("ConstTime")]
public sealed class LevelBaseTimeMarker : Component;
