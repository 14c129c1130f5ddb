namespace Segno.Game;

/// <summary>Names for reports: tables, fields, actions, screens and sources.</summary>
public static partial class EventsDataNames
{
    /// <summary>The names of the tables in reports.</summary>
    public static class Tables
    {
        public const string LevelReport = "vermaze_games_levelnum";
        public const string FirstTimeLevelCompleted = "vermaze_games_complete";
        public const string LevelUnlock = "vermaze_games_unlock";
        public const string GetHP = "vermaze_games_getlife";
        public const string AdReport = "vermaze_games_ads";
        public const string MissionReport = "vermaze_games_mission";
        public const string GetCoinsReport = "vermaze_games_getcoins";
        public const string GetHeartsReport = "vermaze_games_gethearts";
        public const string EquipLineReport = "vermaze_games_equipline";
        public const string ReviveReport = "vermaze_games_revive";
        public const string LuckyBoxOpenReport = "vermaze_games_luckybox";
        public const string LuckyBoxUIReport = "vermaze_games_luckyboxUI";
        public const string LuckyBoxCloseReport = "vermaze_games_luckyclose";
        public const string LineSkinsReport = "vermaze_games_lines";
        public const string ProduceCurrencyReport = "vermaze_games_currencyproduce";
        public const string ConsumeCurrencyReport = "vermaze_games_currencyconsume";
        public const string MusicButtonsReport = "vermaze_games_musics";
        public const string GuideLineToggleReport = "vermaze_games_guideline";
        public const string FeverTimeToggleReport = "vermaze_games_fevertime";
        public const string SpecialGemsActivityReport = "vermaze_games_activity";
        public const string TrialUnlockReport = "vermaze_games_trialunlock";
        public const string EventCubeReport = "daduvevivo_games_evnetcube";
        public const string NewActivityReport = "vermaze_games_newactivity";
        public const string SpecialActivityReport = "vermaze_games_newactivityb";
        public const string ResurrePointReport = "vermaze_games_checkpointsale";
        public const string Push = "vermaze_games_push";
        public const string Down = "vermaze_games_download";
        public const string Medal = "vermaze_games_medal";
        public const string Dnufunnel = "vermaze_games_dnufunnel";
        public const string crownchest = "vermaze_games_crownchest";
        public const string infiniteheart = "vermaze_games_infiniterevive";
        public const string WithWithoutHerat = "vermaze_games_revivesystem";
        public const string NewLevelGuide = "vermaze_games_newguidelevel";
        public const string LevelAchievementReport = "vermaze_games_achievement";
        public const string TowerActivityReport = "vermaze_games_newactivityc";
        public const string TableNameSongDiscount = "vermaze_games_levelspackage";
        public const string LevelsUnLockInfo = "vermaze_games_level";
    }

    /// <summary>The keys of the fields in reports.</summary>
    public static class Fields
    {
        public const string ReviveVideoWatched = "if_ads";
        public const string UpTime = "uptime";
        public const string Level = "level";
        public const string LevelName = "level_name";
        public const string Session = "session";
        public const string Score = "score";
        public const string Diamonds = "diamonds";
        public const string EventDiamonds = "event_diamonds";
        public const string Duration = "duration";
        public const string Times = "times";
        public const string Action = "action";
        public const string IconAction = "icon_action";
        public const string AdAction = "ad_action";
        public const string Item = "item";
        public const string Scene = "scene";
        public const string Remark = "remark";
        public const string medal = "medal";
        public const string complete_num = "complete_num";
        public const string heart_ab = "heart_ab";
        public const string AdSource = "source";
        public const string AdType = "ad_type";
        public const string AdAvailable = "ad_avaible";
        public const string Crowns = "crowns";
        public const string Revives = "revives";
        public const string Mission = "mission";
        public const string Number = "number";
        public const string Checkpoint = "checkpoint";
        public const string Guideline = "guideline";
        public const string InstantRevive = "fever_time";
        public const string isCommercial = "commercial";
        public const string AdTimeCounter = "ad_times";
        public const string AreAdsRemoved = "remove_ads";
        public const string FailureReason = "failure";
        public const string LuckySource = "lucky_source";
        public const string LuckyItem = "item_prize";
        public const string LineScene = "scene";
        public const string LineSource = "line_source";
        public const string LineName = "line_name";
        public const string LineNumber = "line_number";
        public const string ActivityPropnum = "propnum";
        public const string Channel = "channel_name";
        public const string AdmobId = "admob_id";
        public const string Chapter = "chapter";
        public const string Activity = "activity";
        public const string Own = "own";
        public const string Rewards = "rewards";
        public const string Pass = "pass";
        public const string FirstTime = "firsttime";
        public const string Challenge = "challenge";
        public const string Freerevive = "freerevive";
        public const string Revivepop = "revivepop";
        public const string task_number = "task_number";
        public const string played_number = "played_number";
        public const string times = "times";
        public const string withorwithoutHerat = "type1";
        public const string levelsPass = "levels_pass";
        public const string starttimes = "start_times";
        public const string button_times = "button_times";
        public const string Reward = "reward";
        public const string level_name_num = "level_name_num";
        public const string unlocknum = "unlocknum";
        public const string passnum = "passnum";
        public const string if_newplayer = "if_newplayer";
    }

