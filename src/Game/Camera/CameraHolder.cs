/*
 * Gives the rest of the game one access point, INSTANCE, to the main camera and to the movements
 * of its rig. Movements of position, rotation, scale and shake come in two forms: one with typed
 * arguments for code, and one with a single string, marked SceneCallable. CameraHolderInterface
 * passes calls from a level on to both forms.
 */
namespace Segno.Game;

/// <summary>The rig that carries the main camera: its root moves, the containers in it turn, scale and shake.</summary>
public sealed class CameraHolder : Component
{
    /// <summary>Off while the follower moves the rig: then only forced movements run.</summary>
    public static bool UsePosAnimation { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }

    [Authored] public SceneObject CameraContainer = null!;
    [Authored] public SceneObject ScaleContainer = null!;
    [Authored] public Camera mainCam = null!;
    /// <summary>
    /// Optional, unlike mainCam, so code that uses it must allow for null.
    /// </summary>
    [Authored] public Camera? preRenderCam;

    /// <summary>
    /// Can be null, so callers check it first, as CameraHolderInterface does with OrNone.
    /// </summary>
    public static CameraHolder? INSTANCE => SceneSingleton<CameraHolder>.Instance;

    public Camera MainCamera => mainCam;

    /// <summary>
    /// Of the typed movements, this one alone takes `force` and a callback. A call with `force`
    /// false depends on UsePosAnimation.
    /// </summary>
    public void AnimateLocalPos(Vector3 pos, float duration, Ease ease, bool force, Action? onCompleteCallback) => throw new NotImplementedException();
    /// <summary>
    /// Shares its name with the typed form; the single string argument selects this one.
    /// </summary>
    [SceneCallable] public void AnimateLocalPos(string args) => throw new NotImplementedException();
    [SceneCallable] public void AnimateLocalPosInSine(string args) => throw new NotImplementedException();
    public void AnimateRotation(Vector3 rotation, float duration, RotateMode rotateMode, Ease ease) => throw new NotImplementedException();
    [SceneCallable] public void AnimateRotation(string args) => throw new NotImplementedException();
    [SceneCallable] public void AnimateRotationBeyond360(string args) => throw new NotImplementedException();
    public void AnimateScale(Vector3 scale, float duration, Ease ease) => throw new NotImplementedException();
    [SceneCallable] public void AnimateScale(string args) => throw new NotImplementedException();
    public void AnimateQuake(float power, float duration) => throw new NotImplementedException();
    [SceneCallable] public void AnimateQuake(string args) => throw new NotImplementedException();
    public void MoveTowards(Vector3 pos, float speed) => throw new NotImplementedException();
    public void ResetTransform() => throw new NotImplementedException();

    /// <summary>Draws the new scene for some frames unseen, then calls back.</summary>
    public void PreRenderScene(Action? callback) => throw new NotImplementedException();
    public void setPostProcessing() => throw new NotImplementedException();
    public void setPostProcessingDisable() => throw new NotImplementedException();
}
