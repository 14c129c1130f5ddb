namespace Segno.Game;

/// <summary>A shader with the materials that use it, and the objects that use these materials.</summary>
public sealed class ShaderParams
{
    public string displayName { get; private set; } = "";
    public string shaderName { get; init; } = "";

    /// <summary>The number of objects that use this shader. An object with two materials of this shader counts twice.</summary>
    public int objectsCount { get; private set; }

    public List<MaterialObjects> materials { get; } = [];

    public void AddObject(Material material, SceneObject user)
    {
        var entry = materials.Find(other => ReferenceEquals(other.mat, material));
        if (entry.objects is null) materials.Add(entry = new(material.Name, material, []));
        else if (entry.objects.Contains(user)) return;
        entry.objects.Add(user);
        IncrementCount();
    }

    public void IncrementCount()
    {
        objectsCount++;
        displayName = $"[{objectsCount}] {shaderName}";
    }

    public readonly record struct MaterialObjects(string matName, Material mat, List<SceneObject> objects);
}
