/*
 * Passes each call on to the current camera rig and keeps no state of its own. If there is no rig,
 * the call does nothing. String arguments go through unread, while the typed forms fill in what
 * their callers cannot choose, such as the ease.
 */
namespace Segno.Game;

/// <summary>Lets the events of a level move the camera, which lies outside of it.</summary>
[ForLevels]
public sealed class CameraHolderInterface : Component
{
    /// <summary>
    /// Looked up at every call, so a rig that is replaced later is still found.
    /// </summary>
    private static CameraHolder? Rig => CameraHolder.INSTANCE;

    public void MoveTowards(Vector3 pos, float speed) => Rig.OrNone()?.MoveTowards(pos, speed);

    [SceneCallable] public void ResetTransform() => Rig.OrNone()?.ResetTransform();

    /// <summary>
    /// Never forced, so it gives way while UsePosAnimation is off, and the caller is not told when
    /// it ends.
    /// </summary>
    public void AnimateLocalPos(Vector3 pos, float duration, Ease ease) => Rig.OrNone()?.AnimateLocalPos(pos, duration, ease, false, null);

    [SceneCallable] public void AnimateLocalPos(string args) => Rig.OrNone()?.AnimateLocalPos(args);

    [SceneCallable] public void AnimateLocalPosInSine(string args) => Rig.OrNone()?.AnimateLocalPosInSine(args);

    /// <summary>
    /// The ease is fixed here; code that needs another one has to call the rig itself.
    /// </summary>
    public void AnimateScale(Vector3 scale, float duration) => Rig.OrNone()?.AnimateScale(scale, duration, Ease.InOutSine);

    [SceneCallable] public void AnimateScale(string args) => Rig.OrNone()?.AnimateScale(args);

    public void AnimateRotation(Vector3 rotation, float duration, RotateMode rotateMode) =>
        Rig.OrNone()?.AnimateRotation(rotation, duration, rotateMode, Ease.InOutSine);

    [SceneCallable] public void AnimateRotation(string args) => Rig.OrNone()?.AnimateRotation(args);

    [SceneCallable] public void AnimateRotationBeyond360(string args) => Rig.OrNone()?.AnimateRotationBeyond360(args);

    public void AnimateQuake(float power, float duration) => Rig.OrNone()?.AnimateQuake(power, duration);

    [SceneCallable] public void AnimateQuake(string args) => Rig.OrNone()?.AnimateQuake(args);
}
