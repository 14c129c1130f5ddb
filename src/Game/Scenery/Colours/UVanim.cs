namespace Segno.Game;

/// <summary>Road marks that stream by: from its moment on, moves the picture of a surface over and over.</summary>
public sealed class UVanim : TextureScroll
{
    // The third of a surface that has several: below it lie those of the road and its edge.
    private const int Marks = 2;

    /// <summary>Has no effect.</summary>
    [Authored] public bool ovverideStartValue;

    protected override Material? FindMaterial() =>
        SceneObject.Get<MeshRenderer>() is { SharedMaterials: { Length: > Marks } materials } ? materials[Marks] : material;
}
