/*
 * Gives the materials of two lists one fixed shader for each list, first when the object wakes and
 * again after each change of the quality level; the handler does not read the new level.
 */
namespace Segno.Game;

/// <summary>Switches materials of a level to simple shaders, except those in `EnvColorEffect.EnvMaterials`.</summary>
[ForLevels]
public sealed class MaterialsManager : Component
{
    public const string surfaceColor = "Mobile/Diffuse(Color-mat)";
    public const string vertexColor = Shaders.Diffuse;
    public const string surfaceFog = "Ostrel/Surface/World Space Fog v4";
    public const string vertexFog = "Ostrel/Vertex/World Space Fog v6";

    [Authored] public List<Material> colorMaterials = [];
    [Authored] public List<Material> fogMaterials = [];

    public void ApplyShaders()
    {
        Apply(colorMaterials, vertexColor);
        Apply(fogMaterials, vertexFog);
    }

    protected override void Awake()
    {
        ApplyShaders();
        Listen(QualitySettingsButton.OnQualityLevelChanged, _ => ApplyShaders());
    }

    private static void Apply(List<Material> materials, string shader)
    {
        // Without an effect instance `managed` is null, and the comparison with `true` still lets
        // each non-null material through.
        var managed = EnvColorEffect.INSTANCE?.EnvMaterials;
        foreach (var material in materials)
            if (material is not null && managed?.Contains(material) != true) material.Shader = shader;
    }
}
