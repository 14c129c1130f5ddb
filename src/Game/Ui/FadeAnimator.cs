namespace Segno.Game;

/// <summary>Covers the whole screen while things change behind it.</summary>
public sealed class FadeAnimator : ScreenFade
{
    [Authored] public float defaultAnimDuration = 0.5f;

    public static FadeAnimator? Instance => SceneSingleton<FadeAnimator>.Instance;

    /// <summary>The screen is covered, or is about to be for the next one. Keys reach what lies behind the cover, so their listeners ask.</summary>
    public static bool HidesScreen => Instance is { IsAwaited: true } or { Alpha: 1 };

    /// <summary>The colour's own alpha does not count. The callback runs once the screen is covered, unless another fade comes first.</summary>
    public void Show(float duration, Color color, Action? callback, float delay = 0)
    {
        AdsIconShowController.Instance.Hide();
        Cover(duration, color, callback).SetDelay(delay);
    }

    /// <summary>Fades out, lets the call put another screen there, and fades in. Ends a standstill of the game, in which nothing would fade.</summary>
    public static void ChangeScreen(Action change, Color? color = null)
    {
        Clock.TimeScale = 1;
        if (Instance is not { } fade)
        {
            change();
            return;
        }

        fade.Show(color ?? fade.Color, () =>
        {
            try { change(); }
            finally { fade.Hide(); }
        });
    }

    public void Show(Color color, Action? callback) => Show(defaultAnimDuration, color, callback);

    public void Show(float duration, Action? callback) => Show(duration, Color, callback);

    public void Show() => Show(defaultAnimDuration, Color, null);

    public void Show(Action? callback) => Show(defaultAnimDuration, Color, callback);

    public void ShowAndHide(float duration, Color color) => Show(duration, color, Hide);

    public void ShowAndHide() => ShowAndHide(defaultAnimDuration);

    public void ShowAndHide(float duration) => ShowAndHide(duration, Color);

    public void ShowInstantly(Color color) => CoverNow(color);

    public void ShowInstantly() => ShowInstantly(Color);

    public void Hide() => Hide(defaultAnimDuration);

    /// <summary>Goes on while the game stands still: nobody could leave a pause that began behind it.</summary>
    public override void Hide(float duration)
    {
        base.Hide(duration);
        fadeTween?.SetRealTime();
    }

    protected override void Awake()
    {
        base.Awake();
        SceneSingleton<FadeAnimator>.Register(this);
    }
}
