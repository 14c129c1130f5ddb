/*
 * Keeps the sun at a constant z offset from the camera, so that it does not come nearer as the
 * camera advances. `StartFollow` fixes the offset, and `Update` applies it while `following` is
 * set. `TurnOff` hides the flare and leaves the sun where it is; the level reset brings back both
 * the flare and the start position.
 */
namespace Segno.Game;

/// <summary>A sun with a lens flare. After `StartFollow`, it moves with the camera along the z axis.</summary>
[ForLevels]
public sealed class FlareMovement : Component
{
    private SceneObject? cameraObject;
    private LensFlare? lensFlare;
    private Vector3 startPosition;
    private float zOffset;
    private bool following;

    [SceneCallable]
    public void StartFollow()
    {
        cameraObject = World.FindByTag("MainCamera");
        // For example, a sun at z 50 and a camera at z 10 give an offset of 40; when the camera
        // reaches 25, the sun is at 65.
        if (cameraObject != null) zOffset = Transform.Position.Z - MathF.Abs(cameraObject.Transform.Position.Z);
        following = true;
    }

    [SceneCallable]
    public void TurnOff()
    {
        Shine(false);
        following = false;
    }

    [SceneCallable] public void TurnOffInvoke(float delay) => After(delay, TurnOff);

    public void ResetSun(LevelBase level)
    {
        following = false;
        Transform.Position = startPosition;
        Shine(true);
    }

    protected override void Awake()
    {
        (startPosition, lensFlare) = (Transform.Position, SceneObject.Find<LensFlare>());
        Listen(LevelBase.LevelResetedEvent, ResetSun);
    }

    protected override void Update()
    {
        if (following && cameraObject != null) Transform.Position = Transform.Position with { Z = cameraObject.Transform.Position.Z + zOffset };
    }

    private void Shine(bool on)
    {
        if (lensFlare != null) lensFlare.IsEnabled = on;
    }
}