    /// <summary>The names of actions, for the methods that send reports.</summary>
    public static class Actions
    {
        public const string LuckyBoxWatchVideoButtonClick = "Watch Video button click";
        public const string LuckyBox1GiftButtonClick = "1 Gift button click";
        public const string LuckyBox5GiftsButtonClick = "5 Gifts button click";
        public const string InterfaceDisplay = "Display of the interface";
        public const string CloseClicked = "Close button clicked";
        public const string HPAquireGetHPByVideo = "Get HP by watching ads video button click";
        public const string ContinueButtonClicked = "Continue button clicked";
        public const string CoinsAquireByVideo = "Get coins by watching ads video button click";
        public const string EquipLineButtonClick = "Equip Line Button Click";
        public const string ButtonDisplay = "Display of the button";
        public const string ButtonClicked = "Click of the button";
        public const string ButtonClickedDesplayAd = "Click of the button Desplay Ads";
        public const string LevelUnlockUnlockTemporarilyClicked = "Unlock Temporarily button click";
        public const string LevelUnlockByCoinsClicked = "Unlock by coins clicked";
        public const string AdRequest = "Ad Request";
        public const string AdAvailable = "AdAvailable";
        public const string ClickOfTheAd = "Click of the ad";
        public const string SuccessToShowAd = "Successd to show the ad";
        public const string FailedToShowAd = "Fail to show the ad";
        public const string DelayedVideo = "Delayed Video";
        public const string ShouldToShowAD = "ShouldToShowAD";
        public const string ShowAD = "ShowAd";
        public const string ShowADFailed = "ShowAdFailed";
        public const string DontDisplayShowWatchVideo = "Dont Display Show Watch Video";
        public const string DontDisplayShowWatchVideoRetry = "Dont Display Show Watch Video Retry";
        public const string HeartsAquireByVideo = "Get hearts by watching ads video button click";
        public const string EventButtonClicked = "Clicked on special event button";
        public const string UIShow = "UI show";
        public const string HintPathWindowsShouldShow = "HintPathWindowsShouldShow";
        public const string NewAdPlayHeartButtonClick = "NewAdPlayHeartButtonClick";
        public const string NewAdPlayHeartButtonShow = "NewAdPlayHeartButtonShow";
        public const string EndPanelRetryPlayClick = "EndPanelRetryPlayClick";
        public const string EndPanelNextLevelClick = "EndPanelNextLevelClick";
        public const string EndPanelCloseButtonClick = "EndPanelCloseButtonClick";
        public const string ClickedReceive = "ClickedReceive";
        public const string ClosePanel = "ClosePanel";
        public const string Rewarded = "Rewarded";
        public const string ClickedTab = "ClickedTab";
        public const string ClickedRevive = "ClickedRevive";
        public const string ClickedMedalBtn = "ClickedMedalBtn";
    }

