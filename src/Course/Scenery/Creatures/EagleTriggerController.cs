namespace Segno.Game;

/// <summary>Lets a group of eagles take off together, shortly after the first eagle.</summary>
[ForLevels]
public sealed class EagleTriggerController : Component
{
    private List<EagleMovement> eagleScript = [];
    private DelayedCall? departure;

    [Authored] public float delay = 0.25f;

    /// <summary>Starts all eagles after `delay` seconds. Another call during this time restarts the delay.</summary>
    public void PlayAnimations()
    {
        departure?.Cancel();
        departure = After(delay, PlayAnimationsMethod);
    }

    public void PlayAnimationsMethod()
    {
        foreach (var eagle in eagleScript) eagle.StartAnimation();
    }

    protected override void Start() => eagleScript = SceneObject.FindAll<EagleMovement>();

    protected override void OnEnable() => departure?.Cancel();

    protected override void OnDisable() => departure?.Cancel();
}
