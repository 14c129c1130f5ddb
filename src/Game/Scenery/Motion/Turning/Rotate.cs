namespace Segno.Game;

/// <summary>Turns its object by an angle, and back when it is told so.</summary>
public sealed class Rotate : RepeatedTween
{
    private const float HardlyBegun = 0.01f;

    /// <summary>Stopped, also by its own end, it turns back to where it began.</summary>
    [Authored] public bool onStopPlayBackwards;
    [Authored] public Vector3 rotate = new(0, 0, 180);
    [Authored] public RotateMode rotateMode = RotateMode.LocalAxisAdd;

    [SceneCallable] public void StartRotate() => Begin();

    [SceneCallable]
    public void StopRotate()
    {
        if (!isAnim || Motion is not { } turn) return;
        turn.OnComplete(null);
        if (!onStopPlayBackwards)
        {
            isAnim = false;
            turn.OnRewind(null).Kill(complete: true);
            Motion = null;
        }
        else if (Maths.SafeRatio(turn.Elapsed, turn.Duration) < HardlyBegun)
        {
            turn.Rewind();
            FinishStop();
        }
        else
        {
            turn.OnRewind(FinishStop).PlayBackwards();
        }
    }

    private protected override Tween Make() => Tween.LocalRotation(this, Transform, rotate, duration, rotateMode);

    private protected override void End() => StopRotate();

    // Every turn begins where the first one did.
    private protected override void Interrupt()
    {
        Motion?.OnRewind(null).Rewind();
        Motion?.Kill();
    }

    private void FinishStop()
    {
        isAnim = false;
        Motion?.OnRewind(null).Kill();
        Motion = null;
    }
}
