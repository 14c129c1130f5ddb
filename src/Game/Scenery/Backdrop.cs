namespace Segno.Game;

/// <summary>
/// Goes with the camera without turning with it: what hangs on it seems endlessly far away, like sun and sky. The course comes out of the haze before
/// it, and grows there.
/// </summary>
[UpdateOrder(100)]
[ForLevels]
public sealed class Backdrop : Component
{
    // From the head of the line to just above the path, as what lies flat must stay where it is.
    private const float Depth = 0.4f;

    protected override void Awake() => SceneObject.GoesAlong = true;

    protected override void LateUpdate()
    {
        if (Camera.Main.OrNone() is { } camera) Transform.Position = camera.Transform.Position;
        // The rig takes no part in the line's leaps.
        if (CameraHolder.INSTANCE is { } rig) SceneLook.Ground = rig.Transform.Position.Y - StageObjects.CameraOffset.Y - Depth;
    }

    protected override void OnDisable() => SceneLook.Ground = null;
}
