namespace Segno.Game;

/// <summary>Starts the animation of a banner some time after the banner has appeared.</summary>
public sealed class ChinaBannerController : Component
{
    /// <summary>The delay in seconds.</summary>
    [Authored] public float Delay;

    /// <summary>The name of the parameter that controls the animator on the same object.</summary>
    [Authored] public string StartValName = "";
    [Authored] public int StartVal;
    [Authored] public int IdleVal;

    [SceneCallable] public void Play() => SceneObject.Get<Animator>()?.SetInt(StartValName, StartVal);

    // The delay continues even if the banner is disabled in the meantime.
    protected override void OnEnable() => After(Delay, Play);

    protected override void OnDisable() => SceneObject.Get<Animator>()?.SetInt(StartValName, IdleVal);
}
