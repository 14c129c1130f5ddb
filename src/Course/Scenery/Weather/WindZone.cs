namespace Segno.Game;

/// <summary>A wind that moves particles in the direction that its object faces.</summary>
[ForLevels]
public sealed class WindZone : Component
{
    private Vector3[] ownDrifts = [];
    private Vector3 wind;

    [Authored] public List<ParticleSystem> Carried = [];

    /// <summary>Speed of the wind in units a second.</summary>
    [Authored] public float Strength = 5;

    /// <summary>How quickly the wind follows a change of its direction. Larger values are quicker.</summary>
    [Authored] public float Agility = 4;

    protected override void Start()
    {
        ownDrifts = [.. Carried.Select(static system => system.Velocity)];
        wind = Transform.Forward * Strength;
    }

    protected override void Update()
    {
        wind = Vector3.Lerp(wind, Transform.Forward * Strength, Math.Min(Agility * Clock.FrameTime, 1));
        for (var i = 0; i < ownDrifts.Length; i++) Carried[i].Velocity = ownDrifts[i] + wind;
    }
}
