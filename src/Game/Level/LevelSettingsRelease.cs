/*
 * Carries the same fog, camera, colour and direction values as LevelSettings, but in a plain
 * object with no place in a scene, so each field keeps its initial value until code assigns it for
 * a level.
 */
namespace Segno.Game;

/// <summary>The look of a level and its first direction, read from the tables.</summary>
public sealed class LevelSettingsRelease
{
    public float FogMaxDistOnStart = GameConsts.IDLE_FOG_MAX_DIST;
    public float FogMinDistOnStart;
    public float CameraFarClipMultipler = 1;
    public ColorSetEditor? StartColorSet;
    public StartColorSetHolder? StartColorSetRelease;
    public GameCharacter.DIRECTION StartDirection;

    public void initData(LevelInAppName level) => throw new NotImplementedException();
    public ColorSet? getColorSet() => throw new NotImplementedException();
    public void PreInit() => throw new NotImplementedException();
    public void Init(float colorChangeDuration) => throw new NotImplementedException();
}
