namespace Segno.Game;

/// <summary>
/// Base of components that set the rotation of the main light while they are enabled. Without a main light, they destroy their object.
/// </summary>
[ForLevels]
public abstract class TurnedMainLight : Component
{
    private Light? mainLight;
    private Quaternion startLightQuaternion;

    [Authored] public Quaternion lightQuaternion = Quaternion.Identity;

    protected override void Awake()
    {
        mainLight = World.FindByTag("MainLight").OrNull()?.Get<Light>();
        if (mainLight == null) SceneObject.Destroy();
        else startLightQuaternion = mainLight.Transform.Rotation;
    }

    protected override void OnEnable() => Turn(lightQuaternion);

    protected override void OnDisable() => Turn(startLightQuaternion);

    private void Turn(Quaternion rotation)
    {
        if (mainLight != null) mainLight.Transform.Rotation = rotation;
    }
}

/// <summary>Sets the direction of the main light for a level.</summary>
public sealed class LevelLightController : TurnedMainLight;

/// <summary>Sets the direction of the main light for a part of a level.</summary>
public sealed class AllAboutUsLightController : TurnedMainLight;
