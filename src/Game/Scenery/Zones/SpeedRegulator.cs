namespace Segno.Game;

/// <summary>Lets the line run faster or slower for a moment, to make up for a turn that missed its time where the course runs back. One a level.</summary>
[ForLevels]
public sealed class SpeedRegulator : Component
{
    private float speedingTime;
    private float speedUpElapsed;

    /// <summary>By how much the speed changes: a share of the usual one, less than 1.
    /// From the start on it is the change itself, below 0 after an early turn.</summary>
    [Authored] public float maxSpeedDelta;

    public static SpeedRegulator? Instance => SceneSingleton<SpeedRegulator>.Instance;

    /// <summary>Makes up for a turn that came so many seconds late, or early; what is left of the last change is added.</summary>
    public void SpeedUp(float timeDelta)
    {
        Routine.StopAll(this);
        speedUpElapsed = speedingTime - speedUpElapsed;
        var carried = speedUpElapsed * (Hero.SPEED + maxSpeedDelta) / Hero.SPEED;
        // The line lost the way there and the way back.
        var error = 2 * timeDelta;
        if (error * maxSpeedDelta < 0) maxSpeedDelta = -maxSpeedDelta;
        speedingTime = carried + Hero.SPEED * Math.Abs(error) / (Hero.SPEED + maxSpeedDelta);
        Run(ChangeSpeed());
        Run(CountTime());
    }

    /// <summary>Every run sets out at the usual speed and in the usual direction.</summary>
    public void ResetHeroSpeed()
    {
        Routine.StopAll(this);
        speedingTime = speedUpElapsed = 0;
        if (GameCharacter.Instance is not { } line) return;
        line.ChangeSpeed(Hero.SPEED);
        line.SetOffsetVecRot(Quaternion.Identity);
    }

    protected override void OnEnable()
    {
        if (GameCharacter.Instance is { } line) Listen(line.HeroObject.OnHeroStarted, ResetHeroSpeed);
    }

    protected override void Start() => maxSpeedDelta *= Hero.SPEED;

    private IEnumerator ChangeSpeed()
    {
        GameCharacter.Instance?.ChangeSpeed(Hero.SPEED + maxSpeedDelta);
        yield return Wait.Seconds(speedingTime);
        GameCharacter.Instance?.ChangeSpeed(Hero.SPEED);
    }

    private IEnumerator CountTime()
    {
        for (speedUpElapsed = 0; speedUpElapsed < speedingTime; speedUpElapsed += Clock.FrameTime) yield return Wait.NextFrame;
        speedUpElapsed = speedingTime;
    }
}
