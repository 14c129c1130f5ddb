namespace Segno.Game;

/// <summary>The rig that carries the main camera.</summary>
public sealed class CameraHolder : Component;
