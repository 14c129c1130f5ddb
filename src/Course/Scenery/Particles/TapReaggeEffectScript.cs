namespace Segno.Game;

/// <summary>Emits a particle at each tap of a run.</summary>
[ForLevels]
public sealed class TapReaggeEffectScript : Component
{
    private ParticleSystem? particles;

    /// <summary>Width in units of the area in which the particles appear. If the line is at the edge of the screen, they appear at the edge of this area.</summary>
    [Authored] public float scaleFactor = 1;

    protected override void Awake() => particles = SceneObject.Get<ParticleSystem>();

    // Listens to the level's taps instead of the pointer, because the player can also tap with a key.
    protected override void Start()
    {
        if (SceneObject.FindAbove<LevelBase>() is { } own) Listen(own.OnInputRecived, Emit);
        else if (LevelsController.FocusedOrCurrentLevel.OrNull() is { } level) Listen(level.OnInputRecived, Emit);
    }

    private void Emit(float time)
    {
        if (particles == null || GameCharacter.Instance is not { HeroObject.Started: true } line || Camera.Main is not { } camera) return;
        var place = new Vector3(scaleFactor * (camera.WorldToViewport(line.GetPosition).X - 0.5f), 0, 0);
        particles.Emit(1, particles.InWorld ? Transform.ToWorld(place) : place);
    }
}
