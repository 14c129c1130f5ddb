namespace Segno.Game;

/// <summary>Marks a text that keeps its font in every language.</summary>
public sealed class IgnoreDefaultFont : Component;
