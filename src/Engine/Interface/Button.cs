/*
 * Turns pointer events into the `Clicked` signal and keeps `IsPressed` set from pointer down to
 * pointer up.
 */
namespace Segno.Engine;

public sealed class Button : Control, IPointerClick, IPointerDown, IPointerUp
{
    [Authored] public Signal Clicked { get; set; } = new();

    /// <summary>Raises <see cref="Clicked"/>, even if the button is disabled.</summary>
    public void Click() => Clicked.Raise();

    void IPointerClick.PointerClick(PointerEvent e)
    {
        if (CanReact) Click();
    }

    /// <summary>
    /// Set without checking `CanReact`, which is tested only when the click arrives.
    /// </summary>
    void IPointerDown.PointerDown(PointerEvent e) => IsPressed = true;

    void IPointerUp.PointerUp(PointerEvent e) => IsPressed = false;
}
