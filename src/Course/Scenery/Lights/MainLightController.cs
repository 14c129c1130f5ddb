/*
 * Saves the rotation and intensity of the light tagged MainLight in Awake, then turns that light
 * to lightRotation. ResetLight puts the saved values back, on a call from the scene or when the
 * component is destroyed.
 */
namespace Segno.Game;

/// <summary>Rotates the main light for its level and restores it afterwards.</summary>
[ForLevels]
public sealed class MainLightController : Component
{
    private Light? mainLight;
    private Vector3 savedRotation;
    private float savedIntensity;

    /// <summary>Rotation of the light in degrees.</summary>
    [Authored] public Vector3 lightRotation;

    [SceneCallable]
    public void SetLevelLightValues()
    {
        if (mainLight == null) Log.Error("Can't find light");
        else mainLight.Transform.EulerAngles = lightRotation;
    }

    [SceneCallable]
    public void ResetLight()
    {
        if (mainLight == null) return;
        mainLight.Transform.EulerAngles = savedRotation;
        mainLight.Intensity = savedIntensity;
        // The enabled state is not saved, so a reset switches the light on even if it was off in
        // Awake.
        mainLight.IsEnabled = true;
    }

    [SceneCallable]
    public void EnableLight()
    {
        if (mainLight != null) mainLight.IsEnabled = true;
    }

    protected override void Awake()
    {
        mainLight = World.FindByTag("MainLight").OrNull()?.Get<Light>();
        // Must come before SetLevelLightValues, which overwrites the rotation.
        if (mainLight != null) (savedRotation, savedIntensity) = (mainLight.Transform.EulerAngles, mainLight.Intensity);
        SetLevelLightValues();
    }

    protected override void OnDestroy() => ResetLight();
}
