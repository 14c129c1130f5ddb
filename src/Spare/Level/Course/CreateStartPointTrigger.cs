namespace Segno.Game;

/// <summary>Marks a possible start point for the scene's author. The game does not use it.</summary>
[ForLevels]
[IgnoredMembers("Origin")]
public sealed class CreateStartPointTrigger : Component;
