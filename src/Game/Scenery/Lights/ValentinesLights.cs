namespace Segno.Game;

/// <summary>Turns the main light while it is on. Where there is none, it goes.</summary>
[ForLevels]
public sealed class ValentinesLights : Component
{
    private Light? targetLight;
    private Vector3 initialAngles;

    /// <summary>In degrees.</summary>
    [Authored] public Vector3 lightQuaternion;

    protected override void Awake()
    {
        targetLight = World.FindByTag("MainLight").OrNone()?.Get<Light>();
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
