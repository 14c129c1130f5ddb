namespace Segno.Game;

/// <summary>Moves an object along a path. The path's time starts when <see cref="InitSpirit"/> is called.</summary>
[ForLevels]
public sealed class BezierObjectMovement : Component
{
    private SceneObject? homeParent;
    private float currentTime;
    private bool moving;

    [Authored] public BezierPath path = null!;
    [Authored] public Transform target = null!;

    /// <summary>Starts the movement. A second call before the next reset changes nothing.</summary>
    [SceneCallable]
    public void InitSpirit()
    {
        if (!moving) (moving, currentTime) = (true, TimeAnimator.Lateness);
    }

    protected override void Start()
    {
        Listen(LevelBase.LevelResetedEvent, LevelReseted);
        homeParent = target.SceneObject.Parent;
    }

    protected override void Update()
    {
        if (!moving) return;
        currentTime += Clock.FrameTime;
        target.Position = path.GetPositionByTime(currentTime);
    }

    private void LevelReseted(LevelBase level)
    {
        moving = false;
        currentTime = 0;
        if (target == null || homeParent == null) return;
        target.SceneObject.SetParent(homeParent);
        target.LocalPosition = Vector3.Zero;
    }
}
