namespace Segno.Engine;

/// <summary>Keeps arrow keys from moving the selection out of this object. For windows in front of a screen that is still visible.</summary>
public sealed class KeyFence : Component;
