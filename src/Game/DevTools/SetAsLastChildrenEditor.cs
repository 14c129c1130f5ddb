namespace Segno.Game;

/// <summary>Marks what whoever arranges an interface wants above its siblings; the game does nothing with it.</summary>
public sealed class SetAsLastChildrenEditor : Component;
