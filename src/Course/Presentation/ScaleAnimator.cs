using static Segno.Game.AnimationEndValueType;

namespace Segno.Game;

/// <summary>Scales its object at its trigger time in the song, starting from its current size.</summary>
public sealed class ScaleAnimator : AnimatorBase
{
    [Authored] public Vector3 End;
    [Authored] public AnimationEndValueType EndValueType;

    public override void SetToEndPos() => animTrans.LocalScale = EndValueType == NEW ? End : initScale + End;

    /// <summary>Sets the scale that a reset restores, and to which a relative end value is added.</summary>
    public void UpdateInitScale(Vector3 vec) => initScale = vec;

    protected override void InitTween()
    {
        tween = Tween.Scale(this, animTrans, EndValueType == ADD ? initScale + End : End, duration);
        base.InitTween();
    }
}
