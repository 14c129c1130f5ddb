namespace Segno.Game;

/// <summary>Scrolls a texture repeatedly from its trigger time in the song on, so that road markings seem to move past.</summary>
[IgnoredMembers("ovverideStartValue")]
public sealed class UVanim : TextureScroll
{
    // Index of the material of the road markings.
    private const int Marks = 2;

    protected override Material? FindMaterial() =>
        SceneObject.Get<MeshRenderer>() is { SharedMaterials: { Length: > Marks } materials } ? materials[Marks] : material;
}
