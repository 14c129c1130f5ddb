/*
 * Tweens the local position of `animTrans` to `End`, which is a position or, with ADD, an offset.
 */
using static Segno.Game.AnimationEndValueType;

namespace Segno.Game;

/// <summary>Moves its object at its trigger time in the song.</summary>
public sealed class LocalPosAnimator : AnimatorBase
{
    /// <summary>Whether the movement begins at <see cref="StartPos"/> instead of the object's current position.</summary>
    [Authored] public bool ovverideStartValue;
    [Authored] public Vector3 StartPos;
    [Authored] public Vector3 End;
    [Authored] public AnimationEndValueType EndValueType;

    public override void SetToStartPos(bool force)
    {
        // Forcing without an override adopts the current position as the start and turns the
        // override on, so later unforced calls also return there.
        if (force && !ovverideStartValue) (ovverideStartValue, StartPos) = (true, animTrans.LocalPosition);
        if (ovverideStartValue) animTrans.LocalPosition = StartPos;
    }

    public override void SetToEndPos() => animTrans.LocalPosition = EndValueType == NEW ? End : animTrans.LocalPosition + End;

    /// <summary>
    /// The stored position is absolute, so the type must become NEW; under ADD it would be added to
    /// another position.
    /// </summary>
    public override void SaveAsEndValue() => (EndValueType, End) = (NEW, animTrans.LocalPosition);

    public void SetStartPos() => StartPos = Transform.LocalPosition;

    [SceneCallable] public void MoveToStartPos() => Transform.LocalPosition = StartPos;

    [SceneCallable] public void MoveToEndPos() => Transform.LocalPosition = End;

    protected override void InitTween()
    {
        SetToStartPos(false);
        // An offset counts from `initLocalPos`, not from `StartPos`: with X values of 2 and 3 for
        // `initLocalPos` and `End`, the target is 5 even if `StartPos` is 10.
        tween = Tween.LocalPosition(this, animTrans, EndValueType == ADD ? initLocalPos + End : End, duration);
        base.InitTween();
    }
}
