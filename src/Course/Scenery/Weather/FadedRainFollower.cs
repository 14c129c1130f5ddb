namespace Segno.Game;

/// <summary>Rain that follows the line's head, in the current colour of a material.</summary>
[ForLevels]
public sealed class FadedRainFollower : Component
{
    // The initial position; null until the object is active for the first time.
    private Vector3? startPos;
    private ParticleSystem? ps;
    private Hero? hero;
    private Vector3 offsetPosition;
    private bool isPlaying;

    [Authored] public Material? MaterialColorRef;

    [SceneCallable]
    public void Play()
    {
        isPlaying = true;
        hero = GameCharacter.Instance?.HeroObject;
        if (hero != null) offsetPosition = Transform.Position - hero.Transform.Position;
        ps.OrNull()?.Play();
    }

    /// <summary>Stops the rain. Existing drops continue to fall.</summary>
    [SceneCallable]
    public void Stop()
    {
        isPlaying = false;
        ps.OrNull()?.Stop();
    }

    [SceneCallable]
    public void Reset()
    {
        Stop();
        if (startPos is { } position) Transform.Position = position;
        ps.OrNull()?.Stop(clear: true);
    }

    protected override void Awake()
    {
        ps = SceneObject.Get<ParticleSystem>();
        startPos = Transform.Position;
    }

    protected override void Update()
    {
        if (!isPlaying || hero == null) return;
        Transform.Position = hero.Transform.Position + offsetPosition;
        if (ps != null && MaterialColorRef is { Color: var color }) (ps.StartColor, ps.StartColorTo) = (color, color);
    }
}
