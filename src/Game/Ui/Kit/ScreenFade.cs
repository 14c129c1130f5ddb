namespace Segno.Game;

/// <summary>A colour that fades in and out over the whole screen. Its object is deactivated when the colour has faded out.</summary>
public abstract class ScreenFade : Component
{
    private Image image = null!;
    private protected Tween? fadeTween;
    private Action? onShowCompleted;

    public bool IsShowed => SceneObject.IsActive;

    /// <summary>Whether a callback is waiting for the screen to be covered.</summary>
    public bool IsAwaited => onShowCompleted is not null;
    public float Alpha => image.Color.A;

    protected Color Color => image.Color;

    public virtual void Hide(float duration)
    {
        if (SceneObject.IsActive) FadeTo(Color.WithAlpha(0), duration, Uncovered);
    }

    /// <summary>Stops the fade at its current opacity. The callback of an interrupted fade never runs.</summary>
    public void KillTween()
    {
        fadeTween?.Kill();
        onShowCompleted = null;
    }

    protected override void Awake() => image = SceneObject.Get<Image>()!;

    protected override void Start()
    {
        // Stay active if another component has covered the screen before `Start`.
        if (fadeTween is null && Alpha == 0) SceneObject.IsActive = false;
    }

    /// <summary>
    /// Covers the screen; the alpha of `color` is ignored. The callback runs when the screen is covered, unless the fade is interrupted before that.
    /// </summary>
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
        // The callback may start the next fade with a callback of its own, so the field is cleared first.
        var callback = onShowCompleted;
        onShowCompleted = null;
        callback?.Invoke();
    }
}
