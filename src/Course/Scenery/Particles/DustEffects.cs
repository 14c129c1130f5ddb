namespace Segno.Game;

/// <summary>Shows clouds of dust from a pool of emitters, for example where the line lands.</summary>
[ForLevels]
public sealed class DustEffects : Component
{
    private List<ParticleSystem> groundHits = [];

    /// <summary>Parent of the emitters.</summary>
    [Authored] public SceneObject GroundHits = null!;

    public static DustEffects? INSTANCE => SceneSingleton<DustEffects>.Instance;

    /// <summary>Shows dust at `position`. Does nothing while all emitters are busy.</summary>
    public void ShowGroundHit(Vector3 position)
    {
        var puff = groundHits.Find(static puff => !puff.IsPlaying);
        if (puff == null) return;
        puff.Transform.Position = position;
        puff.Play();
    }

    public void Reset()
    {
        foreach (var puff in groundHits) puff.Stop();
    }

    protected override void Awake() => SceneSingleton<DustEffects>.Register(this);

    protected override void Start()
    {
        groundHits = GroundHits.FindAll<ParticleSystem>();
        foreach (var puff in groundHits) puff.Play();
    }
}
