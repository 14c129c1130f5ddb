namespace Segno.Game;

/// <summary>A vehicle that drives along a path during a run. It uses only every second point of the path.</summary>
[ForLevels]
public sealed class BezierCars : Component
{
    private BezierPath ownPath = null!;
    private LevelBase? level;
    private Vector3 startLocalPosition;
    private bool inGameplay;
    private bool _playMode;
    private float currentTime;

    [Authored] public BezierPath Path = null!;

    /// <summary>
    /// Index of the first point of the path that the vehicle uses. If <see cref="zeroPoint"/> is true, it uses point 0 before this one.
    /// </summary>
    [Authored] public int newPathStartPoint = 2;
    [Authored] public bool zeroPoint;

    /// <summary>Seconds by which the vehicle is ahead of the run when the run starts.</summary>
    [Authored] public float timeOffset;

    /// <summary>Offset from the path along the world's x axis, in units.</summary>
    [Authored] public float Xoffset;

    [SceneCallable] public void Play() => _playMode = true;

    [SceneCallable] public void Stop() => _playMode = false;

    [SceneCallable] public void Pause() => _playMode = false;

    protected override void Awake()
    {
        ownPath = SceneObject.Add<BezierPath>();
        if (zeroPoint) Take(0);
        for (var i = newPathStartPoint; i < Path.points.Count; i += 2) Take(i);
        currentTime = timeOffset;
        level = LevelsController.FocusedOrCurrentLevel;
        if (level != null) Listen(level.OnLoaded, LevelLoaded);
    }

    protected override void Update()
    {
        if (_playMode && GameController.Instance.CurrentState == GameState.GAMEPLAY) Drive();
    }

    protected override void OnDisable()
    {
        GameController.Instance.StateChanged.Remove(StateChanged);
        if (level == null) return;
        level.OnReseted.Remove(Drive);
        level.OnWillBeDisabled.Remove(GoHome);
        level.OnUnloaded.Remove(GoHome);
    }

    private void Take(int index) => ownPath.points.Add(new(ownPath) { p1 = Path.points[index].p1, pointTime = Path.points[index].pointTime });

    private void LevelLoaded()
    {
        startLocalPosition = Transform.LocalPosition;
        Drive();
        Listen(LevelBase.LevelStarted, LevelStarted);
        Listen(GameController.Instance.StateChanged, StateChanged);
        if (level == null) return;
        Listen(level.OnReseted, Drive);
        Listen(level.OnWillBeDisabled, GoHome);
        Listen(level.OnUnloaded, GoHome);
    }

    private void LevelStarted(LevelBase started) => _playMode = true;

    private void StateChanged(GameState state, object[] args) => inGameplay = state == GameState.GAMEPLAY;

    private void GoHome() => Transform.LocalPosition = startLocalPosition;

    private void Drive()
    {
        if (level != null)
            currentTime = inGameplay
                ? currentTime + Clock.FrameTime
                : ((level.InitStartPosition.OrNull() ?? level.StartPosition).OrNull()?.SoundtrackTime ?? 0) + timeOffset;
        Transform.Position = ownPath.GetPositionByTime(currentTime) + new Vector3(Xoffset, 0, 0);
    }
}
