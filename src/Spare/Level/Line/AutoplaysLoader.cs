namespace Segno.Game;

/// <summary>
/// When a level is loaded, adds its recorded turns from `autoplayRecords` and lets the line follow them automatically. Does nothing if `loadAutoplays`
/// is false.
/// </summary>
public sealed class AutoplaysLoader : Component
{
    private SceneObject? lastInstantiatedAutoplay;

    [Authored] public List<AutoplayRecord> autoplayRecords = [];
    [Authored] public bool loadAutoplays;

    protected override void Awake() => Listen(LevelBase.LevelLoadedEvent, LevelLoaded);

    private void LevelLoaded(LevelBase level)
    {
        if (!loadAutoplays) return;
        lastInstantiatedAutoplay.OrNull()?.DestroyNow();
        lastInstantiatedAutoplay = null;
        if (autoplayRecords.Find(record => record.name == level.LevelInAppName)?.autoplay.OrNull() is not { } template) return;
        lastInstantiatedAutoplay = template.Clone(level.SceneObject);
        if (lastInstantiatedAutoplay.Find<AutoPlayController>(includeInactive: true) is { } controller) controller.EditorForceAutoPlay = true;
    }
}

/// <summary>An object with recorded turns, and its level.</summary>
[Authored]
public sealed class AutoplayRecord
{
    public LevelInAppName name { get; set; }
    public SceneObject? autoplay { get; set; }
}
