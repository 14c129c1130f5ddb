namespace Segno.Game;

/// <summary>Shows `perfectObject` if the level was completed perfectly, otherwise `normalObject`.</summary>
[ForLevels]
public sealed class PerfectObjectChanger : Component
{
    /// <summary>Whether to choose the visible object each time the component is enabled.</summary>
    [Authored] public bool refreshAutomaticaly;

    /// <summary>Whether only the result of the current run counts, not the results of earlier runs.</summary>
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
