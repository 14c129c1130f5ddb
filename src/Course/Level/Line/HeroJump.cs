namespace Segno.Game;

/// <summary>Makes the head of the line jump when the scene calls `PlayJumpAnim`. Call `EnableJump` first, also after each reset.</summary>
[ForLevels]
public class HeroJump : Component
{
    protected static readonly Vector3 JumpGravity = new(0, -9.3f, 0);

    // The gravity before the first jump. Static, so that no other `HeroJump` takes the changed gravity for the usual one.
    private static Vector3? usualGravity;

    private bool jumpAllowed;

    [Authored] public bool forceDirection;
    [Authored] public GameCharacter.DIRECTION forcedDir;
    [Authored] public float jumpForce = 500;

    [SceneCallable]
    public void PlayJumpAnim()
    {
        if (jumpAllowed) Push(jumpForce);
    }

    [SceneCallable] public void EnableJump() => jumpAllowed = true;

    [SceneCallable] public void DisableJump(LevelBase? level = null) => jumpAllowed = false;

    protected override void Awake() => Listen(LevelBase.LevelResetedEvent, DisableJump);

    protected override void OnDisable()
    {
        if (usualGravity is { } gravity) Physics.Gravity = gravity;
        usualGravity = null;
    }

    protected void Push(float force)
    {
        if (Turn().OrNull() is not { } head) return;
        SetGravity(JumpGravity);
        head.rigid.AddForce(new(0, force, 0));
    }

    /// <summary>Turns the line if the jump has a fixed direction. Returns the head, or null if there is no line.</summary>
    protected Hero? Turn()
    {
        if (GameCharacter.Instance is not { } line) return null;
        if (forceDirection) line.direction = forcedDir;
        return line.HeroObject;
    }

    protected void SetGravity(Vector3 gravity)
    {
        usualGravity ??= Physics.Gravity;
        Physics.Gravity = gravity;
    }
}
