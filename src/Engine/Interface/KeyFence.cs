namespace Segno.Engine;

/// <summary>Keeps the arrow keys from selecting controls outside of this object, for example behind an open window.</summary>
public sealed class KeyFence : Component;
