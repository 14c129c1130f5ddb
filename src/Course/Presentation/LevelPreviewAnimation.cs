/*
 * Tweens the local position, rotation or scale of its own object, with `type` choosing which.
 * Awake records the starting value, Play tweens from the present value to `endValue`, and Stop
 * kills the tween and writes the recorded value back. `type` must stay the same from Awake to
 * Stop, because the recorded vector only makes sense for the property it was read from.
 */
namespace Segno.Game;

/// <summary>Moves, rotates or scales one part of a level's preview model in the menu.</summary>
[ForLevels]
public sealed class LevelPreviewAnimation : Component
{
    private Vector3 startValue;
    private Tween? tween;

    public enum AnimationType { LocalPos = 0, LocalRot = 1, LocalScale = 2 }

    /// <summary>Whether the animation starts and stops together with the whole model.</summary>
    [Authored] public bool ManageByLevelPreviewAnimationsController = true;
    [Authored] public AnimationType type;
    [Authored] public Vector3 endValue;
    [Authored] public float duration;
    [Authored] public Ease ease;
    [Authored] public LoopKind loopType;

    /// <summary>Number of loops; -1 is endless.</summary>
    [Authored] public int loops;
    [Authored] public float delay;
    [Authored] public Signal OnPlay { get; set; } = new();

    private Vector3 Value
    {
        get => type switch
        {
            AnimationType.LocalPos => Transform.LocalPosition,
            AnimationType.LocalRot => Transform.LocalEulerAngles,
            _ => Transform.LocalScale,
        };
        set
        {
            if (type == AnimationType.LocalPos) Transform.LocalPosition = value;
            else if (type == AnimationType.LocalRot) Transform.LocalEulerAngles = value;
            else Transform.LocalScale = value;
        }
    }

    [SceneCallable]
    public void Play()
    {
        // Without this, a second call would leave two tweens writing the same property. The
        // recorded start value is not restored here, so a replay from the original pose needs Stop
        // first.
        tween?.Kill();
        tween = type switch
        {
            AnimationType.LocalPos => Tween.LocalPosition(this, Transform, endValue, duration),
            AnimationType.LocalRot => Tween.LocalRotation(this, Transform, endValue, duration),
            _ => Tween.Scale(this, Transform, endValue, duration),
        };
        tween.SetDelay(delay).SetEase(ease).SetLoops(loops, loopType);
        // Raised during the call itself, so listeners do not wait for `delay` to pass.
        OnPlay.Raise();
    }

    /// <summary>Stops the animation and restores the original state.</summary>
    [SceneCallable]
    public void Stop()
    {
        tween?.Kill();
        tween = null;
        Value = startValue;
    }

    protected override void Awake() => startValue = Value;
}
