namespace Segno.Game;

/// <summary>A placeholder for the cloud storage of the device.</summary>
public sealed class IOSiCloudProvider : Component
{
    public void Initialize(SceneObject? parent)
    {
        if (parent != null) SceneObject.SetParent(parent);
        if (PMLogger.DEBUG) Log.Info("----> iCloud Init");
    }
}
