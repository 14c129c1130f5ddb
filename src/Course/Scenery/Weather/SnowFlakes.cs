namespace Segno.Game;

/// <summary>Snow that follows the camera, and appears and fades in stages. The level starts each stage.</summary>
[ForLevels]
public sealed class SnowFlakes : Component
{
    private const float StageSeconds = 10;

    private ParticleSystem? snowParticles;
    private Transform? followTarget;
    private Tween? fade;
    private int maxParticles;

    /// <summary>Maximum number of flakes for each quality level.</summary>
    [Authored] public int[] maxParticlesPerQuality = [0, 0, 5, 10, 20, 30];

    /// <summary>Starts the first stage: faint snow with the maximum number of flakes.</summary>
    [SceneCallable]
    public void Start1Stage()
    {
        Begin();
        if (snowParticles == null) return;
        snowParticles.StartColor = snowParticles.StartColor.WithAlpha(0.1f);
        snowParticles.MaxParticles = maxParticles;
    }

    [SceneCallable] public void Start2Stage() => Fade(0.8f);

    [SceneCallable] public void Start3Stage() => Fade(0);

    [SceneCallable]
    public void StopAndClear()
    {
        fade?.Kill();
        if (snowParticles == null) return;
        snowParticles.Stop(clear: true);
        snowParticles.MaxParticles = 0;
    }

    protected override void Awake() => snowParticles = SceneObject.Get<ParticleSystem>();

    protected override void Start()
    {
        followTarget = CameraHolder.INSTANCE?.Transform;
        if (maxParticlesPerQuality.Length > 0) maxParticles = maxParticlesPerQuality[Math.Min(Quality.Level, maxParticlesPerQuality.Length - 1)];
    }

    protected override void OnDisable() => fade?.Kill();

    protected override void Update()
    {
        if (followTarget != null && SceneObject.Parent.OrNull() is { } parent) parent.Transform.Position = followTarget.Position;
    }

    private void Begin()
    {
        fade?.Kill();
        if (snowParticles != null && !snowParticles.IsPlaying) snowParticles.Play();
    }

    // Fades the colour of new flakes to `alpha`. Existing flakes do not change.
    private void Fade(float alpha)
    {
        Begin();
        if (snowParticles.OrNull() is { } snow)
            fade = Tween.Value(this, () => snow.StartColor, value => snow.StartColor = value, snow.StartColor.WithAlpha(alpha), StageSeconds);
    }
}