    /// <summary>The screens, buttons and steps to which actions belong.</summary>
    public static class Scenes
    {
        public const string EndOfTheLevel = "End of the level";
        public const string TempUnlockLevel = "Temporarily unlock level";
        public const string GetHp = "Get HP for free";
        public const string WorldCupMainUIActivityIcon = "WorldCup main_ui activity icon";
        public const string WorldCupResultsPage = "WorldCup resluts page";
        public const string WorldCupShopActivityIcon = "WorldCup shop activity icon";
        public const string WorldCupShopSkin = "WorldCup shop skin icon";
        public const string WorldCupActivityMain = "WorldCup activity main";
        public const string WorldCupFinalAwardPage = "WorldCup final award page";
        public const string WorldCupTaskOneVideo = "WorldCup task one video";
        public const string WorldCupTaskOneReceive = "WorldCup task one receive";
        public const string WorldCupTaskTwoGo = "WorldCup task two go";
        public const string WorldCupTaskTwoReceive = "WorldCup two receive";
        public const string WorldCupTaskThreeGo = "WorldCup three go";
        public const string WorldCupTaskThreeReceive = "WorldCup three receive";
        public const string WorldCupTaskFourGo = "WorldCup task four go";
        public const string WorldCupTaskFourReceive = "WorldCup task four receive";
        public const string WorldCupRules = "WorldCup rules";
        public const string WorldCupTempUnLockLevel = "WorldCup temp unlock level";
        public const string WorldCupTempGoTo = "WorldCup temp goto level";
        public const string OpenScreenPlayTry = "OpenScreenPlayTry";
        public const string ResultCollectFragmentVideo = "ResultCollectFragmentVideo";
        public const string DuckMainBannerVideo = "duckMainBannerVideo";
        public const string DuckShopBannerVideo = "duckShopBannerVideo";
        public const string DespactioMainPromoteClcik = "DespactioMainPromoteClcik";
        public const string DespactioMainPromoteShow = "DespactioMainPromoteShow";
        public const string DespactioMainBannerClick = "DespactioMainBannerClick";
        public const string DespactioMainBannerShow = "DespactioMainBannerShow";
        public const string DespactioShopBannerInShow = "DespactioShopBannerInShow";
        public const string DespactioShopBannerInClick = "DespactioShopBannerInClick";
        public const string DespactioEndPageActivityShow = "DespactioEndPageActivityShow";
        public const string DespactioEndPageActivityClick = "DespactioEndPageActivityClick";
        public const string DespactioActiyityShow = "DespactioActiyityShow";
        public const string DespactioActiyityPageTryClick = "DespactioActiyityPageTryClick";
        public const string DespactioActiyityPageTryShow = "DespactioActiyityPageTryShow";
        public const string DespactioNewLevelPromptClcik = "DespactioNewLevelPromptClcik";
        public const string DespactioNewLevelPromptShow = "DespactioNewLevelPromptShow";
        public const string DespactioTaskOneGoShow = "DespactioTaskOneGoShow";
        public const string DespactioTaskOneGo = "DespactioTaskOneGo";
        public const string DespactioTaskOneGetShow = "DespactioTaskOneGetShow";
        public const string DespactioTaskOneGet = "DespactioTaskOneGet";
        public const string DespactioTaskTwoGoShow = "DespactioTaskTwoGoShow";
        public const string DespactioTaskTwoGo = "DespactioTaskTwoGo";
        public const string DespactioTaskTwoGetShow = "DespactioTaskTwoGetShow";
        public const string DespactioTaskTwoGet = "DespactioTaskTwoGet";
        public const string DespactioTaskThreeGoShow = "DespactioTaskThreeGoShow";
        public const string DespactioTaskThreeGo = "DespactioTaskThreeGo";
        public const string DespactioTaskThreeGetShow = "DespactioTaskThreeGetShow";
        public const string DespactioTaskThreeGet = "DespactioTaskThreeGet";
        public const string DespactioAwardPageShow = "DespactioAwardPage";
        public const string DespactioAwardPageClick = "DespactioAwardPageClick";
        public const string DespactioEndPageAwardAdClick = "DespactioEndPageAwardAdClick";
        public const string DespactioEndPageAwardAdShow = "DespactioEndPageAwardAdShow";
        public const string DespactioFirstTrySomeInActivityShow = "DespactioFirstTrySomeInActivityShow";
        public const string DespactioFirstTrySomeInActivityClick = "DespactioFirstTrySomeInActivityClick";
        public const string DespactioSecondTrySomeInActivityShow = "DespactioSecondTrySomeInActivityShow";
        public const string DespactioSecondTrySomeInActivityClick = "DespactioSecondTrySomeInActivityClick";
        public const string DnufunnelSDKInit = "DnufunnelSDKInit";
        public const string DnufunnelShowGuide = "ShowGuide";
        public const string DnufunnelPrepareStartGame = "PrepareStartGame";
        public const string DnufunnelFirstTimeEnterMian = "FirstTimeEnterMian";
        public const string DnufunnelHeadphones = "Headphones";
        public const string DnufunnelFirstTimeEnterMainNoGuide = "FirstTimeEnterMainNoGuide";
        public const string SpecialItemReceiveShow = "SpecialItemReceiveShow";
        public const string SpecialItemReceiveClick = "SpecialItemReceiveClick";
        public const string SpecialItemGiveUpShow = "SpecialItemGiveUpShow";
        public const string SpecialItemGiveUpClick = "SpecialItemGiveUpClick";
        public const string SpecialActivityIconShow = "SpecialActivityIconShow";
        public const string SpecialActivityIconClick = "SpecialActivityIconClick";
        public const string SpecialEndActivityShow = "SpecialEndActivityShow";
        public const string SpecialEndActivityClick = "SpecialEndActivityClick";
        public const string SpecialActivityPop = "SpecialActivityPop";
        public const string SpecialVedioReceiveShow = "SpecialVedioReceiveShow";
        public const string SpecialVedioReceiveClick = "SpecialVedioReceiveClick";
        public const string SpecialEnterButtonShow = "SpecialEnterButtonShow";
        public const string SpecialEnterButtonClick = "SpecialEnterButtonClick";
        public const string SpecialActivityFinalAward = "SpecialActivityFinalAward";
        public const string InfiniteResurreMainIconDidEnd = "InfiniteResurreMainIconDidEnd";
        public const string InfiniteResurreMainIconEnd = "RemoveAdsPanelDiscountPanel";
        public const string InfiniteResurreActivityPanel = "InfiniteResurreActivityPanel";
        public const string InfiniteResurreActivityNHeart = "InfiniteResurreActivityNHeart";
        public const string InfiniteResurreActivityYHeart = "InfiniteResurreActivityYHeart";
        public const string EndPanelModeA = "EndPanelModeA";
        public const string EndPanelModeB = "EndPanelModeB";
    }

