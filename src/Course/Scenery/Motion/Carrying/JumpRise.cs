namespace Segno.Game;

/// <summary>Lets the jump of a <see cref="PlayerJumpAnimator"/> on the same object end higher than it began.</summary>
[ForLevels]
[UpdateOrder(-14)]
public sealed class JumpRise : Component
{
    private PlayerJumpAnimator? jump;
    private Vector3 start;

    /// <summary>How much higher the line lands, in world units.</summary>
    [Authored] public float height;

    protected override void Start()
    {
        jump = SceneObject.Get<PlayerJumpAnimator>();
        start = Transform.Position;
    }

    protected override void Update()
    {
        if (jump == null || GameCharacter.Instance is not { IsJumping: true }) return;
        var place = Transform.Position;
        var way = ((place - start) with { Y = 0 }).Length();
        // The arc of the jump is computed again, so that the result does not depend on earlier frames.
        var arc = jump.jumpHeight * way * (jump.jumpLenght - way);
        Transform.Position = place with { Y = start.Y + arc + height * way / jump.jumpLenght };
    }
}
