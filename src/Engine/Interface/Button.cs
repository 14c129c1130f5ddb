namespace Segno.Engine;

/// <summary>A thing to press.</summary>
public sealed class Button : Control, IPointerClick, IPointerDown, IPointerUp
{
    [Authored] public Signal Clicked { get; set; } = new();

    /// <summary>Runs the listeners, also when called from code on a greyed one.</summary>
    public void Click() => Clicked.Raise();

    void IPointerClick.PointerClick(PointerEvent e)
    {
        if (CanReact) Click();
    }

    void IPointerDown.PointerDown(PointerEvent e) => IsPressed = true;

    void IPointerUp.PointerUp(PointerEvent e) => IsPressed = false;
}
