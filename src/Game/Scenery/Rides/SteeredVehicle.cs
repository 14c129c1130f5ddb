namespace Segno.Game;

/// <summary>
/// A vehicle that follows its path by the time of the song, but for a stretch between two points: there it goes as the line would, and each tap
/// sends it to the other side.
/// </summary>
public abstract class SteeredVehicle : LineVehicle
{
    private const float mathfSqrt2 = 1.4142135f;

    private readonly BezierPath.OptionalOut<int> currentIndex = new();
    private float time;
    private float heroDistance;

    [Authored] public BezierPath inOutPath = null!;

    /// <summary>The player steers between these two points of the path.</summary>
    [Authored] public int inBezierIndex;
    [Authored] public int outBezierIndex;

    /// <summary>Goes before the vehicle, below the same parent.</summary>
    [Authored] public Transform HeroFollower = null!;

    /// <summary>Units straight ahead in a second of steering.</summary>
    [Authored] public float HeroSpeed;

    /// <summary>The share of the way to its place that the vehicle goes in a second.</summary>
    [Authored] public float SledgeSpeed;

    protected bool direction { get; set; }

    /// <summary>Where it goes while it is steered, seen from the point before it.</summary>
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
        // The vehicle stays behind its goal by what it goes in this time.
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
        lvl.OrNone()?.OnInited.Remove(LevelInited);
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

    // Makes up for all of the way that is missing, as the line does.
    private void UpdateHeroFollower()
    {
        time += Clock.FrameTime;
        var before = HeroFollower.Position;
        HeroFollower.Translate(moveVector * (time * HeroSpeed - heroDistance));
        heroDistance += Vector3.Distance(before, HeroFollower.Position) / mathfSqrt2;
    }
}
