using static Segno.Game.AnimationEndValueType;

namespace Segno.Game;

/// <summary>Grows or shrinks its object at a moment of the song, from a scale that may be set.</summary>
public sealed class LocalScaleAnimator : AnimatorBase
{
    /// <summary>Begins at <see cref="StartScale"/>, and not as large as the object is.</summary>
    [Authored] public bool ovverideStartValue;
    [Authored] public Vector3 StartScale = Vector3.One;
    [Authored] public Vector3 End = Vector3.One;
    [Authored] public AnimationEndValueType EndValueType;

    public override void SetToStartPos(bool force)
    {
        if (force && !ovverideStartValue) (ovverideStartValue, StartScale) = (true, animTrans.LocalScale);
        if (ovverideStartValue) animTrans.LocalScale = StartScale;
    }

    public override void SetToEndPos() => animTrans.LocalScale = EndValueType == NEW ? End : animTrans.LocalScale + End;

    public override void SaveAsEndValue() => (EndValueType, End) = (NEW, animTrans.LocalScale);

    public void SetStartScale() => (EndValueType, StartScale) = (NEW, Transform.LocalScale);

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
