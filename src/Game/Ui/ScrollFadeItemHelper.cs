namespace Segno.Game;

/// <summary>Fades an item of a scroll list by its distance from the middle.</summary>
public sealed class ScrollFadeItemHelper : Component
{
    private CanvasGroup canvasGroup = null!;
    private Transform? scrollTransform;
    private bool initialized;

    /// <summary>Found above the item when not set.</summary>
    [Authored] public ScrollView? scrollRect;

    /// <summary>Far away.</summary>
    [Authored] public float startValue;

    /// <summary>In the middle.</summary>
    [Authored] public float endValue = 1;

    /// <summary>World units over which the one becomes the other.</summary>
    [Authored] public float distanceToEndValue = 1;

    protected override void OnEnable() => Initialize();

    protected override void Update()
    {
        if (scrollTransform == null) return;
        var way = Transform.Position - scrollTransform.Position;
        canvasGroup.Alpha = Maths.Lerp(startValue, endValue, 1 - Maths.SafeRatio(new Vector2(way.X, way.Y).Length(), distanceToEndValue));
    }

    private void Initialize()
    {
        if (initialized) return;
        initialized = true;
        canvasGroup = SceneObject.Get<CanvasGroup>() ?? SceneObject.Add<CanvasGroup>(static group => group.BlocksTouches = false);
        scrollRect = scrollRect.OrNone() ?? SceneObject.FindAbove<ScrollView>();
        scrollTransform = scrollRect.OrNone()?.Transform;
        if (scrollTransform == null) this.Remove();
    }
}
