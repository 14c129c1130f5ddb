using System.Numerics;

namespace Segno.Engine;

/// <summary>The sizes that a child asks of the group that places it.</summary>
[ForLevels]
public sealed class LayoutElement : Component
{
    [Authored] public bool IsIgnored { get; set; }

    /// <summary>Room that it takes at least; it does not grow itself.</summary>
    [Authored] public Vector2 MinSize { get; set; }
}
