namespace Segno.Game;

/// <summary>Covers the screen while a level loads.</summary>
public sealed class LoadingPage : Component;