    /// <summary>The screens that offer help or another run.</summary>
    public static class Revive
    {
        public const string ReviveHeartPage = "ReviveHeartPage";
        public const string ReviveInfiniteHeartPage = "ReviveInfiniteHeartPage";
        public const string ReviveVideoPage = "ReviveVideoPage";
        public const string ReviveGemsPage = "ReviveGemsPage";
        public const string RetryPlayGame = "RetryPlayGame";
        public const string RetryPlayGameGetEnery = "RetryPlayGameGetEnery";
        public const string EndingPanel = "EndingPanel";
        public const string BootlinePopUpPanel = "BootlinePopUpPanel";
        public const string InfiniteRevivePage = "InfiniteRevivePage";
    }

    /// <summary>The buttons and tips for start points and hints.</summary>
    public static class ResurrePoint
    {
        public const string ShowNormalButton = "ShowNormalButton";
        public const string ClickNormalButton = "ClickNormalButton";
        public const string ShowOneResurrePointButton = "ShowOneResurrePointButton";
        public const string ClickOneResurrePointButton = "ClickOneResurrePointButton";
        public const string ShowTwoResurrePointButton = "ShowTwoResurrePointButton";
        public const string ClickTwoResurrePointButton = "ClickTwoResurrePointButton";
        public const string ShowThreeResurrePointButton = "ShowThreeResurrePointButton";
        public const string ClickThreeResurrePointButton = "ClickThreeResurrePointButton";
        public const string ShowEndPageUnLockTip = "ShowEndPageUnLockTip";
        public const string ClickEndPageUnLockTip = "ClickEndPageUnLockTip";
        public const string ShowEndPageUserTip = "ShowEndPageUserTip";
        public const string ClickEndPageUserTip = "ClickEndPageUserTip";
        public const string GuideHintPointButton = "GuideHintPointButton";
        public const string GuideBuyHintPointButton = "GuideBuyHintPointButton";
    }

    /// <summary>Names for reports about medals and achievements.</summary>
    public static class LevelAchievement
    {
        public const string ShowMainIcon = "ShowMainIcon";
        public const string ClickMainIcon = "ClickMainIcon";
        public const string ShowMedalPanel = "ShowMedalPanel";
        public const string ClickMedalPanel = "ClickMedalPanel";
        public const string ClickMedalPanelReceiveBtn = "ClickMedalPanelReceiveBtn";
        public const string ClickMedalPanelMedalBtn = "ClickMedalPanelMedalBtn";
        public const string CloseMedalPanel = "CloseMedalPanel";
        public const string ShowMedalTabBtn = "ShowMedalTabBtn";
        public const string ClickMedalTabBtn = "ClickMedalTabBtn";
        public const string ShowMedalCompleteReceiveWin = "ShowMedalCompleteReceiveWin";
        public const string ClickMedalCompleteVideoBtn = "ClickMedalCompleteVideoBtn";
        public const string ClickMedalCompleteDirectlyReceive = "ClickMedalCompleteDirectlyReceive";
        public const string ShowMainAchievementPanel = "ShowMainAchievementPanel";
        public const string ClickMainAchievementPanelTravelBtn = "ClickMainAchievementPanelTravelBtn";
        public const string ClickMainAchievementPanelReceiveBtn = "ClickMainAchievementPanelReceiveBtn";
        public const string CloseMainAchievementPanel = "CloseMainAchievementPanel";
    }

    /// <summary>The stages of an activity.</summary>
    public static class Chapter
    {
        public const string Chapter_1 = "Chapter_1";
        public const string Chapter_2 = "Chapter_2";
        public const string Chapter_3 = "Chapter_3";
    }

    /// <summary>The numbers of the activities.</summary>
    public static class Activity
    {
        public const string Alley = "13";
        public const string Ocean = "12";
        public const string SpringFestival = "11";
        public const string EarthRemix = "10";
        public const string Raceing = "1";
        public const string TheEnd = "9";
        public const string Christmas = "8";
        public const string Alone = "7";
        public const string HalloweenRemix = "6";
        public const string Fantasy = "5";
        public const string Despacito = "3";
        public const string Faded = "4";
    }
}
