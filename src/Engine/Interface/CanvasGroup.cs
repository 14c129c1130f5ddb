namespace Segno.Engine;

/// <summary>Alpha and touchability of everything below it.</summary>
[ForLevels]
public sealed class CanvasGroup : Component
{
    [Authored] public float Alpha { get; set; } = 1;
    [Authored] public bool IsInteractable { get; set; } = true;
    [Authored] public bool BlocksTouches { get; set; } = true;
}
