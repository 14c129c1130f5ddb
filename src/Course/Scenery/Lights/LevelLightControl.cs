/*
 * Replaces the main light's local rotation when enabled and puts the earlier one back when
 * disabled. `Awake` must read that rotation before `OnEnable` overwrites it. Without a main light,
 * nothing happens.
 */
namespace Segno.Game;

/// <summary>Sets the rotation of the main light while the component is enabled.</summary>
[ForLevels]
public sealed class LevelLightControl : Component
{
    private Light? mainLight;
    private Vector3 savedEulerAngles;

    /// <summary>Rotation of the light in degrees.</summary>
    [Authored] public Vector3 eulerAngles;

    /// <summary>
    /// Changes only the Y angle. The change lasts until the component is next enabled or disabled,
    /// since both set all three angles.
    /// </summary>
    [SceneCallable]
    public void ChangeLightYRot(float y)
    {
        if (mainLight != null) mainLight.Transform.LocalEulerAngles = mainLight.Transform.LocalEulerAngles with { Y = y };
    }

    protected override void Awake()
    {
        mainLight = World.FindObject("MainLight").OrNull()?.Get<Light>();
        if (mainLight != null) savedEulerAngles = mainLight.Transform.LocalEulerAngles;
    }

    protected override void OnEnable() => Turn(eulerAngles);

    protected override void OnDisable() => Turn(savedEulerAngles);

    private void Turn(Vector3 angles)
    {
        if (mainLight != null) mainLight.Transform.LocalEulerAngles = angles;
    }
}
