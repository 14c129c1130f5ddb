/*
 * Switches its scene object on or off by graphics quality, once at the start from the level in use
 * and again at each signal from `QualitySettingsButton`, with the level that the signal carries.
 */
namespace Segno.Game;

/// <summary>Activates its object if the quality level is at least `MinQualityLevel` and below `MaxQualityLevel`. Otherwise, deactivates it.</summary>
[ForLevels]
public sealed class SceneObjectActivator : Component
{
    [Authored] public int MinQualityLevel = -1;
    [Authored] public int MaxQualityLevel = 100;
    [Authored] public bool overrideForAndroid;
    [Authored] public int androidMinQualityLevel = -1;
    [Authored] public int androidMaxQualityLevel = 100;

    public int CurrentMinQualityLevel => overrideForAndroid ? androidMinQualityLevel : MinQualityLevel;
    public int CurrentMaxQualityLevel => overrideForAndroid ? androidMaxQualityLevel : MaxQualityLevel;

    /// <summary>
    /// With the bounds 2 and 3, only level 2 activates the object. The defaults, -1 and 100, admit
    /// levels 0 to 3.
    /// </summary>
    public void OnQualityLevelChanged(int level) => SceneObject.IsActive = level >= MinQualityLevel && level < MaxQualityLevel;

    protected override void Start()
    {
        Listen(QualitySettingsButton.OnQualityLevelChanged, OnQualityLevelChanged);
        OnQualityLevelChanged(Quality.Level);
    }
}
