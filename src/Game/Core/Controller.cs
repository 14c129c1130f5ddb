namespace Segno.Game;

/// <summary>Starts the whole game, step by step, and tells it when it is paused or closed.</summary>
public sealed class Controller : Component;
