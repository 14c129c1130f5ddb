namespace Segno.Game;

/// <summary>Fades the screen to a colour. The game never shows this fade, but uses <see cref="GamePlayFadeAnimator"/>.</summary>
public sealed class FogScreenEffect : ScreenFade
{
    public static FogScreenEffect? INSTANCE => SceneSingleton<FogScreenEffect>.InstanceOrInactive;

    /// <summary>Fades the screen to `color`, whose alpha is ignored.</summary>
    public void Show(float duration, Color color, Action? onCompleted)
    {
        SceneObject.IsActive = true;
        FadeTo(color.WithAlpha(1), duration, () => onCompleted?.Invoke()).SetEase(Ease.Linear);
    }

    public void Hide(float duration, Action? onCompleted) =>
        FadeTo(Color.WithAlpha(0), duration, () =>
        {
            Uncovered();
            onCompleted?.Invoke();
        }).SetEase(Ease.Linear);

    public void StopTween() => KillTween();

    /// <summary>Adds the fade to a canvas. It does not block touches.</summary>
    internal static void Add(SceneObject canvas)
    {
        var panel = SceneObject.Rect("FogScreen", canvas).Add<Image>(static image => image.Color = Color.Clear);
        panel.TakesTouches = false;
        panel.SceneObject.RectTransform.Stretch();
        panel.SceneObject.Add<FogScreenEffect>();
    }
}
