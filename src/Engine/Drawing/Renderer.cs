using System.Numerics;

namespace Segno.Engine;

/// <summary>A component that cameras draw. Disabling it hides it while its object stays active.</summary>
[ForLevels]
public abstract class Renderer : Component
{
    private Material[]? materials;
    private Material? own;
    private int movesSeen = -1;
    private bool isInInterface;
    private bool goesAlong;

    /// <summary>The first shared material. A change to it affects all renderers that use it.</summary>
    public Material SharedMaterial
    {
        get => SharedMaterials[0];
        set => SharedMaterials = materials is { Length: > 1 } ? [value, .. materials[1..]] : [value];
    }

    /// <summary>The shared materials, one for each part of the mesh.</summary>
    [Authored]
    public virtual Material[] SharedMaterials
    {
        get => materials ??= [Material.PlainOf(PlainShader)];
        set => materials = value is { Length: > 0 } && !Array.Exists(value, static material => material is null) ? value : null;
    }

    /// <summary>The renderer's own first material. Reading this property replaces a shared material by a copy.</summary>
    public Material Material
    {
        get
        {
            if (own is null || !ReferenceEquals(own, SharedMaterial)) SharedMaterial = own = SharedMaterial.Copy();
            return own;
        }
        set => SharedMaterial = own = value;
    }

    /// <summary>The drawing order of transparent objects; higher numbers are drawn later.</summary>
    [Authored] public int SortingOrder { get; set; }
    public abstract Bounds Bounds { get; }

    /// <summary>Whether the object must not move, for example because its mesh was merged into a larger one.</summary>
    public bool IsStatic { get; set; }

    /// <summary>Whether the <see cref="Bounds"/> were in the view of any camera in the last drawn frame.</summary>
    public bool IsVisible { get; internal set; }

    /// <summary>Raised with the new value when <see cref="IsVisible"/> changes.</summary>
    public Signal<bool> VisibilityChanged { get; set; } = new();

    /// <summary>The number of the last frame in which the <see cref="Bounds"/> were in the view of a camera; -1 if they never were.</summary>
    internal long SeenIn { get; set; } = -1;

    /// <summary>The index in the painter's list of renderers; -1 if the renderer is not in the list.</summary>
    internal int Index { get; set; } = -1;

    internal bool IsAdvancing { get; set; }

    /// <summary>Whether the renderer is on an interface object or below one. If so, a canvas draws it instead of the world's cameras.</summary>
    internal bool IsInInterface
    {
        get
        {
            RefreshPlace();
            return isInInterface;
        }
    }

    /// <summary>
    /// Whether <see cref="SceneObject.GoesAlong"/> is true for the object or one of its parents. If so, the object keeps its full height at any
    /// distance.
    /// </summary>
    internal bool GoesAlong
    {
        get
        {
            RefreshPlace();
            return goesAlong;
        }
    }

    private protected virtual string PlainShader => Shaders.Diffuse;

    /// <summary>Adds the renderer's meshes or quads to the pass.</summary>
    internal abstract void Draw(PassBuilder pass);

    /// <summary>Adds a sample of what the renderer draws, so that its first appearance does not stutter. Called for inactive objects, too.</summary>
    internal virtual void Prewarm(PassBuilder pass) => pass.AddQuads(this, SharedMaterial.Texture, SharedMaterial, 1, Transform.Position).Clear();

    /// <summary>Moves what the renderer draws, by the time of the frame. Returns whether to call this method again in the next frame.</summary>
    internal virtual bool Advance() => false;

    protected override void OnEnable() => Painter.Add(this);

    protected override void OnDisable() => Painter.Remove(this);

    /// <summary>Lets subclasses recalculate values that depend on the object's transform, such as the bounds.</summary>
    private protected virtual void Moved() { }

    private protected void RefreshPlace()
    {
        var transform = Transform;
        if (movesSeen == transform.MoveCount) return;
        // Read the matrix, because a transform reports movements of its parents only if its matrix was read since their last movement.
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

    /// <summary>Returns the world-aligned box around a rotated and scaled box.</summary>
    private protected static Bounds Around(Bounds box, in Matrix4x4 place)
    {
        var size = box.Size;
        return new(Vector3.Transform(box.Center, place), new(
            MathF.Abs(place.M11) * size.X + MathF.Abs(place.M21) * size.Y + MathF.Abs(place.M31) * size.Z,
            MathF.Abs(place.M12) * size.X + MathF.Abs(place.M22) * size.Y + MathF.Abs(place.M32) * size.Z,
            MathF.Abs(place.M13) * size.X + MathF.Abs(place.M23) * size.Y + MathF.Abs(place.M33) * size.Z));
    }
}
