/*
 * Gives the game one shared place to get its configuration tables. The first read of a property
 * runs the model's constructor, which loads the file and indexes the rows by key; `field ??=` then
 * keeps the model, so later reads return the same object. A missing or short file is logged and
 * does not throw, so the property still returns a model, with the rows read up to that point, and
 * does not try again.
 */
namespace Segno.Game;

/// <summary>The configuration tables of the game. Each table is loaded when it is first used.</summary>
public sealed class LocalModelManager : Singleton<LocalModelManager>
{
    /// <summary>
    /// The path comes from the name of the row class: this model loads
    /// "ExcelData/LevelConfig_Level". Renaming a row class therefore requires renaming its file.
    /// </summary>
    public LevelConfig_LevelModel LevelConfig_Level => field ??= new();
    public LevelConfig_level_colorModel LevelConfig_level_color => field ??= new();
    public LevelConfig_level_settingModel LevelConfig_level_setting => field ??= new();
    public LevelConfig_level_soundModel LevelConfig_level_sound => field ??= new();
    public LevelConfig_menu_colorModel LevelConfig_menu_color => field ??= new();
    public LevelData_PassRewardModel LevelData_PassReward => field ??= new();
    public LevelPassVideo_LevelURLModel LevelPassVideo_LevelURL => field ??= new();
    public Achievement_AchievementModel Achievement_Achievement => field ??= new();
    public Achievement_AchievementTaskModel Achievement_AchievementTask => field ??= new();
    public LevelAchievement_LevelAchievementModel LevelAchievement_LevelAchievement => field ??= new();
    public LevelAchievement_LevelAchievementTaskModel LevelAchievement_LevelAchievementTask => field ??= new();
    public ScoreTask_ScoreModel ScoreTask_Score => field ??= new();
    /// <summary>
    /// `TaskOne`, `TaskTwo` and `TaskThree` share the columns of `LevelTaskBean`; `TaskFour` and
    /// both `Today` tables share those of `CountedTaskBean`. A column changed in a base class must
    /// change in all of its files.
    /// </summary>
    public ScoreTask_TaskOneModel ScoreTask_TaskOne => field ??= new();
    public ScoreTask_TaskTwoModel ScoreTask_TaskTwo => field ??= new();
    public ScoreTask_TaskThreeModel ScoreTask_TaskThree => field ??= new();
    public ScoreTask_TaskFourModel ScoreTask_TaskFour => field ??= new();
    public ScoreTask_TodayOneModel ScoreTask_TodayOne => field ??= new();
    public ScoreTask_TodayTwoModel ScoreTask_TodayTwo => field ??= new();
    public PopuWindow_AchievementModel PopuWindow_Achievement => field ??= new();
    public PopuWindow_AchievementTaskModel PopuWindow_AchievementTask => field ??= new();
    public Activity_ActivityModel Activity_Activity => field ??= new();
    public Activity_ActivityTaskModel Activity_ActivityTask => field ??= new();
    public ActivityChannels_ActivityModel ActivityChannels_Activity => field ??= new();
    public ActivityChannels_ActivityTaskModel ActivityChannels_ActivityTask => field ??= new();
    /// <summary>
    /// Pass an `Order` to `GetBeanById` on this table, not an `Id`.
    /// </summary>
    public SpecialActivities_ActivityModel SpecialActivities_Activity => field ??= new();
    public InfiniteHeratConfig_ActivityModel InfiniteHeratConfig_Activity => field ??= new();
    public Anniversary_Activity3rdModel Anniversary_Activity3rd => field ??= new();
    public ChestCollectActivity_ChestCollectActivityModel ChestCollectActivity_ChestCollectActivity => field ??= new();
    public ChestCollectActivity_ChestCollectRewardModel ChestCollectActivity_ChestCollectReward => field ??= new();
    public MusicialNote_MusicStoreModel MusicialNote_MusicStore => field ??= new();
    public EndPanelPackageShow_SortModel EndPanelPackageShow_Sort => field ??= new();
}
