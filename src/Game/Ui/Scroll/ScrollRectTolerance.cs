namespace Segno.Game;

/// <summary>Lets a finger wander a little on buttons in scroll lists before it counts as a drag, as far on every screen.</summary>
public sealed class ScrollRectTolerance : Component
{
    private float defaultDragThreshold;

    /// <summary>The states with such lists.</summary>
    [Authored] public List<GameState> activeStates = [];

    /// <summary>Inches.</summary>
    [Authored] public float factor = 0.15f;

    public void OnGameStateChanged(GameState state, object[] args) =>
        InterfaceInput.DragThreshold = activeStates.Contains(state) ? MathF.Round(Screen.Dpi * factor) : defaultDragThreshold;

    protected override void Awake()
    {
        defaultDragThreshold = InterfaceInput.DragThreshold;
        Listen(GameController.Instance.StateChanged, OnGameStateChanged);
    }
}
