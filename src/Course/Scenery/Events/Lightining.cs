namespace Segno.Game.Obstacles;

/// <summary>Lightning that strikes some time after the line has passed a trigger.</summary>
public sealed class Lightining : Obstacle, ITrigerable
{
    private Tween? DelayTween;

    /// <summary>The object that appears when the lightning strikes.</summary>
    [Authored] public SceneObject HitPlace = null!;
    [Authored] public ParticleSystem LightiningPS = null!;

    /// <summary>Seconds until the lightning strikes.</summary>
    [Authored] public float delay;

    private float tmpVal { get; set; }

    public void TriggerMe(Trigger trigger) => Strike();

    /// <summary>Starts the delay before the strike. A second call restarts the delay.</summary>
    [SceneCallable]
    public void Strike()
    {
        ClearTween();
        DelayTween = Tween.Value(this, () => tmpVal, value => tmpVal = value, 0, delay).OnComplete(StrikeIt);
    }

    public void StrikeIt()
    {
        ClearTween();
        HitPlace.IsActive = true;
        LightiningPS.Play();
    }

    public void ClearTween()
    {
        DelayTween?.Kill();
        DelayTween = null;
    }

    public override void RestartObstacle()
    {
        ClearTween();
        HitPlace.IsActive = false;
        LightiningPS.Stop();
        base.RestartObstacle();
    }

    protected override void OnDisable() => ClearTween();
}
