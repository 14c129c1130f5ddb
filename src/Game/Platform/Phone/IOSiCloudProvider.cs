namespace Segno.Game;

/// <summary>The place of the device's cloud among the objects of the platform.</summary>
public sealed class IOSiCloudProvider : Component
{
    public void Initialize(SceneObject? parent)
    {
        if (parent != null) SceneObject.SetParent(parent);
        if (PMLogger.DEBUG) Log.Info("----> iCloud Init");
    }
}
