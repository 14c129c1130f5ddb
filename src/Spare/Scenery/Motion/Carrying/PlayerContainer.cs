namespace Segno.Game;

/// <summary>
/// Moves the line out of sight when the game enters one of the states in `incactiveGameStates`. Returns the line when this component is disabled or
/// a level is unloaded.
/// </summary>
[ForLevels]
public sealed class PlayerContainer : Component
{
    private static readonly Vector3 Parked = new(0, 0, -1000);

    private GameCharacter? guest;
    private SceneObject? originalParent;
    private Vector3 headPlace;

    /// <summary>The line that is moved out of sight; if null, <see cref="GameCharacter.Instance"/>.</summary>
    [Authored] public GameCharacter? character;
    [Authored] public List<GameState> incactiveGameStates = [];

    protected override void Start()
    {
        Listen(GameController.Instance.StateChanged, OnGameStateChanged);
        // Return the line before the level's content is destroyed, or the line would be destroyed with it.
        Listen(LevelBase.LevelUnloadedEvent, _ => GiveBack());
    }

    protected override void OnDisable() => GiveBack();

    private void OnGameStateChanged(GameState state, object[] args)
    {
        var line = character != null ? character : GameCharacter.Instance;
        if (!incactiveGameStates.Contains(state) || line == null) return;
        if (guest == null)
        {
            guest = line;
            originalParent = line.SceneObject.Parent;
            headPlace = line.HeroObject.Transform.LocalPosition;
        }

        line.SceneObject.SetParent(SceneObject);
        line.HeroObject.Transform.Position = Parked;
    }

    private void GiveBack()
    {
        if (guest == null) return;
        // If another component has taken the line since, leave it there.
        if (guest.SceneObject.Parent == SceneObject)
        {
            guest.SceneObject.SetParent(originalParent);
            guest.HeroObject.Transform.LocalPosition = headPlace;
        }

        guest = null;
    }
}
