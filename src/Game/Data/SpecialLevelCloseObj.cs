namespace Segno.Game;

/// <summary>Hides an object of a menu entry if one of the levels in `supportLevel` is in focus. `Layout` never shows the object again.</summary>
public sealed class SpecialLevelCloseObj : Component
{
    [Authored] public List<LevelInAppName> supportLevel { get; set; } = [LevelInAppName.EarthDayRemix];
    [Authored] public SceneObject? Obj { get; set; }

    public void Layout()
    {
        if (LevelsButtonsController.FocusedLevel.OrNull() is { } level && supportLevel.Contains(level.LevelInAppName) && Obj != null)
            Obj.IsActive = false;
    }
}
