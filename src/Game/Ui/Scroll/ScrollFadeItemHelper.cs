namespace Segno.Game;

/// <summary>Fades an item of a scroll list by its distance from the middle.</summary>
public sealed class ScrollFadeItemHelper : ScrollItemEffect
{
    private CanvasGroup canvasGroup = null!;

    /// <summary>Far away.</summary>
    [Authored] public float startValue;

    /// <summary>In the middle.</summary>
    [Authored] public float endValue = 1;

    /// <summary>World units over which the one becomes the other.</summary>
    [Authored] public float distanceToEndValue = 1;

    protected override void Initialize() =>
        canvasGroup = SceneObject.Get<CanvasGroup>() ?? SceneObject.Add<CanvasGroup>(static group => group.BlocksTouches = false);

    protected override void Update() => canvasGroup.Alpha = Maths.Lerp(startValue, endValue, Nearness(distanceToEndValue));
}
