namespace Segno.Game;

/// <summary>Puts the running line and the camera somewhere else at a moment of the song, where the way goes on as if nothing had happened.</summary>
public sealed class IlusuinEffect : TimeAnimator
{
    private const float InputLock = 0.3f;

    // A line that is farther from its moment was not brought here by the song.
    private const float LargestDelay = 0.25f;

    /// <summary>Where the head lands when it is exactly in time.</summary>
    [Authored] public Vector3 EndPos;
    [Authored] public GameCharacter.DIRECTION EndHeroDirection;

    public override void ResetAnimation()
    {
        EnableCheroInput();
        base.ResetAnimation();
    }

    [SceneCallable] public void EnableCheroInput() => Level.OrNone()?.FirstHaracter().OrNone()?.EnableInput();

    protected override void TimeTriggered(bool initTrigger)
    {
        if (!WasTriggered && Level.OrNone()?.FirstHaracter().OrNone() is { } line) Move(line);
        base.TimeTriggered(initTrigger);
    }

    private void Move(GameCharacter line)
    {
        var way = EndPos + WayPast(line) - line.GetPosition;
        if (CameraHolder.INSTANCE is { } rig) rig.Transform.Position += way;
        line.Transform.Position += way;

        var before = line.direction;
        line.ChangeDirection(false);
        if (before == EndHeroDirection) line.ChangeDirection(false);
        if (line.SceneObject.Find<CustomizedHead>() is { } head)
        {
            head.Clear();
            head.HeroStarted();
        }

        line.DisableInput();
        After(InputLock, EnableLiveInput);
    }

    // Frames never fall on the moment itself, and the line stays behind the song by what is heard late: without this, all later taps would be off.
    private Vector3 WayPast(GameCharacter line)
    {
        var depth = line.HeroDistance - TriggerTime * line.HeroSpeed;
        if (MathF.Abs(depth) > LargestDelay * line.HeroSpeed) return Vector3.Zero;
        return EndHeroDirection switch
        {
            GameCharacter.DIRECTION.RIGHT => new(depth, 0, depth),
            GameCharacter.DIRECTION.LEFT => new(-depth, 0, depth),
            _ => new(0, 0, depth),
        };
    }

    // The line may have died or paused since.
    private void EnableLiveInput()
    {
        if (Level.OrNone() is { } level && !level.getPauseStatus() && level.LiveHaracter() != null) EnableCheroInput();
    }
}
