namespace Segno.Game;

/// <summary>A bat that flies to one object and looks at another.</summary>
[ForLevels]
[IgnoredMembers("distance")]
public sealed class BatController : Component
{
    // The initial position; null until the object is active for the first time.
    private Vector3? startLocalPos;
    private Body? rigid;

    [Authored] public Transform lookAtTransform = null!;
    [Authored] public Transform moveToTransform = null!;

    /// <summary>Flight speed in units a second.</summary>
    [Authored] public float moveSpeed = 1;
    [Authored] public TrailRenderer? trailRenderer;

    public bool isMoving { get; private set; }

    [SceneCallable] public void Play() => Move(true);

    [SceneCallable] public void Stop() => Move(false);

    [SceneCallable]
    public void Reset()
    {
        trailRenderer.OrNull()?.Clear();
        if (startLocalPos is { } position) Transform.LocalPosition = position;
        if (rigid != null) rigid.IsKinematic = true;
    }

    protected override void Awake() => (startLocalPos, rigid) = (Transform.LocalPosition, SceneObject.Get<Body>());

    protected override void Update()
    {
        if (!isMoving) return;
        Transform.LookAt(lookAtTransform.Position);
        Transform.Position = Maths.MoveTowards(Transform.Position, moveToTransform.Position, moveSpeed * Clock.FrameTime);
    }

    private void Move(bool on)
    {
        isMoving = on;
        if (rigid != null) rigid.IsKinematic = !on;
    }
}
