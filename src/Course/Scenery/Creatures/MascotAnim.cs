namespace Segno.Game;

/// <summary>Lets the scene control an animated creature: its animations, its stars and the trail of its paws.</summary>
[ForLevels]
public sealed class MascotAnim : Component
{
    private const int Resting = 1;
    private const float PawsRate = 15;

    private Animator? myAnim;

    [Authored] public Renderer? starsParticle;
    [Authored] public ParticleSystem? pawsParticle;

    /// <summary>Sets the local position of the parent object: the height is `fixValue`, the other coordinates are 0.</summary>
    [SceneCallable]
    public void SetPositionOnStart(float fixValue)
    {
        if (SceneObject.Parent.OrNull() is { } stand) stand.Transform.LocalPosition = new(0, fixValue, 0);
    }

    [SceneCallable] public void PlayAnimation(int animID) => myAnim.OrNull()?.SetInt("animID", animID);

    [SceneCallable] public void CheckIfInGame(bool value) => myAnim.OrNull()?.SetBool("inGameplay", value);

    [SceneCallable]
    public void ShowStars(bool value)
    {
        if (starsParticle != null) starsParticle.IsEnabled = value;
    }

    [SceneCallable]
    public void ShowTrail(bool value)
    {
        if (pawsParticle != null) pawsParticle.RateOverTime = value ? PawsRate : 0;
    }

    public void OnLevelRestart(LevelBase level) => PlayAnimation(Resting);

    protected override void Start() => myAnim = SceneObject.Get<Animator>();
}
