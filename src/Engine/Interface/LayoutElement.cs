using System.Numerics;

namespace Segno.Engine;

/// <summary>Controls how a layout group treats this child.</summary>
[ForLevels]
public sealed class LayoutElement : Component
{
    [Authored] public bool IsIgnored { get; set; }

    /// <summary>The minimum size, in units, of the space for this child in a row or column. Ignored if the children share the whole length equally.</summary>
    [Authored] public Vector2 MinSize { get; set; }
}
