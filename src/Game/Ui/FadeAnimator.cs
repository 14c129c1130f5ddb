namespace Segno.Game;

/// <summary>Covers the whole screen with a colour while things change behind it. It runs on game time: nothing fades while the game stands still.</summary>
public sealed class FadeAnimator : Component
{
    private Image fadeImage = null!;
    private Tween? fadeTween;
    private Action? onShowComplete;

    [Authored] public float defaultAnimDuration = 0.5f;

    public static FadeAnimator? Instance => SceneSingleton<FadeAnimator>.Instance;

    public bool IsShowed => SceneObject.IsActive;
    public float Alpha => fadeImage.Color.A;

    /// <summary>The colour's own alpha does not count. The callback runs once the screen is covered, unless another fade comes first.</summary>
    public void Show(float duration, Color color, Action? callback, float delay = 0)
    {
        AdsIconShowController.Instance.Hide();
        SceneObject.IsActive = true;
        onShowComplete = callback;
        fadeImage.Color = color.WithAlpha(fadeImage.Color.A);
        FadeTo(1, duration, Covered).SetDelay(delay);
    }

    public void Show(Color color, Action? callback) => Show(defaultAnimDuration, color, callback);

    public void Show(float duration, Action? callback) => Show(duration, fadeImage.Color, callback);

    public void Show() => Show(defaultAnimDuration, fadeImage.Color, null);

    public void Show(Action? callback) => Show(defaultAnimDuration, fadeImage.Color, callback);

    public void ShowAndHide(float duration, Color color) => Show(duration, color, Hide);

    public void ShowAndHide() => ShowAndHide(defaultAnimDuration);

    public void ShowAndHide(float duration) => ShowAndHide(duration, fadeImage.Color);

    public void ShowInstantly(Color color)
    {
        fadeTween?.Kill();
        fadeImage.Color = color.WithAlpha(1);
        SceneObject.IsActive = true;
    }

    public void ShowInstantly() => ShowInstantly(fadeImage.Color);

    public void Hide() => Hide(defaultAnimDuration);

    public void Hide(float duration)
    {
        if (SceneObject.IsActive) FadeTo(0, duration, () => SceneObject.IsActive = false);
    }

    protected override void Awake()
    {
        fadeImage = SceneObject.Get<Image>()!;
        SceneSingleton<FadeAnimator>.Register(this);
    }

    protected override void Start()
    {
        // Somebody may have covered the screen already.
        if (fadeTween is null && fadeImage.Color.A == 0) SceneObject.IsActive = false;
    }

    private Tween FadeTo(float alpha, float duration, Action completed)
    {
        fadeTween?.Kill();
        return fadeTween = Tween.Tint(this, fadeImage, fadeImage.Color.WithAlpha(alpha), duration).OnComplete(completed);
    }

    private void Covered()
    {
        // The callback may start the next fade with one of its own.
        var callback = onShowComplete;
        onShowComplete = null;
        callback?.Invoke();
    }
}
