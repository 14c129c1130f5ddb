using System.Numerics;

namespace Segno.Engine;

/// <summary>One render pass as plain data: the view, the light and all draw calls, in their order.</summary>
public sealed class DrawPass
{
    internal readonly ReusableBuffer<DrawBatch> BatchPile = new();
    internal readonly ReusableBuffer<DrawInstance> InstancePile = new();
    internal readonly ReusableBuffer<DrawVertex> VertexPile = new();
    internal readonly PassMotion Motion = new();

    /// <summary>The texture to draw into; null for the window.</summary>
    public RenderTexture? Target { get; internal set; }

    /// <summary>The part of the target to draw into, in pixels from the bottom left.</summary>
    public PixelArea Area { get; internal set; }
    public bool ClearsColor { get; internal set; }
    public bool ClearsDepth { get; internal set; }
    public Color Background { get; internal set; }

    /// <summary>Whether only the edges of triangles are drawn.</summary>
    public bool IsWire { get; internal set; }

    /// <summary>The view matrix. Like the projection, it is left-handed and for row vectors.</summary>
    public Matrix4x4 View { get; internal set; }
    public Matrix4x4 Projection { get; internal set; }
    public DrawLook Look { get; internal set; }

    /// <summary>The texture that receives the depth; null if no shader reads it.</summary>
    public Texture? Depth { get; internal set; }

    /// <summary>Whether a material in this pass reads the depth texture. If so, the depth is drawn before everything else.</summary>
    public bool ReadsDepth { get; internal set; }

    public ReadOnlySpan<DrawBatch> Batches => BatchPile.All;
    public ReadOnlySpan<DrawInstance> Instances => InstancePile.All;
    public ReadOnlySpan<DrawVertex> Vertices => VertexPile.All;

    internal void Clear()
    {
        Depth = null;
        ReadsDepth = false;
        IsWire = false;
        BatchPile.Clear();
        InstancePile.Clear();
        VertexPile.Clear();
        Motion.Clear();
    }

    internal void Take(DrawPass other)
    {
        Clear();
        Target = other.Target;
        Area = other.Area;
        ClearsColor = other.ClearsColor;
        ClearsDepth = other.ClearsDepth;
        Background = other.Background;
        View = other.View;
        Projection = other.Projection;
        Look = other.Look;
        Depth = other.Depth;
        ReadsDepth = other.ReadsDepth;
        IsWire = other.IsWire;
        other.Batches.CopyTo(BatchPile.Add(other.Batches.Length));
        other.Instances.CopyTo(InstancePile.Add(other.Instances.Length));
        other.Vertices.CopyTo(VertexPile.Add(other.Vertices.Length));
        Motion.Take(other.Motion);
    }
}

/// <summary>One draw call: copies of a part of a mesh, or quads of four vertices if there is no mesh.</summary>
public struct DrawBatch
{
    public Mesh? Mesh;
    public int Part;

    /// <summary>The material. Its main colour is ignored, because instances and vertices have their own colours.</summary>
    public Material Material;
    public Texture? Texture;

    /// <summary>The index of the first instance, or of the first vertex if there is no mesh.</summary>
    public int First;
    public int Count;
    public DrawSteps Steps;

    /// <summary>The clip area in pixels of the target from the bottom left; used only with <see cref="DrawSteps.Clips"/>.</summary>
    public PixelArea Clip;
}

/// <summary>Options of a draw call. `Mirrors` swaps the front and the back of the triangles, for mirrored objects.</summary>
[Flags]
public enum DrawSteps { None = 0, Blends = 1, TestsDepth = 2, WritesDepth = 4, ClearsDepthFirst = 8, Clips = 16, Mirrors = 32 }

/// <summary>The transform and the main colour of one copy of a mesh.</summary>
public readonly record struct DrawInstance(Matrix4x4 World, Color Color);
