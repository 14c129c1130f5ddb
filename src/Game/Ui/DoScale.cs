namespace Segno.Game;

/// <summary>Animates the scale of the object `Obj` while this component is active.</summary>
[ForLevels]
public sealed class DoScale : Component
{
    private Tween? scaleTween;

    [Authored] public SceneObject Obj = null!;
    [Authored] public Vector3 EndValue;
    [Authored] public Ease easeType;

    /// <summary>The duration of one direction in seconds.</summary>
    [Authored] public float duration = 1;

    /// <summary>Whether the animation repeats. If false, it runs once in one direction.</summary>
    [Authored] public bool Loop = true;

    protected override void OnEnable()
    {
        scaleTween?.Kill();
        scaleTween = Tween.Scale(this, Obj.Transform, EndValue, duration).SetEase(easeType).SetLoops(Loop ? -1 : 1, LoopKind.Yoyo);
    }

    protected override void OnDisable() => scaleTween?.Kill();
}
