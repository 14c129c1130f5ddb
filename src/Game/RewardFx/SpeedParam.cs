namespace Segno.Game;

/// <summary>A speed that changes from a start value to an end value. Each object gets a slightly different speed at random.</summary>
[Authored]
public sealed class SpeedParam
{
    private const float MinChange = 0.1f;

    /// <summary>Speed at the start. The unit depends on the use: units a second, degrees a second, or a rate per second.</summary>
    public float startSpeed = 5;
    public float endSpeed = 20;

    /// <summary>Maximum random deviation of the speed, as a share: 0.25 means up to 25 % slower or faster.</summary>
    public float randomlessFactore = 0.25f;
    public float timeToReachEndSpeed = 3;

    private double startTime;
    private float randomizatorInator = 1;

    /// <summary>The speed multiplied by the smoothed frame time: the change in the current frame.</summary>
    public float Speed =>
        Maths.Lerp(startSpeed, endSpeed, (float)(Clock.Time - startTime) / timeToReachEndSpeed) * randomizatorInator * Clock.SmoothFrameTime;

    public void Initialize(SpeedParam template)
    {
        startSpeed = template.startSpeed;
        endSpeed = template.endSpeed;
        randomlessFactore = template.randomlessFactore;
        timeToReachEndSpeed = template.timeToReachEndSpeed > 0 ? template.timeToReachEndSpeed : MinChange;
        startTime = Clock.Time;
        randomizatorInator = Chance.Range(1 - randomlessFactore, 1 + randomlessFactore);
    }
}
