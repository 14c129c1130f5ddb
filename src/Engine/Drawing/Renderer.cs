using System.Numerics;

namespace Segno.Engine;

/// <summary>Something that cameras draw. Disabled it is not drawn, while its object stays on.</summary>
public abstract class Renderer : Component
{
    /// <summary>The material as it is, shared with others.</summary>
    [Authored] public Material SharedMaterial { get => SharedMaterials[0]; set => SharedMaterials = [value]; }
    public virtual Material[] SharedMaterials { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }

    /// <summary>The renderer's own copy, made on the first call.</summary>
    public Material Material { get => throw new NotImplementedException(); set => SharedMaterial = value; }

    /// <summary>Among transparent things, higher numbers are drawn later.</summary>
    [Authored] public int SortingOrder { get; set; }
    public abstract Bounds Bounds { get; }

    /// <summary>Whether any camera saw it in the last frame.</summary>
    public bool IsVisible => throw new NotImplementedException();

    /// <summary>True when a camera begins to see it, false when none does any more.</summary>
    public Signal<bool> VisibilityChanged { get; set; } = new();
}

/// <summary>Draws a mesh; as many materials as it has parts.</summary>
public sealed class MeshRenderer : Renderer
{
    [Authored] public Mesh Mesh { get; set; } = null!;
    public override Bounds Bounds => throw new NotImplementedException();
}

/// <summary>Draws a flat picture in the world, 100 pixels a unit.</summary>
public sealed class SpriteRenderer : Renderer
{
    [Authored] public Sprite? Sprite { get; set; }
    [Authored] public Color Color { get; set; } = Color.White;
    public override Bounds Bounds => throw new NotImplementedException();
}

/// <summary>Letters that stand in the world.</summary>
public sealed class TextMesh : Renderer
{
    [Authored] public string Text { get; set; } = "";
    [Authored] public Font? Font { get; set; }
    [Authored] public Color Color { get; set; } = Color.White;

    /// <summary>Height of a line in world units.</summary>
    [Authored] public float CharacterSize { get; set; } = 1;
    [Authored] public TextAnchor Anchor { get; set; } = TextAnchor.MiddleCenter;
    public override Bounds Bounds => throw new NotImplementedException();
}

/// <summary>A band behind a moving object; its points stay where they were in the world.</summary>
public sealed class TrailRenderer : Renderer
{
    /// <summary>Seconds that a point lives; 0 makes the trail vanish at once.</summary>
    [Authored] public float Lifetime { get; set; } = 1;
    [Authored] public float StartWidth { get; set; } = 0.5f;
    [Authored] public float EndWidth { get; set; }
    [Authored] public Color StartColor { get; set; } = Color.White;
    [Authored] public Color EndColor { get; set; } = Color.White.WithAlpha(0);
    [Authored] public bool IsEmitting { get; set; } = true;
    [Authored] public bool DestroysWhenFaded { get; set; }
    public void Clear() => throw new NotImplementedException();
    public override Bounds Bounds => throw new NotImplementedException();
}

/// <summary>A band through given points.</summary>
public sealed class LineRenderer : Renderer
{
    [Authored] public List<Vector3> Points { get; set; } = [];
    [Authored] public bool InWorld { get; set; } = true;
    [Authored] public float Width { get; set; } = 0.1f;
    [Authored] public Color Color { get; set; } = Color.White;
    public override Bounds Bounds => throw new NotImplementedException();
}
