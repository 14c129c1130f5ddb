namespace Segno.Game;

/// <summary>Lets its particles mark each tap of a run, on the side of the picture on which the line is.</summary>
[ForLevels]
public sealed class TapReaggeEffectScript : Component
{
    private ParticleSystem? particles;

    /// <summary>Width of the band on which they begin, from one edge of the picture to the other.</summary>
    [Authored] public float scaleFactor = 1;

    protected override void Awake() => particles = SceneObject.Get<ParticleSystem>();

    // Taps, and not the pointer: most players of a desktop use a key.
    protected override void Start()
    {
        if (SceneObject.FindAbove<LevelBase>() is { } own) Listen(own.OnInputRecived, Emit);
        else if (LevelsController.FocusedOrCurrentLevel.OrNone() is { } level) Listen(level.OnInputRecived, Emit);
    }

    private void Emit(float time)
    {
        if (particles == null || GameCharacter.Instance is not { HeroObject.Started: true } line || Camera.Main is not { } camera) return;
        var place = new Vector3(scaleFactor * (camera.WorldToViewport(line.GetPosition).X - 0.5f), 0, 0);
        particles.Emit(1, particles.InWorld ? Transform.ToWorld(place) : place);
    }
}
