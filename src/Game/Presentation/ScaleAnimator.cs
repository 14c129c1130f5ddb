using static Segno.Game.AnimationEndValueType;

namespace Segno.Game;

/// <summary>Grows or shrinks its object at a moment of the song, from as large as it is.</summary>
public sealed class ScaleAnimator : AnimatorBase
{
    [Authored] public Vector3 End;
    [Authored] public AnimationEndValueType EndValueType;

    public override void SetToEndPos() => animTrans.LocalScale = EndValueType == NEW ? End : initScale + End;

    /// <summary>Sets the size from which later tweens start, and which a reset brings back.</summary>
    public void UpdateInitScale(Vector3 vec) => initScale = vec;

    protected override void InitTween()
    {
        tween = Tween.Scale(this, animTrans, EndValueType == ADD ? initScale + End : End, duration);
        base.InitTween();
    }
}
