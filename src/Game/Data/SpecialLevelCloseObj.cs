namespace Segno.Game;

/// <summary>
/// Hides an object of a menu entry while one of the listed levels is in focus. The code that shows the entry must show the object again.
/// </summary>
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
