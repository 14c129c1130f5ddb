namespace Segno.Game;

/// <summary>
/// Changes the colour of the image on its object when the game enters one of the listed states. The image keeps this colour until the next listed
/// state.
/// </summary>
public sealed class GameStateImage : Component
{
    private Image? img;

    [Authored] public GameStateColor[] gameStateColors = [];

    protected override void Start()
    {
        img = SceneObject.Get<Image>();
        Listen(GameController.Instance.StateChanged, OnGameStateChanged);
    }

    private void OnGameStateChanged(GameState state, object[] args)
    {
        if (img != null && Array.Find(gameStateColors, entry => entry.state == state) is { } found) img.Color = found.color;
    }
}

/// <summary>A colour for one state of the game.</summary>
[Authored]
public sealed class GameStateColor
{
    public GameState state;
    public Color color = Color.White;
}
