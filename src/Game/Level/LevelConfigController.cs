namespace Segno.Game;

/// <summary>Provides the values of the level table, such as price and kind, for each level.</summary>
public sealed class LevelConfigController : Singleton<LevelConfigController>
{
    public Dictionary<LevelInAppName, LevelConfigInfo> configs { get; } = [];

    public LevelConfigInfo? GetConfig(LevelInAppName level) => configs.GetValueOrDefault(level);

    public void Initialize()
    {
        foreach (var row in LocalModelManager.Instance.LevelConfig_Level.GetAllBeans())
        {
            if (row.Id == (int)LevelInAppName.LENGTH) continue;
            var level = (LevelInAppName)row.Id;
            if (Enum.IsDefined(level)) configs[level] = new(row);
            else Log.Error($"[LevelConfigController][LoadConfig] 转换出错，错误id = {row.Id}; error = there is no such level");
        }
    }
}
