namespace Segno.Game;

/// <summary>Fog, view and direction at the start of a level, found by the name of the level.</summary>
public sealed class LevelConfig_level_setting : KeyedBean
{
    public string Name { get; private set; } = "";
    public float FogMaxDistOnStart { get; private set; }
    public float FogMinDistOnStart { get; private set; }
    public float CameraFarClipMultipler { get; private set; }
    public int StartDirection { get; private set; }

    protected override void ReadColumns()
    {
        Name = readLocalString();
        FogMaxDistOnStart = readFloat();
        FogMinDistOnStart = readFloat();
        CameraFarClipMultipler = readFloat();
        StartDirection = readInt();
    }
}

/// <summary>The table of <see cref="LevelConfig_level_setting"/>.</summary>
public sealed class LevelConfig_level_settingModel : KeyedModel<LevelConfig_level_setting>;
