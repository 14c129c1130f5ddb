namespace Segno.Game;

/// <summary>The materials of the percent texts on a course.</summary>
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
