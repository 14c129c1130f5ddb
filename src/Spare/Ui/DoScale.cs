namespace Segno.Game;

/// <summary>Animates the scale of the object `Obj` while this component is active.</summary>
[ForLevels]
public sealed class DoScale : Component
{
    private Tween? scaleTween;

    [Authored] public SceneObject Obj = null!;
    [Authored] public Vector3 EndValue;
    [Authored] public Ease easeType;

    /// <summary>The seconds that the scale needs to reach `EndValue`.</summary>
    [Authored] public float duration = 1;

    /// <summary>Whether the animation runs to and fro without end. If false, it stops at `EndValue`.</summary>
    [Authored] public bool Loop = true;

    protected override void OnEnable()
    {
        scaleTween?.Kill();
        scaleTween = Tween.Scale(this, Obj.Transform, EndValue, duration).SetEase(easeType).SetLoops(Loop ? -1 : 1, LoopKind.Yoyo);
    }

    protected override void OnDisable() => scaleTween?.Kill();
}
