namespace Segno.Game;

/// <summary>Switches materials to another shader for a while, for example for ripples of light. All objects with these materials change.</summary>
[ForLevels]
public sealed class CausticEffectMaterialController : Component
{
    private readonly Dictionary<Material, string> defaultShaders = [];

    [Authored] public List<Material> materials = [];
    [Authored] public string alternativeShader = "";

    [SceneCallable]
    public void UseAlternative()
    {
        foreach (var material in materials) material.Shader = alternativeShader;
    }

    [SceneCallable]
    public void UseDefault()
    {
        foreach (var (material, shader) in defaultShaders) material.Shader = shader;
    }

    protected override void Start()
    {
        foreach (var material in materials) defaultShaders.TryAdd(material, material.Shader);
    }

    protected override void OnDestroy() => UseDefault();
}
