namespace Segno.Game;

/// <summary>The catalogue of skins: which there are, which are owned, which is worn.</summary>
public sealed class LineCustomizationController : Component;
