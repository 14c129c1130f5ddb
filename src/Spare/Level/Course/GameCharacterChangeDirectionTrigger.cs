namespace Segno.Game;

/// <summary>Changes the direction of the line. If the head is in the air, the change waits until it lands.</summary>
public sealed class GameCharacterChangeDirectionTrigger : Trigger
{
    [Authored] public GameCharacter.DIRECTION newDirection;

    /// <summary>The object whose rotation is applied to all directions of the line. If null, the rotation of the trigger is used.</summary>
    [Authored] public Transform? rotationTransform;

    private static Hero? Head => GameCharacter.Instance?.HeroObject;

    protected override void Awake()
    {
        Listen(Event, ChangeOnGround);
        // Cancel a pending change when the level is reset, or it would happen in the next run.
        Listen(LevelBase.LevelResetedEvent, _ => StopWaiting());
    }

    protected override void Start()
    {
        base.Start();
        if (rotationTransform == null) rotationTransform = new SceneObject("rotationTransform", SceneObject).Transform;
    }

    protected override void OnDisable() => StopWaiting();

    private void ChangeOnGround()
    {
        if (Head.OrNull() is not { } head) return;
        if (head.IsTouchingBackground) Change();
        else Listen(head.onBackgroundTouch, Landed);
    }

    private void Landed(Contact? contact)
    {
        StopWaiting();
        Change();
    }

    private void StopWaiting() => Head.OrNull()?.onBackgroundTouch.Remove(Landed);

    private void Change()
    {
        if (GameCharacter.Instance is not { } line) return;
        line.direction = newDirection;
        line.SetOffsetVecRot(rotationTransform!.Rotation);
    }
}
