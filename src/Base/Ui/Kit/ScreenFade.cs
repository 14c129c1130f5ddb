namespace Segno.Game;

/// <summary>Covers the whole screen with a colour that fades in and out.</summary>
public abstract class ScreenFade : Component
{
    private Image image = null!;
    private protected Tween? fadeTween;
    private Action? onShowCompleted;

    public bool IsShowed => SceneObject.IsActive;

    /// <summary>Whether a callback will run when the screen is covered.</summary>
    public bool IsAwaited => onShowCompleted is not null;
    public float Alpha => image.Color.A;

    protected Color Color => image.Color;

    public virtual void Hide(float duration)
    {
        if (SceneObject.IsActive) FadeTo(Color.WithAlpha(0), duration, Uncovered);
    }

    /// <summary>Stops the fade at its current opacity. The callback of the fade does not run.</summary>
    public void KillTween()
    {
        fadeTween?.Kill();
        onShowCompleted = null;
    }

    protected override void Awake() => image = SceneObject.Get<Image>()!;

    protected override void Start()
    {
        // Deactivate the object, unless the screen is already covered or fading.
        if (fadeTween is null && Alpha == 0) SceneObject.IsActive = false;
    }

    /// <summary>Covers the screen with a colour, whose alpha is ignored. `completed` runs when the screen is covered.</summary>
    protected Tween Cover(float duration, Color color, Action? completed)
    {
        SceneObject.IsActive = true;
        image.Color = color.WithAlpha(Alpha);
        var fade = FadeTo(Color.WithAlpha(1), duration, Covered);
        onShowCompleted = completed;
        return fade;
    }

    protected void CoverNow(Color color)
    {
        KillTween();
        image.Color = color.WithAlpha(1);
        SceneObject.IsActive = true;
    }

    protected virtual void Uncovered() => SceneObject.IsActive = false;

    protected Tween FadeTo(Color color, float duration, Action completed)
    {
        KillTween();
        return fadeTween = Tween.Tint(this, image, color, duration).OnComplete(completed);
    }

    private void Covered()
    {
        // Clear the field before the call, because the callback may start a new fade and set the field again.
        var callback = onShowCompleted;
        onShowCompleted = null;
        callback?.Invoke();
    }
}
