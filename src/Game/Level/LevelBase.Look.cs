/*
 * Takes a level's look from one of two sources: LevelSettingsObject if the scene has it, otherwise
 * LevelSettingsObjectRelease. Awake calls CreateSettings to make the second, and the getters fall
 * back to fixed values while neither exists. InitSettings initialises the source in use and then
 * colours the loaded particles; PlaceCamera works apart from both, from the start position.
 */
namespace Segno.Game;

// Colours, fog and camera with which a level begins.
public partial class LevelBase
{
    /// <summary>From the scene; without it the look comes from the tables.</summary>
    [Authored] public LevelSettings? LevelSettingsObject;

    private LevelSettingsRelease? LevelSettingsObjectRelease;

    public virtual MenuColorSet? MenuColorUI => MenuColorsController.Instance.OrNone()?.GetColorSet(getColorSet()?.MenuColorSetName ?? "Main");
    public virtual Color MenuBackground => getColorSet()?.GetCameraColors()?.FogColor ?? Color.White;
    public virtual Color MenuBackgroundInUI => getColorSet()?.menuCameraColors?.FogColor ?? Color.White;

    public ColorSet? getColorSet() => LevelSettingsObject != null ? LevelSettingsObject.getColorSet() : LevelSettingsObjectRelease?.getColorSet();

    /// <summary>
    /// Reset writes this to the fog's end and getFogMinDistOnStart to its start; 1000 and 1 apply
    /// only when neither source gives a value.
    /// </summary>
    public float getFogMaxDistOnStart() => LevelSettingsObject.OrNone()?.FogMaxDistOnStart ?? LevelSettingsObjectRelease?.FogMaxDistOnStart ?? 1000;

    public float getFogMinDistOnStart() => LevelSettingsObject.OrNone()?.FogMinDistOnStart ?? LevelSettingsObjectRelease?.FogMinDistOnStart ?? 1;

    public float getCameraFarClipMultipler() => LevelSettingsObject.OrNone()?.CameraFarClipMultipler ?? LevelSettingsObjectRelease?.CameraFarClipMultipler ?? 1;

    public GameCharacter.DIRECTION getStartDirection() =>
        LevelSettingsObject.OrNone()?.StartDirection ?? LevelSettingsObjectRelease?.StartDirection ?? GameCharacter.DIRECTION.RIGHT;

    public ColorSetEditor? getColorSetEditor() => LevelSettingsObject != null ? LevelSettingsObject.StartColorSet : LevelSettingsObjectRelease?.StartColorSet;

    /// <summary>
    /// With settings from the scene the second source stays null. The editor found on the level is
    /// assigned after initData, so it replaces any start colours set there, even when none is
    /// found.
    /// </summary>
    private void CreateSettings()
    {
        if (LevelSettingsObject != null) return;
        LevelSettingsObjectRelease = new();
        LevelSettingsObjectRelease.initData(UnlockINAPPName);
        LevelSettingsObjectRelease.StartColorSet = SceneObject.Find<ColorSetEditor>();
    }

    private void SetColorSetEditor(ColorSetEditor? editor)
    {
        if (LevelSettingsObject != null) LevelSettingsObject.StartColorSet = editor;
        else if (LevelSettingsObjectRelease is { } settings) settings.StartColorSet = editor;
    }

    private void PreInitSettings()
    {
        if (LevelSettingsObject != null) LevelSettingsObject.PreInit();
        else LevelSettingsObjectRelease?.PreInit();
    }

    private void InitSettings()
    {
        if (LevelSettingsObject != null) LevelSettingsObject.Init(0);
        else LevelSettingsObjectRelease?.Init(0);
        // Comes after Init so that the colours are read from settings that are already
        // initialised.
        ColorSprites();
    }

    /// <summary>
    /// Reaches only particles under loaded content, so it does nothing before loading. Both ends of
    /// the start colour get the same value, which leaves no range between them.
    /// </summary>
    private void ColorSprites()
    {
        if (getColorSet() is not { } colors) return;
        foreach (var holder in Holders)
            foreach (var particles in holder.FindAll<ParticleSystem>())
                if (particles.SceneObject.Tag == "SpritesParticles") particles.StartColor = particles.StartColorTo = colors.SpritesColor;
    }

    // The rig jumps to the view of the start, whatever its other movements may do.
    private void PlaceCamera()
    {
        // Needs InitStartPosition, which ContentLoaded fills from StartPosition before calling
        // this; without a rig or a view the camera stays where it is.
        var rig = CameraHolder.INSTANCE;
        var view = InitStartPosition.OrNone()?.CameraTransform;
        if (rig == null || view == null) return;
        rig.AnimateLocalPos(view.Position, 0, Ease.Linear, true, null);
        rig.AnimateScale(view.LocalScale, 0, Ease.InOutSine);
        rig.AnimateRotation(view.EulerAngles, 0, RotateMode.Fast, Ease.InOutSine);
    }
}
