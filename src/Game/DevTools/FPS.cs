namespace Segno.Game;

/// <summary>Measures the frame rate of a run.</summary>
public sealed class FPS : Component;
