namespace Segno.Game;

/// <summary>Lets an author look around: the view turns with the mouse while its right button is held. U leads high above everything.</summary>
public sealed class LookCamera : Component
{
    private const float SteepestPitch = 89.5f;

    // One step of a mouse axis.
    private const float Pixels = 20;

    private static readonly Vector3 Lookout = new(0, 3500, 0);

    private Vector2 pointer;
    private float pitch;

    /// <summary>Degrees a step.</summary>
    [Authored] public float mouseSensitivityX = 5;
    [Authored] public float mouseSensitivityY = 5;

    protected override void Start()
    {
        if (SceneObject.Get<Body>() is { } body) body.FrozenRotation = Axes.All;
        pointer = Input.PointerPosition;
    }

    protected override void Update()
    {
        var move = (Input.PointerPosition - pointer) / Pixels;
        pointer = Input.PointerPosition;
        if (Input.KeyHeld(Key.MouseRight))
        {
            var yaw = Transform.LocalEulerAngles.Y + move.X * mouseSensitivityX;
            pitch = Math.Clamp(pitch + move.Y * mouseSensitivityY, -SteepestPitch, SteepestPitch);
            Transform.LocalEulerAngles = new(-pitch, yaw, 0);
        }

        if (Input.KeyHeld(Key.U)) Transform.LocalPosition = Lookout;
    }
}
