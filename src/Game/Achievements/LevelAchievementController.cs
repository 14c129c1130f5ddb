namespace Segno.Game;

/// <summary>The best results of each level, which medals go by. There are no medals yet.</summary>
public sealed class LevelAchievementController : Singleton<LevelAchievementController>
{
    public Signal onInitComplete = new();

    private static PlayerDataStore Store => PlayerDataStore.Instance;

    public void Initialize() { }

    public LevelAchTaskType GetMedalTaskState(MedalType medal) => LevelAchTaskType.None;

    public bool GetLevelPerfect(LevelInAppName level) => Store.GetBool($"{level}_CurrentLevelPerfect_Achievement", false);

    public void SetLevelPerfect(LevelInAppName level, bool value) => Store.SetBool($"{level}_CurrentLevelPerfect_Achievement", value);

    public float GetLevelBestPercent(LevelInAppName level) => Store.GetFloat($"{level}_CurrentLevelPercent_Achievement", 0);

    public void SetLevelBestPercent(LevelInAppName level, float value) => Store.SetFloat($"{level}_CurrentLevelPercent_Achievement", value);

    public int GetLevelBestDiamonds(LevelInAppName level) => Store.GetInt($"{level}_CurrentLevelDiamonts_Achievement", 0);

    public void SetLevelBestDiamonds(LevelInAppName level, int value) => Store.SetInt($"{level}_CurrentLevelDiamonts_Achievement", value);

    public void RecordJesterPaths() { }
}
