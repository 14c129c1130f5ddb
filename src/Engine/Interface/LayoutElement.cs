using System.Numerics;

namespace Segno.Engine;

/// <summary>The sizes that a child requests from its layout group.</summary>
[ForLevels]
public sealed class LayoutElement : Component
{
    [Authored] public bool IsIgnored { get; set; }

    /// <summary>The least space in units that the group leaves for the object. The object itself does not grow.</summary>
    [Authored] public Vector2 MinSize { get; set; }
}
