namespace Segno.Game;

/// <summary>Moves the main camera through a whole level: along one path, looking at a point that moves along another path.</summary>
[ForLevels]
[IgnoredMembers("byDist")]
public sealed class BezierCamera : Component
{
    private const float CrashLookSpeed = 4;

    private static readonly Vector3 defaultPos = new(0, 17, -17);
    private static readonly Vector3 defaultRot = new(45, 0, 0);

    private LevelBase? lvl;
    private SceneObject? camStartParent;
    private Vector3 camStartPos;
    private Vector3 camStartScale;
    private Quaternion camStartRot;
    private bool readLevelSoundtrackTime;
    private float timeCounter;
    private bool isFirstFrame = true;

    /// <summary>The path of the point that the camera looks at. `rotPath` is the path of the camera itself.</summary>
    [Authored] public BezierPath posPath = null!;
    [Authored] public BezierPath rotPath = null!;

    /// <summary>The object that moves along `rotPath`. The camera follows it.</summary>
    [Authored] public Transform beizerCameraPos = null!;

    /// <summary>The rate at which the camera approaches its target, per second: its speed is this number times the remaining distance.</summary>
    [Authored] public float cameraFollowSpeed = 10;

    /// <summary>
    /// The rate at which the camera rotates towards its target, per second: its speed is this number times the remaining angle. 0 or less rotates it
    /// at once.
    /// </summary>
    [Authored] public float cameraLookAtSpeed = -1;
    [Authored] public Transform camLookAt = null!;

    /// <summary>
    /// An object that the camera looks at instead of the point on `posPath`; null for the path. Has no effect if `cameraLookAtSpeed` is 0 or less.
    /// </summary>
    [Authored] public Transform? camLookAtForceObject;

    /// <summary>A factor for <see cref="cameraLookAtSpeed"/> while the camera looks at <see cref="camLookAtForceObject"/>.</summary>
    [Authored] public float camLookAtForceObjectSpeed = 1;

    [Authored] private bool _playMode;

    /// <summary>The main camera while it belongs to this object; null otherwise.</summary>
    public Camera? cameraObject { get; private set; }

    public void SetupCamera()
    {
        if (CameraHolder.INSTANCE is not { } rig) return;
        isFirstFrame = true;
        CameraFollower.FollowHero = false;
        if (cameraObject == null) Borrow(rig.MainCamera);
        UpdateCamera();
        StartLevelListeners();
        Listen(GameController.Instance.StateChanged, GameStateChanged);
    }

    [SceneCallable] public void Play() => _playMode = true;

    [SceneCallable] public void Stop() => _playMode = false;

    [SceneCallable] public void Pause() => _playMode = false;

    /// <summary>Sets the head of the line as <see cref="camLookAtForceObject"/>.</summary>
    public void LookAtLine()
    {
        if (GameCharacter.Instance is { } line) (camLookAtForceObject, camLookAtForceObjectSpeed) = (line.HeroObject.Transform, CrashLookSpeed);
    }

    public void RestoreCamera()
    {
        if (cameraObject == null) return;
        cameraObject.SceneObject.SetParent(camStartParent);
        var camera = cameraObject.Transform;
        camera.LocalPosition = camStartPos;
        camera.LocalScale = camStartScale;
        camera.LocalRotation = camStartRot;
        cameraObject = null;
    }

    protected override void Awake()
    {
        lvl = LevelsController.FocusedOrCurrentLevel;
        if (lvl != null) Listen(lvl.OnLoaded, SetupCamera);
    }

    protected override void OnDisable()
    {
        RestoreCamera();
        if (CameraHolder.INSTANCE is { } rig)
        {
            var camera = rig.MainCamera.Transform;
            (camera.LocalPosition, camera.LocalEulerAngles) = (defaultPos, defaultRot);
        }

        CameraFollower.FollowHero = true;
        StopLevelListeners();
        GameController.Instance.StateChanged.Remove(GameStateChanged);
    }

    protected override void Update()
    {
        if (GameController.Instance.CurrentState != GameState.GAMEPLAY || !_playMode || cameraObject == null) return;
        UpdateCamera();
        isFirstFrame = false;
    }

    private void Borrow(Camera camera)
    {
        cameraObject = camera;
        var place = camera.Transform;
        camStartParent = camera.SceneObject.Parent;
        camStartPos = place.LocalPosition;
        camStartScale = place.LocalScale;
        camStartRot = place.LocalRotation;
        camera.SceneObject.SetParent(SceneObject);
    }

    private void StartLevelListeners()
    {
        if (lvl == null) return;
        Listen(LevelBase.LevelStarted, LevelStated);
        Listen(lvl.OnReseted, LevelReseted);
        Listen(lvl.OnWillBeDisabled, RestoreCamera);
        Listen(lvl.OnUnloaded, RestoreCamera);
    }

    private void StopLevelListeners()
    {
        if (lvl == null) return;
        lvl.OnReseted.Remove(LevelReseted);
        lvl.OnWillBeDisabled.Remove(RestoreCamera);
        lvl.OnUnloaded.Remove(RestoreCamera);
    }

    private void GameStateChanged(GameState state, object[] args) => readLevelSoundtrackTime = state == GameState.GAMEPLAY;

    private void LevelStated(LevelBase level) => Play();

    private void LevelReseted()
    {
        isFirstFrame = true;
        UpdateCamera();
    }

    private void UpdateCamera()
    {
        if (cameraObject == null) return;
        if (lvl != null)
        {
            if (readLevelSoundtrackTime) timeCounter += Clock.FrameTime;
            else timeCounter = (lvl.InitStartPosition != null ? lvl.InitStartPosition : lvl.StartPosition).OrNull()?.SoundtrackTime ?? 0;
        }

        camLookAt.Position = posPath.GetPositionByTime(timeCounter);
        beizerCameraPos.Position = rotPath.GetPositionByTime(timeCounter);
        Move(cameraObject.Transform, beizerCameraPos.Position);
    }

    private void Move(Transform camera, Vector3 goal)
    {
        if (isFirstFrame || cameraLookAtSpeed <= 0)
        {
            camera.Position = isFirstFrame ? goal : Near(camera.Position, goal);
            camera.LookAt(camLookAt.Position);
            return;
        }

        camera.Position = Near(camera.Position, goal);
        var before = camera.Rotation;
        var isForced = camLookAtForceObject != null;
        camera.LookAt((isForced ? camLookAtForceObject! : camLookAt).Position);
        camera.Rotation = Maths.Lerp(before, camera.Rotation, (isForced ? camLookAtForceObjectSpeed : 1) * Clock.FrameTime * cameraLookAtSpeed);
    }

    private Vector3 Near(Vector3 from, Vector3 goal) => Maths.MoveTowards(from, goal, Vector3.Distance(from, goal) * Clock.FrameTime * cameraFollowSpeed);
}
