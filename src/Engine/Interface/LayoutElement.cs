using System.Numerics;

namespace Segno.Engine;

/// <summary>Controls how a layout group treats this child.</summary>
[ForLevels]
public sealed class LayoutElement : Component
{
    [Authored] public bool IsIgnored { get; set; }

    /// <summary>The smallest space in units that a row or column reserves for an object that keeps its own size.</summary>
    [Authored] public Vector2 MinSize { get; set; }
}
