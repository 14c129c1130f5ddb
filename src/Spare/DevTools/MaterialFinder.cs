namespace Segno.Game;

/// <summary>An authoring tool that lists the materials of a level by shader, with the objects that use them.</summary>
public sealed class MaterialFinder : ShaderCollector
{
    protected override void Collect(MeshRenderer renderer)
    {
        foreach (var material in renderer.SharedMaterials) AddMaterial(material, renderer.SceneObject);
    }
}
