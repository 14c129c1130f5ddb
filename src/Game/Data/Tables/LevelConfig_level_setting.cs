namespace Segno.Game;

/// <summary>Fog, view and direction at the start of a level, found by the name of the level.</summary>
public sealed class LevelConfig_level_setting : LocalBean
{
    public int Id { get; private set; }
    public string Name { get; private set; } = "";
    public float FogMaxDistOnStart { get; private set; }
    public float FogMinDistOnStart { get; private set; }
    public float CameraFarClipMultipler { get; private set; }
    public int StartDirection { get; private set; }

    protected override bool ReadImpl()
    {
        Id = readInt();
        Name = readLocalString();
        FogMaxDistOnStart = readFloat();
        FogMinDistOnStart = readFloat();
        CameraFarClipMultipler = readFloat();
        StartDirection = readInt();
        return true;
    }
}

/// <summary>The table of <see cref="LevelConfig_level_setting"/>.</summary>
public sealed class LevelConfig_level_settingModel : LocalModel<LevelConfig_level_setting, int>
{
    public override string Filename => nameof(LevelConfig_level_setting);

    public override int GetBeanKey(LevelConfig_level_setting row) => row.Id;
}
