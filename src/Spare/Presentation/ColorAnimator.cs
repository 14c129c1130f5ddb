namespace Segno.Game;

/// <summary>Changes a colour of any object gradually. The colour is found by the name of its property.</summary>
public sealed class ColorAnimator(object mObj, string colorPropName)
{
    private readonly System.Reflection.PropertyInfo? prop = mObj.GetType().GetProperty(colorPropName, typeof(Color));
    private Tween? tween;

    public Color color
    {
        get => (Color?)prop?.GetValue(mObj) ?? default;
        set => prop?.SetValue(mObj, value);
    }

    public void Animate(Color endColor, float duration)
    {
        if (prop is null) return;
        StopTween();
        tween = Tween.Value(null, () => color, value => color = value, endColor, duration);
    }

    public void StopTween() => tween?.Kill();

    public void ClearTween() => StopTween();
}
