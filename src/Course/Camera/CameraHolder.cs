namespace Segno.Game;

/// <summary>
/// The rig that carries the main camera. Its root moves; the containers inside scale, rotate and shake. A new animation replaces a running one of the
/// same kind.
/// </summary>
public sealed class CameraHolder : Component
{
    private const int FramesUnseen = 5;

    private Tween? posTween;
    private Tween? scaleTween;
    private Tween? rotationTween;
    private Tween? quakeTween;
    private Material? postProcessing;

    [Authored] public SceneObject CameraContainer = null!;
    [Authored] public SceneObject ScaleContainer = null!;
    [Authored] public Camera mainCam = null!;

    /// <summary>The camera that draws a new scene before the player sees it, so that runs do not stutter.</summary>
    [Authored] public Camera? preRenderCam;

    public static CameraHolder? INSTANCE => SceneSingleton<CameraHolder>.Instance;

    /// <summary>Whether `AnimateLocalPos` can move the rig without `force`.</summary>
    public static bool UsePosAnimation { get => Switches.Instance.UsePosAnimation; set => Switches.Instance.UsePosAnimation = value; }

    public Camera MainCamera => mainCam;

    private float QuakePower { get; set; }

    /// <summary>
    /// Moves the rig. Does nothing if `UsePosAnimation` is false, unless `force` is true. The callback runs at the end, unless the movement
    /// is stopped before.
    /// </summary>
    public void AnimateLocalPos(Vector3 pos, float duration, Ease ease, bool force, Action? onCompleteCallback)
    {
        if (UsePosAnimation || force) Animate(ref posTween, Tween.LocalPosition(this, Transform, pos, duration), ease, onCompleteCallback);
    }

    public void AnimateRotation(Vector3 rotation, float duration, RotateMode rotateMode, Ease ease) =>
        Animate(ref rotationTween, Tween.LocalRotation(this, CameraContainer.Transform, rotation, duration, rotateMode), ease);

    public void AnimateScale(Vector3 scale, float duration, Ease ease) =>
        Animate(ref scaleTween, Tween.Scale(this, ScaleContainer.Transform, scale, duration), ease);

    /// <summary>Shakes the camera for `duration` seconds. Halfway, the shaking reaches the strength `power`.</summary>
    public void AnimateQuake(float power, float duration) =>
        Animate(ref quakeTween,
            Tween.Value(this, () => QuakePower, value => QuakePower = value, power, duration / 2).SetLoops(2, LoopKind.Yoyo).OnUpdate(Shake),
            Ease.Linear, Calm);

    // The methods with a single text parameter are for scene files. The text contains x, y, z and the duration in seconds. For `AnimateQuake`, the
    // text contains the power and the duration.

    [SceneCallable]
    public void AnimateLocalPos(string args)
    {
        if (NumberList.Read(args, 4) is [var x, var y, var z, var duration]) AnimateLocalPos(new(x, y, z), duration, Ease.InOutSine, false, null);
    }

    [SceneCallable]
    public void AnimateLocalPosInSine(string args) => AnimateLocalPos(args);

    [SceneCallable]
    public void AnimateRotation(string args)
    {
        if (NumberList.Read(args, 4) is [var x, var y, var z, var duration]) AnimateRotation(new(x, y, z), duration, RotateMode.Fast, Ease.InOutSine);
    }

    [SceneCallable]
    public void AnimateRotationBeyond360(string args)
    {
        if (NumberList.Read(args, 4) is [var x, var y, var z, var duration]) AnimateRotation(new(x, y, z), duration, RotateMode.FastBeyond360, Ease.InOutSine);
    }

    [SceneCallable]
    public void AnimateScale(string args)
    {
        if (NumberList.Read(args, 4) is [var x, var y, var z, var duration]) AnimateScale(new(x, y, z), duration, Ease.InOutSine);
    }

    [SceneCallable]
    public void AnimateQuake(string args)
    {
        if (NumberList.Read(args, 2) is [var power, var duration]) AnimateQuake(power, duration);
    }

    /// <summary>Moves the rig immediately towards a position, by at most `speed` units.</summary>
    public void MoveTowards(Vector3 pos, float speed)
    {
        posTween?.Kill();
        Transform.Position = Maths.MoveTowards(Transform.Position, pos, speed);
    }

    public void ResetTransform()
    {
        posTween?.Kill();
        Transform.SetPose(Vector3.Zero, Quaternion.Identity);
        scaleTween?.Kill();
        ScaleContainer.Transform.LocalScale = Vector3.One;
        rotationTween?.Kill();
        CameraContainer.Transform.Rotation = Quaternion.Identity;
        quakeTween?.Kill();
        Calm();
    }

    /// <summary>Lets `preRenderCam` draw the scene for some frames, then calls `callback`.</summary>
    public void PreRenderScene(Action? callback) => Run(PreRender(callback));

    /// <summary>Applies the post-processing effect of the focused level if the quality is `HIGH` or better.</summary>
    public void setPostProcessing()
    {
        if (QualityManager.Instance.CurrentQuality < QualityType.HIGH) return;
        if (LevelsController.Focus.OrNull() is not { } level) return;
        setPostProcessingDisable();
        if (!level.isUseProcessing) return;
        postProcessing = Resources.Load<Material>($"postprocessing/{level.LevelInAppName}/post_process");
        if (postProcessing is not null) mainCam.Effects.Add(postProcessing);
    }

    public void setPostProcessingDisable()
    {
        if (postProcessing is not null) mainCam.Effects.Remove(postProcessing);
        postProcessing = null;
    }

    protected override void Awake() => SceneSingleton<CameraHolder>.Register(this);

    private static void Animate(ref Tween? channel, Tween next, Ease ease, Action? completed = null)
    {
        channel?.Kill();
        channel = next.SetEase(ease).OnComplete(completed);
        if (next.Duration <= 0) next.Complete();
    }

    private void Shake() => CameraContainer.Transform.LocalPosition = new Vector3(Chance.Value, Chance.Value, Chance.Value) * QuakePower;

    private void Calm() => CameraContainer.Transform.LocalPosition = Vector3.Zero;

    private IEnumerator PreRender(Action? callback)
    {
        if (preRenderCam != null) preRenderCam.SceneObject.IsActive = true;
        for (var i = 0; i < FramesUnseen; i++) yield return Wait.NextFrame;
        if (preRenderCam != null) preRenderCam.SceneObject.IsActive = false;
        callback?.Invoke();
    }

    private sealed class Switches : Singleton<Switches>
    {
        public bool UsePosAnimation = true;
    }
}
