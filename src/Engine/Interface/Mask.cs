namespace Segno.Engine;

/// <summary>Clips what lies below it to its rectangle.</summary>
public sealed class Mask : Component;
