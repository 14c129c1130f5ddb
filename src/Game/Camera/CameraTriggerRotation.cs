namespace Segno.Game;

/// <summary>Turns the camera by angles when the line runs through; a mark for the turn goes before them.</summary>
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
