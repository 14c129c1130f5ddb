namespace Segno.Game;

/// <summary>For whoever builds a level: lists its materials by shader, and who wears them.</summary>
public sealed class MaterialFinder : ShaderCollector
{
    protected override void Collect(MeshRenderer renderer)
    {
        foreach (var material in renderer.SharedMaterials) AddMaterial(material, renderer.SceneObject);
    }
}
