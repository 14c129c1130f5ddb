namespace Segno.Game;

/// <summary>Fades out the upper or lower edge of a list if the list continues there.</summary>
public sealed class ListEdges : Component
{
    private const float Height = 90;

    private ScrollView view = null!;
    private Mask mask = null!;

    protected override void Awake() => (view, mask) = (SceneObject.Get<ScrollView>()!, SceneObject.Get<Mask>()!);

    protected override void LateUpdate()
    {
        var (content, window) = (view.Content, SceneObject.RectTransform.Rect);
        var top = content.LocalPosition.Y + content.Rect.Top;
        mask.UpperFade = Math.Clamp(top - window.Top, 0, Height);
        mask.LowerFade = Math.Clamp(window.Y - top + content.Size.Y, 0, Height);
    }
}
