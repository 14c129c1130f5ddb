/*
 * Maps a game state to the template path of its panel, the parent it hangs under and its index
 * among the siblings. A fixed table holds this data, and Of is the plain lookup in it. PlaceOf
 * adds the live parent from the current Controller and returns null when either half is missing;
 * SegnoGame.Options hands it to GameController as PanelOf. Known goes the other way and lists the
 * states in the table whose template exists, sorted by state because the table promises no order.
 * PlaceOf does not make that template check.
 */
using System.Collections.Frozen;

namespace Segno.Game;

/// <summary>The panel that belongs to a state of the game, and its position among its siblings.</summary>
public readonly record struct StatePanel(string Path, int SiblingIndex = -1, StatePanel.Place At = StatePanel.Place.Panels)
{
    /// <summary>
    /// Built once and not changed afterwards. A state without an entry has no panel here, so a new
    /// state with a panel needs a line in this table. An entry that gives only a path gets index -1
    /// and the place Panels; SCORE_PANEL sets index 0, while COINSANIM names At and so keeps -1.
    /// Entries are set through the indexer, so a second line for the same state would silently
    /// replace the first instead of throwing.
    /// </summary>
    private static readonly FrozenDictionary<GameState, StatePanel> All = new Dictionary<GameState, StatePanel>
    {
        [GameState.PAUSE] = new("Panel/PausePanel"),
        [GameState.GAME_OVER] = new("Panel/EndPanel", 0),
        [GameState.GET_CUBES] = new("Panel/GetCubesPanel"),
        [GameState.LEVEL_UNLOCK] = new("Panel/UnlockLevelPanel"),
        [GameState.SETTINGS] = new("Panel/SettingsPannel"),
        [GameState.SET_LANGUAGE] = new("Panel/LanguagePannel"),
        [GameState.QUESTION_POP_UP] = new("Panel/QuestionPopUpPanel"),
        [GameState.RESCUE] = new("Panel/RescuePanel", 0),
        [GameState.HEAD_STORE] = new("Panel/ShopPanel", 0),
        [GameState.COINS_STORE] = new("Panel/GetCoinsPanel"),
        [GameState.LUCKY_BOX] = new("Panel/LuckyBoxPanel", 0),
        [GameState.TUTORIAL] = new("Panel/TutorialPanel"),
        [GameState.MATCH] = new("Panel/MatchPanel", 0),
        [GameState.SYNCHRO_ADJUSTMENT] = new("Panel/SynchroAdjustmentPanel"),
        [GameState.EXIT_GAME] = new("Panel/ExitPanel"),
        [GameState.SPECIAL_GIFT] = new("Panel/SpecialGiftPanel"),
        [GameState.GET_HEARTS] = new("Panel/GetHeartsPanel"),
        [GameState.GET_INSTANT_REVIVE] = new("Panel/GetInstantRevivePanel"),
        [GameState.ABOUT_INFO] = new("Panel/AboutPanel"),
        [GameState.DATA_MANAGEMENT] = new("Panel/DataManagementPanel"),
        [GameState.WORLDCUP] = new("Panel/WorldCupPanel"),
        [GameState.NEW_FADED] = new("Panel/NewFadedPanel"),
        [GameState.NEW_DESPACITO] = new("Panel/NewDespacitoPanel"),
        [GameState.PERSONAL_CENTER] = new("Panel/PersonalCenterPanel"),
        [GameState.PERSONAL_ACHIEVEMENTS] = new("Panel/PersonalAchievementPanel"),
        [GameState.PERSONAL_SHOW] = new("Panel/PersonalAchievementShow"),
        [GameState.TRIAL_GOTOACTIVITY] = new("Panel/TrialGoToActivityPanel"),
        [GameState.TRIAL_INFO_POP_UP_ONLEVEL] = new("Panel/TrialPanelOnBattle"),
        [GameState.DROP_WETER] = new("Panel/DropWeaterPanel"),
        [GameState.OPEN_SPLASH_ACTIVITY] = new("Panel/OpenSplashActivityPanel"),
        [GameState.LOGIN_IN] = new("Panel/LoginPanel"),
        [GameState.LOGIN_OUT] = new("Panel/SignOutPanel"),
        [GameState.OVERWRITE] = new("Panel/OverwritePanel"),
        [GameState.RESURREPOINTEND_PANEL] = new("Panel/ResurrectionPointEndPlane"),
        [GameState.LUCKY_BOX_ANIMNEW] = new("Panel/LuckyBoxChestAnim"),
        [GameState.TRYPLAY_PANEL] = new("Panel/TryPlayPanel"),
        [GameState.LEVELUNLOCKED_PANEL] = new("Panel/NewLevelUnlockedPanel"),
        [GameState.CHESTCOLLECT_SHOW_ANI] = new("Panel/ChestCollectShowAni"),
        [GameState.CHESTCOLLECT_PANEL] = new("Panel/ChestCollectPanel"),
        [GameState.LUCKY_BOX_POPUP] = new("Panel/LuckyBoxRulesPopUp"),
        [GameState.LUCKY_BOX_GUIDE_ANIM] = new("Panel/LuckyBoxButtonContent"),
        [GameState.CHESTCOLLECT_REWARD_PANEL] = new("Panel/RewardAniChestCollect"),
        [GameState.RETTRY_PLAY_GAMEPANEL] = new("Panel/RettryPlayGamePanel"),
        [GameState.NEWLEVELPROMPT_PANEL] = new("Panel/NewLevelPromptPanel"),
        [GameState.SCORE_PANEL] = new("Panel/ScorePanel", 0),
        [GameState.END_SCOREMODE_PANEL] = new("Panel/EndPanelScoreMode"),
        [GameState.DOWNLOAD_PANEL] = new("Panel/DownloadPanel"),
        [GameState.SOCIALBUTTON_PANEL] = new("Panel/SocialPopupsPanel"),
        [GameState.COINSANIM] = new("Panel/CoinsAnim", At: Place.Menu),
        [GameState.CUBESANIM] = new("Panel/CubesAnim", At: Place.Menu),
        [GameState.CROWNANIM] = new("Panel/CrownAnim", At: Place.Menu),
        [GameState.RATEMEPOUP_PANEL] = new("Panel/RateMePopUpPanel"),
        [GameState.SHAREPREVIEW_PANEL] = new("Panel/SharePreviewPanel"),
        [GameState.SCORE_ANI] = new("Panel/ScoreAni", At: Place.Battle),
        [GameState.GAMEFADEANI] = new("Panel/GamePlayFadeAnimation", At: Place.Battle),
        [GameState.INFINITERESURRE_PANEL] = new("Panel/InfiniteResurrePanel", 4),
        [GameState.HEARTANIM] = new("Panel/HeartAnim", At: Place.Menu),
        [GameState.ENERGYRESTORE_PANEL] = new("Panel/EnergyRestorePanel", 0),
        [GameState.LEVELACHIEVEMENT_PANEL] = new("Panel/LevelAchievementPanel", 0),
        [GameState.ACHIEVEMENT_DESC] = new("Prefab/Achievement/AchievementDesc"),
        [GameState.ACHIEVEMENT_REWARD] = new("Prefab/Achievement/AchievementReward"),
        [GameState.ACHIEVEMENT_ACTIVITY_REWARD] = new("Prefab/Achievement/AchievementActivityReward"),
        [GameState.TOWER_TIPS] = new("Prefab/Tower/TowerTips"),
        [GameState.TOWER_PANEL1] = new("Prefab/Tower/TowerPanel1", 0),
        [GameState.TOWER_PANEL2] = new("Prefab/Tower/TowerPanel2", 0),
        [GameState.OPEN_PANEL] = new("Prefab/Tower/OpenPanel"),
        [GameState.FREELEVE] = new("Panel/FreeLevelPanel"),
        [GameState.SKIN_CLOWN_PANEL] = new("Prefab/Achievement/ParkSevenRoadPanel"),
        [GameState.SKIN_GET_WINDOW] = new("Prefab/Tower/SkinGetWindow"),
        [GameState.GOLDSALESPROMOTION_PANEL] = new("Panel/GoldSalesPromotionPanel"),
        [GameState.TaskGetReward] = new("Prefab/Task/TaskGetReward"),
        [GameState.Anniversary_3rd_Panel] = new("Prefab/Ann3rd/Ann3rdPanel"),
        [GameState.Ornament_Panel] = new("Prefab/Store/OrnamentPanel"),
        [GameState.MusicialActPanel] = new("Prefab/Musicial/MusicialActPanel", 0),
        [GameState.MusicialNotePanel] = new("Prefab/Musicial/MusicialNotePanel", 0),
        [GameState.MusicialBuyPanel] = new("Prefab/Musicial/MusicialBuyPanel", 0),
        [GameState.LevelBoxWindow] = new("Prefab/Level/LevelBoxWindow", 0),
    }.ToFrozenDictionary();

    /// <summary>The states of the game that have a template for their panel.</summary>
    public static IEnumerable<GameState> Known => All.Keys.Order().Where(static state => World.HasTemplate(All[state].Path));

    /// <summary>The object that becomes the parent of the panel; null without a `Controller`.</summary>
    public SceneObject? Parent
    {
        get
        {
            // Looked up on each read and not cached, so the result follows whichever Controller is
            // current.
            var controller = Controller.Instance;
            // Both parents must be set, whichever place is asked for: a missing menuParent also
            // leaves panels of the other two places without a parent.
            if (controller == null || controller.panelParent == null || controller.menuParent == null) return null;
            // Battle falls back to panelParent while there is no battleCanvaScale. SCORE_ANI, for
            // example, then lands among the ordinary panels instead of getting no parent.
            return At switch
            {
                Place.Menu => controller.menuParent,
                Place.Battle => controller.battleCanvaScale == null ? controller.panelParent : controller.battleCanvaScale.SceneObject,
                _ => controller.panelParent,
            };
        }
    }

    /// <summary>
    /// The entry is tested first, then its parent, so null can mean an unknown state or a
    /// Controller that is not ready. The second case can change, so the same state may get a place
    /// on a later call. PAUSE gives "Panel/PausePanel", the panelParent and -1.
    /// </summary>
    internal static PanelPlace? PlaceOf(GameState state) =>
        Of(state) is { } panel && panel.Parent.OrNull() is { } parent ? new(panel.Path, parent, panel.SiblingIndex) : null;

    /// <summary>
    /// A failed lookup must become null explicitly: the out value would be a default struct with a
    /// null Path, index 0 and the place Panels, which a caller could take for a real entry.
    /// </summary>
    public static StatePanel? Of(GameState state) => All.TryGetValue(state, out var panel) ? panel : null;

    /// <summary>
    /// Parent sends Panels through its default arm, so a new member would also end up under
    /// panelParent until it gets an arm of its own there.
    /// </summary>
    public enum Place { Panels, Menu, Battle }
}
