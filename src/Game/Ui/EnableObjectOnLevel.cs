namespace Segno.Game;

/// <summary>Shows objects that belong to single levels while their level is in focus, or while somebody says so.</summary>
public sealed class EnableObjectOnLevel : Component
{
    /// <summary>Follows the level in focus by itself.</summary>
    [Authored] public bool refreshAutomatically = true;
    [Authored] public List<LevelEnableParams> enableObjects = [];

    public bool HasParamsFor(LevelBase? level) => level != null && enableObjects.Exists(entry => entry.onLevel == level.LevelInAppName);

    /// <summary>Without a level nothing is shown.</summary>
    public void RefreshObjects(LevelBase? level)
    {
        foreach (var entry in enableObjects)
        {
            if (level == null) entry.Hide();
            else entry.SetState(entry.onLevel == level.LevelInAppName);
        }
    }

    [SceneCallable] public void RefreshObjects() => RefreshObjects(LevelsButtonsController.FocusedLevel);

    [SceneCallable] public void HideObjects() => RefreshObjects(null);

    protected override void Awake()
    {
        if (refreshAutomatically && LevelsButtonsController.Instance is { } carousel) Listen(carousel.OnLevelChangedFadeCompletedEvent, RefreshObjects);
    }

    protected override void OnEnable()
    {
        if (refreshAutomatically) RefreshObjects(LevelsButtonsController.FocusedLevel);
    }

    // Its objects may lie anywhere in the scene.
    protected override void OnDestroy()
    {
        foreach (var entry in enableObjects)
        {
            entry.objectToEnable.OrNone()?.Destroy();
            entry.objectToDisable.OrNone()?.Destroy();
        }
    }

    /// <summary>An object for one level, and one for all others instead.</summary>
    [Authored]
    public sealed class LevelEnableParams
    {
        public LevelInAppName onLevel;
        public SceneObject objectToEnable = null!;
        public SceneObject? objectToDisable;

        public void SetState(bool state) => Switch(state, !state);

        public void Hide() => Switch(false, false);

        private void Switch(bool enabled, bool disabled)
        {
            if (objectToEnable != null) objectToEnable.IsActive = enabled;
            if (objectToDisable != null) objectToDisable.IsActive = disabled;
        }
    }
}
