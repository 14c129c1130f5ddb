namespace Segno.Game;

/// <summary>The initial appearance and direction of a level, read from the game's tables.</summary>
public sealed class LevelSettingsRelease : IStartLook
{
    public float FogMaxDistOnStart { get; private set; } = GameConsts.IDLE_FOG_MAX_DIST;
    public float FogMinDistOnStart { get; private set; }
    public float CameraFarClipMultipler { get; private set; } = 1;

    /// <summary>Colours from the level's scene; they override those of the game's tables.</summary>
    public ColorSetEditor? StartColorSet { get; set; }
    public StartColorSetHolder? StartColorSetRelease { get; private set; }
    public GameCharacter.DIRECTION StartDirection { get; private set; }

    public ColorSet? getColorSet() => StartColorSet.OrNull()?.colorSet ?? StartColorSetRelease?.colorSet;

    /// <summary>Reads the settings and colours of a level from the game's tables.</summary>
    public void initData(LevelInAppName level)
    {
        var name = level.ToString();
        StartColorSetRelease = new();
        StartColorSetRelease.colorSet.LevelFirstColorSet = level == LevelInAppName.SpringAwake;
        foreach (var row in LocalModelManager.Instance.LevelConfig_level_setting.GetAllBeans())
        {
            if (row.Name != name) continue;
            (FogMinDistOnStart, FogMaxDistOnStart) = (row.FogMinDistOnStart, row.FogMaxDistOnStart);
            CameraFarClipMultipler = row.CameraFarClipMultipler;
            StartDirection = (GameCharacter.DIRECTION)row.StartDirection;
        }

        foreach (var row in LocalModelManager.Instance.LevelConfig_level_color.GetAllBeans())
            if (row.Name == name) ColorSetTexts.Read(row, StartColorSetRelease.colorSet);
    }
}
