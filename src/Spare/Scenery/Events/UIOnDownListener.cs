namespace Segno.Game;

/// <summary>Reports when the pointer is pressed on this part of the interface.</summary>
[ForLevels]
public sealed class UIOnDownListener : Component, IPointerDown
{
    [Authored] public Signal OnDown { get; set; } = new();

    [SceneCallable] public void PointerDown() => OnDown.Raise();

    void IPointerDown.PointerDown(PointerEvent e) => PointerDown();
}
