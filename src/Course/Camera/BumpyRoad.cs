namespace Segno.Game;

/// <summary>A bumpy road: while the line runs, tilts the view to one angle and then to another, again and again.</summary>
[ForLevels]
public sealed class BumpyRoad : Component
{
    private Tween? bumpSequence;

    [Authored] public Vector3 phase1 = new(-54, 0, 0);
    [Authored] public Vector3 phase2 = new(-55, 0, 0);

    /// <summary>The seconds from one tilt to the other.</summary>
    [Authored] public float duration = 0.5f;

    [SceneCallable] public void StartSequence() => bumpSequence?.Play();

    [SceneCallable] public void PauseSequence() => bumpSequence?.Pause();

    public void StartSequence(LevelBase level) => StartSequence();

    public void PauseSequence(LevelBase level) => PauseSequence();

    protected override void Awake()
    {
        if (CameraHolder.INSTANCE is not { } rig) return;
        var cameraContainer = rig.CameraContainer.Transform;
        bumpSequence = Tween.Sequence(this)
            .Append(Tween.LocalRotation(this, cameraContainer, phase1, duration))
            .Append(Tween.LocalRotation(this, cameraContainer, phase2, duration))
            .SetLoops(-1);
        bumpSequence.Pause();
    }

    protected override void OnEnable()
    {
        Listen(LevelBase.LevelPausedEvent, PauseSequence);
        Listen(LevelBase.LevelResumedEvent, StartSequence);
        if (GameCharacter.Instance is not { } line) return;
        Listen(line.HeroObject.OnHeroStarted, StartSequence);
        Listen(line.HeroObject.OnHeroStoped, PauseSequence);
        Listen(line.HeroObject.OnHeroDied, PauseSequence);
    }

    // Stops the tilting, because all levels share the camera.
    protected override void OnDisable() => PauseSequence();
}
