namespace Segno.Game;

/// <summary>Snowfall that follows the camera until it is stopped.</summary>
[ForLevels]
public sealed class ChristmassSnow : Component
{
    private Transform? cam;
    private Vector3 startPos;
    private Vector3 camOffset;
    private bool isPlaying;

    [Authored] public ParticleSystem snowParticles = null!;

    [SceneCallable]
    public void Play()
    {
        if (cam == null) return;
        // If a run starts after the trigger time, the camera is not at its start position yet. So use the start position of the level's camera.
        var view = TimeAnimator.Lateness > 0 && LevelsController.FocusedOrCurrentLevel.OrNull() is { } level ? level.CamStartPos : cam.Position;
        camOffset = view - Transform.Position;
        snowParticles.Play();
        isPlaying = true;
    }

    /// <summary>Stops following the camera. The snow continues at its current position.</summary>
    [SceneCallable] public void Stop() => isPlaying = false;

    [SceneCallable]
    public void Reset()
    {
        isPlaying = false;
        Transform.Position = startPos;
        snowParticles.Stop(clear: true);
    }

    protected override void Awake()
    {
        cam = CameraHolder.INSTANCE?.MainCamera.Transform;
        startPos = Transform.Position;
    }

    protected override void OnDisable() => Stop();

    protected override void Update()
    {
        if (isPlaying && cam != null) Transform.Position = cam.Position - camOffset;
    }
}
