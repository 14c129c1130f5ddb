namespace Segno.Game;

/// <summary>How much the pictures may cost.</summary>
public enum QualityType { LOW = 0, MEDIUM = 1, HIGH = 2, ULTRA = 3, LENGTH = 4 }

/// <summary>Owns the quality of the pictures; for now it is always the best.</summary>
public sealed class QualityManager : Singleton<QualityManager>
{
    public QualityType CurrentQuality => QualityType.ULTRA;

    public void Initialize() { }
}

/// <summary>The button that changes the quality.</summary>
public sealed class QualitySettingsButton : Component
{
    public static Signal<int> OnQualityLevelChanged = new();
}

/// <summary>Quality by platform; all are alike.</summary>
public sealed class PlatformQualityParams : Singleton<PlatformQualityParams>
{
    public void Initialize() { }
}
