namespace Segno.Game;

/// <summary>
/// Sets the shadow distance to reach the part of the course at the top of the screen. This has no visible effect, because the engine draws no
/// shadows.
/// </summary>
[ForLevels]
public sealed class DynamicShadowDistanceController : Component
{
    private Camera? cam;
    private Vector2 screenPos;
    private bool playing;

    [Authored] public float limit;
    [Authored] public float offset;

    [SceneCallable] public void Play() => playing = true;

    [SceneCallable] public void Stop() => playing = false;

    [SceneCallable]
    public void StopAndReset()
    {
        playing = false;
        Quality.ShadowDistance = limit;
    }

    protected override void Awake()
    {
        cam = CameraHolder.INSTANCE?.MainCamera;
        if (cam != null) screenPos = new(MathF.Floor(cam.PixelSize.X / 2), cam.PixelSize.Y);
    }

    protected override void PhysicsStep()
    {
        if (!playing || cam == null) return;
        var (origin, direction) = cam.ScreenRay(screenPos);
        if (Physics.Cast(origin, direction) is { } hit) Quality.ShadowDistance = Math.Min(hit.Distance + offset, limit);
    }
}
