namespace Segno.Game;

/// <summary>Gives levels that know no turns of their own a recording, and lets it play them.</summary>
public sealed class AutoplaysLoader : Component
{
    private SceneObject? lastInstantiatedAutoplay;

    [Authored] public List<AutoplayRecord> autoplayRecords = [];
    [Authored] public bool loadAutoplays;

    protected override void Awake() => Listen(LevelBase.LevelLoadedEvent, LevelLoaded);

    private void LevelLoaded(LevelBase level)
    {
        if (!loadAutoplays) return;
        lastInstantiatedAutoplay.OrNone()?.DestroyNow();
        lastInstantiatedAutoplay = null;
        if (autoplayRecords.Find(record => record.name == level.LevelInAppName)?.autoplay.OrNone() is not { } template) return;
        lastInstantiatedAutoplay = template.Clone(level.SceneObject);
        if (lastInstantiatedAutoplay.Find<AutoPlayController>(includeInactive: true) is { } controller) controller.EditorForceAutoPlay = true;
    }
}

/// <summary>The recording of a level: an object that holds its turns.</summary>
[Authored]
public sealed class AutoplayRecord
{
    public LevelInAppName name { get; set; }
    public SceneObject? autoplay { get; set; }
}
