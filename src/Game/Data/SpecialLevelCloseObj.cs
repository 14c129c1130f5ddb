namespace Segno.Game;

/// <summary>Hides an object of a menu entry while one of its levels is in focus; whoever shows the entry shows the object again.</summary>
public sealed class SpecialLevelCloseObj : Component
{
    [Authored] public List<LevelInAppName> supportLevel { get; set; } = [LevelInAppName.EarthDayRemix];
    [Authored] public SceneObject? Obj { get; set; }

    public void Layout()
    {
        if (LevelsButtonsController.FocusedLevel.OrNone() is { } level && supportLevel.Contains(level.LevelInAppName) && Obj != null)
            Obj.IsActive = false;
    }
}
