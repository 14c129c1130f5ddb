using System.Numerics;

namespace Segno.Engine;

/// <summary>Place of an interface object: anchors as shares of the parent's rectangle, offsets in units. Always up to date, without a layout pass.</summary>
public sealed class RectTransform : Transform
{
    [Authored] public Vector2 AnchorMin { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }
    [Authored] public Vector2 AnchorMax { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }
    [Authored] public Vector2 Pivot { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }

    /// <summary>The pivot's place relative to the anchors.</summary>
    [Authored] public Vector2 AnchoredPosition { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }

    /// <summary>Size beyond that of the anchors' rectangle.</summary>
    [Authored] public Vector2 SizeDelta { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }

    /// <summary>Lower left corner relative to the lower left anchor.</summary>
    public Vector2 OffsetMin { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }
    public Vector2 OffsetMax { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }

    /// <summary>The rectangle around the pivot, in the object's own space.</summary>
    public Rect Rect => throw new NotImplementedException();
    public Vector2 Size { get => Rect.Size; set => throw new NotImplementedException(); }

    /// <summary>Fills the parent, less the margins.</summary>
    public void Stretch(float left = 0, float bottom = 0, float right = 0, float top = 0) => throw new NotImplementedException();

    /// <summary>One anchor and pivot, a place and a size.</summary>
    public void Place(Vector2 anchor, Vector2 position, Vector2 size) => throw new NotImplementedException();

    public bool ContainsScreenPoint(Vector2 screenPoint) => throw new NotImplementedException();

    /// <summary>A screen point in this rectangle's own units.</summary>
    public Vector2 FromScreen(Vector2 screenPoint) => throw new NotImplementedException();
}
