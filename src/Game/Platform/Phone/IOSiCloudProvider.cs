namespace Segno.Game;

/// <summary>Placeholder for the device's cloud storage among the platform's objects.</summary>
public sealed class IOSiCloudProvider : Component
{
    public void Initialize(SceneObject? parent)
    {
        if (parent != null) SceneObject.SetParent(parent);
        if (PMLogger.DEBUG) Log.Info("----> iCloud Init");
    }
}
