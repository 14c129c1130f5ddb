namespace Segno.Game;

/// <summary>Light that turns slowly behind a reward, wherever that goes.</summary>
public sealed class LuckyBoxAuraEffect : Component
{
    private const float DegreesPerSecond = 16;

    private Camera? cam;

    /// <summary>How far behind it, as its camera sees it.</summary>
    [Authored] public float Distance = 3;
    [Authored] public Transform RewardTransform = null!;

    protected override void Start() => cam = SceneObject.FindAbove<Canvas>().OrNone()?.Camera;

    protected override void Update()
    {
        if (cam == null) return;
        // On a canvas all lines of sight are parallel.
        Transform.Position = RewardTransform.Position + cam.Transform.Forward * Distance;
        Transform.Rotate(new(0, 0, DegreesPerSecond * Clock.RealFrameTime));
    }
}
