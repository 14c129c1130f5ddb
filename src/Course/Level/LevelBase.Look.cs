/*
 * Answers queries about a level's start colours, fog, camera range and direction from one source,
 * `Look`, with fixed defaults when it is null. CreateSettings has to run before InitSettings if
 * the scene supplies no settings object, because otherwise there is nothing to initialise.
 * PlaceCamera does not use `Look`; it takes its view from InitStartPosition.
 */
namespace Segno.Game;

// Sets the initial colours, fog and camera of a level.
public partial class LevelBase
{
    /// <summary>The initial appearance, set up in the level's scene. If null, the level uses a <see cref="LevelSettingsRelease"/> instead.</summary>
    [Authored] public LevelSettings? LevelSettingsObject;

    private LevelSettingsRelease? LevelSettingsObjectRelease;

    /// <summary>
    /// Falls back to the set "Main" if there is no colour set or it has no menu set name; null
    /// without a controller.
    /// </summary>
    public virtual MenuColorSet? MenuColorUI => MenuColorsController.Instance?.GetColorSet(getColorSet()?.MenuColorSetName ?? "Main");
    public virtual Color MenuBackground => getColorSet()?.GetCameraColors?.FogColor ?? Color.White;
    public virtual Color MenuBackgroundInUI => getColorSet()?.menuCameraColors?.FogColor ?? Color.White;

    /// <summary>
    /// The scene's object takes precedence; the other one stays null until CreateSettings runs
    /// without a scene object.
    /// </summary>
    private IStartLook? Look => LevelSettingsObject != null ? LevelSettingsObject : LevelSettingsObjectRelease;

    public ColorSet? getColorSet() => Look?.getColorSet();

    public float getFogMaxDistOnStart() => Look?.FogMaxDistOnStart ?? 1000;

    public float getFogMinDistOnStart() => Look?.FogMinDistOnStart ?? 1;

    public float getCameraFarClipMultipler() => Look?.CameraFarClipMultipler ?? 1;

    public GameCharacter.DIRECTION getStartDirection() => Look?.StartDirection ?? GameCharacter.DIRECTION.RIGHT;

    public ColorSetEditor? getColorSetEditor() => Look?.StartColorSet;

    private void CreateSettings()
    {
        if (LevelSettingsObject != null) return;
        LevelSettingsObjectRelease = new();
        LevelSettingsObjectRelease.initData(UnlockINAPPName);
        LevelSettingsObjectRelease.StartColorSet = SceneObject.Find<ColorSetEditor>();
    }

    private void InitSettings()
    {
        Look?.Init(0);
        ColorSprites();
    }

    private void ColorSprites()
    {
        // Without a colour set the particles keep their own colours.
        if (getColorSet() is not { } colors) return;
        foreach (var holder in Holders)
            foreach (var particles in holder.FindAll<ParticleSystem>())
                if (particles.SceneObject.Tag == "SpritesParticles") particles.StartColor = particles.StartColorTo = colors.SpritesColor;
    }

    // Moves the camera rig to the start view at once.
    private void PlaceCamera()
    {
        var rig = CameraHolder.INSTANCE;
        var view = InitStartPosition.OrNull()?.CameraTransform;
        // Without a rig or a start view, the camera stays where it is.
        if (rig == null || view == null) return;
        rig.AnimateLocalPos(view.Position, 0, Ease.Linear, true, null);
        rig.AnimateScale(view.LocalScale, 0, Ease.InOutSine);
        rig.AnimateRotation(view.EulerAngles, 0, RotateMode.Fast, Ease.InOutSine);
    }
}
