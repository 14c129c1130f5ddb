namespace Segno.Game;

/// <summary>What the screens for choosing a start point share.</summary>
public sealed class ResurrectionPointsModel : Singleton<ResurrectionPointsModel>
{
    private bool buttonsEnabled = true;

    /// <summary>False while the pillars move: nobody may start or leave.</summary>
    public static bool ButtonsEnabled { get => Instance.buttonsEnabled; set => Instance.buttonsEnabled = value; }
    public static IReadOnlyList<LevelInAppName> ExcludedLevels => [];

    /// <summary>The key under which it is kept that a level's first crown has been reached.</summary>
    internal static string KeyOf(LevelBase level) => "SavePoint_1_Key_" + level.Name;

    public void Initialize() { }

    /// <summary>1 when the level's first crown has been reached.</summary>
    public int IsSavePoint(string key) => PlayerDataStore.Instance.GetInt(key, 0, localOnly: true);

    public void SaveIsSavePoint(string key) => PlayerDataStore.Instance.SetInt(key, 1, localOnly: true);
}
