/*
 * Reads the sound settings of a level: its name and then eight floats, which are passed on as
 * stored, without a check of range or order. The model loads the rows and finds them by id.
 */
namespace Segno.Game;

/// <summary>Volume and menu preview of the song of the level `Name`.</summary>
public sealed class LevelConfig_level_sound : KeyedBean
{
    public string Name { get; private set; } = "";
    public float VolumeFadeInduration { get; private set; }
    public float VolumeFadeOutDuration { get; private set; }
    public float MaxVolume { get; private set; }
    public float PercentDurationOffset { get; private set; }
    public float MenuStartTime { get; private set; }
    public float MenuEndTime { get; private set; }
    public float MenuFadeIn { get; private set; }
    public float MenuFadeOut { get; private set; }

    protected override void ReadColumns()
    {
        Name = readLocalString();
        // If the file ends within the floats, the exception leaves `ReadColumns` before
        // `LocalModel` adds the row. A row in the list therefore has all eight values.
        VolumeFadeInduration = readFloat();
        VolumeFadeOutDuration = readFloat();
        MaxVolume = readFloat();
        PercentDurationOffset = readFloat();
        MenuStartTime = readFloat();
        MenuEndTime = readFloat();
        MenuFadeIn = readFloat();
        MenuFadeOut = readFloat();
    }
}

public sealed class LevelConfig_level_soundModel : KeyedModel<LevelConfig_level_sound>;
