namespace Segno.Game;

/// <summary>Keeps its object at a horizontal distance from the centre of the carousel.</summary>
public sealed class CarouselFollower : Component
{
    /// <summary>The distance in interface units; negative to the left.</summary>
    [Authored] public float Distance;

    protected override void LateUpdate()
    {
        if (MainPanel.Instance is not { } menu) return;
        var own = SceneObject.RectTransform;
        own.AnchoredPosition = own.AnchoredPosition with { X = menu.levelScrollHelper.rectTrans.AnchoredPosition.X + Distance };
    }
}
