namespace Segno.Game;

/// <summary>Keeps its object beside the level in focus, which in a wide window does not always stand in the middle.</summary>
public sealed class CarouselFollower : Component
{
    /// <summary>From the middle of the level.</summary>
    [Authored] public float Distance;

    protected override void LateUpdate()
    {
        if (MainPanel.Instance is not { } menu) return;
        var own = SceneObject.RectTransform;
        own.AnchoredPosition = own.AnchoredPosition with { X = menu.levelScrollHelper.rectTrans.AnchoredPosition.X + Distance };
    }
}
