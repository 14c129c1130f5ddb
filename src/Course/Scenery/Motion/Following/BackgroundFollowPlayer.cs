/*
 * Start records the home position and the rig's transform, StartFollow fixes an offset from them,
 * and Update then places the object at the rig plus that offset until Reset stops it and moves it
 * back.
 */
namespace Segno.Game;

/// <summary>A backdrop that follows the camera rig after a call of <see cref="StartFollow"/>.</summary>
[ForLevels]
[IgnoredMembers("TurnOff", "TurnOffInvoke")]
public sealed class BackgroundFollowPlayer : Component
{
    // The initial position; null until `Start` has run.
    private Vector3? startPos;
    private Transform? camera;
    private Vector3 offset;
    private bool follow;

    [Authored] public bool followXAxis = true;
    [Authored] public bool followYAxis = true;
    [Authored] public bool followZAxis = true;

    [SceneCallable]
    public void StartFollow()
    {
        if (camera != null) offset = Transform.Position - Vector3.Abs(camera.Position);
        follow = true;
    }

    [SceneCallable]
    public void Reset()
    {
        follow = false;
        if (startPos is { } position) Transform.Position = position;
    }

    protected override void Start()
    {
        startPos = Transform.Position;
        // Looked up only here, so if no rig exists at this moment, Update never moves the object.
        camera = CameraHolder.INSTANCE?.Transform;
    }

    protected override void Update()
    {
        if (!follow || camera == null) return;
        var (own, to) = (Transform.Position, camera.Position + offset);
        // A switched-off axis keeps its current coordinate, not the one from `startPos`.
        Transform.Position = new(followXAxis ? to.X : own.X, followYAxis ? to.Y : own.Y, followZAxis ? to.Z : own.Z);
    }
}
