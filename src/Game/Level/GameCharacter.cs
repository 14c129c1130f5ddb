namespace Segno.Game;

/// <summary>The line: moves with the song, turns at a tap and leaves its tail behind.</summary>
public sealed class GameCharacter : Component;
