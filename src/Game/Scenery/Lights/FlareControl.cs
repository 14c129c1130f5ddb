namespace Segno.Game;

/// <summary>Lets a lens flare fade to another brightness.</summary>
[ForLevels]
public sealed class FlareControl : Component
{
    /// <summary>That of its own object, unless another is set.</summary>
    [Authored] public LensFlare? lens;
    [Authored] public float transitionTime = 0.75f;

    [SceneCallable]
    public void ChangeBrightnes(float target)
    {
        if (lens != null) Tween.Value(this, GetBrightness, SetBrightness, target, transitionTime);
    }

    public float GetBrightness() => lens.OrNone()?.Brightness ?? 0;

    public void SetBrightness(float value)
    {
        if (lens != null) lens.Brightness = value;
    }

    protected override void Start() => lens = lens.OrNone() ?? SceneObject.Get<LensFlare>();
}
