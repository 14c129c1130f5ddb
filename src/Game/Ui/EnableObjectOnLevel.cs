namespace Segno.Game;

/// <summary>Shows objects that belong to single levels while their level is in focus, or when a caller requests it.</summary>
public sealed class EnableObjectOnLevel : Component
{
    /// <summary>Whether the objects follow the level in focus automatically.</summary>
    [Authored] public bool refreshAutomatically = true;
    [Authored] public List<LevelEnableParams> enableObjects = [];

    public bool HasParamsFor(LevelBase? level) => level != null && enableObjects.Exists(entry => entry.onLevel == level.LevelInAppName);

    /// <summary>Shows the objects for this level, and hides or replaces those for other levels. Null hides all objects.</summary>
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

    // Destroys the objects as well, because objects with other parents would outlive this component.
    protected override void OnDestroy()
    {
        foreach (var entry in enableObjects)
        {
            entry.objectToEnable.OrNull()?.Destroy();
            entry.objectToDisable.OrNull()?.Destroy();
        }
    }

    /// <summary>An object for one level, and an object that replaces it for all other levels.</summary>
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
