/*
 * Adds a camera speed, snow, stars and trails to a ride whose steering and seating come from the
 * base classes. `Init` records the camera's speed and the trails' transforms once, before `Play`
 * changes the speed. `Finish` and `Reset` put the speed back, while `HeroDied` leaves that to
 * `Reset`. The stars follow the seat: `CatchHero` starts them and `ReleaseHero` stops them. Scene
 * events call `ShowTrails` and `LastJump`.
 */
namespace Segno.Game;

/// <summary>A sledge that the player steers. Between two points of its path, each tap changes its direction, like that of the line.</summary>
public sealed class SledgeController2 : SteeredVehicle
{
    /// <summary>
    /// Matches `trails` by index. Empty until `Init` has found a level, so an earlier `Reset` moves
    /// no trail.
    /// </summary>
    private TransformUtils.TransformCopy[] trailsTransformsCopies = [];
    private float originCamLookAtSpeed;

    [Authored] public BezierCamera? bezierCamera;
    [Authored] public Transform sledgeContainer = null!;

    /// <summary>Value of <see cref="BezierCamera.cameraLookAtSpeed"/> during the ride.</summary>
    [Authored] public float CamLookAtSpeed = 2;

    /// <summary>Snow that flies up when the sledge takes the line. <see cref="starsParticles"/> shine during the whole ride.</summary>
    [Authored] public ParticleSystem? startJumpSnow;
    [Authored] public ParticleSystem? starsParticles;
    [Authored] public ChristmassSnow? snow;

    /// <summary>Objects with a <see cref="TrailRenderer"/> each.</summary>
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
        snow.OrNull()?.Play();
        startJumpSnow.OrNull()?.Play();
        if (bezierCamera != null) bezierCamera.cameraLookAtSpeed = CamLookAtSpeed;
    }

    [SceneCallable]
    public override void Finish()
    {
        // Test this before the base call, which clears both flags. After a `Stop`, this call does
        // nothing and the line stays seated.
        if (!playMode || !catched) return;
        if (bezierCamera != null) bezierCamera.cameraLookAtSpeed = originCamLookAtSpeed;
        base.Finish();
        snow.OrNull()?.Stop();
    }

    [SceneCallable]
    public override void Reset()
    {
        // A reset can come before the first `Play`. Without this call, `originCamLookAtSpeed`
        // would still be 0 and no copies would exist.
        Init();
        if (bezierCamera != null && inited) (bezierCamera.cameraLookAtSpeed, bezierCamera.camLookAtForceObject) = (originCamLookAtSpeed, null);
        snow.OrNull()?.Reset();
        base.Reset();
        // Needed although `ReleaseHero` stops the stars: that call leaves out `clear`, and does
        // nothing if the line is not seated.
        starsParticles.OrNull()?.Stop(clear: true);
        foreach (var (trail, place) in trails.Zip(trailsTransformsCopies))
        {
            TransformUtils.CopyTo(place, trail.Transform);
            if (trail.Get<TrailRenderer>() is not { } line) continue;
            // Drops the streak of the last run, which would otherwise show again at the next
            // `ShowTrails`.
            line.Clear();
            line.IsEnabled = false;
        }
    }

    public override void CatchHero()
    {
        if (catched) return;
        base.CatchHero();
        starsParticles.OrNull()?.Play();
    }

    public override void ReleaseHero()
    {
        if (!catched) return;
        base.ReleaseHero();
        starsParticles.OrNull()?.Stop();
    }

    /// <summary>Detaches the trails, which stay behind while the sledge continues.</summary>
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
        // A death can still be reported after `Finish`, when the line runs alone. The camera and
        // snow must then stay as they are.
        if (heroDied || !catched) return;
        snow.OrNull()?.Stop();
        base.HeroDied();
        bezierCamera.OrNull()?.LookAtLine();
    }
}
