namespace Segno.Game;

/// <summary>The quality levels of the graphics. `LENGTH` is their number.</summary>
public enum QualityType { LOW = 0, MEDIUM = 1, HIGH = 2, ULTRA = 3, LENGTH = 4 }

/// <summary>Stores the quality that the player has chosen, for each device separately, and applies it.</summary>
public sealed class QualityManager : Singleton<QualityManager>
{
    public int MaxQualityLevel => Quality.Highest;

    /// <summary>The quality level in use.</summary>
    public QualityType CurrentQuality { get; private set; }

    /// <summary>The stored quality level, which may lie outside the valid range.</summary>
    public int SavedQualityLevel => PlayerDataStore.Instance.GetInt(SavedQualityKey, MaxQualityLevel);

    private static string SavedQualityKey => App.DeviceName + "savedQualitySettingsDataName";
    private static string FirstAdjustmentKey => App.DeviceName + "firstTimeAdjustingQualityDataName";

    public void Initialize() => ChangeQualityLevel(SavedQualityLevel);

    public void SetQualityLevel(int level)
    {
        PlayerDataStore.Instance.SetInt(SavedQualityKey, level);
        Quality.Level = level;
        CurrentQuality = (QualityType)Quality.Level;
        ApplyQualitySettings(CurrentQuality);
    }

    public void ChangeQualityLevel(int level)
    {
        SetQualityLevel(level);
        CheckFirstAdjustment();
    }

    public void ApplyQualitySettings(QualityType type)
    {
        if (type is < QualityType.LOW or > QualityType.ULTRA) return;
        (Quality.PointLights, Quality.Detail) = type switch
        {
            QualityType.LOW => (0, 0.3f),
            QualityType.MEDIUM => (0, 0.4f),
            QualityType.HIGH => (1, 0.7f),
            _ => (1, 1f),
        };
    }

    protected override void Created() => Initialize();

    // Stores that the quality has been set on this device. The game does not read this value.
    private static void CheckFirstAdjustment() => PlayerDataStore.Instance.SetBool(FirstAdjustmentKey, true);
}
