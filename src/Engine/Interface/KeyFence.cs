namespace Segno.Engine;

/// <summary>Keeps arrow keys from selecting controls outside this object. For windows in front of a screen that is still visible.</summary>
public sealed class KeyFence : Component;
