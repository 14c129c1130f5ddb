namespace Segno.Game;

/// <summary>Starts a particle system some time after the line has entered a trigger volume.</summary>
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
        Cubes.OrNull()?.Play();
    }

    public override void RestartObstacle()
    {
        playAnimations = false;
        Cubes.OrNull()?.Stop(clear: true);
        base.RestartObstacle();
    }
}
