namespace Segno.Game;

/// <summary>Lets the particles on its object burst out by the way that it moves.</summary>
[ForLevels]
public sealed class ParticlesRateOverDistanceHelper : Component
{
    private ParticleSystem? emitter;
    private Vector3 lastPosition;
    private float travelled;
    private float owedParticles;

    /// <summary>How many particles beyond one must have come together for a burst.</summary>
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
        // The whole way since the last burst counts again in each frame.
        owedParticles += emitter.RateOverDistance * travelled;
        if (owedParticles < distanceOffset + 1) return;
        emitter.Emit((int)MathF.Round(owedParticles));
        travelled = owedParticles = 0;
    }
}
