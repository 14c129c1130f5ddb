namespace Segno.Game;

/// <summary>Covers the whole screen while its content changes.</summary>
public sealed class FadeAnimator : ScreenFade
{
    /// <summary>Raised before the screen is covered.</summary>
    public static Signal Covering = new();

    [Authored] public float defaultAnimDuration = 0.5f;

    public static FadeAnimator? Instance => SceneSingleton<FadeAnimator>.Instance;

    /// <summary>Whether the screen is covered, or is being covered for a callback.</summary>
    public static bool HidesScreen => Instance is { IsAwaited: true } or { Alpha: 1 };

    /// <summary>Covers the screen, then runs the callback. The callback does not run if the fade is interrupted. The alpha of `color` is ignored.</summary>
    public void Show(float duration, Color color, Action? callback, float delay = 0)
    {
        Covering.Raise();
        Cover(duration, color, callback).SetDelay(delay);
    }

    /// <summary>
    /// Covers the screen, runs `change` to replace its content, and uncovers it. Sets the game to normal speed first, because no cover appears in a paused
    /// game.
    /// </summary>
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

    /// <summary>Uncovers the screen, even while the game is paused, so that the player can end a pause that began behind the cover.</summary>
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
