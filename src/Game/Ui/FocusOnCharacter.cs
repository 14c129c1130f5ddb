namespace Segno.Game;

/// <summary>Marks an object that the view turns to. The component itself does nothing.</summary>
public sealed class FocusOnCharacter : Component;
