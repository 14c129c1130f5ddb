namespace Segno.Game;

/// <summary>
/// Lets an author look around: the camera rotates with the mouse while the right button is held. The U key moves the camera high above the level.
/// </summary>
[ForLevels]
public sealed class LookCamera : Component
{
    private const float SteepestPitch = 89.5f;

    // The mouse movement, in pixels, to which the sensitivities refer.
    private const float Pixels = 20;

    private static readonly Vector3 Lookout = new(0, 3500, 0);

    private Vector2 pointer;
    private float pitch;

    /// <summary>Degrees by which the camera rotates for each 20 pixels of mouse movement.</summary>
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
