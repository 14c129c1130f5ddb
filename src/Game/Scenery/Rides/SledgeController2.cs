namespace Segno.Game;

/// <summary>A sledge that the player steers: between two points of its path each tap sends it to the other side, as the line would go.</summary>
public sealed class SledgeController2 : SteeredVehicle
{
    private TransformUtils.TransformCopy[] trailsTransformsCopies = [];
    private float originCamLookAtSpeed;

    [Authored] public BezierCamera? bezierCamera;
    [Authored] public Transform sledgeContainer = null!;

    /// <summary>How fast the camera turns during the ride.</summary>
    [Authored] public float CamLookAtSpeed = 2;

    /// <summary>Flies up when the line is caught, and shines as long as it is.</summary>
    [Authored] public ParticleSystem? startJumpSnow;
    [Authored] public ParticleSystem? starsParticles;
    [Authored] public ChristmassSnow? snow;

    /// <summary>Each with a <see cref="TrailRenderer"/>.</summary>
    [Authored] public SceneObject[] trails = [];

    protected override Transform Vehicle => sledgeContainer;

    protected override Vector3 moveVector => LineTail.WayOf(direction ? GameCharacter.DIRECTION.LEFT : GameCharacter.DIRECTION.RIGHT);

    public override void Init()
    {
        if (inited) return;
        base.Init();
        if (bezierCamera != null) originCamLookAtSpeed = bezierCamera.cameraLookAtSpeed;
        if (inited) trailsTransformsCopies = [.. trails.Select(static trail => TransformUtils.Copy(trail.Transform))];
    }

    [SceneCallable]
    public override void Play()
    {
        base.Play();
        snow.OrNone()?.Play();
        startJumpSnow.OrNone()?.Play();
        if (bezierCamera != null) bezierCamera.cameraLookAtSpeed = CamLookAtSpeed;
    }

    [SceneCallable]
    public override void Finish()
    {
        if (!playMode || !catched) return;
        if (bezierCamera != null) bezierCamera.cameraLookAtSpeed = originCamLookAtSpeed;
        base.Finish();
        snow.OrNone()?.Stop();
    }

    [SceneCallable]
    public override void Reset()
    {
        Init();
        if (bezierCamera != null && inited) (bezierCamera.cameraLookAtSpeed, bezierCamera.camLookAtForceObject) = (originCamLookAtSpeed, null);
        snow.OrNone()?.Reset();
        base.Reset();
        starsParticles.OrNone()?.Stop(clear: true);
        foreach (var (trail, place) in trails.Zip(trailsTransformsCopies))
        {
            TransformUtils.CopyTo(place, trail.Transform);
            if (trail.Get<TrailRenderer>() is not { } line) continue;
            line.Clear();
            line.IsEnabled = false;
        }
    }

    public override void CatchHero()
    {
        if (catched) return;
        base.CatchHero();
        starsParticles.OrNone()?.Play();
    }

    public override void ReleaseHero()
    {
        if (!catched) return;
        base.ReleaseHero();
        starsParticles.OrNone()?.Stop();
    }

    /// <summary>The trails stay where they are, and the sledge goes on without them.</summary>
    [SceneCallable]
    public void LastJump()
    {
        foreach (var trail in trails) trail.SetParent(null);
    }

    [SceneCallable]
    public void ShowTrails()
    {
        foreach (var trail in trails)
            if (trail.Get<TrailRenderer>() is { } line) line.IsEnabled = true;
    }

    public override void HeroDied()
    {
        if (heroDied || !catched) return;
        snow.OrNone()?.Stop();
        base.HeroDied();
        bezierCamera.OrNone()?.LookAtLine();
    }
}
