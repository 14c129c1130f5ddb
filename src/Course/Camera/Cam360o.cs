namespace Segno.Game;

/// <summary>Rotates the camera about the y axis to 120, 240 and 360 degrees, beginning at a set time of the song.</summary>
public sealed class Cam360o : TimeAnimator
{
    private Tween? turn;

    [Authored] public float duration;

    // Stops the rotation, because the next run must begin with a camera at rest.
    public override void ResetAnimation()
    {
        turn?.Kill();
        base.ResetAnimation();
    }

    protected override void TimeTriggered(bool initTrigger)
    {
        base.TimeTriggered(initTrigger);
        if (CameraHolder.INSTANCE is not { } rig) return;
        var thirds = Tween.Sequence(this);
        foreach (var angle in new[] { 120, 240, 360 })
            thirds.Append(Tween.LocalRotation(this, rig.CameraContainer.Transform, new Vector3(0, angle, 0), duration / 3).SetEase(Ease.Linear));
        turn = thirds;
    }
}
