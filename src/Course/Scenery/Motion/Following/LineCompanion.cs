namespace Segno.Game;

/// <summary>An object, such as a spotlight, that follows the line's head.</summary>
public sealed class LineCompanion : ObjectFollower
{
    private float height;

    /// <summary>Whether the object keeps its own height while the line climbs and falls.</summary>
    [Authored] public bool KeepsHeight;

    protected override void Start()
    {
        SceneObject.GoesAlong = true;
        height = Transform.Position.Y;
        follower = Transform;
        target = GameCharacter.Instance?.HeroObject.Transform;
        if (LevelsController.FocusedOrCurrentLevel.OrNull() is { } level) Listen(level.OnInited, Arrive);
    }

    protected override void LateUpdate()
    {
        base.LateUpdate();
        if (KeepsHeight) Transform.Position = Transform.Position with { Y = height };
    }
}
