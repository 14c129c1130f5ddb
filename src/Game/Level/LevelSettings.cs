namespace Segno.Game;

/// <summary>The look of a level and its first direction, set up in its scene.</summary>
public sealed class LevelSettings : Component
{
    [Authored] public float FogMaxDistOnStart = GameConsts.IDLE_FOG_MAX_DIST;
    [Authored] public float FogMinDistOnStart;
    [Authored] public float CameraFarClipMultipler = 1;
    [Authored] public ColorSetEditor? StartColorSet;
    [Authored] public GameCharacter.DIRECTION StartDirection;

    public ColorSet? getColorSet() => throw new NotImplementedException();
    public void PreInit() => throw new NotImplementedException();
    public void Init(float colorChangeDuration) => throw new NotImplementedException();
}
