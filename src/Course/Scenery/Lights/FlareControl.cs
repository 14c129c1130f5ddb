namespace Segno.Game;

/// <summary>Fades a lens flare to another brightness.</summary>
[ForLevels]
public sealed class FlareControl : Component
{
    /// <summary>The lens flare to fade; if null, the flare on this object.</summary>
    [Authored] public LensFlare? lens;
    [Authored] public float transitionTime = 0.75f;

    [SceneCallable]
    public void ChangeBrightnes(float target)
    {
        if (lens != null) Tween.Value(this, GetBrightness, SetBrightness, target, transitionTime);
    }

    public float GetBrightness() => lens.OrNull()?.Brightness ?? 0;

    public void SetBrightness(float value)
    {
        if (lens != null) lens.Brightness = value;
    }

    protected override void Start() => lens = lens.OrNull() ?? SceneObject.Get<LensFlare>();
}
