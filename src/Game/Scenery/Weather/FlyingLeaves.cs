namespace Segno.Game;

/// <summary>A swarm of leaves that chases a point along a curve, from the start of a run until its reset.</summary>
[ForLevels]
public sealed class FlyingLeaves : Component
{
    private List<FlyingLeaf> leaves = [];
    private bool playMode;
    private float time;

    /// <summary>The target of the leaves.</summary>
    [Authored] public Transform? target;
    [Authored] public BezierPath? path;

    /// <summary>Each leaf has its own; these are notes of whoever arranged them.</summary>
    [Authored] public float Speed;
    [Authored] public float MinDist;

    /// <summary>Begins the way anew; moments of the song may call it, too.</summary>
    [SceneCallable] public void LevelStated(LevelBase? level = null) => (playMode, time) = (true, 0);

    /// <summary>The leaves stay where they are.</summary>
    [SceneCallable] public void LevelReseted() => playMode = false;

    protected override void Awake() => leaves = SceneObject.FindAll<FlyingLeaf>();

    protected override void OnEnable()
    {
        if (LevelsController.FocusedOrCurrentLevel.OrNone() is not { } level) return;
        Listen(LevelBase.LevelStarted, LevelStated);
        Listen(level.OnReseted, LevelReseted);
    }

    protected override void Update()
    {
        if (!playMode || target == null || path == null) return;
        time += Clock.FrameTime;
        target.Position = path.GetPositionByTime(time);
        foreach (var leaf in leaves) leaf.Chase(target.Position);
    }
}
