namespace Segno.Game;

/// <summary>
/// If `Enabled` is true, moves the line's head to the horizontal position of this object at the trigger time in the song, and turns the line as a tap does.
/// </summary>
public sealed class ChangeDirectionTrigger : TimeAnimator
{
    [SceneCallable] public bool Enabled { get; set; }

    protected override void TimeTriggered(bool initTrigger)
    {
        if (Enabled && LevelsController.INSTANCE.CurrentLevel.OrNull()?.LiveHaracter().OrNull() is { } line)
        {
            var head = line.HeroObject.Transform;
            head.Position = Transform.Position with { Y = head.Position.Y };
            line.ChangeDirection(false);
        }

        base.TimeTriggered(initTrigger);
    }
}
