namespace Segno.Game;

/// <summary>One skin of the line.</summary>
public sealed class LineCustomizationSettings : Component;
