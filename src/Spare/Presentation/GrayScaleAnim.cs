namespace Segno.Game;

/// <summary>Removes the colours of the image on its object, and restores them.</summary>
[ForLevels]
public sealed class GrayScaleAnim : Component
{
    private const string Amount = "_EffectAmount";

    private Material? effectMaterial;
    private Tween? tween;

    [Authored] public float duration = 1;
    [Authored] public Ease ease;

    /// <summary>Amount of grey at the beginning, and after <see cref="StopAnim"/>.</summary>
    [Authored] public float valueFrom;
    [Authored] public float valueTo;

    [SceneCallable] public void StartAnim() => Animate(valueTo);

    [SceneCallable] public void StopAnim() => Animate(valueFrom);

    protected override void Awake() => GetEffectMaterial()?.SetFloat(Amount, valueFrom);

    // Returns the image's own material for the effect. Other images may share the original material.
    private Material? GetEffectMaterial()
    {
        if (effectMaterial is null && SceneObject.Get<Image>() is { Material: { } worn } image) image.Material = effectMaterial = new(worn.Shader);
        return effectMaterial;
    }

    private void Animate(float value)
    {
        tween?.Kill();
        if (GetEffectMaterial() is { } material) tween = Tween.Number(this, material, Amount, value, duration).SetEase(ease).OnComplete(() => tween = null);
    }
}
