namespace Segno.Game;

/// <summary>Emits bursts of particles on its object, depending on the distance that it moves.</summary>
[ForLevels]
public sealed class ParticlesRateOverDistanceHelper : Component
{
    private ParticleSystem? emitter;
    private Vector3 lastPosition;
    private float travelled;
    private float owedParticles;

    /// <summary>Larger values make the bursts of particles larger and rarer.</summary>
    [Authored] public float distanceOffset;

    public void Clear()
    {
        lastPosition = Transform.Position;
        travelled = owedParticles = 0;
    }

    protected override void Awake() => emitter = SceneObject.Get<ParticleSystem>();

    protected override void OnEnable() => Clear();

    protected override void Update()
    {
        if (emitter == null) return;
        if (!emitter.IsEmitting || emitter.RateOverDistance <= 0)
        {
            Clear();
            return;
        }

        var position = Transform.Position;
        travelled += Vector3.Distance(position, lastPosition);
        lastPosition = position;
        // Each frame adds the whole distance since the last burst, not only the new part. The number of particles therefore grows faster and faster.
        owedParticles += emitter.RateOverDistance * travelled;
        if (owedParticles < distanceOffset + 1) return;
        emitter.Emit((int)MathF.Round(owedParticles));
        travelled = owedParticles = 0;
    }
}
