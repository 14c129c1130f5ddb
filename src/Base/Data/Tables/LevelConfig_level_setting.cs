/*
 * Reads a level's start settings: a name, three floats and a whole number, after the id.
 */
namespace Segno.Game;

/// <summary>Fog, camera and direction at the start of the level `Name`.</summary>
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
        // Any four bytes form a float, so a wrong position after `Name` gives wrong values here
        // without an exception. Keep these reads in step with the file.
        FogMaxDistOnStart = readFloat();
        FogMinDistOnStart = readFloat();
        CameraFarClipMultipler = readFloat();
        StartDirection = readInt();
    }
}

public sealed class LevelConfig_level_settingModel : KeyedModel<LevelConfig_level_setting>;
