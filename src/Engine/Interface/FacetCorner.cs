using System.Numerics;

namespace Segno.Engine;

/// <summary>A corner of a shape that <see cref="Facets"/> draws. `Place` is the offset in units from the middle of the rectangle's lower edge.</summary>
public readonly record struct FacetCorner(Vector2 Place, Color Color);
