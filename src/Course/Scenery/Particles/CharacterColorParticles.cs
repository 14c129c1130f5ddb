namespace Segno.Game;

/// <summary>Particles in the colour of the plain line, even if the player uses another skin.</summary>
[ForLevels]
public sealed class CharacterColorParticles : Component
{
    private ParticleSystem? particles;

    public void ApplyHeroColor()
    {
        if (particles == null || GameCharacter.Instance is not { HeroObject.HeroMaterial: { } material }) return;
        (particles.StartColor, particles.StartColorTo) = (material.Color, material.Color);
    }

    protected override void Awake()
    {
        particles = SceneObject.Get<ParticleSystem>();
        ApplyHeroColor();
    }

    // The colour of the line can change between two runs, so read it at each change of the game state.
    protected override void OnEnable() => Listen(GameController.Instance.StateChanged, HandleGameStateChanged);

    private void HandleGameStateChanged(GameState state, object[] args) => ApplyHeroColor();
}
