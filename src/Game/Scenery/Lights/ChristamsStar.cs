/*
 * Update draws the star towards a point beside the head while isPlaying is set, with a speed that
 * a tween raises to its full value. Finish clears the flag and hands the movement to a second
 * tween, which ends at FinishTransform. Play takes the star back from there.
 */
namespace Segno.Game;

/// <summary>A star that goes with the head of the line and looks at the camera, until it flies to a place of its own.</summary>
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

    /// <summary>The share of the way to its place that it goes in a second, once it is fast.</summary>
    [Authored] public float Speed;

    /// <summary>Its place, seen from the head.</summary>
    [Authored] public Vector3 HeroHeadOffset;
    [Authored] public float StartSpeedTweenDuration = 2;
    [Authored] public float FinishTweenDuration = 2;

    /// <summary>
    /// Null while there is no line; InitPlay and Update then leave the star where it is.
    /// </summary>
    private Vector3? Goal => GameCharacter.Instance is { } line ? line.GetPosition + HeroHeadOffset : null;

    /// <summary>At the head at once.</summary>
    [SceneCallable]
    public void InitPlay()
    {
        if (Goal is { } place) Transform.Position = place;
    }

    [SceneCallable]
    public void Play()
    {
        isPlaying = true;
        PlayStartSpeedTween();
        // A finish tween left running would write the position against Update.
        StopFinishTweens();
        SceneObject.SetParent(originParent);
    }

    public void PlayStartSpeedTween()
    {
        startSpeedTween?.Kill();
        // Starts from the present speed: 0 after Stop, but whatever was reached if Play is called
        // again in flight.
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
        // The parent changes before the tween starts, since its target of zero is local to
        // FinishTransform.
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
        // A share of what is left, not a distance: with speed 3 and a frame of 0.02 seconds, 6
        // percent of the gap closes, so the star slows as it nears.
        var step = Clock.FrameTime * speed;
        Transform.Position = Maths.Lerp(Transform.Position, place, step);
        if (CameraHolder.INSTANCE is not { } rig) return;
        var before = Transform.Rotation;
        // LookAt turns the star fully at once; the result serves only as the goal for the blend
        // from the earlier rotation.
        Transform.LookAt(rig.MainCamera.Transform.Position);
        Transform.Rotation = Maths.Lerp(before, Transform.Rotation, step);
    }
}
