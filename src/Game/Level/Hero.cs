/*
 * Stands for the line's head towards the course and reports ground contact, starts, stops and
 * death through signals. Triggers and marks look for this component on the object of the collider
 * that entered them, so it must sit on the same object as that collider, or they ignore the line.
 * From here they search upwards for the GameCharacter that carries it. Code that needs firm ground
 * first asks IsTouchingBackground and otherwise waits for onBackgroundTouch.
 */
namespace Segno.Game;

/// <summary>The head of the line: meets walls, triggers and the ground.</summary>
public sealed class Hero : Component
{
    [Authored] public SceneObject Head = null!;
    [Authored] public Vector3 leftDirection;
    [Authored] public Vector3 rightDirection;
    [Authored] public Vector3 straightDirection;
    [Authored] public Vector3 startPosition;
    [Authored] public Material? HeroMaterial;
    [Authored] public Collider BottomCollider = null!;
    [Authored] public Collider HeadCollider = null!;

    /// <summary>Ground under the head; no contact when only felt by a ray.</summary>
    [Authored] public Signal<Contact?> onBackgroundTouch { get; set; } = new();
    /// <summary>
    /// Passes an object where onBackgroundTouch passes a contact; either can be null, so listeners
    /// have to check.
    /// </summary>
    [Authored] public Signal<SceneObject?> onBackgroundTouchExit { get; set; } = new();

    /// <summary>In the air: true while rising, false while falling.</summary>
    [Authored] public Signal<bool> onBackgroundLeavedState { get; set; } = new();
    [Authored] public Signal OnHeroStarted { get; set; } = new();
    [Authored] public Signal OnHeroStoped { get; set; } = new();
    [Authored] public Signal OnHeroDied { get; set; } = new();
    [Authored] public Signal OnHeroDiedOnlyOneTime { get; set; } = new();

    /// <summary>Speed of the line along its way.</summary>
    public static float SPEED { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }

    public Body rigid => throw new NotImplementedException();
    /// <summary>
    /// The same Transform under a second name, so a change through one shows in the other.
    /// HeroRotateTrigger sets its local position to zero after moving the line to the head, which
    /// leaves the head in place.
    /// </summary>
    public Transform Trans => Transform;
    public bool Started => throw new NotImplementedException();
    public Vector3 Velocity { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }
    public SceneObject? KilledBy => throw new NotImplementedException();
    /// <summary>
    /// GameCharacterChangeDirectionTrigger turns the line at once when this is true. When it is
    /// false, it listens to onBackgroundTouch, and removes that listener at the first landing, at a
    /// level reset or when it is disabled.
    /// </summary>
    public bool IsTouchingBackground => throw new NotImplementedException();

    public void StartHero() => throw new NotImplementedException();
    public void StopHero() => throw new NotImplementedException();
    public void PauseHero() => throw new NotImplementedException();
    public void ResumeHero() => throw new NotImplementedException();
    public void RestartHero() => throw new NotImplementedException();
    public void ResetRigidBody() => throw new NotImplementedException();
    public void SetPosition(Vector3 position) => throw new NotImplementedException();
    public void UseGravity(bool flag) => throw new NotImplementedException();
    public void UseKinematic(bool flag) => throw new NotImplementedException();
    public void Rotate(GameCharacter.DIRECTION direction) => throw new NotImplementedException();
    public void Rotate(GameCharacter.DIRECTION direction, Quaternion offset) => throw new NotImplementedException();
    public void Rotate(Quaternion rotation) => throw new NotImplementedException();
    public void DoLocalMove(Vector3 position, float duration) => throw new NotImplementedException();
    /// <summary>
    /// The obstacle may be null, so a death need not name what caused it.
    /// </summary>
    public void Kill(SceneObject? obstacle) => throw new NotImplementedException();
    public void CheckpointReached(Diamont diamond) => throw new NotImplementedException();
}
