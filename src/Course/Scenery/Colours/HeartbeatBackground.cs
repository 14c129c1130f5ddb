namespace Segno.Game;

/// <summary>Lets a material pulse between its own colour and a second colour. All objects with this material pulse.</summary>
[ForLevels]
public sealed class HeartbeatBackground : Component
{
    private Color? initialColor;
    private bool towardTarget = true;

    [Authored] public Material bgMat = null!;
    [Authored] public Color targetColor;

    /// <summary>Duration of half a pulse in seconds.</summary>
    [Authored] public float animTime = 1.66f;

    [SceneCallable]
    public void AnimateColor()
    {
        Tween.KillAll(bgMat);
        Run(Beat());
    }

    [SceneCallable]
    public void ResetColor()
    {
        Routine.StopAll(this);
        Tween.KillAll(bgMat);
        if (initialColor is { } color) bgMat.Color = color;
    }

    protected override void Start()
    {
        initialColor = bgMat.Color;
        Tween.KillAll(bgMat);
    }

    protected override void OnDisable() => ResetColor();

    private IEnumerator Beat()
    {
        while (true)
        {
            Tween.Tint(this, bgMat, towardTarget ? targetColor : initialColor ?? bgMat.Color, animTime);
            towardTarget = !towardTarget;
            yield return Wait.Seconds(animTime);
        }
    }
}
