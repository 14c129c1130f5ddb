namespace Segno.Game;

/// <summary>The visible and the hidden position of a panel in one state of the game.</summary>
[Authored]
public sealed class PosPerState
{
    public GameState state;

    /// <summary>If not empty, <see cref="ShowPos"/> applies only when the panel is shown from one of these states.</summary>
    public List<GameState> onlyFromStates = [];
    public Vector2 HidePos;
    public Vector2 ShowPos;

    /// <summary>When the panel is shown from one of these states, it enters from <see cref="HidePos"/>.</summary>
    public List<GameState> overrideHidePosFromStates = [];
}
