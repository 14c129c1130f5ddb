using System.Numerics;

namespace Segno.Engine;

/// <summary>What a canvas shows, back to front: textured triangles, clipped areas, and world renderers that lie between them.</summary>
public sealed class DrawList
{
    /// <summary>Appends quads of four vertices each, in turn around the quad; neighbours with the same material and texture become one batch.</summary>
    public void AddQuads(Texture? texture, Material? material, ReadOnlySpan<DrawVertex> vertices) => throw new NotImplementedException();

    /// <summary>A mesh, sprite, text or particle renderer at this place of the order; neighbours share their own depth, in front of all before them.</summary>
    public void AddRenderer(Renderer renderer, float alpha = 1) => throw new NotImplementedException();

    /// <summary>Clips what follows to a rectangle in screen pixels from the bottom left, together with those pushed before.</summary>
    public void PushClip(Rect screenArea) => throw new NotImplementedException();
    public void PopClip() => throw new NotImplementedException();
    public void Clear() => throw new NotImplementedException();
}

/// <summary>A corner of an interface quad, in world space; the texture's upper left corner is (0, 0).</summary>
public readonly record struct DrawVertex(Vector3 Position, Vector2 Uv, Color Color);

/// <summary>Something that is drawn over the pictures of the world's cameras: a canvas.</summary>
internal interface IOverlay
{
    /// <summary>Lower numbers lie below.</summary>
    int Order { get; }

    /// <summary>Shows the list. It is disabled, or it would draw the world as well.</summary>
    Camera Camera { get; }

    /// <summary>Brings the layout up to date and fills the empty list; once a frame, before any camera draws.</summary>
    void Fill(DrawList list);
}

/// <summary>The overlays of the present frame: each enters and leaves as it is switched on and off.</summary>
internal static class Overlays
{
    internal static List<IOverlay> Shown { get; } = [];

    public static void Add(IOverlay overlay) => Shown.Add(overlay);

    public static void Remove(IOverlay overlay) => Shown.Remove(overlay);
}
