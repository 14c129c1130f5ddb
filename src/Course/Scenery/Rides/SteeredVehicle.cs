namespace Segno.Game;

/// <summary>
/// Base of vehicles that follow their path in level time, except between two points. There the vehicle moves like the line, and each tap changes its
/// direction.
/// </summary>
public abstract class SteeredVehicle : LineVehicle
{
    private const float mathfSqrt2 = 1.4142135f;

    private readonly BezierPath.OptionalOut<int> currentIndex = new();
    private float time;
    private float heroDistance;

    [Authored] public BezierPath inOutPath = null!;

    /// <summary>
    /// Index of the last path segment before the player steers. <see cref="outBezierIndex"/> is the index of the first segment afterwards.
    /// </summary>
    [Authored] public int inBezierIndex;
    [Authored] public int outBezierIndex;

    /// <summary>The target that the vehicle follows. Both objects have the same parent.</summary>
    [Authored] public Transform HeroFollower = null!;

    /// <summary>Forward speed while the player steers, in units a second.</summary>
    [Authored] public float HeroSpeed;

    /// <summary>How quickly the vehicle follows its target: the rate per second at which the remaining distance shrinks.</summary>
    [Authored] public float SledgeSpeed;

    protected bool direction { get; set; }

    /// <summary>Direction of the movement while the player steers, in the local space of <see cref="HeroFollower"/>.</summary>
    protected abstract Vector3 moveVector { get; }

    [SceneCallable]
    public override void Play()
    {
        direction = false;
        base.Play();
    }

    [SceneCallable]
    public override void Reset()
    {
        base.Reset();
        if (inited) HeroFollower.Position = startPosition;
    }

    public override void InputReceived(float time)
    {
        if (!catched || !inputEnabled) return;
        ChangeDirection();
        RunEffects.Instance?.AnswerTap();
    }

    internal override void ReturnTo(Vector3 place, Vector3 heading)
    {
        Follow(place, heading);
        Vehicle.LocalPosition = HeroFollower.LocalPosition;
    }

    internal override void Follow(Vector3 place, Vector3 heading)
    {
        if (currentIndex.Result <= inBezierIndex || currentIndex.Result >= outBezierIndex) return;
        if (Vector3.Dot(Vector3.Normalize(moveVector), heading) < 0.5f) ChangeDirection();
        // The vehicle lags behind its target, so put the target ahead of the position that the vehicle should have.
        var ahead = place + heading * Hero.SPEED / SledgeSpeed;
        HeroFollower.Position = ahead with { Y = HeroFollower.Position.Y };
    }

    [SceneCallable] public void ChangeDirection() => direction = !direction;

    protected override void InitListeners()
    {
        base.InitListeners();
        if (lvl != null) Listen(lvl.OnInited, LevelInited);
    }

    protected override void ReleaseListeners()
    {
        base.ReleaseListeners();
        lvl.OrNull()?.OnInited.Remove(LevelInited);
    }

    protected override void Update()
    {
        if (!IsRiding || !catched) return;
        var place = inOutPath.GetPositionByTime(lvl!.CurrentTime, currentIndex);
        if (currentIndex.Result > inBezierIndex && currentIndex.Result < outBezierIndex) UpdateHeroFollower();
        else
        {
            time = 0;
            heroDistance = 0;
            HeroFollower.Position = place;
        }

        Vehicle.LocalPosition = Approach(Vehicle.LocalPosition, HeroFollower.LocalPosition, SledgeSpeed);
        lookAtPos = HeroFollower.Position;
        Turn(lookAtRotSpeed);
    }

    private void LevelInited() => Reset();

    // Moves the target. Uses the total distance instead of the step of one frame, as the line does, so that no error adds up.
    private void UpdateHeroFollower()
    {
        time += Clock.FrameTime;
        var before = HeroFollower.Position;
        HeroFollower.Translate(moveVector * (time * HeroSpeed - heroDistance));
        heroDistance += Vector3.Distance(before, HeroFollower.Position) / mathfSqrt2;
    }
}
