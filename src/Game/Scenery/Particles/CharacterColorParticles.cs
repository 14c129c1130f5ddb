namespace Segno.Game;

/// <summary>Particles in the colour of the line's head.</summary>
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

    // The player can change the head between two runs, so check at each change of the game state.
    protected override void OnEnable() => Listen(GameController.Instance.StateChanged, HandleGameStateChanged);

    private void HandleGameStateChanged(GameState state, object[] args) => ApplyHeroColor();
}
