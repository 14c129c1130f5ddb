namespace Segno.Game;

/// <summary>A snowfall that can go with the camera, whip up into a blizzard and calm down again.</summary>
public sealed class Snow : RigPassenger
{
    private const float CalmLifetime = 4;

    // Flakes that fly fast have left the picture by then.
    private const float BlizzardLifetime = 2;

    private Tween? blizzardTween;

    [Authored] public List<ParticleSystem> Particles = [];

    /// <summary>Seconds from calm to storm, and back.</summary>
    [Authored] public float StartStopBlizzardDuration;

    /// <summary>How fast a blizzard drives the flakes aside.</summary>
    [Authored] public float BlizzardVelocity;

    /// <summary>How fast the flakes drift aside.</summary>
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
        GetOff();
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
