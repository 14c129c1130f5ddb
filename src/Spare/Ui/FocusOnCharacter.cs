namespace Segno.Game;

/// <summary>This component has no behaviour.</summary>
public sealed class FocusOnCharacter : Component;
