namespace Segno.Game.Obstacles;

/// <summary>
/// Lightning that strikes some time after the line has passed a trigger. It keeps a namespace of its own: flashes in the sky have the same name.
/// </summary>
public sealed class Lightining : Obstacle, ITrigerable
{
    private Tween? DelayTween;

    /// <summary>Shown where it has struck.</summary>
    [Authored] public SceneObject HitPlace = null!;
    [Authored] public ParticleSystem LightiningPS = null!;

    /// <summary>Seconds until it strikes.</summary>
    [Authored] public float delay;

    private float tmpVal { get; set; }

    public void TriggerMe(Trigger trigger) => Strike();

    /// <summary>Once more, it waits anew.</summary>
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
