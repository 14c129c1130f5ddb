using System.Numerics;

namespace Segno.Engine;

/// <summary>Draws flat shapes, such as the hills of a landscape. Each corner has its own colour.</summary>
public sealed class Facets : Graphic
{
    /// <summary>The corners of the shapes: four for each shape, in order around it. A triangle repeats its last corner.</summary>
    public List<FacetCorner> Corners { get; set; } = [];

    protected override void Fill(DrawList list, Color tint)
    {
        if (Corners.Count == 0) return;
        var area = SceneObject.RectTransform.Rect;
        Quads.Begin(Transform);
        Quads.AddFacets(Corners, new(area.Center.X, area.Y), tint);
        Quads.Send(list, null, Material);
    }
}
