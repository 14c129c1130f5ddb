namespace Segno.Game;

/// <summary>Scales an item of a scrolling list, or resizes its rectangle, by the distance from the middle.</summary>
public sealed class ScrollScaleItemHelper : ScrollItemEffect
{
    /// <summary>The scale far from the middle, or the size in units if `useRectValue` is true.</summary>
    [Authored] public Vector3 startValue;

    /// <summary>The scale or the size in the middle.</summary>
    [Authored] public Vector3 endValue = Vector3.One;

    /// <summary>The distance in world units over which the scale changes.</summary>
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
