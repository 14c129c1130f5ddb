namespace Segno.Game;

/// <summary>Shakes its object, which then returns to its original state.</summary>
[IgnoredMembers("defRot")]
public sealed class Shake : RepeatedTween
{
    [Authored] public ShakeType shakeType = ShakeType.SCALE;
    [Authored] public Vector3 strength = new(1, 1, 0);

    /// <summary>Approximate minimum number of swings in each shake.</summary>
    [Authored] public int vibrato = 10;

    /// <summary>How much the direction of the swings varies at random, in degrees to each side.</summary>
    [Authored] public float randomness = 90;

    [SceneCallable] public void StartShake() => Begin();

    [SceneCallable]
    public void StopShake()
    {
        if (!isAnim) return;
        isAnim = false;
        Motion?.OnComplete(null).Kill(complete: true);
        Motion = null;
    }

    private protected override void Interrupt() => StopShake();

    private protected override void End() => StopShake();

    private protected override Tween Make()
    {
        var perSecond = duration > 0 ? (int)MathF.Ceiling(vibrato / duration) : vibrato;
        return shakeType switch
        {
            ShakeType.POSITION => Tween.ShakePosition(this, Transform, duration, strength, perSecond, randomness),
            ShakeType.ROTATION => Tween.ShakeRotation(this, Transform, duration, strength, perSecond, randomness),
            _ => Tween.ShakeScale(this, Transform, duration, strength, perSecond, randomness),
        };
    }
}

/// <summary>The value that a shake changes.</summary>
public enum ShakeType { POSITION = 0, ROTATION = 1, SCALE = 2 }
