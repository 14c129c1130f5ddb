namespace Segno.Game;

/// <summary>An authoring tool: asks the editor to draw the colliders of a level. It has no effect during a run.</summary>
[ForLevels]
[IgnoredMembers("showColliders", "color", "colliders")]
public sealed class ShowCollidersInScene : Component;
