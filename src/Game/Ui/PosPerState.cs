namespace Segno.Game;

/// <summary>Where a panel stands and hides in one state of the game.</summary>
[Authored]
public sealed class PosPerState
{
    public GameState state;

    /// <summary>When not empty, it serves a show only on the way from one of these.</summary>
    public List<GameState> onlyFromStates = [];
    public Vector2 HidePos;
    public Vector2 ShowPos;

    /// <summary>Coming from one of these, the panel enters from <see cref="HidePos"/>.</summary>
    public List<GameState> overrideHidePosFromStates = [];
}
