namespace Segno.Game;

/// <summary>One part of a snake's body. Each part follows the part before it; the first part follows the head.</summary>
[UpdateOrder(10)]
public sealed class SlitherBodyMovement : Component
{
    private const float FirstIsCloser = 0.8f;

    private Transform leader = null!;
    private Vector3 velocity;
    private bool faceCamera;

    [Authored] public Transform head = null!;

    /// <summary>The delay in seconds with which the part follows.</summary>
    [Authored] public float splitRangeTime = 0.5f;

    protected override void Start()
    {
        faceCamera = SceneObject.FindAbove<GameCharacter>() != null;
        var parts = head.SceneObject.Get<SlitherHead>()!.slitherBodyParts;
        var index = Math.Max(parts.LastIndexOf(Transform), 0);
        leader = index > 0 ? parts[index - 1] : head;
        if (index == 0) splitRangeTime *= FirstIsCloser;
    }

    protected override void Update()
    {
        if (faceCamera && Camera.Main is { } camera) Transform.LookAt(camera.Transform.Position);
        var (place, target) = (Transform.Position, leader.Position);
        Transform.Position = new(
            Maths.SmoothDamp(place.X, target.X, ref velocity.X, splitRangeTime, Clock.FrameTime),
            Maths.SmoothDamp(place.Y, target.Y, ref velocity.Y, splitRangeTime, Clock.FrameTime),
            Maths.SmoothDamp(place.Z, target.Z, ref velocity.Z, splitRangeTime, Clock.FrameTime));
    }
}
