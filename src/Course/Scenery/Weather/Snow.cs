namespace Segno.Game;

/// <summary>Snowfall that can follow the camera, grow into a blizzard and calm down again.</summary>
public sealed class Snow : RigPassenger
{
    private const float CalmLifetime = 4;

    // Lifetime of the flakes in a blizzard, in seconds.
    private const float BlizzardLifetime = 2;

    private Tween? blizzardTween;

    [Authored] public List<ParticleSystem> Particles = [];

    /// <summary>Seconds in which a blizzard begins or ends.</summary>
    [Authored] public float StartStopBlizzardDuration;

    /// <summary>Sideways speed of the flakes during a blizzard, in units a second.</summary>
    [Authored] public float BlizzardVelocity;

    /// <summary>Current sideways speed of the flakes, in units a second.</summary>
    public float SnowVelocity
    {
        get => Particles is [var first, ..] ? first.Velocity.X : 0;
        set
        {
            foreach (var flakes in Particles) flakes.Velocity = flakes.Velocity with { X = value };
        }
    }

    private protected override bool StaysAtReset => true;

    public override void RestartObstacle()
    {
        StopBlizzard(true);
        base.RestartObstacle();
    }

    [SceneCallable] public void FollowCamera() => Ride(CameraHolder.INSTANCE?.SceneObject);

    [SceneCallable]
    public void StopFollowingCamera()
    {
        if (!IsRiding) return;
        DetachFromRig();
        Transform.LocalPosition = LocalPos;
    }

    [SceneCallable] public void StartBlizzard() => Blow(BlizzardVelocity, StartStopBlizzardDuration, BlizzardLifetime);

    [SceneCallable] public void StopBlizzard(bool imidietly) => Blow(0, imidietly ? 0 : StartStopBlizzardDuration, CalmLifetime);

    public void KillTweens() => blizzardTween?.Kill();

    public void ClearTweens()
    {
        KillTweens();
        blizzardTween = null;
    }

    private void Blow(float velocity, float seconds, float lifetime)
    {
        ClearTweens();
        foreach (var flakes in Particles) flakes.StartLifetime = new(lifetime, lifetime);
        if (seconds > 0) blizzardTween = Tween.Value(this, () => SnowVelocity, value => SnowVelocity = value, velocity, seconds).OnComplete(ClearTweens);
        else SnowVelocity = velocity;
    }
}
