namespace Segno.Game;

/// <summary>Lets a level choose the shadows of the light on the same object.</summary>
[ForLevels]
public sealed class ShadowSwitch : Component
{
    private Light? light;

    [SceneCallable]
    public void Change(LightShadows mode)
    {
        if (light != null) light.Shadows = mode;
    }

    protected override void Awake() => light = SceneObject.Get<Light>();
}

/// <summary>The same for the main light.</summary>
[ForLevels]
public sealed class ShadowsToogle : Component
{
    [SceneCallable]
    public void Toggle(LightShadows mode)
    {
        if (World.FindByTag("MainLight").OrNone()?.Get<Light>() is { } light) light.Shadows = mode;
    }
}
