namespace Segno.Game;

/// <summary>Keeps its object at a distance from the focused level. In a wide window, that level is not always in the centre.</summary>
public sealed class CarouselFollower : Component
{
    /// <summary>The horizontal distance from the centre of the level, in interface units.</summary>
    [Authored] public float Distance;

    protected override void LateUpdate()
    {
        if (MainPanel.Instance is not { } menu) return;
        var own = SceneObject.RectTransform;
        own.AnchoredPosition = own.AnchoredPosition with { X = menu.levelScrollHelper.rectTrans.AnchoredPosition.X + Distance };
    }
}
