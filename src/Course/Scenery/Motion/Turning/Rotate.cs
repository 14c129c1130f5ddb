namespace Segno.Game;

/// <summary>Rotates its object, and can rotate it back.</summary>
public sealed class Rotate : RepeatedTween
{
    private const float HardlyBegun = 0.01f;

    /// <summary>Whether <see cref="StopRotate"/> rotates the object back to its start.</summary>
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

    // Returns the object to its original rotation, so that the next rotation also begins there.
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
