/*
 * Pushes the head of the line upwards under a gravity that it sets for the whole physics world,
 * but only between EnableJump and the next DisableJump or level reset; disabling the component
 * puts the earlier gravity back.
 */
namespace Segno.Game;

/// <summary>Throws the head of the line into the air; the content of a level says when.</summary>
public sealed class HeroJump : Component
{
    private static readonly Vector3 JumpGravity = new(0, -9.3f, 0);

    private Vector3? usualGravity;
    private bool jumpAllowed;

    [Authored] public bool forceDirection;
    [Authored] public GameCharacter.DIRECTION forcedDir;
    [Authored] public float jumpForce = 500;

    [SceneCallable]
    public void PlayJumpAnim()
    {
        if (!jumpAllowed || GameCharacter.Instance is not { } line) return;
        if (forceDirection) line.direction = forcedDir;
        // Stored only when it differs, so that a second jump does not save the jump's own gravity
        // as the usual one and OnDisable can still restore the first.
        if (Physics.Gravity != JumpGravity) usualGravity = Physics.Gravity;
        Physics.Gravity = JumpGravity;
        line.HeroObject.rigid.AddForce(new(0, jumpForce, 0));
    }

    [SceneCallable] public void EnableJump() => jumpAllowed = true;

    [SceneCallable] public void DisableJump(LevelBase? level = null) => jumpAllowed = false;

    protected override void Awake() => Listen(LevelBase.LevelResetedEvent, DisableJump);

    protected override void OnDisable()
    {
        if (usualGravity is { } gravity) Physics.Gravity = gravity;
        usualGravity = null;
    }
}
