namespace Segno.Game;

/// <summary>Takes the line in and parks it out of sight whenever the game enters one of some states. It never gives it back by itself.</summary>
[ForLevels]
public sealed class PlayerContainer : Component
{
    private static readonly Vector3 Parked = new(0, 0, -1000);

    [Authored] public GameCharacter character = null!;
    [Authored] public List<GameState> incactiveGameStates = [];

    protected override void Start() => Listen(GameController.Instance.StateChanged, OnGameStateChanged);

    private void OnGameStateChanged(GameState state, object[] args)
    {
        if (!incactiveGameStates.Contains(state)) return;
        character.SceneObject.SetParent(SceneObject);
        character.HeroObject.Transform.Position = Parked;
    }
}
