using System.Numerics;

namespace Segno.Engine;

/// <summary>A corner of a facet, in units from the middle of the rectangle's lower edge.</summary>
public readonly record struct FacetCorner(Vector2 Place, Color Color);
