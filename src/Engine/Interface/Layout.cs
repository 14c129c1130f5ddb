using System.Numerics;

namespace Segno.Engine;

/// <summary>Places its active children; runs before drawing and whenever asked.</summary>
public abstract class LayoutGroup : Component
{
    [Authored] public Vector2 Spacing { get; set; }

    /// <summary>Left, bottom, right, top.</summary>
    [Authored] public Vector4 Padding { get; set; }
    [Authored] public TextAnchor Anchor { get; set; } = TextAnchor.UpperLeft;

    /// <summary>Makes the group's own rectangle as large as its content.</summary>
    [Authored] public bool FitsContent { get; set; }

    public abstract Vector2 PreferredSize { get; }

    /// <summary>Places the children now.</summary>
    public void Arrange() => throw new NotImplementedException();
}

/// <summary>Children side by side.</summary>
public sealed class RowLayout : LayoutGroup
{
    [Authored] public bool StretchesChildren { get; set; }
    public override Vector2 PreferredSize => throw new NotImplementedException();
}

/// <summary>Children one below the other.</summary>
public sealed class ColumnLayout : LayoutGroup
{
    [Authored] public bool StretchesChildren { get; set; }
    public override Vector2 PreferredSize => throw new NotImplementedException();
}

/// <summary>Children in cells of one size.</summary>
public sealed class GridLayout : LayoutGroup
{
    [Authored] public Vector2 CellSize { get; set; } = new(100, 100);
    [Authored] public int Columns { get; set; } = 3;
    public override Vector2 PreferredSize => throw new NotImplementedException();
}

/// <summary>What a child asks of the group that places it.</summary>
public sealed class LayoutElement : Component
{
    [Authored] public bool IsIgnored { get; set; }
    [Authored] public Vector2 MinSize { get; set; }
}
