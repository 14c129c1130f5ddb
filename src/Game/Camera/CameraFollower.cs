namespace Segno.Game;

/// <summary>Keeps the camera behind the line.</summary>
public sealed class CameraFollower : ObjectFollower;
