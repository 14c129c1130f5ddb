namespace Segno.Game;

/// <summary>Goes with the head of the line, such as a spotlight, and is there when a run begins.</summary>
public sealed class LineCompanion : ObjectFollower
{
    protected override void Start()
    {
        SceneObject.GoesAlong = true;
        follower = Transform;
        target = GameCharacter.Instance?.HeroObject.Transform;
        if (LevelsController.FocusedOrCurrentLevel.OrNone() is { } level) Listen(level.OnInited, Arrive);
    }
}
