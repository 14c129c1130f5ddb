namespace Segno.Game;

/// <summary>Marks an interface object that should be drawn above its siblings. The game ignores it.</summary>
[ForLevels]
public sealed class SetAsLastChildrenEditor : Component;
