using System.Numerics;

namespace Segno.Engine;

/// <summary>What a canvas shows, back to front: textured triangles, clipped areas, and world renderers that lie between them.</summary>
public sealed class DrawList
{
    /// <summary>Appends quads of four vertices each; neighbours with the same material and texture become one batch.</summary>
    public void AddQuads(Texture? texture, Material? material, ReadOnlySpan<DrawVertex> vertices) => throw new NotImplementedException();

    /// <summary>A mesh, sprite, text or particle renderer at this place of the order; it keeps its own depth.</summary>
    public void AddRenderer(Renderer renderer, float alpha = 1) => throw new NotImplementedException();

    /// <summary>Clips what follows to a rectangle in screen pixels from the bottom left, together with those pushed before.</summary>
    public void PushClip(Rect screenArea) => throw new NotImplementedException();
    public void PopClip() => throw new NotImplementedException();
    public void Clear() => throw new NotImplementedException();
}

/// <summary>A corner of an interface quad, in world space.</summary>
public readonly record struct DrawVertex(Vector3 Position, Vector2 Uv, Color Color);
