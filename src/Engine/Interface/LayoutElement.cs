using System.Numerics;

namespace Segno.Engine;

/// <summary>Controls how a layout group treats this child.</summary>
[ForLevels]
public sealed class LayoutElement : Component
{
    [Authored] public bool IsIgnored { get; set; }

    /// <summary>The smallest space in units that the group reserves for the object. The object itself keeps its size.</summary>
    [Authored] public Vector2 MinSize { get; set; }
}
