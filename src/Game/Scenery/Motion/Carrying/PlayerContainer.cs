namespace Segno.Game;

/// <summary>
/// Takes the line in and parks it out of sight whenever the game enters one of some states. It gives it back when it is switched off itself, at the
/// latest with its level.
/// </summary>
[ForLevels]
public sealed class PlayerContainer : Component
{
    private static readonly Vector3 Parked = new(0, 0, -1000);

    private GameCharacter? guest;
    private SceneObject? guestHome;
    private Vector3 headPlace;

    /// <summary>The one that is played, unless another is set.</summary>
    [Authored] public GameCharacter? character;
    [Authored] public List<GameState> incactiveGameStates = [];

    protected override void Start()
    {
        Listen(GameController.Instance.StateChanged, OnGameStateChanged);
        // Before the content goes, and the line with it.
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
            guestHome = line.SceneObject.Parent;
            headPlace = line.HeroObject.Transform.LocalPosition;
        }

        line.SceneObject.SetParent(SceneObject);
        line.HeroObject.Transform.Position = Parked;
    }

    private void GiveBack()
    {
        if (guest == null) return;
        // A player who has taken it since keeps it.
        if (guest.SceneObject.Parent == SceneObject)
        {
            guest.SceneObject.SetParent(guestHome);
            guest.HeroObject.Transform.LocalPosition = headPlace;
        }

        guest = null;
    }
}
