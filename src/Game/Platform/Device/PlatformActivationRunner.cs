namespace Segno.Game;

/// <summary>Removes what does not belong to this edition, also where it is switched off.</summary>
public sealed class PlatformActivationRunner : Singleton<PlatformActivationRunner>
{
    public void OnStart()
    {
        foreach (var activator in SceneObjectUtils.FindComponentsInMainScene<PlatformActivator>(includeInactive: true)) activator.CheckActivation();
    }
}
