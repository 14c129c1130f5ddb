namespace Segno.Game;

/// <summary>An object, such as a spotlight, that follows the line's head.</summary>
public sealed class LineCompanion : ObjectFollower
{
    protected override void Start()
    {
        SceneObject.GoesAlong = true;
        follower = Transform;
        target = GameCharacter.Instance?.HeroObject.Transform;
        if (LevelsController.FocusedOrCurrentLevel.OrNull() is { } level) Listen(level.OnInited, Arrive);
    }
}
