namespace Segno.Game;

/// <summary>A swarm of leaves that chases a point moving along a curve, from the start of a run until the reset.</summary>
[ForLevels]
[IgnoredMembers("Speed")]
public sealed class FlyingLeaves : Component
{
    private List<FlyingLeaf> leaves = [];
    private bool playMode;
    private float time;

    /// <summary>The target of the leaves.</summary>
    [Authored] public Transform? target;
    [Authored] public BezierPath? path;

    [Authored] public float MinDist;

    /// <summary>Restarts the movement of the target along the curve.</summary>
    [SceneCallable] public void LevelStated(LevelBase? level = null) => (playMode, time) = (true, 0);

    /// <summary>Stops the leaves where they are.</summary>
    [SceneCallable] public void LevelReseted() => playMode = false;

    protected override void Awake() => leaves = SceneObject.FindAll<FlyingLeaf>();

    protected override void OnEnable()
    {
        if (LevelsController.FocusedOrCurrentLevel.OrNull() is not { } level) return;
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
