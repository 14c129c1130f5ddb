namespace Segno.Game;

/// <summary>Sets the rotation of the main light while the component is enabled. Without a main light, it destroys its object.</summary>
[ForLevels]
public sealed class ValentinesLights : Component
{
    private Light? targetLight;
    private Vector3 initialAngles;

    /// <summary>Rotation of the light in degrees.</summary>
    [Authored] public Vector3 lightQuaternion;

    protected override void Awake()
    {
        targetLight = World.FindByTag("MainLight").OrNull()?.Get<Light>();
        if (targetLight != null) initialAngles = targetLight.Transform.EulerAngles;
        else SceneObject.Destroy();
    }

    protected override void OnEnable() => Turn(lightQuaternion);

    protected override void OnDisable() => Turn(initialAngles);

    private void Turn(Vector3 angles)
    {
        if (targetLight != null) targetLight.Transform.EulerAngles = angles;
    }
}
