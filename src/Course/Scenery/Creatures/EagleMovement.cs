namespace Segno.Game;

/// <summary>A bird that flies from point to point after it was startled. When the level is reset, the bird returns to its perch.</summary>
[ForLevels]
public sealed class EagleMovement : Component
{
    // Name of the bird that spins while it flies to its first targets.
    private const string Leader = "HowkFather";

    // From the target with this index on, the bird flies faster and faces its target.
    private const int LastLeg = 3;

    private const float Arrived = 1;
    private const float Boost = 2.5f;
    private const float TurnSpeed = 90;

    private Animator? animator;
    private Transform? body;
    private Vector3 startLocalPosition;
    private Quaternion startLocalRotation;
    private Quaternion childStartLocalRotation;
    private float startSpeed;
    private int targetIndex = 1;
    private bool flying;
    private bool lookAtTarget;
    private bool boosted;

    /// <summary>Flight speed in units a second.</summary>
    [Authored] public float eagleSpeed = 1;

    /// <summary>Delay in seconds until the bird starts its sitting animation.</summary>
    [Authored] public float animDelay;

    // Speed at which the leading bird spins around its x axis, in quarter turns a second.
    [Authored] public float rotateSpeedX = 5;
    [Authored] public float rotateSpeedY = 5;

    [Authored] public List<Transform> targets = [];

    [SceneCallable]
    public void StartAnimation()
    {
        ChangeAnimation(3);
        flying = true;
    }

    /// <summary>Sets the bird's animation: 0 sits, 1 glides down, 2 climbs, 3 takes off.</summary>
    [SceneCallable] public void ChangeAnimation(int animType) => animator.OrNull()?.SetInt("animType", animType);

    public void RotateAxis(int axis)
    {
        if (axis == 0) Transform.Rotate(new(Clock.FrameTime * TurnSpeed * rotateSpeedX, 0, 0));
        else if (axis == 1) Transform.Rotate(new(0, Clock.FrameTime * TurnSpeed * rotateSpeedY, 0));
    }

    public void TurnAndSpeedUp()
    {
        if (body != null) body.LocalEulerAngles = new(0, -90, 0);
        eagleSpeed *= Boost;
    }

    protected override void Start()
    {
        animator = SceneObject.Find<Animator>();
        body = SceneObject.Children is [var first, ..] ? first.Transform : null;
        if (body != null) childStartLocalRotation = body.LocalRotation;
        startLocalPosition = Transform.LocalPosition;
        startLocalRotation = Transform.LocalRotation;
        startSpeed = eagleSpeed;
        Listen(LevelBase.LevelResetedEvent, OnLevelReset);
    }

    protected override void OnEnable() => After(animDelay, ResetAnimType);

    protected override void Update()
    {
        if (!flying || targets.Count == 0) return;
        targetIndex = Math.Min(targetIndex, targets.Count - 1);
        var target = targets[targetIndex].Position;
        Transform.Position = Maths.MoveTowards(Transform.Position, target, eagleSpeed * Clock.FrameTime);
        if (SceneObject.Name == Leader)
        {
            if (targetIndex <= 0) RotateAxis(0);
            if (targetIndex < LastLeg) RotateAxis(1);
        }

        if (targetIndex == LastLeg && !boosted)
        {
            TurnAndSpeedUp();
            boosted = true;
        }

        if (targetIndex >= LastLeg) ChangeAnimation(Transform.Position.Y >= target.Y ? 1 : 2);
        lookAtTarget |= targetIndex == LastLeg;
        if (lookAtTarget) Transform.LookAt(target);
        if (Vector3.Distance(Transform.Position, target) < Arrived && targetIndex < targets.Count - 1) targetIndex++;
    }

    private void ResetAnimType() => ChangeAnimation(0);

    private void OnLevelReset(LevelBase level)
    {
        targetIndex = 0;
        After(animDelay, ResetAnimType);
        if (body != null) body.LocalRotation = childStartLocalRotation;
        eagleSpeed = startSpeed;
        (Transform.LocalPosition, Transform.LocalRotation) = (startLocalPosition, startLocalRotation);
        boosted = flying = lookAtTarget = false;
    }
}
