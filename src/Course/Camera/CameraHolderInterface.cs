/*
 * Passes each call on to the shared CameraHolder, which it looks up anew every time; without a rig
 * the call does nothing. The text overloads leave the parsing to the rig, while the typed ones for
 * scale and rotation fix the easing to `InOutSine`.
 */
namespace Segno.Game;

/// <summary>Lets events in a level file move the camera, which does not belong to the level.</summary>
[ForLevels]
public sealed class CameraHolderInterface : Component
{
    private static CameraHolder? Rig => CameraHolder.INSTANCE;

    /// <summary>
    /// Stops a running position animation and takes a single step, so a longer movement needs
    /// repeated calls.
    /// </summary>
    public void MoveTowards(Vector3 pos, float speed) => Rig.OrNull()?.MoveTowards(pos, speed);

    [SceneCallable] public void ResetTransform() => Rig.OrNull()?.ResetTransform();

    /// <summary>
    /// Passes false for `force`, so the rig stays where it is while `CameraHolder.UsePosAnimation`
    /// is false.
    /// </summary>
    public void AnimateLocalPos(Vector3 pos, float duration, Ease ease) => Rig.OrNull()?.AnimateLocalPos(pos, duration, ease, false, null);

    [SceneCallable] public void AnimateLocalPos(string args) => Rig.OrNull()?.AnimateLocalPos(args);

    [SceneCallable] public void AnimateLocalPosInSine(string args) => Rig.OrNull()?.AnimateLocalPosInSine(args);

    public void AnimateScale(Vector3 scale, float duration) => Rig.OrNull()?.AnimateScale(scale, duration, Ease.InOutSine);

    [SceneCallable] public void AnimateScale(string args) => Rig.OrNull()?.AnimateScale(args);

    public void AnimateRotation(Vector3 rotation, float duration, RotateMode rotateMode) =>
        Rig.OrNull()?.AnimateRotation(rotation, duration, rotateMode, Ease.InOutSine);

    [SceneCallable] public void AnimateRotation(string args) => Rig.OrNull()?.AnimateRotation(args);

    [SceneCallable] public void AnimateRotationBeyond360(string args) => Rig.OrNull()?.AnimateRotationBeyond360(args);

    /// <summary>
    /// With power 2 and duration 1, the shaking grows to 2 in 0.5 seconds and fades in the other
    /// 0.5.
    /// </summary>
    public void AnimateQuake(float power, float duration) => Rig.OrNull()?.AnimateQuake(power, duration);

    [SceneCallable] public void AnimateQuake(string args) => Rig.OrNull()?.AnimateQuake(args);
}
