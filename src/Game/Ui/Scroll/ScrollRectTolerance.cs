namespace Segno.Game;

/// <summary>Sets how far the pointer can move after a press before a drag begins. This makes buttons in scrolling lists easier to press.</summary>
public sealed class ScrollRectTolerance : Component
{
    private float defaultDragThreshold;

    /// <summary>The states of the game in which `factor` applies.</summary>
    [Authored] public List<GameState> activeStates = [];

    /// <summary>The allowed movement in inches.</summary>
    [Authored] public float factor = 0.15f;

    public void OnGameStateChanged(GameState state, object[] args) =>
        InterfaceInput.DragThreshold = activeStates.Contains(state) ? MathF.Round(Screen.Dpi * factor) : defaultDragThreshold;

    protected override void Awake()
    {
        defaultDragThreshold = InterfaceInput.DragThreshold;
        Listen(GameController.Instance.StateChanged, OnGameStateChanged);
    }
}
