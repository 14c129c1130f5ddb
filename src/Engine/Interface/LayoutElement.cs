using System.Numerics;

namespace Segno.Engine;

/// <summary>Controls how a layout group treats this child.</summary>
[ForLevels]
public sealed class LayoutElement : Component
{
    [Authored] public bool IsIgnored { get; set; }

    /// <summary>The smallest width and height, in units, that a row or column reserves for this child.</summary>
    [Authored] public Vector2 MinSize { get; set; }
}
