namespace Segno.Game;

/// <summary>Goes with the head of the line, such as a spotlight.</summary>
public sealed class LineCompanion : ObjectFollower
{
    protected override void Start()
    {
        follower = Transform;
        target = GameCharacter.Instance?.HeroObject.Transform;
    }
}
