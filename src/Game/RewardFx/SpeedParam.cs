namespace Segno.Game;

/// <summary>A speed that changes over its first seconds, for each one who has it a little differently.</summary>
[Authored]
public sealed class SpeedParam
{
    private const float ShortestChange = 0.1f;

    /// <summary>Units, degrees or shares a second.</summary>
    public float startSpeed = 5;
    public float endSpeed = 20;

    /// <summary>How far the factor of chance may lie beside 1.</summary>
    public float randomlessFactore = 0.25f;
    public float timeToReachEndSpeed = 3;

    private double startTime;
    private float randomizatorInator = 1;

    /// <summary>The way of this frame.</summary>
    public float Speed =>
        Maths.Lerp(startSpeed, endSpeed, (float)(Clock.Time - startTime) / timeToReachEndSpeed) * randomizatorInator * Clock.SmoothFrameTime;

    public void Initialize(SpeedParam template)
    {
        startSpeed = template.startSpeed;
        endSpeed = template.endSpeed;
        randomlessFactore = template.randomlessFactore;
        timeToReachEndSpeed = template.timeToReachEndSpeed > 0 ? template.timeToReachEndSpeed : ShortestChange;
        startTime = Clock.Time;
        randomizatorInator = Chance.Range(1 - randomlessFactore, 1 + randomlessFactore);
    }
}
