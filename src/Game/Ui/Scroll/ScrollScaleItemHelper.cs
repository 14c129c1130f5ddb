namespace Segno.Game;

/// <summary>Changes the scale or the size of an item in a scrolling list. The value depends on the distance from the middle of the list.</summary>
public sealed class ScrollScaleItemHelper : ScrollItemEffect
{
    /// <summary>The scale far from the middle of the list. If `useRectValue` is true, this is the size in units.</summary>
    [Authored] public Vector3 startValue;

    /// <summary>The scale, or the size, in the middle of the list.</summary>
    [Authored] public Vector3 endValue = Vector3.One;

    /// <summary>The distance from the middle of the list, in world units, at which an item has the value `startValue`.</summary>
    [Authored] public float distanceToEndValue = 1;
    [Authored] public bool useRectValue;

    public void SetStatus(bool enable)
    {
        IsEnabled = enable;
        if (!enable) ApplyScale(0);
    }

    public void ApplyScale(float ratio)
    {
        var value = Maths.Lerp(startValue, endValue, ratio);
        if (useRectValue) SceneObject.RectTransform.Size = new(value.X, value.Y);
        else Transform.LocalScale = value;
    }

    protected override void Update() => ApplyScale(Nearness(distanceToEndValue));
}
