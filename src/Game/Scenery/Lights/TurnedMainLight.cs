namespace Segno.Game;

/// <summary>Holds the main light at an angle of its own while it is on. Without a main light it removes its object.</summary>
[ForLevels]
public abstract class TurnedMainLight : Component
{
    private Light? mainLight;
    private Quaternion startLightQuaternion;

    [Authored] public Quaternion lightQuaternion = Quaternion.Identity;

    protected override void Awake()
    {
        mainLight = World.FindByTag("MainLight").OrNone()?.Get<Light>();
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

/// <summary>The light of a level falls as the level wants.</summary>
public sealed class LevelLightController : TurnedMainLight;

/// <summary>The same inside the amplifier.</summary>
public sealed class AllAboutUsLightController : TurnedMainLight;
