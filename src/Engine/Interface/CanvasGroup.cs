namespace Segno.Engine;

/// <summary>Sets the opacity of its object and child objects, and whether they react to touches.</summary>
[ForLevels]
public sealed class CanvasGroup : Component
{
    [Authored] public float Alpha { get; set; } = 1;
    [Authored] public bool IsInteractable { get; set; } = true;
    [Authored] public bool BlocksTouches { get; set; } = true;
}
