namespace Segno.Game;

/// <summary>The base of the authoring tools that list the materials of a scene by shader, with the objects that use them.</summary>
[ForLevels]
[IgnoredMembers("shaderParams", "standardShaderParams", "CollectMaterials")]
public abstract class ShaderCollector : Component
{
    public List<ShaderParams> shaderParams { get; } = [];

    /// <summary>The last shader found whose name contains "standard".</summary>
    public ShaderParams standardShaderParams { get; private set; } = new();

    public void CollectMaterials(SceneObject thing)
    {
        if (thing.Get<MeshRenderer>() is { } renderer) Collect(renderer);
        foreach (var child in thing.Children) CollectMaterials(child);
    }

    [SceneCallable]
    public virtual void Clear()
    {
        shaderParams.Clear();
        standardShaderParams = new();
    }

    protected abstract void Collect(MeshRenderer renderer);

    protected void AddMaterial(Material material, SceneObject user)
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
