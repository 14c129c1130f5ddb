/*
 * Disables the light found through the LevelsController object when a level is loaded or reset,
 * and enables it again on unload. OnEnable looks the light up before it registers the handlers.
 */
namespace Segno.Game;

/// <summary>Switches the main light off when its level is loaded or reset.</summary>
[ForLevels]
public sealed class LightsOff : Component
{
    private Light? mainLight;

    public void SwitchLightOff(LevelBase level) => Switch(false);

    public void SwitchLightOn(LevelBase level)
    {
        // Searches again, because the lookup in OnEnable may have found nothing.
        if (mainLight == null) FindLight();
        Switch(true);
    }

    protected override void OnEnable()
    {
        FindLight();
        Listen(LevelBase.LevelLoadedEvent, SwitchLightOff);
        Listen(LevelBase.LevelResetedEvent, SwitchLightOff);
        Listen(LevelBase.LevelUnloadedEvent, SwitchLightOn);
    }

    private void FindLight() => mainLight = LevelsController.INSTANCE.SceneObject.Find<Light>();

    private void Switch(bool on)
    {
        if (mainLight != null) mainLight.IsEnabled = on;
    }
}
