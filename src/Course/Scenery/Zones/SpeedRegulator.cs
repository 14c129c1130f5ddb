namespace Segno.Game;

/// <summary>Changes the line's speed for a moment after the line has turned too early or too late.</summary>
[ForLevels]
public sealed class SpeedRegulator : Component
{
    private float speedingTime;
    private float speedUpElapsed;

    /// <summary>The change of the line's speed during a correction, as a share of the default speed. `Start` converts it to units per second.</summary>
    [Authored] public float maxSpeedDelta;

    public static SpeedRegulator? Instance => SceneSingleton<SpeedRegulator>.Instance;

    /// <summary>
    /// Changes the speed for a moment to correct a turn that was `timeDelta` seconds too late. A negative value is a turn that was too early.
    /// </summary>
    public void SpeedUp(float timeDelta)
    {
        Routine.StopAll(this);
        speedUpElapsed = speedingTime - speedUpElapsed;
        var carried = speedUpElapsed * (Hero.SPEED + maxSpeedDelta) / Hero.SPEED;
        // A line that turns back too late must also run the extra distance back, so the delay counts twice.
        var error = 2 * timeDelta;
        if (error * maxSpeedDelta < 0) maxSpeedDelta = -maxSpeedDelta;
        speedingTime = carried + Hero.SPEED * Math.Abs(error) / (Hero.SPEED + maxSpeedDelta);
        Run(ChangeSpeed());
        Run(CountTime());
    }

    /// <summary>Restores the default speed and directions. Called each time the line starts.</summary>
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
