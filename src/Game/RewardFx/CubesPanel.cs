namespace Segno.Game;

/// <summary>Stands in for the energy while a new player's runs are free.</summary>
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
