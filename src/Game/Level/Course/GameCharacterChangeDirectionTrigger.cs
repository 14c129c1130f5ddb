namespace Segno.Game;

/// <summary>Leads the line another way, from the next moment on in which its head stands on the ground.</summary>
public sealed class GameCharacterChangeDirectionTrigger : Trigger
{
    [Authored] public GameCharacter.DIRECTION newDirection;

    /// <summary>As this is turned, all directions of the line are from then on; without one they are turned like the trigger.</summary>
    [Authored] public Transform? rotationTransform;

    private static Hero? Head => GameCharacter.Instance?.HeroObject;

    protected override void Awake()
    {
        Listen(Event, ChangeOnGround);
        // A line that died in the air does not land in the next run.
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
        if (Head.OrNone() is not { } head) return;
        if (head.IsTouchingBackground) Change();
        else Listen(head.onBackgroundTouch, Landed);
    }

    private void Landed(Contact? contact)
    {
        StopWaiting();
        Change();
    }

    private void StopWaiting() => Head.OrNone()?.onBackgroundTouch.Remove(Landed);

    private void Change()
    {
        if (GameCharacter.Instance is not { } line) return;
        line.direction = newDirection;
        line.SetOffsetVecRot(rotationTransform!.Rotation);
    }
}
