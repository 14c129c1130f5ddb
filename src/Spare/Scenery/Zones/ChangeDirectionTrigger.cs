namespace Segno.Game;

/// <summary>Turns the line at a certain time in the song, if `Enabled` is true. The line's head is first moved to the horizontal position of this object.</summary>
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
