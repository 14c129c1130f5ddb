namespace Segno.Game;

/// <summary>Sets the opacity of an item in a scrolling list. The opacity depends on the distance from the middle of the list.</summary>
public sealed class ScrollFadeItemHelper : ScrollItemEffect
{
    private CanvasGroup canvasGroup = null!;

    /// <summary>The opacity far from the middle.</summary>
    [Authored] public float startValue;

    /// <summary>The opacity in the middle.</summary>
    [Authored] public float endValue = 1;

    /// <summary>The distance in world units over which the opacity changes.</summary>
    [Authored] public float distanceToEndValue = 1;

    protected override void Initialize() =>
        canvasGroup = SceneObject.Get<CanvasGroup>() ?? SceneObject.Add<CanvasGroup>(static group => group.BlocksTouches = false);

    protected override void Update() => canvasGroup.Alpha = Maths.Lerp(startValue, endValue, Nearness(distanceToEndValue));
}
