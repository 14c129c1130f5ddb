namespace Segno.Game;

/// <summary>Lets the picture of a run sink into a colour, and rise out of it again.</summary>
public sealed class FogScreenEffect : ScreenFade
{
    public static FogScreenEffect? INSTANCE => SceneSingleton<FogScreenEffect>.InstanceOrInactive;

    /// <summary>The colour's own alpha does not count.</summary>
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

    /// <summary>Below the buttons of the run, which it leaves to be pressed.</summary>
    internal static void Add(SceneObject canvas)
    {
        var panel = canvas.AddBox("FogScreen", Color.Clear);
        panel.TakesTouches = false;
        panel.SceneObject.RectTransform.Stretch();
        panel.SceneObject.Add<FogScreenEffect>();
    }
}
