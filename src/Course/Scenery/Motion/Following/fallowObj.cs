namespace Segno.Game;

/// <summary>Stays at the position of the line's head. This begins when the line starts.</summary>
[ForLevels]
public class fallowObj : Component
{
    protected Transform? target { get; private set; }

    protected override void OnEnable()
    {
        if (GameCharacter.Instance is { } line) Listen(line.HeroObject.OnHeroStarted, TakeTarget);
    }

    protected override void LateUpdate()
    {
        if (target != null) Transform.Position = target.Position;
    }

    private void TakeTarget() => target = GameCharacter.Instance?.HeroObject.Transform;
}
