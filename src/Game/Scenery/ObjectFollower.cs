namespace Segno.Game;

/// <summary>Follows another object smoothly.</summary>
public class ObjectFollower : Component;
