namespace Segno.Game;

/// <summary>Follows the position of the line's head at its own height. Returns to its initial position in the menu.</summary>
[ForLevels]
public sealed class HeroFollower : Component
{
    private Transform? hero;
    private Vector3 startPos;
    private bool canUpdate;

    protected override void Start()
    {
        startPos = Transform.Position;
        hero = GameCharacter.Instance?.HeroObject.Transform;
        Listen(GameController.Instance.StateChanged, StateChanged);
    }

    protected override void Update()
    {
        if (canUpdate && hero != null) Transform.Position = hero.Position with { Y = Transform.Position.Y };
    }

    private void StateChanged(GameState state, object[] args)
    {
        canUpdate = state != GameState.MENU;
        if (!canUpdate) Transform.Position = startPos;
    }
}
