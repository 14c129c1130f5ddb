namespace Segno.Game;

/// <summary>Replaces the energy counter while the runs of a new player are free. Not used by the game.</summary>
public sealed class CubesPanel : Component
{
    [Authored] public SceneObject? obj;

    protected override void Awake()
    {
        OnShowGuideCubesMode(false);
        Listen(EnergyController.ShowGuideCubesMode, OnShowGuideCubesMode);
    }

    private void OnShowGuideCubesMode(bool show)
    {
        if (obj != null) obj.IsActive = show;
    }
}
