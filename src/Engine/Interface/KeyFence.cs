namespace Segno.Engine;

/// <summary>While a usable control inside this object is selected, arrow keys select no control outside, for example behind an open window.</summary>
public sealed class KeyFence : Component;
