namespace Segno.Game;

/// <summary>Shows signs in a level only while it is tried at one stage of its event.</summary>
[ForLevels]
public sealed class TrialTaskSwitching : Component
{
    /// <summary>Switched together; without any, everything below this object and the object itself.</summary>
    [Authored] public List<Transform> transFormList = [];

    /// <summary>The stage.</summary>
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
