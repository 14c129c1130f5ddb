/*
 * Swaps the scene-wide fog and ambient light just before the camera on this object draws and puts
 * them back right afterwards, so other cameras keep the look of the scene.
 */
namespace Segno.Game;

/// <summary>Gives one camera its own fog and ambient light.</summary>
[ForLevels]
public sealed class CameraRenderSettings : Component
{
    private Look scene;
    /// <summary>
    /// True only between Apply and Restore. It keeps Restore from writing an old or empty `scene`
    /// when Apply returned early.
    /// </summary>
    private bool applied;

    [Authored] public bool fogEnabled;
    [Authored] public Color fogColor = Color.White;
    [Authored] public float fogStartDistance;
    [Authored] public float fogEndDistance = 50;
    [Authored] public Color ambientLight = new(0.5f, 0.5f, 0.5f);

    protected override void Awake()
    {
        if (SceneObject.Get<Camera>() is not { } camera) return;
        Listen(camera.BeforeDrawing, () => Apply(camera));
        Listen(camera.AfterDrawing, Restore);
    }

    private void Apply(Camera camera)
    {
        if (!camera.IsEnabled || !IsEnabled) return;
        // The look must be saved before the next statement overwrites it.
        scene = Look.Present;
        Look.Present = new(fogEnabled, fogColor, fogStartDistance, fogEndDistance, ambientLight);
        applied = true;
    }

    private void Restore()
    {
        if (applied) Look.Present = scene;
        applied = false;
    }

    private readonly record struct Look(bool HasFog, Color Fog, float From, float To, Color Ambient)
    {
        public static Look Present
        {
            get => new(SceneLook.IsFogOn, SceneLook.FogColor, SceneLook.FogStart, SceneLook.FogEnd, SceneLook.AmbientColor);
            // The order here must match the record's parameters, or two values of the same type
            // could silently change places.
            set => (SceneLook.IsFogOn, SceneLook.FogColor, SceneLook.FogStart, SceneLook.FogEnd, SceneLook.AmbientColor) = value;
        }
    }
}
