namespace Segno.Game;

/// <summary>A light that rotates slowly behind a reward and follows the reward.</summary>
public sealed class LuckyBoxAuraEffect : Component
{
    private const float DegreesPerSecond = 16;

    private Camera? cam;

    /// <summary>The distance behind the reward in viewing direction.</summary>
    [Authored] public float Distance = 3;
    [Authored] public Transform RewardTransform = null!;

    protected override void Start() => cam = SceneObject.FindAbove<Canvas>().OrNull()?.Camera;

    protected override void Update()
    {
        if (cam == null) return;
        // A canvas has a parallel projection, so a shift along the viewing direction keeps the light behind the reward.
        Transform.Position = RewardTransform.Position + cam.Transform.Forward * Distance;
        Transform.Rotate(new(0, 0, DegreesPerSecond * Clock.RealFrameTime));
    }
}
