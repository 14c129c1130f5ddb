namespace Segno.Game;

/// <summary>A rider on two wheels. He leans forward while he rides, and further forward in a jump.</summary>
public sealed class FrankensteinHeroController : Component
{
    private const float Lean = 20;
    private const float Leap = 30;
    private const float Crash = -40;

    private Sequence? frankSequence;
    private Sequence? seegwaySequence;
    private Quaternion frankStartRotation;
    private Quaternion seegwayStartRotation;
    private bool started;

    // Frame in which the ride was stopped; -1 before the first stop.
    private long stopFrame = -1;

    /// <summary>The farther this object lags behind a turn, the more the steering column turns.</summary>
    [Authored] public DirectRotateHead dirRotHead = null!;
    [Authored] public float rotAngleMultipler = 1;
    [Authored] public Transform seegwayStaer = null!;
    [Authored] public float rotSpeed;

    /// <summary>The rider. <see cref="Seegway"/> is his vehicle.</summary>
    [Authored] public Transform Frank = null!;
    [Authored] public Transform Seegway = null!;

    [SceneCallable]
    public void Play()
    {
        started = true;
        Ride(Lean, 1, Ease.OutSine);
    }

    [SceneCallable]
    public void Stop()
    {
        if (started) stopFrame = Clock.FrameCount;
        started = false;
        Ride(0, 1, Ease.OutSine);
        Bend(0, 1, Ease.OutSine);
    }

    [SceneCallable]
    public void Reset()
    {
        started = false;
        frankSequence?.Kill();
        seegwaySequence?.Kill();
        Frank.LocalRotation = frankStartRotation;
        Seegway.LocalRotation = seegwayStartRotation;
    }

    /// <summary>Throws the rider back if the line hit an obstacle. Does nothing if the line fell off the course.</summary>
    [SceneCallable]
    public void Kill()
    {
        // Accept a ride that was stopped in this frame, because a dying line is stopped first.
        if (!started && stopFrame != Clock.FrameCount || GameCharacter.Instance?.HeroObject.KilledBy == null) return;
        started = false;
        Ride(Crash, 0.25f, Ease.OutSine);
        seegwaySequence!.Append(Turn(Seegway, 0, 0.25f, Ease.InSine));
    }

    [SceneCallable]
    public void BackgroundLeaved()
    {
        if (!started) return;
        Bend(Leap, 1, Ease.OutSine);
        Ride(Leap, 1, Ease.OutSine);
    }

    [SceneCallable]
    public void BackgroundTouched()
    {
        if (!started) return;
        Bend(0, 0.25f, Ease.OutBounce);
        Play();
    }

    protected override void Awake()
    {
        (frankStartRotation, seegwayStartRotation) = (Frank.LocalRotation, Seegway.LocalRotation);
        Reset();
    }

    protected override void Update()
    {
        var angles = seegwayStaer.LocalEulerAngles;
        var target = started ? dirRotHead.DiffAngle * rotAngleMultipler : 0;
        seegwayStaer.LocalEulerAngles = angles with { Z = Maths.LerpAngle(angles.Z, target, Clock.FrameTime * rotSpeed) };
    }

    private void Ride(float angle, float seconds, Ease ease)
    {
        seegwaySequence?.Kill();
        seegwaySequence = Tween.Sequence(this).Append(Turn(Seegway, angle, seconds, ease));
    }

    private void Bend(float angle, float seconds, Ease ease)
    {
        frankSequence?.Kill();
        frankSequence = Tween.Sequence(this).Append(Turn(Frank, angle, seconds, ease));
    }

    private Tween Turn(Transform part, float angle, float seconds, Ease ease) =>
        Tween.LocalRotation(this, part, new Vector3(angle, 0, 0), seconds).SetEase(ease);
}
