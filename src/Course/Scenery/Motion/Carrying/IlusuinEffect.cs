namespace Segno.Game;

/// <summary>Moves the line and the camera together to another part of the course at its trigger time in the song.</summary>
public sealed class IlusuinEffect : TimeAnimator
{
    private const float InputLock = 0.3f;

    // The largest timing error in seconds that the jump corrects.
    private const float MaxDelay = 0.25f;

    /// <summary>Position of the head after the jump, if the line is exactly in time.</summary>
    [Authored] public Vector3 EndPos;
    [Authored] public GameCharacter.DIRECTION EndHeroDirection;

    public override void ResetAnimation()
    {
        EnableCheroInput();
        base.ResetAnimation();
    }

    [SceneCallable] public void EnableCheroInput() => Level.OrNull()?.FirstHaracter().OrNull()?.EnableInput();

    protected override void TimeTriggered(bool initTrigger)
    {
        if (!WasTriggered && Level.OrNull()?.FirstHaracter().OrNull() is { } line) Move(line);
        base.TimeTriggered(initTrigger);
    }

    private void Move(GameCharacter line)
    {
        var way = EndPos + OvershootOffset(line) - line.GetPosition;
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

    // Returns the offset from `EndPos` that corrects a small timing error. Frames rarely fall exactly on the trigger time, and the error would shift
    // all later taps.
    private Vector3 OvershootOffset(GameCharacter line)
    {
        var depth = line.HeroDistance - TriggerTime * line.HeroSpeed;
        if (MathF.Abs(depth) > MaxDelay * line.HeroSpeed) return Vector3.Zero;
        return EndHeroDirection switch
        {
            GameCharacter.DIRECTION.RIGHT => new(depth, 0, depth),
            GameCharacter.DIRECTION.LEFT => new(-depth, 0, depth),
            _ => new(0, 0, depth),
        };
    }

    // Enables taps again, unless the line has stopped or the run is paused.
    private void EnableLiveInput()
    {
        if (Level.OrNull() is { } level && !level.getPauseStatus() && level.LiveHaracter() != null) EnableCheroInput();
    }
}
