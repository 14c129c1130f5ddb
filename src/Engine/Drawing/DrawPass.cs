using System.Numerics;

namespace Segno.Engine;

/// <summary>One render pass as plain data: a camera's picture, ready to be drawn from the first batch to the last.</summary>
public sealed class DrawPass
{
    internal readonly Pile<DrawBatch> BatchPile = new();
    internal readonly Pile<DrawInstance> InstancePile = new();
    internal readonly Pile<DrawVertex> VertexPile = new();
    internal readonly PassMotion Motion = new();

    /// <summary>Null for the window.</summary>
    public RenderTexture? Target { get; internal set; }

    /// <summary>Part of the target, in pixels from the bottom left.</summary>
    public PixelArea Area { get; internal set; }
    public bool ClearsColor { get; internal set; }
    public bool ClearsDepth { get; internal set; }
    public Color Background { get; internal set; }

    /// <summary>Only the edges of all triangles.</summary>
    public bool IsWire { get; internal set; }

    /// <summary>Left-handed, vectors on the left; depth runs from 0 to 1.</summary>
    public Matrix4x4 View { get; internal set; }
    public Matrix4x4 Projection { get; internal set; }
    public DrawLook Look { get; internal set; }

    /// <summary>Takes the depth of all that writes it; null when nobody wants to know.</summary>
    public Texture? Depth { get; internal set; }

    /// <summary>Whether things in the picture itself want to know: then the depth is drawn before all else, and not along with it.</summary>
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
        other.Batches.CopyTo(BatchPile.Add(other.Batches.Length));
        other.Instances.CopyTo(InstancePile.Add(other.Instances.Length));
        other.Vertices.CopyTo(VertexPile.Add(other.Vertices.Length));
        Motion.Take(other.Motion);
    }
}

/// <summary>One draw call: copies of a mesh part, or quads of four vertices where there is no mesh.</summary>
public struct DrawBatch
{
    public Mesh? Mesh;
    public int Part;

    /// <summary>All but its main colour counts: instances and vertices bring theirs.</summary>
    public Material Material;
    public Texture? Texture;

    /// <summary>Range in the pass's instances or vertices.</summary>
    public int First;
    public int Count;
    public DrawSteps Steps;

    /// <summary>Pixels of the target from the bottom left; in force with <see cref="DrawSteps.Clips"/>.</summary>
    public PixelArea Clip;
}

/// <summary>How a batch meets what is there already; mirrored meshes show their front sides anticlockwise.</summary>
[Flags]
public enum DrawSteps { None = 0, Blends = 1, TestsDepth = 2, WritesDepth = 4, ClearsDepthFirst = 8, Clips = 16, Mirrors = 32 }

/// <summary>Place and main colour of one copy of a mesh.</summary>
public readonly record struct DrawInstance(Matrix4x4 World, Color Color);
