namespace Segno.Game;

/// <summary>Scales an item of a scroll list, or the size of its rectangle, by its distance from the middle.</summary>
public sealed class ScrollScaleItemHelper : ScrollItemEffect
{
    /// <summary>Far away.</summary>
    [Authored] public Vector3 startValue;

    /// <summary>In the middle.</summary>
    [Authored] public Vector3 endValue = Vector3.One;

    /// <summary>World units over which the one becomes the other.</summary>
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
