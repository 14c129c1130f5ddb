namespace Segno.Game;

/// <summary>If enabled, moves the line's head to its own position at its trigger time in the song. There it changes the line's direction.</summary>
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
