namespace Segno.Game;

/// <summary>
/// Goes with the camera without turning with it: what hangs on it seems endlessly far away, like sun and sky. The course comes out of the haze before
/// it, and grows there.
/// </summary>
[UpdateOrder(100)]
[ForLevels]
public sealed class Backdrop : Component
{
    // From the middle of the line's head down to the path.
    private const float HeadHeight = 0.5f;

    // What lies flat on the ground must stay there.
    private const float Flat = 0.1f;

    /// <summary>From the path down to the ground that the course grows out of.</summary>
    [Authored] public float Depth;

    /// <summary>From the path down to what things stand on, if that is deeper.</summary>
    [Authored] public float Foot;

    protected override void Awake() => SceneObject.GoesAlong = true;

    protected override void LateUpdate()
    {
        if (Camera.Main.OrNone() is { } camera) Transform.Position = camera.Transform.Position;
        // The rig takes no part in the line's leaps.
        if (CameraHolder.INSTANCE is not { } rig) return;
        var path = rig.Transform.Position.Y - StageObjects.CameraOffset.Y - HeadHeight;
        (SceneLook.Ground, SceneLook.Foot) = (path - Depth + Flat, path - Math.Max(Depth, Foot));
    }

    protected override void OnDisable() => SceneLook.Ground = null;
}
