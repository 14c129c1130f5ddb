namespace Segno.Game;

/// <summary>Colours the materials of the percentage texts on the course.</summary>
[ForLevels]
public sealed class PercentMaterialsController : Component
{
    [Authored] public List<Material> Materials = [];

    public static PercentMaterialsController? INSTANCE => SceneSingleton<PercentMaterialsController>.Instance;

    public void ChangeColor(Color col)
    {
        foreach (var material in Materials) material.Color = col;
    }
}
