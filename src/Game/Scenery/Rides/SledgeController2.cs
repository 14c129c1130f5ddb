namespace Segno.Game;

/// <summary>A sledge that the player steers: between two points of its path each tap sends it to the other side, as the line would go.</summary>
public sealed class SledgeController2 : LineVehicle
{
    private const float mathfSqrt2 = 1.4142135f;

    private readonly BezierPath.OptionalOut<int> currentIndex = new();
    private TransformUtils.TransformCopy[] trailsTransformsCopies = [];
    private float originCamLookAtSpeed;
    private bool direction;
    private float time;
    private float heroDistance;

    [Authored] public BezierCamera? bezierCamera;
    [Authored] public Transform sledgeContainer = null!;

    /// <summary>How fast the camera turns during the ride.</summary>
    [Authored] public float CamLookAtSpeed = 2;

    /// <summary>Flies up when the line is caught, and shines as long as it is.</summary>
    [Authored] public ParticleSystem? startJumpSnow;
    [Authored] public ParticleSystem? starsParticles;
    [Authored] public ChristmassSnow? snow;

    /// <summary>The player steers between these two of its points.</summary>
    [Authored] public BezierPath inOutPath = null!;
    [Authored] public int inBezierIndex;
    [Authored] public int outBezierIndex;

    /// <summary>Goes before the sledge, below the same parent.</summary>
    [Authored] public Transform HeroFollower = null!;

    /// <summary>Each with a <see cref="TrailRenderer"/>.</summary>
    [Authored] public SceneObject[] trails = [];

    /// <summary>Units straight ahead in a second of steering.</summary>
    [Authored] public float HeroSpeed;

    /// <summary>The share of the way to its place that the sledge goes in a second.</summary>
    [Authored] public float SledgeSpeed;

    protected override Transform Vehicle => sledgeContainer;

    private Vector3 moveVector => LineTail.WayOf(direction ? GameCharacter.DIRECTION.LEFT : GameCharacter.DIRECTION.RIGHT);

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
        direction = false;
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
        if (inited) HeroFollower.Position = startPosition;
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

    public override void InputReceived(float time)
    {
        if (!catched || !inputEnabled) return;
        ChangeDirection();
        RunEffects.Instance?.AnswerTap();
    }

    [SceneCallable] public void ChangeDirection() => direction = !direction;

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

    protected override void InitListeners()
    {
        base.InitListeners();
        if (lvl != null) Listen(lvl.OnInited, LevelInited);
    }

    protected override void ReleaseListeners()
    {
        base.ReleaseListeners();
        lvl.OrNone()?.OnInited.Remove(LevelInited);
    }

    protected override void Update()
    {
        if (!IsRiding || !catched) return;
        var place = inOutPath.GetPositionByTime(lvl!.CurrentTime, currentIndex);
        if (currentIndex.Result > inBezierIndex && currentIndex.Result < outBezierIndex) UpdateHeroFollower();
        else (time, heroDistance, HeroFollower.Position) = (0, 0, place);
        sledgeContainer.LocalPosition = Approach(sledgeContainer.LocalPosition, HeroFollower.LocalPosition, SledgeSpeed);
        lookAtPos = HeroFollower.Position;
        Turn(lookAtRotSpeed);
    }

    private void LevelInited() => Reset();

    // Makes up for all of the way that is missing, as the line does.
    private void UpdateHeroFollower()
    {
        time += Clock.FrameTime;
        var before = HeroFollower.Position;
        HeroFollower.Translate(moveVector * (time * HeroSpeed - heroDistance));
        heroDistance += Vector3.Distance(before, HeroFollower.Position) / mathfSqrt2;
    }
}
