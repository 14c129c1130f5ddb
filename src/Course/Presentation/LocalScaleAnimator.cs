/*
 * Tweens the local scale of `animTrans` to `End`, which is a scale or, with ADD, an amount added
 * to one. The other methods capture the start and end scales or apply them at once, without a
 * tween.
 */
using static Segno.Game.AnimationEndValueType;

namespace Segno.Game;

/// <summary>Scales its object at its trigger time in the song, optionally from a given scale.</summary>
public sealed class LocalScaleAnimator : AnimatorBase
{
    /// <summary>Whether the change begins at <see cref="StartScale"/> instead of the object's current scale.</summary>
    [Authored] public bool ovverideStartValue;
    [Authored] public Vector3 StartScale = Vector3.One;
    [Authored] public Vector3 End = Vector3.One;
    [Authored] public AnimationEndValueType EndValueType;

    public override void SetToStartPos(bool force)
    {
        // Adopts the current scale as the start and keeps the override on, so InitTween will also
        // begin from it.
        if (force && !ovverideStartValue) (ovverideStartValue, StartScale) = (true, animTrans.LocalScale);
        if (ovverideStartValue) animTrans.LocalScale = StartScale;
    }

    public override void SetToEndPos() => animTrans.LocalScale = EndValueType == NEW ? End : animTrans.LocalScale + End;

    public override void SaveAsEndValue() => (EndValueType, End) = (NEW, animTrans.LocalScale);

    public void SetStartScale() => (EndValueType, StartScale) = (NEW, Transform.LocalScale);

    /// <summary>
    /// For a relative end, only the difference from `StartScale` is stored, so set the start first.
    /// At scale 3 with a start of 1, `End` becomes 2, and MoveToEndScale gives 1 + 2 = 3 again.
    /// </summary>
    public void SetEndScale() => End = EndValueType == NEW ? Transform.LocalScale : Transform.LocalScale - StartScale;

    [SceneCallable] public void MoveToStartScale() => Transform.LocalScale = StartScale;

    [SceneCallable] public void MoveToEndScale() => Transform.LocalScale = EndValueType == NEW ? End : StartScale + End;

    protected override void InitTween()
    {
        SetToStartPos(false);
        tween = Tween.Scale(this, animTrans, EndValueType == ADD ? initScale + End : End, duration);
        base.InitTween();
    }
}
