namespace Segno.Game;

/// <summary>The hint path of a level: a mark on each corner, with dashes between them. The player can switch it on and off.</summary>
[ForLevels]
public sealed class HintPathContainer : Component
{
    [Authored] public Color[] colors = [Color.White];
    [Authored] public int sortOrder;

    /// <summary>The name of the appearance that <see cref="CheckPathAvailability"/> has applied last.</summary>
    [Authored] public string currentSettings = "";

    /// <summary>Shows or hides the path. In score mode, the path is always visible. If the focused level has no hint path, destroys the object.</summary>
    public void CheckPathAvailability(bool show)
    {
        if (HintPathSettingController.Instance is not { } settings) return;
        if (!settings.IsAvailableForCurrentLevel)
        {
            SceneObject.Destroy();
            return;
        }

        SceneObject.IsActive = show || LevelsController.IsScoreMode;
        if (!SceneObject.IsActive || settings.CurrentSetting is not { } look || look.name == currentSettings) return;
        currentSettings = look.name;
        ApplySetting(look);
    }

    public void ApplySetting(HintPathSetting setting)
    {
        foreach (var mark in SceneObject.FindAll<HintTapField>()) mark.ApplySetting(setting);
        foreach (var line in SceneObject.FindAll<HintLine>()) line.ApplySetting(setting);
    }

    public void OnLevelLoaded(LevelBase level) => HintPathSettingController.Instance?.SetHint();

    /// <summary>Applies the colours and the drawing order to the active parts.</summary>
    public void ColorPath(int sortOrder)
    {
        this.sortOrder = sortOrder;
        foreach (var part in SceneObject.FindAll<HintPart>()) part.ApplyColor(colors, sortOrder);
    }

    public void OffsetTimes(float offset)
    {
        foreach (var mark in SceneObject.FindAll<HintTapField>()) mark.triggerTime += offset;
        foreach (var line in SceneObject.FindAll<HintLine>()) line.EndPosTime += offset;
    }

    protected override void Start()
    {
        if (LevelsController.IsScoreMode) SceneObject.IsActive = true;
        if (LevelsButtonsController.Instance is { } carousel) Listen(carousel.OnLevelLoaded, OnLevelLoaded);
        if (HintPathSettingController.Instance is not { } settings) return;
        Listen(settings.OnHintSet, CheckPathAvailability);
        settings.SetHint();
        Listen(settings.OnHintPathSettingChanged, ApplySetting);
        Listen(settings.OnHintPathVisibilityChanged, CheckPathAvailability);
    }
}
