namespace Segno.Engine;

/// <summary>Draws a mesh. Each part of the mesh has its own material. If there are too few materials, the remaining parts use the last one.</summary>
public sealed class MeshRenderer : Renderer
{
    private Bounds bounds;
    private int version;

    [Authored]
    public Mesh Mesh
    {
        get;
        set
        {
            field = value;
            if (SceneObject is not null) Moved();
        }
    } = null!;

    /// <summary>Whether the object casts a shadow. Levels can set this, but it has no effect, because the engine draws no shadows.</summary>
    [Authored] public bool CastsShadow { get; set; } = true;

    /// <summary>Replaces the main colour of the materials for this renderer only; null keeps their colour.</summary>
    public Color? OwnColor { get; set; }

    /// <summary>The meshes that fade together with this one; null until one of them fades.</summary>
    internal FadeGroup? FadeGroup { get; set; }

    public override Bounds Bounds
    {
        get
        {
            RefreshPlace();
            if (Mesh is { } mesh && mesh.Version != version) Moved();
            return bounds;
        }
    }

    internal override void Draw(PassBuilder pass)
    {
        if (Mesh is not { } mesh) return;
        var materials = SharedMaterials;
        for (var part = 0; part < mesh.PartCount; part++)
        {
            pass.AddMesh(this, mesh, part, materials[Math.Min(part, materials.Length - 1)], Transform.LocalToWorld, Color.White, OwnColor);
            if (Transform.HasMoved) pass.SetPreviousTransform(Transform.LastLocalToWorld);
        }
    }

    internal override void Prewarm(PassBuilder pass) => Draw(pass);

    private protected override void Moved()
    {
        bounds = Mesh is { } mesh ? Around(mesh.Bounds, Transform.LocalToWorld) : new(Transform.Position, default);
        version = Mesh?.Version ?? 0;
    }
}
