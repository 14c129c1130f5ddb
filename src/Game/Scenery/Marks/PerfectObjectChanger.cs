namespace Segno.Game;

/// <summary>Shows one thing as long as a level has not been played perfectly, and another one afterwards.</summary>
[ForLevels]
public sealed class PerfectObjectChanger : Component
{
    /// <summary>Asks for the level in the menu's focus whenever it is switched on.</summary>
    [Authored] public bool refreshAutomaticaly;

    /// <summary>Only the present run counts.</summary>
    [Authored] public bool refreshForCurrentRun;
    [Authored] public SceneObject? normalObject;
    [Authored] public SceneObject? perfectObject;

    public void RefreshObjects(LevelBase? level)
    {
        if (level == null) return;
        var isPerfect = refreshForCurrentRun ? level.IsPerfectOnCurrentRun : level.IsPerfectReachedBefore;
        if (normalObject != null) normalObject.IsActive = !isPerfect;
        if (perfectObject != null) perfectObject.IsActive = isPerfect;
    }

    protected override void OnEnable()
    {
        if (refreshAutomaticaly) RefreshObjects(LevelsController.FocusedOrCurrentLevel);
    }
}
