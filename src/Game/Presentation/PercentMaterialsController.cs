namespace Segno.Game;

/// <summary>The materials of the percent texts on a course.</summary>
public sealed class PercentMaterialsController : Component
{
    public static PercentMaterialsController? INSTANCE => SceneSingleton<PercentMaterialsController>.Instance;
}
