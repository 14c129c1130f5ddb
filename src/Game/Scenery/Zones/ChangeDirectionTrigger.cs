namespace Segno.Game;

/// <summary>Switched on, it puts the line's head onto its own place at a moment of the song, and turns it there.</summary>
public sealed class ChangeDirectionTrigger : TimeAnimator
{
    [SceneCallable] public bool Enabled { get; set; }

    protected override void TimeTriggered(bool initTrigger)
    {
        if (Enabled && LevelsController.INSTANCE.CurrentLevel.OrNone()?.LiveHaracter().OrNone() is { } line)
        {
            var head = line.HeroObject.Transform;
            head.Position = Transform.Position with { Y = head.Position.Y };
            line.ChangeDirection(false);
        }

        base.TimeTriggered(initTrigger);
    }
}
