using System.Numerics;

namespace Segno.Engine;

/// <summary>Something that cameras draw. Disabled it is not drawn, while its object stays on.</summary>
[ForLevels]
public abstract class Renderer : Component
{
    private Material[]? materials;
    private Material? own;
    private int movesSeen = -1;
    private bool isInInterface;
    private bool goesAlong;

    /// <summary>The material as it is, shared with others.</summary>
    public Material SharedMaterial
    {
        get => SharedMaterials[0];
        set => SharedMaterials = materials is { Length: > 1 } ? [value, .. materials[1..]] : [value];
    }

    /// <summary>One for each part of the mesh.</summary>
    [Authored]
    public virtual Material[] SharedMaterials
    {
        get => materials ??= [Material.PlainOf(PlainShader)];
        set => materials = value is { Length: > 0 } && !Array.Exists(value, static material => material is null) ? value : null;
    }

    /// <summary>The renderer's own copy, made on the first call.</summary>
    public Material Material
    {
        get
        {
            if (own is null || !ReferenceEquals(own, SharedMaterial)) SharedMaterial = own = SharedMaterial.Copy();
            return own;
        }
        set => SharedMaterial = own = value;
    }

    /// <summary>Among transparent things, higher numbers are drawn later.</summary>
    [Authored] public int SortingOrder { get; set; }
    public abstract Bounds Bounds { get; }

    /// <summary>Stands where it is for good: animators of the game leave it alone.</summary>
    public bool IsStatic { get; set; }

    /// <summary>Whether any camera saw it in the last frame.</summary>
    public bool IsVisible { get; internal set; }

    /// <summary>True when a camera begins to see it, false when none does any more.</summary>
    public Signal<bool> VisibilityChanged { get; set; } = new();

    /// <summary>The last frame in which a camera saw it.</summary>
    internal long SeenIn { get; set; } = -1;

    /// <summary>Its place in the painter's list, -1 while it is in none.</summary>
    internal int Index { get; set; } = -1;

    internal bool IsAdvancing { get; set; }

    /// <summary>Whether it lies below an interface object: then its canvas draws it, not the world's cameras.</summary>
    internal bool IsInInterface
    {
        get
        {
            RefreshPlace();
            return isInInterface;
        }
    }

    /// <summary>Whether it hangs on something that goes along with the view, and so never comes out of the haze.</summary>
    internal bool GoesAlong
    {
        get
        {
            RefreshPlace();
            return goesAlong;
        }
    }

    private protected virtual string PlainShader => Shaders.Diffuse;

    /// <summary>Hands over what the camera is to draw.</summary>
    internal abstract void Draw(PassBuilder pass);

    /// <summary>Hands over a sample of what it may draw one day, though it is switched off or has nothing to show yet.</summary>
    internal virtual void Introduce(PassBuilder pass) => pass.AddQuads(this, SharedMaterial.Texture, SharedMaterial, 1, Transform.Position).Clear();

    /// <summary>Moves on by the frame's time; false when nothing is left to move.</summary>
    internal virtual bool Advance() => false;

    protected override void OnEnable() => Painter.Add(this);

    protected override void OnDisable() => Painter.Remove(this);

    /// <summary>Runs when the object has moved or changed its parent since the last look.</summary>
    private protected virtual void Moved() { }

    private protected void RefreshPlace()
    {
        var transform = Transform;
        if (movesSeen == transform.MoveCount) return;
        // A transform hears of its parents' moves only while it has been read since the last one.
        _ = transform.LocalToWorld;
        movesSeen = transform.MoveCount;
        (isInInterface, goesAlong) = (false, false);
        for (var here = SceneObject; here is not null && !isInInterface; here = here.Parent)
        {
            isInInterface = here.Transform is RectTransform;
            goesAlong |= here.GoesAlong;
        }

        Moved();
    }

    /// <summary>A box along the world's axes around a turned and scaled one.</summary>
    private protected static Bounds Around(Bounds box, in Matrix4x4 place)
    {
        var size = box.Size;
        return new(Vector3.Transform(box.Center, place), new(
            MathF.Abs(place.M11) * size.X + MathF.Abs(place.M21) * size.Y + MathF.Abs(place.M31) * size.Z,
            MathF.Abs(place.M12) * size.X + MathF.Abs(place.M22) * size.Y + MathF.Abs(place.M32) * size.Z,
            MathF.Abs(place.M13) * size.X + MathF.Abs(place.M23) * size.Y + MathF.Abs(place.M33) * size.Z));
    }
}
