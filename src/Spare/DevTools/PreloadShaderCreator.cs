/*
 * Adds flat lists of lights and materials to the inherited grouping by shader. Results build up
 * over several calls, without duplicates in the two lists, until `Clear` empties them together
 * with the groups.
 */
namespace Segno.Game;

/// <summary>An authoring tool that lists the lights, and the materials of meshes, in a part of a scene.</summary>
[IgnoredMembers("usedMaterials", "usedLights", "CollectLights")]
public sealed class PreloadShaderCreator : ShaderCollector
{
    public List<Material> usedMaterials { get; } = [];
    public List<Light> usedLights { get; } = [];

    public void CollectLights(Transform? place)
    {
        if (place == null) return;
        foreach (var light in place.SceneObject.FindAll<Light>(includeInactive: true))
            if (!usedLights.Contains(light)) usedLights.Add(light);
    }

    public override void Clear()
    {
        base.Clear();
        usedMaterials.Clear();
        usedLights.Clear();
    }

    protected override void Collect(MeshRenderer renderer)
    {
        foreach (var material in renderer.SharedMaterials)
        {
            if (!usedMaterials.Contains(material)) usedMaterials.Add(material);
            // Called even for a material already listed, so that a second object sharing it is
            // also passed on as a user.
            AddMaterial(material, renderer.SceneObject);
        }
    }
}
