namespace Segno.Game;

/// <summary>All configuration tables, each read when it is first asked for.</summary>
public sealed class LocalModelManager : Singleton<LocalModelManager>
{
    public LevelConfig_LevelModel LevelConfig_Level => field ??= new();
    public LevelConfig_level_colorModel LevelConfig_level_color => field ??= new();
    public LevelConfig_level_settingModel LevelConfig_level_setting => field ??= new();
    public LevelConfig_level_soundModel LevelConfig_level_sound => field ??= new();
    public LevelData_PassRewardModel LevelData_PassReward => field ??= new();
}
