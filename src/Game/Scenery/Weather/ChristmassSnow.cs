namespace Segno.Game;

/// <summary>A snowfall that goes with the camera from a call on, and stays behind after another.</summary>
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
        // A player who begins behind the call finds it around the view as if it had come along.
        var view = TimeAnimator.Lateness > 0 && LevelsController.FocusedOrCurrentLevel.OrNone() is { } level ? level.CamStartPos : cam.Position;
        camOffset = view - Transform.Position;
        snowParticles.Play();
        isPlaying = true;
    }

    /// <summary>It snows on where it is.</summary>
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
