namespace Segno.Game;

/// <summary>Lets a burst of particles out a while after the line has entered a volume.</summary>
public sealed class Leaf : Obstacle, ITrigerable
{
    private bool playAnimations;

    [Authored] public ParticleSystem? Cubes;
    [Authored] public float Delay;

    public void TriggerMe(Trigger trigger)
    {
        playAnimations = true;
        After(Delay, PlayAnimations);
    }

    public void PlayAnimations()
    {
        if (!playAnimations) return;
        playAnimations = false;
        Cubes.OrNone()?.Play();
    }

    public override void RestartObstacle()
    {
        playAnimations = false;
        Cubes.OrNone()?.Stop(clear: true);
        base.RestartObstacle();
    }
}
