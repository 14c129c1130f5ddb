namespace Segno.Game;

/// <summary>Marks an interface object that should be drawn above its siblings. The game ignores it.</summary>
public sealed class SetAsLastChildrenEditor : Component;
