namespace Segno.Game;

/// <summary>The look of a level, the menu or a stretch of the course: light, fog, background and materials.</summary>
public sealed class ColorSet;
