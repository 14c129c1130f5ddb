using System.Numerics;

namespace Segno.Engine;

/// <summary>A control with a handle that the player moves along a horizontal bar to set a value.</summary>
public sealed class Slider : Control, IDrag, IPointerDown, IPointerUp
{
    private const float KeyStep = 0.1f;

    private float current;

    [Authored] public float Min { get; set; }
    [Authored] public float Max { get; set; } = 1;

    /// <summary>The coloured bar from the left end to the value. The slider sets its right anchor.</summary>
    [Authored] public RectTransform? FillArea { get; set; }

    /// <summary>The handle that shows the value. The slider sets its horizontal anchors.</summary>
    [Authored] public RectTransform? Handle { get; set; }

    /// <summary>The value, clamped to the range from <see cref="Min"/> to <see cref="Max"/>.</summary>
    [Authored]
    public float Value
    {
        get => Math.Clamp(current, Min, Math.Max(Min, Max));
        set
        {
            if (float.IsNaN(value)) return;
            var last = Value;
            current = value;
            Show();
            if (Value != last) ValueChanged.Raise(Value);
        }
    }

    public Signal<float> ValueChanged { get; set; } = new();

    internal override bool TakeKey(InputEvent news)
    {
        if (!CanReact || news.Key is not (Key.Left or Key.Right)) return false;
        Value += (Max - Min) * (news.Key == Key.Left ? -KeyStep : KeyStep);
        return true;
    }

    protected override void Awake() => Show();

    void IDrag.Drag(PointerEvent e) => Follow(e.Position);

    void IPointerDown.PointerDown(PointerEvent e)
    {
        IsPressed = true;
        Follow(e.Position);
    }

    void IPointerUp.PointerUp(PointerEvent e) => IsPressed = false;

    private void Follow(Vector2 screenPoint)
    {
        if (!CanReact) return;
        var rectangle = SceneObject.RectTransform;
        Value = Min + (Max - Min) * Math.Clamp(Maths.SafeRatio(rectangle.FromScreen(screenPoint).X - rectangle.Rect.X, rectangle.Rect.Width), 0, 1);
    }

    private void Show()
    {
        var share = Math.Clamp(Maths.SafeRatio(Value - Min, Max - Min), 0, 1);
        if (FillArea.OrNull() is { } fill) fill.AnchorMax = fill.AnchorMax with { X = share };
        if (Handle.OrNull() is { } handle) (handle.AnchorMin, handle.AnchorMax) = (handle.AnchorMin with { X = share }, handle.AnchorMax with { X = share });
    }
}
