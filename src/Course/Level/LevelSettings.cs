namespace Segno.Game;

/// <summary>The initial appearance and direction of a level, set up in its scene.</summary>
public sealed class LevelSettings : Component, IStartLook
{
    [Authored] public float FogMaxDistOnStart { get; set; } = GameConsts.IDLE_FOG_MAX_DIST;
    [Authored] public float FogMinDistOnStart { get; set; }
    [Authored] public float CameraFarClipMultipler { get; set; } = 1;
    [Authored] public ColorSetEditor? StartColorSet { get; set; }
    [Authored] public GameCharacter.DIRECTION StartDirection { get; set; }

    public ColorSet? getColorSet() => StartColorSet.OrNull()?.colorSet;
}
