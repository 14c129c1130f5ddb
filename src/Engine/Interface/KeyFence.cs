namespace Segno.Engine;

/// <summary>Keeps the selection of arrow keys inside this object, for windows over a screen that is still visible.</summary>
public sealed class KeyFence : Component;
