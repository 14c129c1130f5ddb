namespace Segno.Game;

/// <summary>Removes objects that do not belong to this edition of the game, including inactive ones.</summary>
public sealed class PlatformActivationRunner : Singleton<PlatformActivationRunner>
{
    public void OnStart()
    {
        foreach (var activator in SceneObjectUtils.FindComponentsInMainScene<PlatformActivator>(includeInactive: true)) activator.CheckActivation();
    }
}
