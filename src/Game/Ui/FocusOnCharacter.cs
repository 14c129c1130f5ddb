namespace Segno.Game;

/// <summary>Marks what the view turns to; it does nothing itself.</summary>
public sealed class FocusOnCharacter : Component;
