using static Segno.Game.AnimationEndValueType;

namespace Segno.Game;

/// <summary>Rotates its object at its trigger time in the song.</summary>
public class LocalRotAnimator : AnimatorBase
{
    /// <summary>Whether the rotation begins at <see cref="StartRot"/> instead of the object's current rotation.</summary>
    [Authored] public bool ovverideStartValue;
    [Authored] public Quaternion StartRot = Quaternion.Identity;

    /// <summary>End value in degrees.</summary>
    [Authored] public Vector3 End;
    [Authored] public AnimationEndValueType EndValueType;
    [Authored] public RotateMode RotateModeValue = RotateMode.FastBeyond360;

    /// <summary>Whether the angles are local to the parent instead of the world.</summary>
    [Authored] public bool Local;

    public override void SetToStartPos(bool force)
    {
        if (force && !ovverideStartValue) (ovverideStartValue, StartRot) = (true, RotationOf(animTrans));
        if (ovverideStartValue) Turn(animTrans, StartRot);
    }

    /// <summary>Despite its name, stores the object's rotation as the end value.</summary>
    public override void SetToEndPos() => End = Local ? animTrans.LocalEulerAngles : animTrans.EulerAngles;

    /// <summary>Despite its name, rotates the object to the end value.</summary>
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
