namespace Segno.Game;

/// <summary>Changes the colour of the light on its object.</summary>
public sealed class LightColorChanger : ColorChangeAnimator
{
    private Light? _light;

    protected override Color Present
    {
        get => _light == null ? default : _light.Color;
        set
        {
            if (_light != null) _light.Color = value;
        }
    }

    protected override void Awake()
    {
        _light = SceneObject.Get<Light>();
        base.Awake();
    }
}
