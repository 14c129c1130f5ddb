namespace Segno.Game;

/// <summary>A colour over the whole screen that comes and goes. Its object is on only while it shows, and it runs on game time.</summary>
public abstract class ScreenFade : Component
{
    private Image image = null!;
    private protected Tween? fadeTween;
    private Action? onShowCompleted;

    public bool IsShowed => SceneObject.IsActive;

    /// <summary>Something is to happen once the screen is covered.</summary>
    public bool IsAwaited => onShowCompleted is not null;
    public float Alpha => image.Color.A;

    protected Color Color => image.Color;

    public virtual void Hide(float duration)
    {
        if (SceneObject.IsActive) FadeTo(Color.WithAlpha(0), duration, Uncovered);
    }

    /// <summary>Stops the fade where it is.</summary>
    public void KillTween() => fadeTween?.Kill();

    protected override void Awake() => image = SceneObject.Get<Image>()!;

    protected override void Start()
    {
        // Somebody may have covered the screen already.
        if (fadeTween is null && Alpha == 0) SceneObject.IsActive = false;
    }

    /// <summary>The colour's own alpha does not count. The callback runs once the screen is covered, unless another fade comes first.</summary>
    protected Tween Cover(float duration, Color color, Action? completed)
    {
        SceneObject.IsActive = true;
        onShowCompleted = completed;
        image.Color = color.WithAlpha(Alpha);
        return FadeTo(Color.WithAlpha(1), duration, Covered);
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
        // The callback may start the next fade with one of its own.
        var callback = onShowCompleted;
        onShowCompleted = null;
        callback?.Invoke();
    }
}
