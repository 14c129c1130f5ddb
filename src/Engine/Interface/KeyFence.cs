namespace Segno.Engine;

/// <summary>Arrow keys inside stay inside: for what lies over a screen that still shows.</summary>
public sealed class KeyFence : Component;
