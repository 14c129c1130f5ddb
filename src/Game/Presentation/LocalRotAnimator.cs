using static Segno.Game.AnimationEndValueType;

namespace Segno.Game;

/// <summary>Turns its object at a moment of the song.</summary>
public class LocalRotAnimator : AnimatorBase
{
    /// <summary>Begins at <see cref="StartRot"/>, and not as the object is turned.</summary>
    [Authored] public bool ovverideStartValue;
    [Authored] public Quaternion StartRot = Quaternion.Identity;

    /// <summary>Degrees.</summary>
    [Authored] public Vector3 End;
    [Authored] public AnimationEndValueType EndValueType;
    [Authored] public RotateMode RotateModeValue = RotateMode.FastBeyond360;

    /// <summary>The angles are those within the parent, not in the world.</summary>
    [Authored] public bool Local;

    public override void SetToStartPos(bool force)
    {
        if (force && !ovverideStartValue) (ovverideStartValue, StartRot) = (true, RotationOf(animTrans));
        if (ovverideStartValue) Turn(animTrans, StartRot);
    }

    /// <summary>The other way round than with its siblings: the end follows the object.</summary>
    public override void SetToEndPos() => End = Local ? animTrans.LocalEulerAngles : animTrans.EulerAngles;

    /// <inheritdoc cref="SetToEndPos"/>
    public override void SaveAsEndValue()
    {
        EndValueType = NEW;
        Turn(animTrans, Maths.FromEuler(End));
    }

    public void SetStartRotation() => StartRot = RotationOf(Transform);

    [SceneCallable] public void MoveToStartRotation() => Turn(Transform, StartRot);

    [SceneCallable] public void MoveToEndRotation() => Turn(Transform, Maths.FromEuler(End));

    protected override void InitTween()
    {
        SetToStartPos(false);
        var to = EndValueType == ADD ? Maths.ToEuler(Local ? initLocalRot : initRot) + End : End;
        tween = Local ? Tween.LocalRotation(this, animTrans, to, duration, RotateModeValue) : Tween.Rotation(this, animTrans, to, duration, RotateModeValue);
        base.InitTween();
    }

    private Quaternion RotationOf(Transform place) => Local ? place.LocalRotation : place.Rotation;

    private void Turn(Transform place, Quaternion rotation)
    {
        if (Local) place.LocalRotation = rotation;
        else place.Rotation = rotation;
    }
}
