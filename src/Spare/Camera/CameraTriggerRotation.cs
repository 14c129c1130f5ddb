namespace Segno.Game;

/// <summary>A camera trigger that can also rotate the camera to the angles `roatationPos`, unless `EndRot` is set.</summary>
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
