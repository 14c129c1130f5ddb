/*
 * Blends the star a little towards a goal beside the line's head in each frame while `isPlaying`
 * is set, and turns it towards the camera. `Play` raises `speed` gradually, so the star gathers
 * pace instead of jumping. `Finish` ends the following and hands the movement to a tween under
 * `FinishTransform`, and `Play` takes it back from there. `Stop` and `Reset` end both phases.
 */
namespace Segno.Game;

/// <summary>A star that follows the line's head and looks at the camera, until it flies to its final position.</summary>
[ForLevels]
public sealed class ChristamsStar : Component
{
    private TransformUtils.TransformCopy transformCopy;
    private SceneObject? originParent;
    private Tween? startSpeedTween;
    private Tween? finishTween;
    private float speed;
    private bool isPlaying;

    [Authored] public Transform FinishTransform = null!;

    /// <summary>How closely the star follows the line's head at full speed. A higher value means a smaller distance.</summary>
    [Authored] public float Speed;

    /// <summary>Position of the star relative to the head.</summary>
    [Authored] public Vector3 HeroHeadOffset;
    [Authored] public float StartSpeedTweenDuration = 2;
    [Authored] public float FinishTweenDuration = 2;

    /// <summary>
    /// Null while there is no character; `InitPlay` and `Update` then leave the star where it is.
    /// </summary>
    private Vector3? Goal => GameCharacter.Instance is { } line ? line.GetPosition + HeroHeadOffset : null;

    /// <summary>Moves the star immediately to its position beside the head.</summary>
    [SceneCallable]
    public void InitPlay()
    {
        if (Goal is { } place) Transform.Position = place;
    }

    [SceneCallable]
    public void Play()
    {
        // `speed` keeps its value after `Finish`, so a later `Play` continues from that value,
        // whereas after `Stop` it begins at 0.
        isPlaying = true;
        PlayStartSpeedTween();
        // The finish tween also writes the position, so it must end before `Update` moves the star
        // again.
        StopFinishTweens();
        SceneObject.SetParent(originParent);
    }

    public void PlayStartSpeedTween()
    {
        startSpeedTween?.Kill();
        startSpeedTween = Tween.Value(this, () => speed, value => speed = value, Speed, StartSpeedTweenDuration).OnComplete(StopStartSpeedTween);
    }

    public void StopStartSpeedTween()
    {
        startSpeedTween?.Kill();
        startSpeedTween = null;
    }

    [SceneCallable]
    public void Finish()
    {
        isPlaying = false;
        PlayFinishTween();
    }

    public void PlayFinishTween()
    {
        finishTween?.Kill();
        // With `FinishTransform` as the parent, the local position zero is the exact place of the
        // target.
        SceneObject.SetParent(FinishTransform.SceneObject);
        finishTween = Tween.LocalPosition(this, Transform, Vector3.Zero, FinishTweenDuration).SetEase(Ease.InOutSine).OnComplete(StopFinishTweens);
    }

    public void StopFinishTweens()
    {
        finishTween?.Kill();
        finishTween = null;
    }

    public void StopTweens()
    {
        StopStartSpeedTween();
        StopFinishTweens();
    }

    [SceneCallable]
    public void Stop()
    {
        (isPlaying, speed) = (false, 0);
        StopTweens();
    }

    [SceneCallable]
    public void Reset()
    {
        TransformUtils.CopyTo(transformCopy, Transform);
        Stop();
    }

    protected override void Awake() => (originParent, transformCopy) = (SceneObject.Parent, TransformUtils.Copy(Transform));

    protected override void Update()
    {
        if (!isPlaying || Goal is not { } place) return;
        // Share of the remaining gap that is closed in this frame. With a speed of 3 and a frame
        // of 0.02 seconds it is 0.06, so a gap of 1 unit shrinks to 0.94.
        var step = Clock.FrameTime * speed;
        Transform.Position = Maths.Lerp(Transform.Position, place, step);
        if (CameraHolder.INSTANCE is not { } rig) return;
        // `LookAt` turns the star fully at once, so the earlier rotation is kept to blend from it
        // by the same share.
        var before = Transform.Rotation;
        Transform.LookAt(rig.MainCamera.Transform.Position);
        Transform.Rotation = Maths.Lerp(before, Transform.Rotation, step);
    }
}
