namespace Segno.Game;

/// <summary>For whoever builds a level: lists its materials by shader, and who wears them.</summary>
public sealed class MaterialFinder : Component
{
    public List<ShaderParams> shaderParams { get; } = [];
    public ShaderParams standardShaderParams { get; private set; } = new();

    public void CollectMaterials(SceneObject thing)
    {
        if (thing.Get<MeshRenderer>()?.SharedMaterial is { } material) AddMaterial(material, thing);
        foreach (var child in thing.Children) CollectMaterials(child);
    }

    [SceneCallable]
    public void Clear()
    {
        shaderParams.Clear();
        standardShaderParams = new();
    }

    private void AddMaterial(Material material, SceneObject user)
    {
        var group = shaderParams.Find(group => group.shaderName == material.Shader);
        if (group is null)
        {
            shaderParams.Add(group = new() { shaderName = material.Shader });
            if (material.Shader.Contains("standard", StringComparison.OrdinalIgnoreCase)) standardShaderParams = group;
        }

        group.AddObject(material, user);
    }
}
