namespace Segno.Game;

/// <summary>
/// Rotates the camera to the angles `roatationPos` when the line enters the trigger. If `EndRot` is set, its rotation is used instead.
/// </summary>
public sealed class CameraTriggerRotation : CameraTrigger
{
    [Authored] public bool isUseRoatationPos;
    [Authored] public Vector3 roatationPos;
    [Authored] public RotateMode rotateMode;

    protected override void Entered(Hero hero)
    {
        if (isUseRoatationPos) CameraHolder.INSTANCE?.AnimateRotation(roatationPos, duration, rotateMode, Ease.InOutSine);
        base.Entered(hero);
    }
}
