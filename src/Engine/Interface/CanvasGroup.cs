namespace Segno.Engine;

/// <summary>Sets the alpha of its object and of all objects below, and whether they react to touches.</summary>
[ForLevels]
public sealed class CanvasGroup : Component
{
    [Authored] public float Alpha { get; set; } = 1;
    [Authored] public bool IsInteractable { get; set; } = true;
    [Authored] public bool BlocksTouches { get; set; } = true;
}
