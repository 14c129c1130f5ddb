namespace Segno.Game;

/// <summary>Shows objects in a level only during a trial in one stage of the level's event.</summary>
[ForLevels]
public sealed class TrialTaskSwitching : Component
{
    /// <summary>The objects to show or hide. If empty, this object and all objects below it.</summary>
    [Authored] public List<Transform> transFormList = [];

    /// <summary>The stage of the event, from 1 to 3.</summary>
    [Authored] public int count;

    public void Refresh()
    {
        if (transFormList.Count == 0) transFormList.AddRange(SceneObject.FindAll<Transform>(includeInactive: true));
        var isShown = TrialLevelController.IsTried(LevelsController.INSTANCE.CurrentLevel, count);
        foreach (var part in transFormList)
            if (part != null) part.SceneObject.IsActive = isShown;
    }

    protected override void OnEnable()
    {
        Listen(LevelBase.LevelResetedEvent, _ => RefreshNextFrame());
        Listen(LevelBase.LevelStarted, _ => RefreshNextFrame());
        Refresh();
    }

    private void RefreshNextFrame() => MethodInvoker.Instance.CallAfterFrames(_ =>
    {
        if (this != null && SceneObject.IsActiveInTree) Refresh();
    }, 1);
}
