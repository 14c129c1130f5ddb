namespace Segno.Game;

/// <summary>Scales an object back and forth while it is on.</summary>
[ForLevels]
public sealed class DoScale : Component
{
    private Tween? scaleTween;

    [Authored] public SceneObject Obj = null!;
    [Authored] public Vector3 EndValue;
    [Authored] public Ease easeType;

    /// <summary>Seconds of one way.</summary>
    [Authored] public float duration = 1;

    /// <summary>Off: one way, once.</summary>
    [Authored] public bool Loop = true;

    protected override void OnEnable()
    {
        scaleTween?.Kill();
        scaleTween = Tween.Scale(this, Obj.Transform, EndValue, duration).SetEase(easeType).SetLoops(Loop ? -1 : 1, LoopKind.Yoyo);
    }

    protected override void OnDisable() => scaleTween?.Kill();
}
