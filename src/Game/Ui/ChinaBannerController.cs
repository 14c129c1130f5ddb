namespace Segno.Game;

/// <summary>Starts the animation of a banner some time after it has come up.</summary>
public sealed class ChinaBannerController : Component
{
    /// <summary>Seconds.</summary>
    [Authored] public float Delay;

    /// <summary>The parameter of the animator beside it that tells it what to do.</summary>
    [Authored] public string StartValName = "";
    [Authored] public int StartVal;
    [Authored] public int IdleVal;

    [SceneCallable] public void Play() => SceneObject.Get<Animator>()?.SetInt(StartValName, StartVal);

    // Goes on when the banner is switched off meanwhile.
    protected override void OnEnable() => After(Delay, Play);

    protected override void OnDisable() => SceneObject.Get<Animator>()?.SetInt(StartValName, IdleVal);
}
