namespace Segno.Game;

/// <summary>Lets a level set the shadow type of the light on its object. The player sees no change, because the engine draws no shadows.</summary>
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

/// <summary>Lets a level set the shadow type of the main light. The player sees no change, because the engine draws no shadows.</summary>
[ForLevels]
public sealed class ShadowsToogle : Component
{
    [SceneCallable]
    public void Toggle(LightShadows mode)
    {
        if (World.FindByTag("MainLight").OrNull()?.Get<Light>() is { } light) light.Shadows = mode;
    }
}
