namespace Segno.Game;

/// <summary>Marks an interface object that its author wants above its siblings. The game ignores it.</summary>
public sealed class SetAsLastChildrenEditor : Component;
